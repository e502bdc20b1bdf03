import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'
import { type Award, newAwardCell } from './newAwardCell'
import type { zhanChangAwardItem } from './ZhanChangAwardItem.layout'

export interface RankAwards {
  minRank: number
  maxRank: number
  awards: readonly Award[]
}

/** How far the icon moves up if there is a text below it. */
const LABEL_ROOM = 10
const layers = ['cellLayer1', 'cellLayer2', 'cellLayer3', 'cellLayer4', 'cellLayer5'] as const

/** The awards of a rank or a range of ranks. */
export class ZhanChangAwardItem extends NxNode<typeof zhanChangAwardItem> {
  constructor(
    /** Index of the row, from 0. */
    index: number,
    { minRank, maxRank, awards }: RankAwards,
  ) {
    super('zhanChangAwardItem.ExportJson')
    for (const [i, award] of awards.slice(0, layers.length).entries()) {
      this.getChildByName(layers[i] ?? 'cellLayer1').addChild(newAwardCell(award, { swallow: false }))
    }
    const isRange = minRank !== maxRank
    const icon = this.getChildByName('rankIcon')
    if (isRange) {
      this.getChildByName('rankLabel').setString(app.languagePack.getText('OpenPanel.text4', minRank, maxRank))
      icon.setPositionY(icon.y + LABEL_ROOM)
    }
    const badge = isRange ? index >= 3 && Math.min(index + 1, 6) : minRank <= 3 && minRank
    if (badge) icon.setFrame(`flagNew/zhangChangRankIcon${badge}.png`)
  }
}
