import type { RankTabInfo } from '../../data/rank/RankInfo'
import { BTNTYPE } from '../../data/types/BtnType'
import { NxImageSelectButton } from '../../ui/display/NxImageSelectButton'

/** Low enough to fit all buttons next to the list. */
const HEIGHT = 67

export class RankButton extends NxImageSelectButton {
  constructor(readonly rankTabInfo: RankTabInfo) {
    super(BTNTYPE.TAB0, HEIGHT)
    this.setLabel(rankTabInfo.tabName)
  }
}
