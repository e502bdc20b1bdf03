import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { MemberPosition, TeamAnswer, TeamStatusAnswer } from '../../net/team/teamMessages'
import type { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { COPYTYPE } from '../types/CopyType'
import type { NearbyPlayerInfo } from './NearbyPlayerInfo'
import type { TeamApplyItemInfo } from './TeamApplyItemInfo'
import type { TeamInviteInfo } from './TeamInviteInfo'
import type { TeamItemInfo } from './TeamItemInfo'
import type { TeamMemberInfo } from './TeamMemberInfo'

/** What a team is for: a mission of a dungeon, or the map on which it stands. */
export interface TeamTarget {
  /** 0 for the current map. */
  aimCopyId: number
  missionId: number
  minLevel: number
}

const currentMap: TeamTarget = { aimCopyId: 0, missionId: 0, minLevel: 0 }

/** The own team, those that can be joined, and who wants to team up. */
export class TeamInfo extends EventDispatcher {
  readonly maxMemberCount = 3
  /** Seconds between two calls for players. */
  readonly callCD = 20

  /** 0 or less for none. */
  teamId = 0
  leaderId = 0
  aimCopyId = 0
  missionId = 0
  /** Applications are accepted without asking. */
  isAutoAgree = false
  lowLevel = 0
  highLevel = 0
  /** The team looks for members; without one, the player looks for a team. */
  isMating = false
  /** The leader first, then by the time at which they joined. */
  teamMembers: readonly TeamMemberInfo[] = []
  /** Second of the server's clock. */
  lastSendCallTime: number | undefined

  teamItemList: readonly TeamItemInfo[] = []
  isNoTeam = true
  applyList: readonly TeamApplyItemInfo[] = []
  /** New applications wait. */
  bHasApplyed = false
  /** One from each leader. */
  inviteList: readonly TeamInviteInfo[] = []
  nearbyPlayerList: readonly NearbyPlayerInfo[] = []

  // The own team

  updateTeamInfo({ members, ...team }: TeamAnswer) {
    const { teamId, leaderId, aimCopyId, missionId, isAutoAgree, lowLevel, highLevel, isMating } = team
    Object.assign(this, { teamId, leaderId, aimCopyId, missionId, isAutoAgree, lowLevel, highLevel, isMating })
    for (const member of members) member.isLeader = member.roleId === leaderId
    this.teamMembers = members.toSorted((a, b) => Number(b.isLeader) - Number(a.isLeader) || a.joinTime - b.joinTime)
    if (this.teamId > 0) this.dropInvitations(-1)
    this.announce(gameData.eventTypes.team_infoUpdate)
  }
  updateTeamAutoEnter(isAutoAgree: boolean) {
    this.isAutoAgree = isAutoAgree
    this.announce(gameData.eventTypes.team_infoUpdate)
  }
  updateTeamStatus({ isMating, aimCopyId, missionId }: TeamStatusAnswer) {
    Object.assign(this, { isMating, aimCopyId, missionId })
    const dungeon = gameData.templates.copyTemplateList.getItem(aimCopyId)
    if (isMating && this.teamId <= 0 && dungeon) {
      this.lowLevel = dungeon.minLevel
      this.highLevel = dungeon.maxLevel
    }
    this.announce(gameData.eventTypes.team_infoUpdate)
  }
  updateMembersPos(positions: readonly MemberPosition[]) {
    const { eventTypes } = gameData
    for (const { roleId, mapId, x, y } of positions) {
      const member = this.findMember(roleId)
      if (!member) continue
      member.posX = x
      member.posY = y
      this.announce(eventTypes.updateMembersPos, roleId)
      if (mapId === member.mapId) continue
      member.mapId = mapId
      this.announce(eventTypes.updateMembersMapId)
    }
  }
  /** The own role and the members online on the same map, who gain more together. */
  get sameMapCount() {
    const ownId = gameData.selfPlayerInfo.roleId
    const others = this.teamMembers.filter(
      ({ roleId, isOnline, mapId }) => roleId !== ownId && isOnline && mapId === gameData.currentMapId,
    )
    return 1 + others.length
  }

  selfIsLeader() {
    return this.teamId > 0 && this.leaderId === gameData.selfPlayerInfo.roleId
  }
  isTeamMember(roleId: number) {
    return this.findMember(roleId) !== undefined
  }
  private findMember(roleId: number) {
    return this.teamMembers.find((member) => member.roleId === roleId)
  }
  /** Seconds until the leader may call for players again. */
  checkCallCD() {
    if (this.lastSendCallTime === undefined) return 0
    return Math.max(0, this.callCD - (gameData.serverTime.getServerTimeSec() - this.lastSendCallTime))
  }

  // What teams are for

  /** In a dungeon, a team cannot go for another one. */
  isSpecialTeam() {
    return gameData.copyInfo.copyId > 0
  }
  /** What the own role can choose now. */
  getTeamCopyList(): TeamTarget[] {
    if (this.isSpecialTeam()) return [currentMap]
    const level = gameData.selfPlayerInfo.level
    const dungeons = gameData.templates.copyTemplateList.teamCopyList.filter(({ minLevel }) => minLevel <= level)
    return [currentMap, ...dungeons.flatMap(targetsOf)]
  }
  getTeamAimDesc(aimCopyId: number, missionId: number) {
    if (!aimCopyId) return '当前地图'
    const dungeon = gameData.templates.copyTemplateList.getItem(aimCopyId)
    return dungeon?.getMissionTemplate(missionId)?.name ?? dungeon?.name ?? '无'
  }

  // Other teams

  updateAllTeamInfo(teams: readonly TeamItemInfo[]) {
    this.teamItemList = teams
    this.isNoTeam = teams.length === 0
    this.announce(gameData.eventTypes.team_all_update)
  }
  /** Those with this target; for the current map, those that stand on it. */
  getTeamItemListII(aimCopyId: number, missionId: number) {
    return this.teamItemList.filter(
      (team) =>
        team.aimCopyId === aimCopyId &&
        team.missionId === missionId &&
        (aimCopyId !== 0 || team.mapId === gameData.currentMapId),
    )
  }

  // Who wants to team up

  updateTeamApplyList(applications: readonly TeamApplyItemInfo[]) {
    this.applyList = applications
    this.bHasApplyed = applications.length > 0
    this.announceApplications()
  }
  removeApplyInfo(application: TeamApplyItemInfo) {
    if (!this.applyList.includes(application)) return
    this.applyList = this.applyList.filter((one) => one !== application)
    this.announce(gameData.eventTypes.team_applyList_update)
  }
  /** Also drops the invitations. */
  clearTeamApplyList() {
    this.applyList = []
    this.bHasApplyed = false
    this.announceApplications()
    this.dropInvitations(-1)
  }
  private announceApplications() {
    this.announce(gameData.eventTypes.team_applyIcon_update)
    this.announce(gameData.eventTypes.team_applyList_update)
  }

  /** The newest last. It replaces what the same leader has sent before. */
  updateTeamInviteList(invitation: TeamInviteInfo) {
    const others = this.inviteList.filter(({ leaderId }) => leaderId !== invitation.leaderId)
    this.inviteList = [...others, invitation]
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn, this.inviteList.length)
  }
  removeInviteInfo(invitation: TeamInviteInfo) {
    if (!this.inviteList.includes(invitation)) return
    this.inviteList = this.inviteList.filter((one) => one !== invitation)
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn)
  }
  clearInviteList() {
    this.dropInvitations()
  }
  /** The event carries −1 when they go along with something else. */
  private dropInvitations(data?: number) {
    this.inviteList = []
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn, data)
  }

  updateNearbyPlayer(players: readonly NearbyPlayerInfo[]) {
    this.nearbyPlayerList = players
    this.announce(gameData.eventTypes.nearbyPlayerUpdate)
  }

  /** A member is ready for the dungeon; the leader's own wish asks the others. */
  onCopyReply({ success, roleId }: { success: boolean; roleId: number }) {
    const { eventTypes } = gameData
    if (!success) return app.eventBus.announce(eventTypes.hideTeamSurePanel)
    if (roleId !== this.leaderId) return this.announce(eventTypes.applyEnterTeamCopy, roleId)
    app.eventBus.announce(eventTypes.common_hideTeamPanel)
    app.eventBus.announce(eventTypes.showTeamSurePanel)
  }

  resetData() {
    this.startAnew(new TeamInfo())
  }
}

/** Each mission of the trial is a target of its own; of other dungeons, only the first one. */
function targetsOf({ id: aimCopyId, missionIds, minLevel }: CopyTemplateInfo): TeamTarget[] {
  const missions = missionIds.length ? missionIds : [0]
  const offered = aimCopyId === COPYTYPE.COPY_SHILIAN ? missions : missions.slice(0, 1)
  return offered.map((missionId) => ({ aimCopyId, missionId, minLevel }))
}
