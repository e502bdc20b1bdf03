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
import { isPresent, neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** The row of the cost table with the level from which players found guilds. */
export const FOUNDING_LEVEL = 159
// Of the neighbours' guilds
const WEALTH = 50_000
const NOTICE = '本帮招人，不看出身，只看饭量。'

/** What a role has in its guild, besides its post. */
export const standingOf = keepForRoles(() => ({
  contribution: 1000,
  wareHouseScore: 500,
  /** The second at which it left the game. */
  offlineTime: 0,
}))
/** What it has contributed, ever and of late. */
export const contributedBy = keepForRoles(() => ({ total: 0 }))
export const thisWeekOf = keepForWeek(() => ({ weekBanggong: 0 }))
/** Whether it has had its welfare. */
export const todayOf = keepForToday(() => ({ welfareGot: 0 }))

export interface Hongbao {
  readonly item: ClubHongbaoItemInfo
  money: number
  readonly takers: { nickName: string; career: number; careerLv: number; money: number }[]
}

/** A guild. Its members are found by their own records, which name the guild. */
export class Club {
  level = 1
  wealth = 0
  notice = ''
  modifyNoticeNum = 0
  autoInCondition = 0
  applyMinLevel = 0
  minFight = 0
  /** Whether it has ever taken part in the contest of the guilds. */
  isContestant = false
  /** The day on which it did so last. */
  contestDay = 0
  readonly applicants = new Set<Role>()
  /** Guests, each with the member who has invited them. */
  readonly invited = new Map<Role, Role>()
  readonly warehouse = new Map<number, IdentifiedItem>()
  /** The latest first. */
  readonly history: WareHouseEntry[] = []
  readonly hongbaos = new Map<number, Hongbao>()
  /** The latest first. */
  readonly hongbaoRecords: ClubHongbaoRecordInfo[] = []

  /** What the members have read of each of them. */
  private readonly told = new WeakMap<Role, string>()

  constructor(
    private readonly realm: Realm,
    readonly clubId: number,
    public name: string,
  ) {}

  get members() {
    return [...this.realm.roles.values()].filter(({ club }) => club.clubId === this.clubId)
  }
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

  // What players see of it

  /** To every member in the game. */
  send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    for (const role of this.members) role.player?.send(message, values)
  }
  announce(notice: number, about: Role) {
    const players = this.members.map(({ player }) => player)
    announce(players, notice, linkTo(about))
  }
  tell(to = this.members) {
    const { level, name, wealth, notice, modifyNoticeNum, applyMinLevel, minFight } = this
    const own = { level, name, wealth, notice, modifyNoticeNum, applyMinLevel, minFight }
    const answer = { ...this.brief, ...own, id: this.clubId, infoValue1: 0, infoValue2: 0 }
    for (const role of to) role.player?.send(ClubInfoAnswer, answer)
  }
  tellMember(role: Role) {
    const changed = describeMember(role)
    this.told.set(role, JSON.stringify(changed))
    this.send(ClubMemberAnswer, { change: { operation: 0, changed } })
  }
  /** Of those who have grown meanwhile, or begin another week. */
  tellNews() {
    const news = this.members.filter((role) => JSON.stringify(describeMember(role)) !== this.told.get(role))
    for (const role of news) this.tellMember(role)
    if (news.length) this.tell()
  }
  tellApplicants(to = this.officers) {
    const applications = [...this.applicants].map(briefPerson)
    for (const officer of to) officer.player?.send(ClubApplyListAnswer, { applications })
  }
  get listItem() {
    const { clubId, name: clubName, level: clubLevel, leader } = this
    return new ClubListItemInfo({
      ...this.brief,
      clubId,
      clubName,
      clubLevel,
      touxian: leader?.touXian ?? 0,
      extraId: leader?.roleId ?? 0,
    })
  }
  private get brief() {
    const { leader, members, fightPower, autoInCondition } = this
    const rank = clubsByPower(this.realm).indexOf(this) + 1
    const leaderName = leader?.roleName ?? ''
    const serverId = leader?.serverId ?? 1
    return { serverId, rank, fightPower, memberNum: members.length, leaderName, autoInCondition, matchLevel: 0 }
  }
}

const founded = new WeakMap<Realm, Map<number, Club>>()

/** By id. Those of the neighbours are there from the beginning. */
export function clubsOf(realm: Realm) {
  const known = founded.get(realm) ?? new Map<number, Club>()
  if (founded.has(realm)) return known
  founded.set(realm, known)
  for (const { club } of neighboursOf(realm).map(({ role }) => role)) {
    if (!club.clubId || known.has(club.clubId)) continue
    const first = new Club(realm, club.clubId, club.clubName)
    Object.assign(first, {
      level: club.clubLevel,
      wealth: WEALTH,
      notice: NOTICE,
      autoInCondition: known.size % 2,
      isContestant: true,
    })
    known.set(club.clubId, first)
  }
  return known
}
export const clubOf = (role: Role) => clubsOf(role.realm).get(role.club.clubId)
export const clubsByPower = (realm: Realm) => [...clubsOf(realm).values()].sort((a, b) => b.fightPower - a.fightPower)

const briefPerson = (role: Role) => ({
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
  return new ClubMemberInfo({ ...briefPerson(role), ...place, ...thisWeekOf(role), memberValue1: 0, memberValue2: 0 })
}

export function tellStanding(role: Role) {
  const unused = { selfValue1: 0, selfByte1: 0, selfByte2: 0, selfTypeSet: [], selfValue2: 0 }
  const counted = { ...standingOf(role), ...thisWeekOf(role), ...todayOf(role) }
  role.player?.send(ClubOwnDataAnswer, { selfJob: role.club.clubJob, ...counted, ...unused })
}
/** Contributes to the guild, whose funds grow by it; a negative amount is spent. */
export function contribute(role: Role, amount: number) {
  const standing = standingOf(role)
  const club = clubOf(role)
  standing.contribution += amount
  if (amount > 0) {
    contributedBy(role).total += amount
    thisWeekOf(role).weekBanggong += amount
  }
  if (amount > 0 && club) {
    club.wealth += amount
    club.tell()
    club.tellMember(role)
  }
  tellStanding(role)
}
/** How something has ended. */
export function tellResult(role: Role | undefined, type: number, clubName = '') {
  if (role) role.player?.send(ClubResultAnswer, { type, clubName })
}
