import { app } from '../../core/app'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'

const COUNT_WIDTH = 74

interface Owner {
  /** Marks the selected cell through its `setSelect`. */
  selectUseItem(index: number, isClick: boolean): void
}

/** A kind of feed and its count. The first tap selects it, the next one shows its tip. */
export class ClickItemGrid extends NxNode {
  private readonly grid = this.addChild(app.uiFactory.newItemGrid({ ownTouch: false }))
  private readonly numLabel = this.addChild(app.uiFactory.newNxLabel(), 4)
  private isSelected = false

  constructor(clickIndex: number, owner: Owner) {
    super()
    this.setContentSize(CELL_SIZE, CELL_SIZE)
    this.grid.setIsShowEffect(false)
    this.grid.setShowCount(false)
    this.numLabel.setAnchorPoint(1, 0.5)
    this.numLabel.setPosition(77, 17)
    this.numLabel.setColor(COLORTYPE.white)
    this.numLabel.enableOutline()
    this.grid.getIcon().addListener(this, () => owner.selectUseItem(clickIndex, true), { moveLimit: true })
  }

  setTemplateInfo(template: ItemTemplateInfo | undefined) {
    this.grid.setTemplateInfo(template)
  }
  setNumLabelValue(value: number) {
    this.numLabel.setString(String(Math.trunc(value)))
    this.numLabel.fitWidth(COUNT_WIDTH)
  }
  setSelect(selected: boolean, isClick: boolean) {
    this.grid.setSelect(selected)
    if (this.isSelected && selected && isClick) this.grid.showTip()
    this.isSelected = selected
  }
}
