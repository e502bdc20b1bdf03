import { app, gameData } from '../../core/app'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'

const { QUESTION, HUSONG, CLUB_QUESTION, CLUB_LEAGUE } = TIMINGACTIVITYTPYE
const { walk, walkToNpc } = TRIGGEREVENTTYPE

/** Takes the player to an activity that has one way in, wherever he asks for it. Answers whether this is one. */
export function joinActivity(type: number) {
  const { eventTypes, warInfo } = gameData
  if (type === QUESTION) app.eventBus.announce(eventTypes.showAnswerPanel)
  else if (type === CLUB_QUESTION) app.eventBus.announce(eventTypes.enterClubQuestion)
  else if (type === CLUB_LEAGUE) warInfo.warClubLeagueInfo.enterClick()
  else if (type === HUSONG) goToNpc(gameData.templates.npcTemplateList.ESCORT_NPC_ID)
  else return false
  return true
}

export function goToNpc(npcId: number) {
  app.triggerDispatcher.handler(new TriggerInfo({ type: walk, eventType: walkToNpc, params: [npcId] }))
}
