import { strSplitToInts } from '../../src/core/utils/splitText'
import { givePatterns } from '../forge/patternBag'
import { sendHoles } from '../forge/patternHoles'
import { type ItemName, itemNamed } from '../named'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { DungeonVisit } from './DungeonVisit'
import type { Guest } from './Visit'

/** A storey of the tower gives essence, crystals and sometimes new dragon patterns. */
export class TowerVisit extends DungeonVisit {
  override readonly monsters = 5

  private get patternIds() {
    return strSplitToInts(this.mission.special1, '|')
  }
  private count(name: ItemName) {
    const id = itemNamed(this.realm, name)
    return this.mission.rewardItems.find(({ templateId }) => templateId === id)?.count ?? 0
  }

  protected override getValues() {
    const items = this.patternIds.map((templateId) => ({ templateId, count: 1, isBound: false, rollProperties: [] }))
    return { value2: this.count('龙纹精华'), value3: this.count('龙纹魔晶'), items }
  }
  protected override hand(player: Player, _guest: Guest, awards: readonly { templateId: number; count: number }[]) {
    sendHoles(player)
    for (const id of this.patternIds) givePatterns(player, id, 1)
    reward(player, awards)
  }
}
