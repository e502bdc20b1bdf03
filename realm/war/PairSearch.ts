import { COPYTYPE } from '../../src/data/types/CopyType'
import { PairAwardsAnswer, PairMatchAnswer, PairMatchResult } from '../../src/net/war/warMessages'
import { refuse } from '../chat/notices'
import { isIdle } from '../copy/isIdle'
import { isEscorting } from '../escort/escort'
import { isPresent } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { PAIRS, type Pair, PairVisit } from './PairVisit'
import { hasBattleLeft, mayFight, pairOf, pairsTodayOf } from './pairOf'
import { addNeighbour, rivalsOf } from './rivals'

/** Milliseconds until the battle begins. */
const MATCHING_TIME = 3000

/** Pairs that are waiting for opponents. */
export class PairSearch {
  private readonly waiting = new Set<Pair>()

  constructor(private readonly realm: Realm) {}

  /** Players without a partner get a neighbour for this battle. */
  start(player: Player) {
    const { realm, waiting } = this
    const { role } = player
    const own = pairOf(role)
    own.stopSearch?.()
    const mate = own.mate ?? rivalsOf(role).find((rival) => ![...waiting].flat().includes(rival))
    if (!mate || ![role, mate].every(mayFight)) return reject(player, mate)
    const pair: Pair = [role, mate]
    waiting.add(pair)
    const stop = realm.after(MATCHING_TIME, () => this.begin([...waiting].slice(0, PAIRS)))
    own.stopSearch = () => {
      stop()
      waiting.delete(pair)
      own.stopSearch = undefined
    }
  }

  /**
   * Starts the battle. Neighbours fill the remaining places. If one of a pair has left, the other does not fight
   * either.
   */
  private begin(ready: readonly Pair[]) {
    const { realm } = this
    for (const [role] of ready) pairOf(role).stopSearch?.()
    const pairs: Pair[] = []
    const isFree = (role: Role) => mayFight(role) && !pairs.flat().includes(role)
    for (const pair of ready) if (pair.every(isFree)) pairs.push(pair)
    for (const [{ player }, mate] of ready) if (player && !pairs.flat().includes(player.role)) reject(player, mate)
    const [[leader] = []] = pairs
    const copy = realm.templates.copyTemplateList.getItem(COPYTYPE.WAR2v2_ID)
    const [mission] = copy?.missions ?? []
    if (!leader || !copy || !mission) return
    const rivals = rivalsOf(leader).filter(isFree)
    while (pairs.length < PAIRS) {
      const [one, other] = rivals.splice(0, 2)
      if (!one || !other) break
      pairs.push([one, other])
    }
    const visit = new PairVisit(realm, copy, mission, pairs)
    for (const [i, pair] of pairs.entries()) for (const role of pair) enter(visit, role, i + 1, leader)
  }
}

/** Ends the search of a pair that cannot fight, and tells the player why. */
function reject(player: Player, mate: Role | undefined) {
  const { role } = player
  // The client has its own text for this.
  if (![role, mate ?? role].every(hasBattleLeft))
    return player.send(PairMatchAnswer, { success: PairMatchResult.noBattlesLeft })
  player.send(PairMatchAnswer, { success: PairMatchResult.stopped })
  refuse(player, findObstacle(role, mate))
}
function findObstacle(role: Role, mate: Role | undefined) {
  if (isEscorting(role)) return '护送中'
  if (!isIdle(role)) return '你现在无法参战'
  if (!mate) return '暂时没有空闲的队友'
  return isPresent(mate) ? '队友正忙，请稍后再试' : '队友已下线'
}

function enter(visit: PairVisit, role: Role, side: number, leader: Role) {
  const { player } = role
  if (!player) return addNeighbour(visit, role, leader, side)
  const today = pairsTodayOf(role)
  today.battles++
  player.send(PairMatchAnswer, { success: PairMatchResult.found })
  player.send(PairAwardsAnswer, today)
  visit.enter(role, { side })
}
