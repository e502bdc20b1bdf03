import type { WarRankInfo } from '../../../data/war/WarRankInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { showNameInRow } from '../../../ui/text/showNameInRow'
import { showPlace } from '../../../ui/text/showPlace'
import type { manArenaRankItem } from './ManArenaPanel.layout'

const NAME = { ranked: 184, plain: 100, right: 430 }

/** A ranked player of the division, with a button to challenge him. */
export class ManArenaItemView extends NxNode<typeof manArenaRankItem> {
  constructor({ index, name, touxianLv, lv, power }: WarRankInfo, onChallenge: () => void) {
    super('manArenaRankItem.ExportJson')
    showPlace(index, this.getChildByName('rankIcon'), this.getChildByName('txtRank'))
    showNameInRow(name, touxianLv, this.getChildByName('touxian'), this.getChildByName('txtName'), NAME)
    this.getChildByName('txtLv').setString(lv)
    this.getChildByName('txtPower').setString(power)
    onPress(this.getChildByName('btnDo'), onChallenge)
  }
}
