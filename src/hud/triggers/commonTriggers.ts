import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../data/types/EventType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { TriggerActions } from './registerTriggers'

/** Links in the chat and in other rich texts. */
export const commonTriggers: TriggerActions = {
  [TRIGGEREVENTTYPE.clubCommonTigger]: () => {
    if (gameData.selfPlayerInfo.clubId > 0) return say('您已经有帮派了')
    app.moduleManager.openModule(MODULETYPE.club)
    app.eventBus.announce(EVENTTYPE.common_hideChatPanel)
  },
  [TRIGGEREVENTTYPE.teamCommonTigger]: ({ params: [teamId = 0] }) => {
    if (gameData.teamInfo.teamId > 0) return say('你已经有队伍')
    // Ask first, because players can write any words around such a link.
    const okHandler = () => app.teamMessageSender.sendApplyEnterTeam(teamId)
    gameData.ask('申请加入这支队伍？', okHandler)
  },
  [TRIGGEREVENTTYPE.itemCommonTigger]: showItem,
  [TRIGGEREVENTTYPE.clubWareHouseCommonTigger]: showItem,
  [TRIGGEREVENTTYPE.checkPlayerCommonTigger]: ({ params: [id = 0, serverId = 0], text: name, pos }) => {
    if (id === gameData.selfPlayerInfo.roleId) return
    const centre = { x: gameData.screenWidth / 2, y: gameData.screenHeight / 2 }
    // Players can write any name into such a link. Show a friend's real name, so that nobody removes him by mistake.
    const known = gameData.friendInfo.getFriendItemById(id)?.name ?? name
    app.tipManager.showFunctionTip(FUNCTIONTIPTYPE.playerHead, { id, serverId, name: known, pos: pos ?? centre })
  },
  [TRIGGEREVENTTYPE.checkPlayerEquipCommonTigger]: ({ params: [id = 0, serverId = 0, itemId] }) =>
    app.commonMessageSender.sendLookPlayer(id, serverId, itemId),
}

function showItem({ params: [entry = 0] }: TriggerInfo) {
  app.tipManager.showItemTip(gameData.clickInfo.getInfo(entry))
}
