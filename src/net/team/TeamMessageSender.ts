import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import {
  NearbyPlayersAnswer,
  NearbyPlayersRequest,
  TeamAnswer,
  TeamApplicationsAnswer,
  TeamApplyReplyRequest,
  TeamApplyRequest,
  TeamAutoAgreeAnswer,
  TeamAutoAgreeRequest,
  TeamCallRequest,
  TeamCopyAnswer,
  TeamCopyRequest,
  TeamCreateRequest,
  TeamExitRequest,
  TeamInvitationAnswer,
  TeamInviteReplyRequest,
  TeamInviteRequest,
  TeamKickOutRequest,
  TeamLeaderRequest,
  TeamLevelsRequest,
  TeamListAnswer,
  TeamListRequest,
  TeamPositionsAnswer,
  TeamStatusAnswer,
  TeamStatusRequest,
  TeamTargetRequest,
  TeamTip,
  TeamTipAnswer,
} from './teamMessages'

const tips: Record<number, (nickName: string) => string> = {
  [TeamTip.noTeam]: () => '队伍不存在',
  [TeamTip.full]: () => '队伍人数已满',
  [TeamTip.refused]: (nickName) => `${nickName}拒绝了你的队伍申请`,
  [TeamTip.offline]: () => '该玩家已下线',
  [TeamTip.unfit]: () => '您不符合该队伍的组队要求',
}

/** Requests about teams. Nothing changes until the server confirms it. */
export class TeamMessageSender {
  add() {
    const { messageManager } = app
    const { teamInfo } = gameData
    messageManager.handle(TeamAnswer, (team) => teamInfo.updateTeamInfo(team))
    messageManager.handle(TeamAutoAgreeAnswer, ({ isAutoAgree }) => teamInfo.updateTeamAutoEnter(isAutoAgree))
    messageManager.handle(TeamStatusAnswer, (status) => teamInfo.updateTeamStatus(status))
    messageManager.handle(TeamPositionsAnswer, ({ positions }) => teamInfo.updateMembersPos(positions))
    messageManager.handle(TeamCopyAnswer, (reply) => teamInfo.onCopyReply(reply))
    messageManager.handle(TeamListAnswer, ({ teams }) => teamInfo.updateAllTeamInfo(teams))
    messageManager.handle(TeamApplicationsAnswer, ({ applications }) => teamInfo.updateTeamApplyList(applications))
    messageManager.handle(TeamInvitationAnswer, ({ invitation }) => teamInfo.updateTeamInviteList(invitation))
    messageManager.handle(NearbyPlayersAnswer, ({ players }) => teamInfo.updateNearbyPlayer(players))
    messageManager.handle(TeamTipAnswer, ({ tip }) => {
      say(tips[tip.type]?.(tip.nickName))
    })
  }

  // The own team

  sendCreateTeam(aimCopyId: number, missionId: number) {
    app.messageManager.request(TeamCreateRequest, { aimCopyId, missionId })
  }
  sendExitTeam() {
    app.messageManager.request(TeamExitRequest, {})
  }
  sendTickOutTeam(roleId: number) {
    app.messageManager.request(TeamKickOutRequest, { roleId })
  }
  sendChangeLeader(roleId: number) {
    app.messageManager.request(TeamLeaderRequest, { roleId })
  }
  sendMidifyTeamAim(aimCopyId: number, missionId: number) {
    app.messageManager.request(TeamTargetRequest, { aimCopyId, missionId })
  }
  sendLimitTeamLevel(lowLevel: number, highLevel: number) {
    app.messageManager.request(TeamLevelsRequest, { lowLevel, highLevel })
  }
  sendAutoEnterTeam(isAutoAgree: boolean) {
    app.messageManager.request(TeamAutoAgreeRequest, { isAutoAgree })
  }
  /** Starts or ends the search for members, or for a team if the player has none. */
  sendModifyStatus(isMating: boolean, aimCopyId: number, missionId: number) {
    app.messageManager.request(TeamStatusRequest, { isMating, aimCopyId, missionId })
  }
  sendCallForPlayer() {
    app.messageManager.request(TeamCallRequest, {})
  }
  /** `reply` is one of `TeamCopyReply`. */
  sendApplyEnterTeamCopy(reply: number) {
    app.messageManager.request(TeamCopyRequest, { reply })
  }

  // Joining

  sendAllTeamInfo() {
    app.messageManager.request(TeamListRequest, {})
  }
  sendApplyEnterTeam(teamId: number) {
    app.messageManager.request(TeamApplyRequest, { teamId })
  }
  sendApplyListDeal(isAccepted: boolean, roleId: number) {
    app.messageManager.request(TeamApplyReplyRequest, { isAccepted, roleId })
  }
  sendUpdateNearbyPlayer() {
    app.messageManager.request(NearbyPlayersRequest, {})
  }
  sendTeamInvite(serverId: number, nickName: string) {
    app.messageManager.request(TeamInviteRequest, { serverId, nickName })
  }
  sendAgreeInvite(isAccepted: boolean, leaderId: number) {
    app.messageManager.request(TeamInviteReplyRequest, { isAccepted, leaderId })
  }
}
