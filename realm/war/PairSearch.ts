import { COPYTYPE } from '../../src/data/types/CopyType'
import { PairAwardsAnswer, PairMatchAnswer } from '../../src/net/war/warMessages'
import { refuse } from '../chat/notices'
import { isEscorting } from '../escort/escort'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { PAIRS, type Pair, PairVisit } from './PairVisit'
import { mayFight, pairOf, pairsTodayOf } from './pairOf'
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
    if (isEscorting(role)) refuse(player, '护送中')
    if (!mate || ![role, mate].every(mayFight)) return player.send(PairMatchAnswer, { success: 0 })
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
    for (const [role] of ready) if (!pairs.flat().includes(role)) role.player?.send(PairMatchAnswer, { success: 0 })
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

function enter(visit: PairVisit, role: Role, side: number, leader: Role) {
  const { player } = role
  if (!player) return addNeighbour(visit, role, leader, side)
  const today = pairsTodayOf(role)
  today.battles++
  player.send(PairMatchAnswer, { success: 1 })
  player.send(PairAwardsAnswer, today)
  visit.enter(role, { side })
}
