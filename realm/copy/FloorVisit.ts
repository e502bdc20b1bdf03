import { MAX_STARS } from '../../src/data/copy/copyRules'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'
import type { Guest } from './Visit'

/** Seconds until players move on to the next floor, or leave. */
const NEXT_FLOOR_DELAY = 5

/** A floor of the tower of manuals. Fast players move on to the next floor. */
export class FloorVisit extends DungeonVisit {
  override readonly monsters = 5
  /** The floor is lost when the second star would be lost. */
  protected override readonly wholeTime = this.delay + 2 * STAR_TIME
  protected override readonly secondsAfterEnd = NEXT_FLOOR_DELAY

  /** The next floor, once the players have moved on to it. */
  private above: FloorVisit | undefined
  /** The floor that the players have cleared before this one. */
  private below: FloorVisit | undefined

  private get top(): FloorVisit {
    return this.above?.top ?? this
  }
  private get nextFloor() {
    const { missions } = this.copy
    return this.stars === MAX_STARS ? missions[missions.indexOf(this.mission) + 1] : undefined
  }
  protected override tickAfterEnd(seconds: number) {
    const floor = this.nextFloor
    if (!floor) super.tickAfterEnd(seconds)
    else if (seconds >= NEXT_FLOOR_DELAY && [...this.guests.keys()].some(({ player }) => player)) this.moveUp(floor)
  }
  /** Moves everyone to the next floor without showing a result. Players who were offline follow later. */
  private moveUp(floor: FloorVisit['mission']) {
    const { top } = this
    const next = top !== this && top.guests.size ? top : new FloorVisit(this.realm, this.copy, floor)
    this.above = next
    next.below = this
    for (const [role, guest] of this.guests) {
      const { player } = role
      if (!player && !neighbourOf(role)) continue
      if (player && !guest.isSettled) this.collect(player, guest)
      next.enter(role, guest)
    }
  }
  /** Players who leave during a floor see the result of the one before, which has already been paid. */
  protected override sendResult(player: Player, guest: Guest) {
    if (this.isWon || !this.below) super.sendResult(player, guest)
    else this.below.showVictory(player, guest)
  }
  /** Helpers are paid once for the whole climb. */
  protected override get chivalry() {
    return this.mission === this.copy.missions[0] ? super.chivalry : 0
  }
  protected override getValues() {
    return { value2: this.stars }
  }
}
