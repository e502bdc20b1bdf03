import type { MessageClass } from '../../src/core/message'
import { sumOf } from '../../src/core/utils/lists'
import type { ClubHongbaoItemInfo } from '../../src/data/club/ClubHongbaoItemInfo'
import type { ClubHongbaoRecordInfo } from '../../src/data/club/ClubHongbaoRecordInfo'
import { ClubJob } from '../../src/data/club/ClubJob'
import { ClubListItemInfo } from '../../src/data/club/ClubListItemInfo'
import { ClubMemberInfo } from '../../src/data/club/ClubMemberInfo'
import type { WareHouseEntry } from '../../src/net/club/clubGoodsMessages'
import {
  ClubApplyListAnswer,
  ClubInfoAnswer,
  ClubMemberAnswer,
  ClubOwnDataAnswer,
  ClubResultAnswer,
} from '../../src/net/club/clubMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { announce, linkTo } from '../chat/notices'
import { keepForToday, keepForWeek } from '../daily/days'
import { keepFor } from '../keepFor'
import { isPresent, neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { clubLeagueOf } from '../war/leagueOf'

/** The id in the cost table of the level that founding a guild takes. */
export const FOUNDING_LEVEL = 159
// Values for the neighbours' guilds
const NEIGHBOUR_FUNDS = 50_000
const NEIGHBOUR_NOTICE = '本帮招人，不看出身，只看饭量。'

/** A role's score in its guild. */
export const standingOf = keepForRoles(() => ({
  contribution: 1000,
  wareHouseScore: 500,
  /** In seconds: when it left the game. */
  offlineTime: 0,
}))
/** All contributions of the role, ever and in this week. */
export const contributionsOf = keepForRoles(() => ({ total: 0 }))
export const thisWeekOf = keepForWeek(() => ({ weekBanggong: 0 }))
/** Whether today's welfare was claimed. */
export const todayOf = keepForToday(() => ({ welfareGot: 0 }))

export interface Hongbao {
  readonly item: ClubHongbaoItemInfo
  money: number
  readonly takers: { nickName: string; career: number; careerLv: number; money: number }[]
}

/** A guild. `addMember` and `leave` change its members. */
export class Club {
  members: readonly Role[] = []
  level = 1
  wealth = 0
  notice = ''
  modifyNoticeNum = 0
  autoInCondition = 0
  applyMinLevel = 0
  minFight = 0
  /** Whether it has ever taken part in the guild contest. */
  isContestant = false
  /** The last day on which it took part. */
  contestDay = 0
  readonly applicants = new Set<Role>()
  /** Invited roles, each with the member who invited them. */
  readonly invited = new Map<Role, Role>()
  readonly warehouse = new Map<number, IdentifiedItem>()
  /** Newest first. */
  readonly history: WareHouseEntry[] = []
  readonly hongbaos = new Map<number, Hongbao>()
  /** Newest first. */
  readonly hongbaoRecords: ClubHongbaoRecordInfo[] = []

  /** The member data that was last sent, by role. */
  private readonly sentInfos = new WeakMap<Role, string>()

  constructor(
    readonly realm: Realm,
    readonly clubId: number,
    public name: string,
  ) {}

  get leader() {
    return this.members.find(({ club }) => club.clubJob === ClubJob.leader)
  }
  get officers() {
    return this.members.filter(({ club }) => club.clubJob >= ClubJob.deputy)
  }
  get isFull() {
    const level = this.realm.templates.clubLevelTemplateList.getLevelTemplate(this.level)
    return this.members.length >= (level?.maxMember ?? Number.POSITIVE_INFINITY)
  }
  get fightPower() {
    return sumOf(this.members, ({ fightValue }) => fightValue)
  }
  /** The points that it has won in the guild league today. */
  get leagueScore() {
    return clubLeagueOf(this).score
  }

  fits({ level, fightValue }: Role) {
    return level >= this.applyMinLevel && fightValue >= this.minFight
  }

  // Messages to its members

  /** Sends a message to all members who are online. */
  send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    for (const role of this.members) role.player?.send(message, values)
  }
  announce(notice: number, role: Role) {
    const players = this.members.map(({ player }) => player)
    announce(players, notice, linkTo(role))
  }
  sendInfo(to = this.members) {
    const { level, name, wealth, notice, modifyNoticeNum, applyMinLevel, minFight } = this
    const own = { level, name, wealth, notice, modifyNoticeNum, applyMinLevel, minFight, rank: this.rank }
    const answer = { ...this.brief, ...own, id: this.clubId, infoValue1: 0, infoValue2: 0 }
    for (const role of to) role.player?.send(ClubInfoAnswer, answer)
  }
  sendMember(role: Role) {
    const changed = describeMember(role)
    this.sentInfos.set(role, JSON.stringify(changed))
    this.send(ClubMemberAnswer, { change: { operation: 0, changed } })
  }
  /** Sends the members whose data has changed, by growth or by a new week. */
  sendNews() {
    const news = this.members.filter((role) => JSON.stringify(describeMember(role)) !== this.sentInfos.get(role))
    for (const role of news) this.sendMember(role)
    if (news.length) this.sendInfo()
  }
  sendApplicants(to = this.officers) {
    const applications = [...this.applicants].map(describePerson)
    for (const officer of to) officer.player?.send(ClubApplyListAnswer, { applications })
  }
  listItem(rank = this.rank) {
    const { clubId, name: clubName, level: clubLevel, leader } = this
    return new ClubListItemInfo({
      ...this.brief,
      rank,
      clubId,
      clubName,
      clubLevel,
      touxian: leader?.touXian ?? 0,
      extraId: leader?.roleId ?? 0,
    })
  }
  /** Its place among all guilds, from 1. */
  private get rank() {
    return clubsByPower(this.realm).indexOf(this) + 1
  }
  private get brief() {
    const { leader, members, fightPower, autoInCondition, leagueScore: matchLevel } = this
    const leaderName = leader?.roleName ?? ''
    const serverId = leader?.serverId ?? 1
    return { serverId, fightPower, memberNum: members.length, leaderName, autoInCondition, matchLevel }
  }
}

/** Returns all guilds by id. The neighbours' guilds exist from the start. */
export const clubsOf = keepFor((realm: Realm) => {
  const clubs = new Map<number, Club>()
  const neighbours = neighboursOf(realm).map(({ role }) => role)
  for (const { club } of neighbours) {
    if (!club.clubId || clubs.has(club.clubId)) continue
    const first = new Club(realm, club.clubId, club.clubName)
    Object.assign(first, {
      members: neighbours.filter((role) => role.club.clubId === club.clubId),
      level: club.clubLevel,
      wealth: NEIGHBOUR_FUNDS,
      notice: NEIGHBOUR_NOTICE,
      autoInCondition: clubs.size % 2,
      isContestant: true,
    })
    clubs.set(club.clubId, first)
  }
  return clubs
})
export const clubOf = (role: Role) => clubsOf(role.realm).get(role.club.clubId)
/** Returns all guilds, strongest first. */
export function clubsByPower(realm: Realm) {
  // Add up each guild only once, because sorting compares it many times.
  const clubs = [...clubsOf(realm).values()].map((club) => ({ club, power: club.fightPower }))
  return clubs.sort((a, b) => b.power - a.power).map(({ club }) => club)
}

const describePerson = (role: Role) => ({
  serverId: role.serverId,
  roleId: role.roleId,
  name: role.roleName,
  level: role.level,
  career: role.career,
  careerLv: role.careerLevel,
  vipLevel: role.vipLevel,
  touXian: role.touXian,
  fightPower: role.fightValue,
})
export function describeMember(role: Role) {
  const { offlineTime } = standingOf(role)
  const place = { online: isPresent(role), offlineTime, job: role.club.clubJob }
  return new ClubMemberInfo({
    ...describePerson(role),
    ...place,
    ...thisWeekOf(role),
    memberValue1: 0,
    memberValue2: 0,
  })
}

export function sendStanding(role: Role) {
  const unused = { selfValue1: 0, selfByte1: 0, selfByte2: 0, selfTypeSet: [], selfValue2: 0 }
  const counted = { ...standingOf(role), ...thisWeekOf(role), ...todayOf(role) }
  role.player?.send(ClubOwnDataAnswer, { selfJob: role.club.clubJob, ...counted, ...unused })
}
/** Adds contribution points; the guild's funds grow by the same amount. A negative amount spends points. */
export function contribute(role: Role, amount: number) {
  const standing = standingOf(role)
  const club = clubOf(role)
  standing.contribution += amount
  if (amount > 0) {
    contributionsOf(role).total += amount
    thisWeekOf(role).weekBanggong += amount
  }
  if (amount > 0 && club) {
    club.wealth += amount
    club.sendInfo()
    club.sendMember(role)
  }
  sendStanding(role)
}
/** Sends the result of a request. */
export function sendResult(role: Role | undefined, type: number, clubName = '') {
  if (role) role.player?.send(ClubResultAnswer, { type, clubName })
}
