import type { WarRankInfo } from '../../../data/war/WarRankInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { showNameInRow } from '../../../ui/text/showNameInRow'
import type { manArenaRankItem } from './ManArenaPanel.layout'

/** Higher places have a medal. */
const MEDALS = 3
const NAME = { ranked: 184, plain: 100, right: 430 }

/** Whoever holds a place of the division, and the button to take it from them. */
export class ManArenaItemView extends NxNode<typeof manArenaRankItem> {
  constructor({ index, name, touxianLv, lv, power }: WarRankInfo, onChallenge: () => void) {
    super('manArenaRankItem.ExportJson')
    if (index >= 1 && index <= MEDALS) this.getChildByName('rankIcon').loadOutPic(`rank_itemIcon${index}.png`)
    else this.getChildByName('txtRank').setString(index)
    showNameInRow(name, touxianLv, this.getChildByName('touxian'), this.getChildByName('txtName'), NAME)
    this.getChildByName('txtLv').setString(lv)
    this.getChildByName('txtPower').setString(power)
    onPress(this.getChildByName('btnDo'), onChallenge)
  }
}
