import type { WarComplateInfo } from '../../src/data/war/WarComplateInfo'
import { WarVisit } from '../copy/WarVisit'
import type { Player } from '../Player'

/** A fight of one against one. */
export class ArenaVisit extends WarVisit {
  protected override readonly monsters = 1
  /** Returns what the result says about the places. */
  onEnd: (player: Player, isWin: boolean) => Partial<WarComplateInfo> = () => ({})

  protected override reward(player: Player, isWin: boolean) {
    const { value2: value4 = 0, value3: value5 = 0 } = super.reward(player, isWin)
    return { value4, value5, ...this.onEnd(player, isWin) }
  }
}
