import { app } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { Novelty } from '../../data/welfare/Novelty'
import type { TriggerActions } from './registerTriggers'

/** The announced functions, by the numbers that triggers use. */
const notices: Record<number, readonly [picture: string, title: string]> = {
  2: ['sceneIconNew/mainmenu_btn12.png', '副本'],
  3: ['sceneIconNew/mainmenu_btn3.png', '炼器'],
  4: ['sceneIconNew/mainmenu_btn6.png', '帮派'],
  6: ['sceneIconNew/mainmenu_btn11.png', '战场'],
}

export const functionTriggers: TriggerActions = {
  [TRIGGEREVENTTYPE.enterCopy]: ({ params: [copyId = 0, missionId = 0] }) =>
    app.copyTester.enterCopy(copyId, { missionId }),
  [TRIGGEREVENTTYPE.exitCopy]: () => app.copyTester.exitCopy(),
  [TRIGGEREVENTTYPE.openFunctionPanel]: ({ params: [kind = 0] }) => {
    const notice = notices[kind]
    if (notice) app.eventBus.announce(EVENTTYPE.welfare_popupNotice, [Novelty.functionIcon, kind, ...notice])
  },
  [TRIGGEREVENTTYPE.showDialogue]: ({ params: [key = 0] }) =>
    app.eventBus.announce(EVENTTYPE.show_dialoguePanel, `${key}`),
  [TRIGGEREVENTTYPE.closeAllPanels]: () => {
    app.eventBus.announce(EVENTTYPE.common_closePopups)
    app.eventBus.announce(EVENTTYPE.common_hideChatPanel)
  },
}
