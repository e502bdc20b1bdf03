import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { RichLabel } from '../../../ui/text/RichLabel'
import type { vipDesItemView } from './VipDescriptionView.layout'

const TEXT = { left: 7, width: 333, size: 20 }

/** A line about the benefits of a VIP level. Its height follows the text, its origin is the upper left corner. */
export class VipDesItemView extends NxNode<typeof vipDesItemView> {
  private readonly emptyHeight = this.height
  private readonly label = this.addChild(new RichLabel(TEXT.width, '', COLORTYPE.system, TEXT.size))

  constructor() {
    super('vipDesItemView.ExportJson')
    this.setAnchorPoint(0, 1)
    this.label.setNodeContentSize()
    this.label.setAnchorPoint(0, 0)
    this.label.setPosition(TEXT.left, 0)
  }

  setData(text: string) {
    this.label.setVisible(text !== '')
    if (text) this.label.setString(text)
    this.setContentSize(this.width, text ? this.label.getHeight() : this.emptyHeight)
  }
}
