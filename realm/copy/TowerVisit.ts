import { strSplitToInts } from '../../src/core/utils/splitText'
import { givePatterns, tellHoles } from '../forge/patterns'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { DungeonVisit } from './DungeonVisit'
import type { Guest } from './Visit'

// Items that stand for the two currencies of the dragon patterns
const ESSENCE = 401001
const CRYSTALS = 401002

/** A storey of the tower gives essence, crystals and sometimes new dragon patterns. */
export class TowerVisit extends DungeonVisit {
  override readonly monsters = 5

  private get patternIds() {
    return strSplitToInts(this.mission.special1, '|')
  }
  private count(templateId: number) {
    return this.mission.rewardItems.find((item) => item.templateId === templateId)?.count ?? 0
  }

  protected override getValues() {
    const items = this.patternIds.map((templateId) => ({ templateId, count: 1, isBound: false, rollProperties: [] }))
    return { value2: this.count(ESSENCE), value3: this.count(CRYSTALS), items }
  }
  protected override hand(player: Player, _guest: Guest, awards: readonly { templateId: number; count: number }[]) {
    tellHoles(player)
    for (const id of this.patternIds) givePatterns(player, id, 1)
    reward(player, awards)
  }
}
