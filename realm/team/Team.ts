import { TeamInfo, type TeamTarget } from '../../src/data/team/TeamInfo'
import { TeamItemInfo } from '../../src/data/team/TeamItemInfo'
import { TeamMemberInfo } from '../../src/data/team/TeamMemberInfo'
import { LEVELTYPE } from '../../src/data/types/LevelType'
import { TeamAnswer, TeamApplicationsAnswer, TeamPositionsAnswer } from '../../src/net/team/teamMessages'
import { inform } from '../chat/notices'
import { keepFor } from '../keepFor'
import { isPresent } from '../neighbours/neighbours'
import { RoleAttribute } from '../player/growth'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { placeOf } from '../scene/placeOf'

const { maxMemberCount } = new TeamInfo()
let lastId = 0

/** The dungeon that a team wants to enter. */
export type Aim = Omit<TeamTarget, 'minLevel'>

/** A group of roles that play together. */
export class Team {
  readonly teamId = ++lastId
  /** Members with their joining time, in seconds. */
  readonly members = new Map<Role, number>()
  readonly applicants = new Set<Role>()
  readonly invited = new Set<Role>()
  aimCopyId = 0
  missionId = 0
  lowLevel = 1
  highLevel: number = LEVELTYPE.teamMaxLevel
  isAutoAgree = false
  isMating = false
  /** Whether the last place was filled by matching. */
  isMatched = false
  /** Steps of matching without success. */
  failedSteps = 0
  private sentPositions = ''
  private sentMembers = ''

  constructor(public leader: Role) {}

  get isFull() {
    return this.members.size >= maxMemberCount
  }
  memberWith(roleId: number) {
    return [...this.members.keys()].find((role) => role.roleId === roleId)
  }
  fits({ level }: Role) {
    return level >= this.lowLevel && level <= this.highLevel
  }
  /** Sets the dungeon. The level limits follow from its stage. */
  aimAt({ aimCopyId, missionId }: Aim) {
    const dungeon = this.leader.realm.templates.copyTemplateList.getItem(aimCopyId)
    if (aimCopyId && !dungeon?.isTeamCopy) return
    const { minLevel = 1, maxLevel: highLevel = LEVELTYPE.teamMaxLevel } = dungeon ?? {}
    const lowLevel = Math.max(minLevel, dungeon?.getMissionTemplate(missionId)?.getNeedLevel() ?? 0)
    Object.assign(this, { aimCopyId, missionId, lowLevel, highLevel })
  }

  /** Changes the leader. Only the leader sees applications. */
  followLeader(leader: Role) {
    this.leader.player?.send(TeamApplicationsAnswer, { applications: [] })
    this.leader = leader
    this.sendApplicants()
  }

  // Messages to players

  /** Shows a text to all members except this one. */
  informOthers(than: Role, text: string) {
    for (const { player } of this.members.keys()) if (player && player !== than.player) inform(player, text)
  }
  send() {
    const { leader, members } = this
    this.sentMembers = this.growth
    const answer = new TeamAnswer({
      ...this.summary(),
      leaderId: leader.roleId,
      isAutoAgree: this.isAutoAgree,
      isMating: this.isMating,
      members: [...members].map(([role, joinTime]) => describe(role, joinTime)),
      unusedIds: [],
    })
    for (const role of members.keys()) role.player?.send(TeamAnswer, answer)
  }
  /** Sends the team only if a member has changed. */
  sendNews() {
    if (this.growth !== this.sentMembers) this.send()
  }
  private get growth() {
    return JSON.stringify([...this.members.keys()].map(brief))
  }
  /** Sends positions only if a member has moved. */
  sendPositions() {
    const positions = [...this.members.keys()].map((role) => ({ roleId: role.roleId, ...placeOf(role) }))
    const text = JSON.stringify(positions)
    if (text === this.sentPositions) return
    this.sentPositions = text
    for (const role of this.members.keys()) role.player?.send(TeamPositionsAnswer, { positions })
  }
  sendApplicants() {
    const applications = [...this.applicants].map((role) => ({ ...brief(role), playerJob: role.career }))
    this.leader.player?.send(TeamApplicationsAnswer, { applications })
  }
  private summary() {
    const { teamId, aimCopyId, missionId, lowLevel, highLevel } = this
    return { teamId, aimCopyId, missionId, lowLevel, highLevel }
  }
  get listItem() {
    const { leader, members } = this
    const { mapId } = placeOf(leader)
    const leaderInfo = { touxian: leader.touXian, leaderName: leader.roleName, mapId, count: members.size }
    return new TeamItemInfo({ ...this.summary(), ...leaderInfo })
  }
  get invitation() {
    const { leader, aimCopyId, missionId } = this
    return { ...brief(leader), leaderId: leader.roleId, aimCopyId, missionId }
  }
}

/** Returns all teams by id, the oldest first. */
export const teamsOf = keepFor((_realm: Realm) => new Map<number, Team>())
export const teamOf = (role: Role) => teamsOf(role.realm).get(role.teamId)
/** Returns the other members who are online and on the same map. */
export function companionsOf(role: Role) {
  const { mapId } = placeOf(role)
  const others = [...(teamOf(role)?.members.keys() ?? [])].filter((other) => other !== role)
  return others.filter((other) => isPresent(other) && placeOf(other).mapId === mapId)
}

/** Returns the data that most lists of players contain. */
export const brief = (role: Role) => ({
  roleId: role.roleId,
  nickName: role.roleName,
  level: role.level,
  touxian: role.touXian,
  career: role.career,
  careerLv: role.careerLevel,
  fightValue: role.fightValue,
})

function describe(role: Role, joinTime: number) {
  const maxHp = role.attributes[RoleAttribute.life] ?? 0
  const { mapId, x: posX, y: posY } = placeOf(role)
  const isOnline = isPresent(role)
  return new TeamMemberInfo({
    ...brief(role),
    joinTime,
    serverId: role.serverId,
    maxHp,
    hp: maxHp,
    mapId,
    posX,
    posY,
    isOnline,
  })
}
