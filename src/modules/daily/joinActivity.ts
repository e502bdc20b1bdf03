import { app, gameData } from '../../core/app'
import { walkToPerson } from '../../data/triggers/walkToPerson'
import { TIMINGACTIVITYTPYE } from '../../data/types/TimingActivityType'

const { QUESTION, HUSONG, CLUB_QUESTION, CLUB_LEAGUE } = TIMINGACTIVITYTPYE

/** Takes the player to an activity. Returns false if there is no single way to join it. */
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
  app.triggerDispatcher.handler(walkToPerson(npcId))
}
