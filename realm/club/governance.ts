import { ClubJob } from '../../src/data/club/ClubJob'
import { FOUNDING_COST, NOTICE_COST } from '../../src/data/club/clubCosts'
import { LONGEST_NOTICE } from '../../src/data/club/clubRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  ClubApplyLimitAnswer,
  ClubApplyLimitRequest,
  ClubAutoAcceptAnswer,
  ClubAutoAcceptRequest,
  ClubCreateAnswer,
  ClubCreateRequest,
  ClubInfoRequest,
  ClubLevelUpAnswer,
  ClubLevelUpRequest,
  ClubNameRequest,
  ClubNoticeRequest,
  ClubPayment,
  ClubWelfareAnswer,
  ClubWelfareRequest,
} from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { bagOf } from '../bag/bagOf'
import { everyDay } from '../daily/days'
import { refuseName } from '../login/newRole'
import type { Player } from '../Player'
import { earn, pay } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { Club, clubOf, clubsOf, contribute, FOUNDING_LEVEL, tellResult, tellStanding, todayOf } from './Club'
import { enrol, tellClubs, tellRole } from './membership'

const WELFARE = { contribution: 500, boundIngots: 20 }
/** Funds of a new guild if the realm's roles are grown. */
const SAVINGS = 50_000

/** Handles how guilds are founded and led. */
export function governance(realm: Realm) {
  const { costTemplateList, clubLevelTemplateList, itemTemplateList, shopTemplateList } = realm.templates
  const costOf = (id: number) => costTemplateList.getCostInfo(id) ?? { value: 0, value2: 0 }

  realm.on(ClubInfoRequest, ({ role }) => {
    clubOf(role)?.tell([role])
    tellStanding(role)
  })

  const refuseClubName = (name: string) => {
    if (refuseName(name)) return ClubResult.nameForbidden
    return [...clubsOf(realm).values()].some((club) => club.name === name) ? ClubResult.nameTaken : undefined
  }
  realm.on(ClubCreateRequest, (player, request) => {
    const club = found(player, request)
    player.send(ClubCreateAnswer, { club })
    // The list shows its place among the other guilds.
    if (club) tellClubs(player)
  })
  function found(player: Player, { payment, name, notice }: ClubCreateRequest) {
    const { role } = player
    const { value: ingots, value2: copper } = costOf(FOUNDING_COST)
    if (role.club.clubId || role.level < costOf(FOUNDING_LEVEL).value) return undefined
    const refusal = refuseClubName(name)
    if (refusal) {
      tellResult(role, refusal)
      return undefined
    }
    if (!(payment === ClubPayment.ingots ? pay(player, MONEYTYPE.yb, ingots) : pay(player, MONEYTYPE.tongBi, copper))) {
      return undefined
    }
    const clubs = clubsOf(realm)
    const club = new Club(realm, Math.max(0, ...clubs.keys()) + 1, name)
    club.notice = notice.slice(0, LONGEST_NOTICE)
    if (realm.isGrown) club.wealth = SAVINGS
    clubs.set(club.clubId, club)
    enrol(club, role, ClubJob.leader)
    return club.listItem
  }

  /** Runs a change only if the role's post in the guild is high enough. */
  const govern = (role: Role, job: number, change: (club: Club) => void) => {
    const club = clubOf(role)
    if (club && role.club.clubJob >= job) change(club)
  }
  realm.on(ClubNoticeRequest, (player, { notice }) => {
    govern(player.role, ClubJob.leader, (club) => {
      const { value: free, value2: price } = costOf(NOTICE_COST)
      if (!notice || notice.length > LONGEST_NOTICE) return
      if (club.modifyNoticeNum > free && !pay(player, MONEYTYPE.bindYb, price)) return
      club.notice = notice
      club.modifyNoticeNum++
      club.tell()
      tellResult(player.role, ClubResult.modified)
    })
  })
  realm.on(ClubNameRequest, (player, { templateId, name }) => {
    govern(player.role, ClubJob.leader, (club) => {
      const refusal = refuseClubName(name)
      if (refusal) return tellResult(player.role, refusal)
      const card = itemTemplateList.clubRenameCard
      const price = shopTemplateList.getLabaShopItemByTempId(card)?.price ?? 0
      const bag = bagOf(player.role)
      if (!(templateId === card ? bag.take(card, 1) : pay(player, MONEYTYPE.yb, price))) return
      bag.tell(player)
      club.name = name
      updateRecords(club)
      tellResult(player.role, ClubResult.modified)
    })
  })
  realm.on(ClubLevelUpRequest, ({ role }) => {
    govern(role, ClubJob.leader, (club) => {
      const next = clubLevelTemplateList.getLevelTemplate(club.level + 1)
      if (!next || club.wealth < next.needWealth) return
      club.level++
      club.wealth -= next.needWealth
      club.send(ClubLevelUpAnswer, { level: club.level, wealth: club.wealth })
      updateRecords(club)
    })
  })
  /** The members' records include the guild's name and level. */
  function updateRecords(club: Club) {
    for (const role of club.members) {
      Object.assign(role.club, { clubName: club.name, clubLevel: club.level })
      tellRole(role)
    }
    club.tell()
  }

  realm.on(ClubAutoAcceptRequest, ({ role }, { autoInCondition }) => {
    govern(role, ClubJob.deputy, (club) => {
      club.autoInCondition = Number(autoInCondition !== 0)
      club.send(ClubAutoAcceptAnswer, { autoInCondition: club.autoInCondition })
    })
  })
  realm.on(ClubApplyLimitRequest, (player, { applyMinLevel, minFight }) => {
    if (applyMinLevel < 0 || minFight < 0) return
    govern(player.role, ClubJob.deputy, (club) => {
      Object.assign(club, { applyMinLevel, minFight })
      player.send(ClubApplyLimitAnswer, { applyMinLevel, minFight })
      club.tell()
    })
  })

  realm.on(ClubWelfareRequest, (player) => {
    const { role } = player
    const club = clubOf(role)
    const today = todayOf(role)
    if (!club || today.welfareGot) return
    today.welfareGot = 1
    earn(player, MONEYTYPE.bindYb, WELFARE.boundIngots)
    contribute(role, WELFARE.contribution)
    player.send(ClubWelfareAnswer, { unused: 0 })
  })
  everyDay(realm, () => {
    for (const club of clubsOf(realm).values()) club.modifyNoticeNum = 0
    for (const { role } of realm.playersInGame) if (role.club.clubId) tellStanding(role)
  })
}
