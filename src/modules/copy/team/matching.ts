import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import type { NxImageButton } from '../../../ui/display/NxImageButton'

interface Aim {
  aimCopyId: number
  missionId: number
}

export function openTeams(aim: Aim) {
  app.eventBus.announce(gameData.eventTypes.common_showTeamPanel, aim)
}

/** Starts or stops the search for team members. */
export function toggleMatching(aim: Aim) {
  const { aimCopyId, missionId } = aim
  const { teamInfo } = gameData
  const { teamMessageSender, copyTester } = app
  const hasTeam = teamInfo.teamId > 0
  if (hasTeam && !teamInfo.selfIsLeader()) return say('只有队长可以操作')
  if (teamInfo.isMating) return teamMessageSender.sendModifyStatus(false, aimCopyId, missionId)
  if (!copyTester.canEnterCopy(aimCopyId, { missionId, show: true })) return
  say('匹配中')
  if (hasTeam) teamMessageSender.sendMidifyTeamAim(aimCopyId, missionId)
  teamMessageSender.sendModifyStatus(true, aimCopyId, missionId)
  openTeams(aim)
}

/** Shows on the button whether a tap would start or stop the search. */
export function showMatching(button: NxImageButton) {
  button.setCaption(gameData.teamInfo.isMating ? '取消匹配' : '自动匹配')
}
