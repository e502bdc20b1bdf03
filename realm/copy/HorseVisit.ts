import { CopyHorseAnswer } from '../../src/net/copy/copyMessages'
import { Visit } from './Visit'

const SUPPLIES = 100
/** Lost to each thief before it falls. */
const LOSS = 1

/** Supplies are led past thieves in five stages. */
export class HorseVisit extends Visit {
  protected override readonly waves = 5
  protected override readonly monsters = 3

  private get rest() {
    return SUPPLIES - this.kills * LOSS
  }
  override tellMore() {
    const kill = this.finishedAt ? this.monsters : this.kills % this.monsters
    this.send(CopyHorseAnswer, { rest: this.rest, index: this.wave, kill, total: this.monsters })
  }
  protected override getValues() {
    return { value1: this.kills, value2: this.rest }
  }
}
