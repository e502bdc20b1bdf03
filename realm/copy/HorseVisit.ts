import { CopyHorseAnswer } from '../../src/net/copy/copyMessages'
import { DungeonVisit } from './DungeonVisit'

const THIEF = 210004
const SUPPLIES = 100
/** Seconds in which each of those who are left takes one. */
const GRAB = 5

/** Thieves come for the supplies in five stages; what they do not get is left in the end. */
export class HorseVisit extends DungeonVisit {
  override readonly waves = 5
  override readonly monsters = 3
  /** The client counts down to the start while more than 360 are left. */
  protected override readonly wholeTime = 363
  private rest = SUPPLIES

  override get monsterId() {
    return THIEF
  }
  protected override proceed() {
    const taken = this.age % GRAB ? 0 : [...this.scene.monsters].length
    this.rest = Math.max(0, this.rest - taken)
    if (taken) this.tellProgress()
    super.proceed()
  }
  protected override tellProgress() {
    const kill = this.finishedAt ? this.monsters : this.kills % this.monsters
    this.send(CopyHorseAnswer, { rest: this.rest, index: this.wave, kill, total: this.monsters })
  }
  protected override getValues() {
    return { value1: this.kills, value2: this.rest }
  }
}
