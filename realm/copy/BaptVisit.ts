import { SPIRITS } from '../../src/data/copy/copyRules'
import { CopyColoursAnswer, CopyDropsAnswer, CopyMonstersAnswer } from '../../src/net/copy/copyMessages'
import type { Role } from '../Role'
import { DungeonVisit } from './DungeonVisit'

const COLOURS = [1, 2, 3, 4]

/** Spirits fall in an order of colours that is new for every visit. */
export class BaptVisit extends DungeonVisit {
  override readonly waves = COLOURS.length
  protected override readonly expPerLevel = 2000
  private readonly colours = this.realm.shuffle(COLOURS)

  override get monsterId() {
    return SPIRITS + (this.colours[this.wave - 1] ?? 0)
  }
  override tellMore() {
    this.send(CopyColoursAnswer, { colours: this.colours })
    super.tellMore()
  }
  protected override tellProgress() {
    this.send(CopyDropsAnswer, { drops: this.kills })
    const kills = this.colours.map((colour, i) => ({
      monsterId: SPIRITS + colour,
      count: Math.min(this.monsters, Math.max(0, this.kills - i * this.monsters)),
    }))
    this.send(CopyMonstersAnswer, { kills })
  }
  protected override getValues(role: Role) {
    return { value1: this.duration, value2: this.expFor(role) }
  }
}
