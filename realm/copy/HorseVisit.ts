import { CopyHorseAnswer } from '../../src/net/copy/copyMessages'
import { monsterNamed } from '../named'
import { DungeonVisit } from './DungeonVisit'

const FIRST_SUPPLIES = 100
/** Every so many seconds, each living thief takes one of the supplies. */
const THEFT_INTERVAL = 5

/** Thieves steal the supplies in five waves. The remaining supplies are the result. */
export class HorseVisit extends DungeonVisit {
  override readonly waves = 5
  override readonly monsters = 3
  /** The client shows the countdown to the start while more than 360 seconds are left. */
  protected override readonly wholeTime = 363
  private rest = FIRST_SUPPLIES

  override get monsterId() {
    return monsterNamed(this.realm, '盗贼')
  }
  protected override tick() {
    const taken = this.age % THEFT_INTERVAL ? 0 : [...this.scene.monsters].length
    this.rest = Math.max(0, this.rest - taken)
    if (taken) this.sendProgress()
    super.tick()
  }
  protected override sendProgress() {
    const kill = this.finishedAt ? this.monsters : this.kills % this.monsters
    this.send(CopyHorseAnswer, { rest: this.rest, index: this.wave, kill, total: this.monsters })
  }
  protected override getValues() {
    return { value1: this.kills, value2: this.rest }
  }
}
