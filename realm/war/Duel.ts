import { MS } from '../../src/core/utils/times'
import { isPresent } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { Battlefield, duelPlaces } from './Battlefield'

/** Seconds that the client shows, including the countdown and loading. */
export const DUEL_TIME = 110
/** Milliseconds. Clients count "three, two, one, zero" before the role of their player begins to fight. */
const COUNTDOWN = 4 * MS.second
/** Seconds after which a missing fighter loses: one without a connection, or for whom a player waits on the field. */
const WAITING_TIME = 20

/**
 * A duel on the sports field. It ends when one fighter dies or leaves; if time runs out, the one with more life wins.
 */
export class Duel {
  private readonly field: Battlefield
  private readonly stop: () => void
  left = DUEL_TIME
  /** Seconds for which a fighter has been missing. */
  private missed = 0
  /** Whether a player has reached the field. From then on, the opponent must not be missing for long. */
  private hasBegun = false
  private isOver = false

  constructor(
    mapId: number,
    private readonly fighters: readonly [Role, Role],
    private readonly onEnd: (winner: Role, loser: Role) => void,
  ) {
    const [{ realm }] = fighters
    this.field = new Battlefield(realm, mapId, {
      camps: duelPlaces(realm, mapId),
      countdown: COUNTDOWN,
      onKill: (_, loser) => this.end(loser),
    })
    for (const [i, role] of fighters.entries()) {
      const sceneRole = sceneRoleOf(role)
      sceneRole.sides = [i + 1]
      sceneRole.heal()
      travel(role, this.field)
    }
    this.stop = realm.every(MS.second, () => this.watch())
  }

  private watch() {
    const deserter = this.fighters.find((role) => sceneRoleOf(role).scene !== this.field)
    this.hasBegun ||= this.fighters.some((role) => role.player && sceneRoleOf(role).isThere)
    const missing = this.fighters.find((role) => !isPresent(role) || (this.hasBegun && !sceneRoleOf(role).isThere))
    this.missed = missing ? this.missed + 1 : 0
    if (deserter) this.end(deserter)
    else if (missing && this.missed > WAITING_TIME) this.end(missing)
    else if (--this.left <= 0) this.end(this.weaker)
  }
  /** Returns the fighter with less life. One who never arrived loses, and so does the challenger if both are equal. */
  private get weaker() {
    const [first, second] = this.fighters
    const healthOf = (role: Role) => {
      const { isThere, hp, maxHp } = sceneRoleOf(role)
      return isThere ? hp / maxHp : 0
    }
    return healthOf(first) <= healthOf(second) ? first : second
  }
  /** Ends the duel only once: the loser may revive and die again before both have left. */
  private end(loser: Role) {
    if (this.isOver) return
    this.isOver = true
    const [first, second] = this.fighters
    this.stop()
    this.onEnd(loser === first ? second : first, loser)
  }
}
