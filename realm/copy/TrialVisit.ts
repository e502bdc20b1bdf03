import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import type { Role } from '../Role'
import { DungeonVisit, STAR_TIME } from './DungeonVisit'

const DISCIPLE = 210005
const EXP_PER_LEVEL = 5000

/** Three waves of those who serve a villain. */
export class TrialVisit extends DungeonVisit {
  override readonly waves = 3
  override readonly monsters = 4
  /** Who has lost all stars has another minute. */
  protected override readonly wholeTime = this.delay + 4 * STAR_TIME

  override get monsterId() {
    return DISCIPLE
  }
  protected override getValues({ level }: Role) {
    return { value2: level * EXP_PER_LEVEL, value3: this.stars }
  }
  protected override hand(player: Player, awards: readonly { templateId: number; count: number }[]) {
    super.hand(player, awards)
    gainExp(player, player.role.level * EXP_PER_LEVEL)
  }
}
