import { app } from '../../core/app'
import { getIntWithUnit } from '../../core/utils/numberTexts'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'

/** An item cell that is centred on its position. It also shows a count of 1, except for equipment. */
export class CellBaseView extends NxNode {
  private readonly grid = this.addChild(app.uiFactory.newItemGrid())

  constructor(
    scale = 1,
    /** The smallest count that is shown. −1 = never show it. */
    private readonly countType = 1,
  ) {
    super()
    this.setScale(scale)
    this.grid.setAnchorPoint(0.5, 0.5)
    this.grid.setShowCount(false)
    this.grid.setCountLabelColor(COLORTYPE.white)
  }

  setItemData(item: ItemInfo) {
    const isOnePiece = item.count === 1 && CATEGORYTYPE.isTotalEquip(item.category)
    const isWritten = this.countType !== -1 && item.count >= this.countType && !isOnePiece
    this.grid.setInfo(item)
    this.grid.setCountLabelStr(isWritten ? getIntWithUnit(item.count) : '', { board: false, fontSize: 22 })
  }
  clearItemData() {
    this.grid.setInfo(undefined)
  }
}
