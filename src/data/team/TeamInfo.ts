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

/** The purpose of a team: a mission of a dungeon, or fighting on the current map. */
export interface TeamTarget {
  /** 0 = the current map. */
  aimCopyId: number
  missionId: number
  minLevel: number
}

const currentMap: TeamTarget = { aimCopyId: 0, missionId: 0, minLevel: 0 }

/** The own team, teams to join, and players who want to team up. */
export class TeamInfo extends EventDispatcher {
  readonly maxMemberCount = 3
  /** Seconds between two calls for players. */
  readonly callCD = 20

  /** 0 or less = no team. */
  teamId = 0
  leaderId = 0
  aimCopyId = 0
  missionId = 0
  /** Whether applications are accepted automatically. */
  isAutoAgree = false
  lowLevel = 0
  highLevel = 0
  /** Whether the team looks for members. Without a team, whether the player looks for one. */
  isMating = false
  /** The leader comes first. The others are sorted by the time at which they joined. */
  teamMembers: readonly TeamMemberInfo[] = []
  /** In seconds, by the server's clock. */
  lastSendCallTime: number | undefined

  teamItemList: readonly TeamItemInfo[] = []
  isNoTeam = true
  applyList: readonly TeamApplyItemInfo[] = []
  /** Whether there are new applications. */
  bHasApplyed = false
  /** At most one per leader. */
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
  /** Number of members on the current map, including the own role. They gain more experience together. */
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
  /** Returns the seconds until the leader may call for players again. */
  checkCallCD() {
    if (this.lastSendCallTime === undefined) return 0
    return Math.max(0, this.callCD - (gameData.serverTime.getServerTimeSec() - this.lastSendCallTime))
  }

  // Targets of teams

  /** Whether the player is in a dungeon. A team cannot choose another target there. */
  isSpecialTeam() {
    return gameData.copyInfo.copyId > 0
  }
  /** Returns the targets that the own role can choose now. */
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
  /** Returns the teams with this target. For the current map, returns the teams on it. */
  getTeamItemListII(aimCopyId: number, missionId: number) {
    return this.teamItemList.filter(
      (team) =>
        team.aimCopyId === aimCopyId &&
        team.missionId === missionId &&
        (aimCopyId !== 0 || team.mapId === gameData.currentMapId),
    )
  }

  // Players who want to team up

  updateTeamApplyList(applications: readonly TeamApplyItemInfo[]) {
    this.applyList = applications
    this.bHasApplyed = applications.length > 0
    this.announceApplications()
  }
  removeApplyInfo(application: TeamApplyItemInfo) {
    if (!this.applyList.includes(application)) return
    this.applyList = this.applyList.filter((other) => other !== application)
    this.announce(gameData.eventTypes.team_applyList_update)
  }
  /** Also removes all invitations. */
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

  /** Adds the invitation at the end, or in the place of an older one of the same leader. */
  updateTeamInviteList(invitation: TeamInviteInfo) {
    const place = this.inviteList.findIndex(({ leaderId }) => leaderId === invitation.leaderId)
    this.inviteList = place < 0 ? [...this.inviteList, invitation] : this.inviteList.with(place, invitation)
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn, this.inviteList.length)
  }
  removeInviteInfo(invitation: TeamInviteInfo) {
    if (!this.inviteList.includes(invitation)) return
    this.inviteList = this.inviteList.filter((other) => other !== invitation)
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn)
  }
  clearInviteList() {
    this.dropInvitations()
  }
  /** The event carries −1 if the invitations are removed together with something else. */
  private dropInvitations(data?: number) {
    this.inviteList = []
    this.announce(gameData.eventTypes.mainmenu_addTeamBtn, data)
  }

  updateNearbyPlayer(players: readonly NearbyPlayerInfo[]) {
    this.nearbyPlayerList = players
    this.announce(gameData.eventTypes.nearbyPlayerUpdate)
  }

  /**
   * Called when a member is ready for the dungeon. If it is the leader, the other members are asked for confirmation.
   */
  onCopyReply({ success, roleId }: { success: boolean; roleId: number }) {
    const { eventTypes } = gameData
    if (!success) return app.eventBus.announce(eventTypes.hideTeamSurePanel)
    if (roleId !== this.leaderId) return this.announce(eventTypes.applyEnterTeamCopy, roleId)
    app.eventBus.announce(eventTypes.common_hideTeamPanel)
    app.eventBus.announce(eventTypes.showTeamSurePanel)
  }

  resetData() {
    this.resetTo(new TeamInfo())
  }
}

/** For the trial dungeon, each mission is a target. For other dungeons, only the first one is. */
function targetsOf({ id: aimCopyId, missionIds, minLevel }: CopyTemplateInfo): TeamTarget[] {
  const missions = missionIds.length ? missionIds : [0]
  const offered = aimCopyId === COPYTYPE.COPY_SHILIAN ? missions : missions.slice(0, 1)
  return offered.map((missionId) => ({ aimCopyId, missionId, minLevel }))
}
