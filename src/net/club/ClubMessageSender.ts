import { app, gameData } from '../../core/app'
import { say, sayText } from '../../core/say'
import { ClubJob } from '../../data/club/ClubJob'
import { ALERTTYPE } from '../../data/types/AlertType'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { withRequests } from '../withRequests'
import { clubGoodsRequests, handleClubGoodsAnswers } from './clubGoodsSender'
import {
  ClubApplyAllRequest,
  ClubApplyLimitAnswer,
  ClubApplyLimitRequest,
  ClubApplyListAnswer,
  ClubApplyListRequest,
  ClubApplyReplyAnswer,
  ClubApplyReplyRequest,
  ClubApplyRequest,
  ClubAutoAcceptAnswer,
  ClubAutoAcceptRequest,
  ClubCreateAnswer,
  ClubCreateRequest,
  ClubEventRequest,
  ClubEventValueRequest,
  ClubExitRequest,
  ClubFumoAnswer,
  ClubFumoRequest,
  ClubInfoAnswer,
  ClubInfoRequest,
  ClubInvitationsAnswer,
  ClubInviteReplyRequest,
  ClubInviteRequest,
  ClubKickOutAnswer,
  ClubKickOutRequest,
  ClubLevelUpAnswer,
  ClubLevelUpRequest,
  ClubListAnswer,
  ClubListRequest,
  ClubMemberAnswer,
  ClubMembersAnswer,
  ClubMembersRequest,
  ClubMyAppliesAnswer,
  ClubMyAppliesRequest,
  ClubNameRequest,
  ClubNoticeRequest,
  ClubNumRequest,
  ClubOwnDataAnswer,
  ClubPostAnswer,
  ClubPostRequest,
  ClubResultAnswer,
  ClubStatusAnswer,
  ClubWelfareAnswer,
  ClubWelfareRequest,
  RoleClubAnswer,
} from './clubMessages'
import { showClubResult } from './clubResults'

/** Messages about activities that have no window in the client. */
const unusedCodes = [
  MESSAGETYPE.CLUB_13301,
  MESSAGETYPE.CLUB_13302,
  MESSAGETYPE.CLUB_13303,
  MESSAGETYPE.CLUB_DUNGEON_INFO,
]

/** Requests about guilds. Most of them are answered with a `ClubResultAnswer`. */
export class ClubMessageSender extends withRequests(clubGoodsRequests) {
  add() {
    handleClubGoodsAnswers()
    this.handleGuild()
    this.handleMembers()
    for (const code of unusedCodes) app.messageManager.addSocketHandler(code, () => {})
  }

  private handleGuild() {
    const { messageManager } = app
    const { clubInfo, clubListInfo } = gameData
    messageManager.handle(ClubInfoAnswer, (club) => clubInfo.init(club))
    messageManager.handle(ClubOwnDataAnswer, (own) => clubInfo.updateSelfClubData(own))
    messageManager.handle(ClubStatusAnswer, ({ type, value }) => clubInfo.updateClubStatus(type, value))
    messageManager.handle(ClubListAnswer, ({ clubs }) => clubListInfo.init(clubs))
    messageManager.handle(ClubCreateAnswer, ({ club }) => {
      clubInfo.foundingRequest.answered()
      if (club) clubListInfo.addItem(club)
      sayText(club ? 'ClubInfo.text7' : 'ClubInfo.text8')
    })
    messageManager.handle(ClubLevelUpAnswer, ({ level, wealth }) => {
      say('帮派升级成功!')
      clubInfo.onLevelUp(level, wealth)
    })
    messageManager.handle(ClubWelfareAnswer, () => {})
    messageManager.handle(ClubResultAnswer, ({ type, clubName }) => showClubResult(type, clubName))
    messageManager.handle(ClubFumoAnswer, ({ result }) => {
      if (result === 0) gameData.getAlert().show(ALERTTYPE.question, app.languagePack.getText('ClubInfo.text11'))
      if (result === 1) sayText('ClubInfo.text16')
    })
  }

  private handleMembers() {
    const { messageManager } = app
    const { clubInfo } = gameData
    messageManager.handle(RoleClubAnswer, ({ roleId, ...club }) => {
      const { selfPlayerInfo } = gameData
      const role = app.sceneModule?.sceneInfo.roleList.getRole(roleId)?.roleInfo
      if (roleId === selfPlayerInfo.roleId) selfPlayerInfo.setClubInfo(club)
      else role?.setClubInfo(club)
    })
    messageManager.handle(ClubMembersAnswer, ({ members }) => clubInfo.initClubMembers(members))
    messageManager.handle(ClubMemberAnswer, ({ change }) => clubInfo.updateClubMember(change))
    messageManager.handle(ClubPostAnswer, ({ roleId, job }) => clubInfo.updateMemberPosition(roleId, job))
    messageManager.handle(ClubKickOutAnswer, ({ roleId }) => clubInfo.removeClubMember(roleId))
    messageManager.handle(ClubMyAppliesAnswer, (applies) => clubInfo.updateAppliedClubs(applies))
    messageManager.handle(ClubApplyListAnswer, ({ applications }) => clubInfo.initApplyList(applications))
    messageManager.handle(ClubApplyReplyAnswer, ({ roleId }) => clubInfo.removeApplicant(roleId))
    messageManager.handle(ClubInvitationsAnswer, ({ invitations }) => clubInfo.updateInviteInfo(invitations))
    messageManager.handle(ClubAutoAcceptAnswer, ({ autoInCondition }) => {
      clubInfo.updateAutoJoinCondition(autoInCondition)
    })
    messageManager.handle(ClubApplyLimitAnswer, (limits) => {
      clubInfo.setApplyLimits(limits)
      say('设置修改成功')
    })
  }

  // The guild

  sendReqClubInfo() {
    app.messageManager.request(ClubInfoRequest, {})
  }
  sendReqClubList() {
    app.messageManager.request(ClubListRequest, {})
  }
  /** `payment` is one of `ClubPayment`. */
  sendClubCreate(payment: number, name: string, notice: string) {
    app.messageManager.request(ClubCreateRequest, { payment, name, notice })
  }
  sendClubNoticeModify(notice: string) {
    app.messageManager.request(ClubNoticeRequest, { notice })
  }
  /** Pays with `count` cards of the template, or with ingots if both are 0. */
  sendClubNameModify(templateId: number, count: number, name: string) {
    app.messageManager.request(ClubNameRequest, { templateId, count, name })
  }
  sendClubLevelUp() {
    app.messageManager.request(ClubLevelUpRequest, {})
  }
  sendGetClubWelfare() {
    app.messageManager.request(ClubWelfareRequest, {})
  }

  // Joining

  sendClubApply(clubId: number) {
    app.messageManager.request(ClubApplyRequest, { clubId })
  }
  sendClubApplyAll() {
    app.messageManager.request(ClubApplyAllRequest, {})
  }
  sendReqMyClubApplies() {
    app.messageManager.request(ClubMyAppliesRequest, {})
  }
  sendReqClubApplyList() {
    app.messageManager.request(ClubApplyListRequest, {})
  }
  /** `roleId` 0 answers all applications. */
  sendClubApplyReply(isAccepted: boolean, roleId: number) {
    app.messageManager.request(ClubApplyReplyRequest, { isAccepted, roleId })
  }
  sendSetClubAutoAccept(autoInCondition: number) {
    app.messageManager.request(ClubAutoAcceptRequest, { autoInCondition })
  }
  sendClubApplyLevelLimit(applyMinLevel: number, minFight: number) {
    app.messageManager.request(ClubApplyLimitRequest, { applyMinLevel, minFight })
  }
  sendInviteOtherEnterClub(roleId: number) {
    app.messageManager.request(ClubInviteRequest, { roleId })
  }
  sendInviteEnterClubDeal(isAccepted: boolean, roleId: number, clubId: number) {
    app.messageManager.request(ClubInviteReplyRequest, { isAccepted, roleId, clubId })
  }

  // Members

  sendReqClubMembers() {
    app.messageManager.request(ClubMembersRequest, {})
  }
  sendClubChangePosition(roleId: number, job: number) {
    app.messageManager.request(ClubPostRequest, { roleId, job })
  }
  sendClubLeaderTransfer(roleId: number) {
    this.sendClubChangePosition(roleId, ClubJob.leader)
  }
  sendClubKickOut(roleId: number) {
    app.messageManager.request(ClubKickOutRequest, { roleId })
  }
  sendClubExit() {
    app.messageManager.request(ClubExitRequest, {})
  }

  // Part of the agreed interface, not called yet

  sendClubBossOpen() {
    app.messageManager.request(ClubFumoRequest, {})
  }
  sendClubNumRequest(count: number) {
    app.messageManager.request(ClubNumRequest, { count })
  }
  sendClubEventRequest() {
    app.messageManager.request(ClubEventRequest, {})
  }
  sendClubEventValue(copyId: number) {
    app.messageManager.request(ClubEventValueRequest, { copyId })
  }
}
