import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { EVENTTYPE } from '../../data/types/EventType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import type { TriggerActions } from './registerTriggers'

const ON = 1
/** Whether buttons can still do something that the player may have used before a guide points at them. */
const uses: Readonly<Record<number, () => boolean>> = {
  [GUIDECLICKTYPE.CLICK_SIGN]: () => !gameData.welfareInfo.weekSignList.includes(gameData.serverTime.getWeekDay()),
  [GUIDECLICKTYPE.CLICK_SHEN_BING_UP]: () => gameData.furnaceInfo.getCanShenBingRongLian(),
  // These two windows open with their first mail and their first hole selected.
  [GUIDECLICKTYPE.CLICK_MAIL_GET]: () => gameData.mailInfo.mails[0]?.hasUntakenAttachment() ?? false,
  [GUIDECLICKTYPE.CLICK_LONGWEN_EQUIP]: () => !gameData.furnaceInfo.longWenLst.get(1)?.itemTemplate,
}

/** The steps of guides for new players, and scripted scenes. */
export const guideTriggers: TriggerActions = {
  // Steps
  [TRIGGEREVENTTYPE.guideRide]: () => app.eventBus.announce(EVENTTYPE.guide_showRideGuide),
  [TRIGGEREVENTTYPE.newlyGuideEnter]: ({ params: [stepId = 0] }) => enterStep(stepId),
  [TRIGGEREVENTTYPE.guideTips]: ({ text }) => say(text),
  [TRIGGEREVENTTYPE.guideNewFunOpen]: (trigger) => app.eventBus.announce(EVENTTYPE.guide_funOpen_panel, trigger),
  [TRIGGEREVENTTYPE.guideNewNextTrigger]: ({ step, params }) => gameData.guideDelayInfo.addGuide(step, params),
  [TRIGGEREVENTTYPE.guideClosePanel]: ({ params: [panelId = 0] }) => {
    if (panelId > 0) app.layerManager.removePanelById(panelId)
  },
  [TRIGGEREVENTTYPE.guideStopAfkAndWalk]: () => {
    app.eventBus.announce(EVENTTYPE.sceneInfo_afkSwitch, false)
    app.eventBus.announce(EVENTTYPE.trigger_stopWalk)
  },
  [TRIGGEREVENTTYPE.guideAfk]: ({ params: [state] }) =>
    app.eventBus.announce(EVENTTYPE.sceneInfo_afkSwitch, state === ON),

  // Taps on behalf of the player
  [TRIGGEREVENTTYPE.guideClickTaskView]: ({ params }) => app.eventBus.announce(EVENTTYPE.guide_taskViewSwitch, params),
  [TRIGGEREVENTTYPE.guideClickNpcPanel]: ({ params }) => app.eventBus.announce(EVENTTYPE.guide_npcPanelClick, params),
  [TRIGGEREVENTTYPE.guideClickBtn]: ({ params: [button = 0] }) =>
    app.eventBus.announce(EVENTTYPE.guide_click_btn, button),
  [TRIGGEREVENTTYPE.guideTaskFlyShoe]: ({ params }) => app.eventBus.announce(EVENTTYPE.guide_taskFlyShoeClick, params),

  // Scenes
  [TRIGGEREVENTTYPE.npcShowHideHandler]: ({ params }) => app.eventBus.announce(EVENTTYPE.npcShowHide, params),
  [TRIGGEREVENTTYPE.collectShowHideHandler]: ({ params }) => app.eventBus.announce(EVENTTYPE.collectShowHide, params),
  [TRIGGEREVENTTYPE.guideMovieCamera]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieCamera, trigger),
  [TRIGGEREVENTTYPE.guideMovieShake]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieShake, trigger),
  [TRIGGEREVENTTYPE.guideMovieNextId]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieNextId, trigger),
  [TRIGGEREVENTTYPE.guideMovieMonsterAdd]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieMonsterAdd, trigger),
  [TRIGGEREVENTTYPE.guideMovieSceenBlack]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieSceenBlack, trigger),
  [TRIGGEREVENTTYPE.guideMovieBoatMove]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieBoatMove, trigger),
  [TRIGGEREVENTTYPE.guideMoviceAddBuff]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMoviceAddBuff, trigger),
  [TRIGGEREVENTTYPE.guideMovieSceenLock]: (trigger) => app.eventBus.announce(EVENTTYPE.guideMovieSceenLock, trigger),
}

/** Points at the button of the step. If the button would do nothing, continues without it. */
function enterStep(stepId: number) {
  const { guideEffectGroupTemplateList, triggersTemplateList } = gameData.templates
  const { clickTriggerId = 0 } = guideEffectGroupTemplateList.getTemplate(stepId) ?? {}
  const triggers = triggersTemplateList.getInfo(clickTriggerId)?.triggers ?? []
  const others = triggers.filter(
    ({ eventType, params: [button = 0] }) => eventType !== TRIGGEREVENTTYPE.guideClickBtn || uses[button]?.() !== false,
  )
  if (others.length === triggers.length) return app.showGuideClickMask(stepId)
  for (const trigger of others) app.triggerDispatcher.handler(trigger)
}
