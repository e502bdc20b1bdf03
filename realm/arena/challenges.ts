import { ArenaCost, TOP_DIVISION } from '../../src/data/arena/ManArenaInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  ArenaEnterRequest,
  ArenaFight,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaResultRequest,
} from '../../src/net/arena/arenaMessages'
import { refuse } from '../chat/notices'
import { isIdle } from '../copy/isIdle'
import { visitOf } from '../copy/Visit'
import { countForToday } from '../daily/liveness'
import { isEscorting } from '../escort/escort'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { payVictory, sendResult } from '../war/results'
import { ArenaVisit } from './ArenaVisit'
import { type Challenge, ladderOf, rankOf, sendArena, standingOf, todayOf } from './standings'

/** Seconds between two challenges. */
const CHALLENGE_INTERVAL = 300
/** Bound ingots for a new personal record. */
const RECORD_INGOTS = 20

/** Players challenge somebody and fight. */
export function challenges(realm: Realm) {
  realm.on(ArenaJoinRequest, challenge)
  realm.on(ArenaEnterRequest, ({ role }) => enter(role))
  realm.on(ArenaResultRequest, ({ role }) => {
    const visit = visitOf(role)
    if (visit instanceof ArenaVisit) visit.finish(role)
  })
}

function challenge(player: Player, { promotion, rank }: ArenaJoinRequest) {
  const { role } = player
  const { realm } = role
  const standing = standingOf(role)
  const isPromotion = promotion === ArenaFight.promotion
  if (isPromotion) standing.rival ??= anyNeighbour(realm)?.role
  const opponent = isPromotion ? standing.rival : ladderOf(role)[rank - 1]
  if (!opponent || opponent === role || todayOf(role).left <= 0 || standing.ready > realm.seconds) return
  if (visitOf(role) || (isPromotion && !canRise(role))) return
  if (isEscorting(role)) return refuse(player, '护送中')
  if (!isIdle(role)) return refuse(player, '复活之后才能前往')
  standing.challenge = { opponent, isPromotion }
  const division = standing.division + Number(isPromotion)
  player.send(ArenaMatchAnswer, { name: opponent.roleName, career: opponent.career, division })
}
/** Only the best of a division can fight for the next one. */
function canRise(role: Role) {
  const { division } = standingOf(role)
  const worstPlace = role.realm.templates.costTemplateList.getValue(ArenaCost.divisionLimits[division - 1] ?? 0)
  return division < TOP_DIVISION && rankOf(role) <= worstPlace
}

function enter(role: Role) {
  const { realm } = role
  const standing = standingOf(role)
  const { challenge } = standing
  const copy = realm.templates.copyTemplateList.getItem(COPYTYPE.MAN_ARENA)
  const [mission] = copy?.missions ?? []
  if (!challenge || !copy || !mission || !isIdle(role)) return
  standing.challenge = undefined
  if (challenge.isPromotion) standing.rival = undefined
  todayOf(role).left--
  standing.ready = realm.seconds + CHALLENGE_INTERVAL
  const sendResult = (player: Player, isWin: boolean) => end(player, challenge, isWin)
  new ArenaVisit(realm, copy, mission, challenge.opponent, sendResult).enter(role)
}

function end(player: Player, challenge: Challenge, isWin: boolean) {
  const { role } = player
  const { opponent } = challenge
  const standing = standingOf(role)
  const before = { place: rankOf(role), division: standing.division }
  if (isWin) changePlaces(role, challenge)
  countForToday(player, DAILYTYPE.arena)
  sendArena(player)
  // Update the list that the opponent may have open.
  if (opponent.player) sendArena(opponent.player)

  const { division } = standing
  const place = rankOf(role)
  const isPromoted = division > before.division
  // Before the first fight, the current place is the best one.
  const best = standing.best || before.place
  const isRecord = isWin && (isPromoted || place < best)
  if (isRecord) earn(player, MONEYTYPE.bindYb, RECORD_INGOTS)
  standing.best = isPromoted ? place : Math.min(best, place)
  const { exp, chivalry } = isWin ? payVictory(player) : { exp: 0, chivalry: 0 }
  sendResult(player, COPYTYPE.MAN_ARENA, isWin, {
    value1: place,
    value2: best,
    value3: before.place,
    value4: exp,
    value5: chivalry,
    value6: isRecord ? RECORD_INGOTS : 0,
    value7: division,
    value8: before.division,
    value9: before.division,
    otherName: opponent.roleName,
  })
}
/** Moves a winner up to the next division, or to the loser's place if it is better. */
function changePlaces(winner: Role, { opponent, isPromotion }: Challenge) {
  const ladder = ladderOf(winner)
  const own = ladder.indexOf(winner)
  const other = ladder.indexOf(opponent)
  if (isPromotion) {
    ladder.splice(own, 1)
    standingOf(winner).division++
  } else if (other >= 0 && other < own) [ladder[own], ladder[other]] = [opponent, winner]
}
