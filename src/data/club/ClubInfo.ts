import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import type {
  ClubApplyLimitAnswer,
  ClubInfoAnswer,
  ClubMemberChange,
  ClubMyAppliesAnswer,
  ClubOwnDataAnswer,
} from '../../net/club/clubMessages'
import { playerText } from '../chat/links'
import { COLORTYPE } from '../types/ColorType'
import type { ClubApplyInfo } from './ClubApplyInfo'
import { ClubGoodsInfo } from './ClubGoodsInfo'
import type { ClubInviteInfo } from './ClubInviteInfo'
import { ClubJob } from './ClubJob'
import type { ClubMemberInfo } from './ClubMemberInfo'

/** The own player's guild. If there is none, `selfPlayerInfo.clubId` is 0. */
export class ClubInfo extends ClubGoodsInfo {
  id = 0
  serverId = 0
  level = 0
  name = ''
  /** Pays for the guild's next level. */
  wealth = 0
  notice = ''
  /** Rank among all guilds. */
  rank = 0
  fightPower = 0
  memberNum = 0
  leaderName = ''
  /** 1 = applications are accepted automatically. */
  autoInCondition = 0
  /** How many times the notice was changed today. */
  modifyNoticeNum = 0
  /** Level in the guild league. */
  matchLevel = 0
  readonly foundingRequest = new OneRequest()
  readonly levelRequest = new OneRequest()
  // Minimum values for applications
  applyMinLevel = 0
  minFight = 0
  // State of an activity. No window shows it
  statusType = 0
  statusValue = 0

  // The own role in the guild

  /** One of `ClubJob`. */
  selfJob = 0
  /** 0 = today's welfare can still be claimed. */
  welfareGot = 0
  /** The own role's contribution of this week. */
  weekBanggong = 0
  /** The guild skills in display order, each as the id of the attribute that it raises. */
  readonly gongfaAttrIdList: readonly number[] = [3, 1, 4, 2, 6, 5, 11, 12]
  /** In the same order, the ids in the cost table with the levels that unlock the skills. */
  readonly tableAttrIdList: readonly number[] = [21, 22, 23, 24, 25, 26, 27, 214]
  /** Skill levels by attribute. */
  gongfaAttrList: ReadonlyMap<number, number> = new Map()
  readonly gongfaRequest = new OneRequest()

  // Members, applicants, and the own role's applications and invitations

  /** Members who are online come first, sorted by post. The others follow, with the latest logout first. */
  memberList: readonly ClubMemberInfo[] = []
  applyList: readonly ClubApplyInfo[] = []
  appliedClubIds: readonly number[] = []
  applyCount = 0
  /** Per day. */
  readonly maxApplyCount = 5
  inviteInfoList: readonly ClubInviteInfo[] = []

  // The quiz

  /** −1 = no question. */
  questionId = -1
  /** Starts at 1. */
  questionCount = 0
  // Rewards so far
  clubAddTotalExp = 0
  clubAddTotalBanggong = 0
  /** If true, the player's lines in the guild channel also count as answers. The chat sets this. */
  isClubQuestionAct = false

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_dayUpdate, this.onDayChange, this)
  }
  private onDayChange() {
    this.modifyNoticeNum = 0
  }

  // The guild

  init(club: ClubInfoAnswer) {
    this.setHeader(club)
    this.announce(gameData.eventTypes.club_infoUpdate)
  }
  private setHeader(club: ClubInfoAnswer | ClubInfo) {
    this.id = club.id
    this.serverId = club.serverId
    this.level = club.level
    this.name = club.name
    this.wealth = club.wealth
    this.notice = club.notice
    this.rank = club.rank
    this.fightPower = club.fightPower
    this.memberNum = club.memberNum
    this.leaderName = club.leaderName
    this.autoInCondition = club.autoInCondition
    this.modifyNoticeNum = club.modifyNoticeNum
    this.matchLevel = club.matchLevel
    this.setApplyLimits(club)
  }
  setApplyLimits({ applyMinLevel, minFight }: ClubApplyLimitAnswer) {
    Object.assign(this, { applyMinLevel, minFight })
  }
  onLevelUp(level: number, wealth: number) {
    this.levelRequest.answered()
    Object.assign(this, { level, wealth })
    this.announce(gameData.eventTypes.club_infoUpdate)
  }
  updateAutoJoinCondition(autoInCondition: number) {
    this.autoInCondition = autoInCondition
    this.announce(gameData.eventTypes.club_autoJoinUpdate)
  }
  updateClubStatus(statusType: number, statusValue: number) {
    Object.assign(this, { statusType, statusValue })
    this.announce(gameData.eventTypes.club_statusUpdate)
  }
  /** Whether the own role can raise the guild's level now. */
  canLevelUp() {
    const next = gameData.templates.clubLevelTemplateList.getLevelTemplate(this.level + 1)
    return this.selfJob >= ClubJob.deputy && next !== undefined && this.wealth >= next.needWealth
  }
  /** Uses the guild's own level by default. */
  getMaxMemberCount(level = this.level) {
    const { clubLevelTemplateList } = gameData.templates
    const row = clubLevelTemplateList.getLevelTemplate(level || this.level) ?? clubLevelTemplateList.getLevelTemplate(1)
    return row?.maxMember ?? 0
  }

  // The own role

  updateSelfClubData({ contribution, selfJob, welfareGot, wareHouseScore, weekBanggong }: ClubOwnDataAnswer) {
    Object.assign(this, { selfJob, welfareGot, wareHouseScore, weekBanggong })
    gameData.selfPlayerInfo.moneyInfo.setClubContribution(contribution)
    this.announce(gameData.eventTypes.club_selfDataUpdate)
  }
  canRename() {
    return gameData.selfPlayerInfo.clubId > 0 && this.selfJob === ClubJob.leader
  }
  /** Skills that are not in the message keep their levels. */
  clubGongFaInfo(levels: ReadonlyMap<number, number>) {
    // An answer without changes may belong to another request, so the learning is still pending.
    const hasLearned = [...levels].some(([id, level]) => level !== this.gongfaAttrList.get(id))
    if (hasLearned) this.gongfaRequest.answered()
    this.gongfaAttrList = new Map([...this.gongfaAttrList, ...levels])
    this.announce(gameData.eventTypes.club_gongfaInfo_update)
  }
  /** Returns the player level that a guild skill requires. */
  getClubGongfaNeedLevel(attributeId: number) {
    const costId = this.tableAttrIdList[this.gongfaAttrIdList.indexOf(attributeId)] ?? 0
    return gameData.templates.costTemplateList.getValue(costId)
  }
  /** Whether the own role can learn the next level of a guild skill now. */
  canRaiseGongfa(attributeId: number) {
    const { selfPlayerInfo, templates } = gameData
    const next = templates.gongfaTemplateList.getItem((this.gongfaAttrList.get(attributeId) ?? 0) + 1)
    const isOpen = selfPlayerInfo.level >= this.getClubGongfaNeedLevel(attributeId)
    return isOpen && next !== undefined && (selfPlayerInfo.moneyInfo.clubContribution ?? 0) >= next.cost
  }

  // Members

  initClubMembers(members: readonly ClubMemberInfo[]) {
    this.memberList = members.toSorted(compareMembers)
    this.announce(gameData.eventTypes.club_membersUpdate)
  }
  /** Removes, adds or updates a member. */
  updateClubMember({ removed, changed }: ClubMemberChange) {
    if (removed !== undefined) return this.dropMember(removed)
    if (!changed) return
    const { eventTypes } = gameData
    const isKnown = this.memberList.some(({ roleId }) => roleId === changed.roleId)
    const others = this.memberList.filter(({ roleId }) => roleId !== changed.roleId)
    this.memberList = [...others, changed].sort(compareMembers)
    if (isKnown) this.announce(eventTypes.club_memberListSingleUpdate, changed)
    else this.announce(eventTypes.club_membersUpdate)
  }
  /** Does not sort the list. The next change of a member does. */
  updateMemberPosition(roleId: number, job: number) {
    for (const member of this.memberList) if (member.roleId === roleId) member.job = job
    this.announce(gameData.eventTypes.club_membersUpdate)
  }
  removeClubMember(roleId: number) {
    this.dropMember(roleId)
    this.announce(gameData.eventTypes.club_membersUpdate)
  }
  private dropMember(roleId: number) {
    const gone = this.memberList.find((member) => member.roleId === roleId)
    if (!gone) return
    this.memberList = this.memberList.filter((member) => member !== gone)
    this.announce(gameData.eventTypes.club_memberListSingleRemove, gone)
  }

  // Joining

  initApplyList(applications: readonly ClubApplyInfo[]) {
    this.applyList = applications
    this.announce(gameData.eventTypes.club_applyListUpdate)
  }
  removeApplicant(roleId: number) {
    this.initApplyList(this.applyList.filter((application) => application.roleId !== roleId))
  }
  updateAppliedClubs({ appliedClubIds, applyCount }: ClubMyAppliesAnswer) {
    Object.assign(this, { appliedClubIds, applyCount })
    this.announce(gameData.eventTypes.club_appliedClubsUpdate)
  }
  /** Keeps known invitations, so that they are not announced again. */
  updateInviteInfo(invitations: readonly ClubInviteInfo[]) {
    const known = this.inviteInfoList
    this.inviteInfoList = invitations.map(
      (update) => known.find(({ roleId, clubId }) => roleId === update.roleId && clubId === update.clubId) ?? update,
    )
    this.announce(gameData.eventTypes.club_inviteIfnoListUpdate)
  }
  removeInviteInfo(invitation: ClubInviteInfo) {
    if (!this.inviteInfoList.includes(invitation)) return
    this.updateInviteInfo(this.inviteInfoList.filter((other) => other !== invitation))
  }

  // The quiz

  clubQuestionInfo(questionCount: number, questionId: number) {
    Object.assign(this, { questionCount, questionId })
    this.announce(gameData.eventTypes.updateClubQuestionInfo)
  }
  clubQuestionReturn(name: string) {
    gameData.chatInfo.addActivityItem(`${colored(name, COLORTYPE.greenStr)}学识渊博，回答正确！`)
  }
  updateClubQuestionAdward(clubAddTotalExp: number, clubAddTotalBanggong: number) {
    Object.assign(this, { clubAddTotalExp, clubAddTotalBanggong })
    this.announce(gameData.eventTypes.updateClubQuestionAdward)
  }
  /** Takes the names of the best players, sorted by place. */
  setQuestionResult([first, second, third]: readonly string[]) {
    const { chatInfo } = gameData
    const answered = Math.max(0, this.questionCount - 1)
    chatInfo.addActivityItem(`本次酒宴已经结束，我帮各位大侠齐心协力，一共答对${answered}题，超越天际!`)
    if (first === undefined) return
    let line = `本次答题前三名已出现，赶快围观学霸王朝 吧！第一名 : ${colored(first, COLORTYPE.redStr)}`
    if (second !== undefined) line += ` ; 第二名 :  ${colored(second, COLORTYPE.drakYellowStr)}`
    if (third !== undefined) line += ` ;  第三名: ${colored(third, COLORTYPE.greenStr)}`
    chatInfo.addActivityItem(line)
  }

  /** Also called when the own role leaves its guild. Keeps the guild's header and the own post. */
  resetData() {
    const fresh = new ClubInfo()
    fresh.setHeader(this)
    this.resetTo(Object.assign(fresh, { wealth: 0, selfJob: this.selfJob }))
  }
}

const colored = (name: string, color: string) => `[${color}]${playerText(name)}[-]`

function compareMembers(a: ClubMemberInfo, b: ClubMemberInfo) {
  if (a.online !== b.online) return Number(b.online) - Number(a.online)
  return a.online ? b.job - a.job || b.fightPower - a.fightPower : b.offlineTime - a.offlineTime
}
