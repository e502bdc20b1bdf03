import { app } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { xydbGoodsItem } from './XydbPanel.layout'

const MARGIN = 8

/** A prize in the ring. */
export class XydbGoodsItem extends NxNode<typeof xydbGoodsItem> {
  constructor([templateId = 0, count = 0, isRare = 0]: readonly number[]) {
    super('xydbGoodsItem.ExportJson')
    const cell = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
    cell.setPosition(MARGIN, MARGIN)
    cell.setTempInfoId(templateId)
    cell.setCount(count)
    this.getChildByName('tips').setVisible(isRare === 1)
  }

  setSelected(selected: boolean) {
    this.getChildByName('select_icon').setVisible(selected)
  }
}
