import { SECONDS } from '../../src/core/utils/times'
import { ArenaCost, FREE_CHALLENGES, TOP_DIVISION } from '../../src/data/arena/ManArenaInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  ArenaAnswer,
  ArenaBuyRequest,
  ArenaClearWaitRequest,
  ArenaEnterRequest,
  ArenaFight,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaRequest,
  ArenaResultRequest,
} from '../../src/net/arena/arenaMessages'
import { refuse } from '../chat/notices'
import { isIdle } from '../copy/isIdle'
import { visitOf } from '../copy/Visit'
import { keepForToday, tellEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { isEscorting } from '../escort/escort'
import { anyNeighbour, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { earn, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { payVictory, tellResult } from '../war/results'
import { ArenaVisit } from './ArenaVisit'

const MOST_LISTED = 100
/** Seconds between two challenges. */
const WAIT = 300
/** Bound ingots for a new personal record. */
const PRIZE = 20

interface Challenge {
  opponent: Role
  /** Whether the fight is for the next division. */
  isPromotion: boolean
}

const standingOf = keepForRoles(() => ({
  division: 1,
  bestDivision: 1,
  /** The best place ever. 0 = none yet. */
  best: 0,
  /** In seconds: when the next challenge is allowed. */
  ready: 0,
  challenge: undefined as Challenge | undefined,
  /** The opponent who has to be beaten to reach the next division. */
  rival: undefined as Role | undefined,
}))

/** Challenges of a role: left, bought today, and bought earlier. */
const challengesOf = keepForRoles(() => ({ left: 0, bought: 0, kept: 0 }))
/** Unused bought challenges are kept for the next day. */
const todayOf = keepForToday((role) => {
  const before = challengesOf(role)
  const kept = Math.min(before.left, before.bought + before.kept)
  return Object.assign(before, { left: FREE_CHALLENGES + kept, bought: 0, kept })
})

/** Players and neighbours fight for the places in their division. */
export function arena(realm: Realm) {
  const { costTemplateList, copyTemplateList } = realm.templates
  const costOf = (id: number) => costTemplateList.getValue(id)
  /** The roles of each division, best first. */
  const ladders = Array.from({ length: TOP_DIVISION }, () => neighboursOf(realm).map(({ role }) => role))
  const ladderOf = (role: Role) => ladders[standingOf(role).division - 1] ?? []
  /** Returns the place, counted from 1. */
  const placeOn = (ladder: readonly Role[], role: Role) => ladder.indexOf(role) + 1

  const tell = (player: Player) => {
    const { role } = player
    const { left, bought } = todayOf(role)
    const { division, ready } = standingOf(role)
    const ladder = ladderOf(role)
    if (!ladder.includes(role)) ladder.push(role)
    const players = ladder.slice(0, MOST_LISTED).map((one, i) => ({
      id: one.roleId,
      index: i + 1,
      lv: one.level,
      touxianLv: one.touXian,
      power: one.fightValue,
      name: one.roleName,
    }))
    player.send(ArenaAnswer, {
      restJoinNum: left,
      addYBNum: bought,
      players: players.reverse(),
      myDuanWei: division,
      myRank: placeOn(ladder, role),
      coolTime: Math.max(0, ready - realm.seconds),
    })
  }
  tellEveryDay(realm, tell)
  realm.on(ArenaRequest, tell)

  realm.on(ArenaBuyRequest, (player, { count }) => {
    const today = todayOf(player.role)
    if (count <= 0 || today.bought + count > costOf(ArenaCost.mostBought)) return
    if (!pay(player, MONEYTYPE.yb, costOf(ArenaCost.price) * count)) return
    today.bought += count
    today.left += count
    tell(player)
  })
  realm.on(ArenaClearWaitRequest, (player) => {
    const standing = standingOf(player.role)
    const minutes = Math.ceil(Math.max(0, standing.ready - realm.seconds) / SECONDS.minute)
    if (!minutes || !pay(player, MONEYTYPE.bybFirst, costOf(ArenaCost.clearWait) * minutes)) return
    standing.ready = 0
    tell(player)
  })

  realm.on(ArenaJoinRequest, (player, { promotion, rank }) => {
    const { role } = player
    const standing = standingOf(role)
    const ladder = ladderOf(role)
    const isPromotion = promotion === ArenaFight.promotion
    const mayRise =
      standing.division < TOP_DIVISION &&
      placeOn(ladder, role) <= costOf(ArenaCost.divisionLimits[standing.division - 1] ?? 0)
    if (isPromotion) standing.rival ??= anyNeighbour(realm)?.role
    const opponent = isPromotion ? standing.rival : ladder[rank - 1]
    if (!opponent || opponent === role || todayOf(role).left <= 0 || standing.ready > realm.seconds) return
    if (visitOf(role) || (isPromotion && !mayRise)) return
    if (isEscorting(role)) return refuse(player, '护送中')
    if (!isIdle(role)) return refuse(player, '复活之后才能前往')
    standing.challenge = { opponent, isPromotion }
    const division = standing.division + Number(isPromotion)
    player.send(ArenaMatchAnswer, { name: opponent.roleName, career: opponent.career, division })
  })

  realm.on(ArenaEnterRequest, ({ role }) => {
    const standing = standingOf(role)
    const { challenge } = standing
    const copy = copyTemplateList.getItem(COPYTYPE.MAN_ARENA)
    const [mission] = copy?.missions ?? []
    if (!challenge || !copy || !mission || !isIdle(role)) return
    standing.challenge = undefined
    if (challenge.isPromotion) standing.rival = undefined
    todayOf(role).left--
    standing.ready = realm.seconds + WAIT
    new ArenaVisit(realm, copy, mission, challenge.opponent, (player, isWin) => end(player, challenge, isWin)).enter(
      role,
    )
  })
  realm.on(ArenaResultRequest, ({ role }) => {
    const visit = visitOf(role)
    if (visit instanceof ArenaVisit) visit.finish(role)
  })

  /** A winner takes the loser's place if it is better. */
  function end(player: Player, { opponent, isPromotion }: Challenge, isWin: boolean) {
    const { role } = player
    const standing = standingOf(role)
    const ladder = ladderOf(role)
    const before = { place: placeOn(ladder, role), division: standing.division }
    const [own, other] = [ladder.indexOf(role), ladder.indexOf(opponent)]
    if (isWin && isPromotion) {
      ladder.splice(own, 1)
      standing.division++
    } else if (isWin && other >= 0 && other < own) [ladder[own], ladder[other]] = [opponent, role]
    countForToday(player, DAILYTYPE.arena)
    tell(player)
    // Update the list that the opponent may have open.
    if (opponent.player) tell(opponent.player)

    const { division } = standing
    const place = placeOn(ladderOf(role), role)
    // Before the first fight, the current place is the best one.
    const best = { place: standing.best || before.place, division: standing.bestDivision }
    const isRecord = isWin && (division > best.division || place < best.place)
    if (isRecord) earn(player, MONEYTYPE.bindYb, PRIZE)
    standing.best = Math.min(best.place, place)
    standing.bestDivision = Math.max(best.division, division)
    const { exp, chivalry } = isWin ? payVictory(player) : { exp: 0, chivalry: 0 }
    tellResult(player, COPYTYPE.MAN_ARENA, isWin, {
      value1: place,
      value2: best.place,
      value3: before.place,
      value4: exp,
      value5: chivalry,
      value6: isRecord ? PRIZE : 0,
      value7: division,
      value8: best.division,
      value9: before.division,
      otherName: opponent.roleName,
    })
  }
}
