import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { Visit } from './Visit'

const EXP_PER_LEVEL = 5000

/** Three waves, and the last one is the villain's. */
export class TrialVisit extends Visit {
  protected override readonly waves = 3
  protected override readonly monsters = 4

  private get exp() {
    return this.role.level * EXP_PER_LEVEL
  }
  protected override getValues() {
    return { value2: this.exp, value3: this.stars }
  }
  protected override hand(player: Player, awards: readonly { templateId: number; count: number }[]) {
    super.hand(player, awards)
    gainExp(player, this.exp)
  }
}
