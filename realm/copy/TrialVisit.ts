import type { Role } from '../Role'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'

const DISCIPLE = 210005

/** Three waves of those who serve a villain. */
export class TrialVisit extends DungeonVisit {
  override readonly waves = 3
  override readonly monsters = 4
  protected override readonly expPerLevel = 5000
  /** Who has lost all stars has another minute. */
  protected override readonly wholeTime = this.delay + 4 * STAR_TIME

  override get monsterId() {
    return DISCIPLE
  }
  protected override getValues(role: Role) {
    return { value2: this.expFor(role), value3: this.stars }
  }
}
