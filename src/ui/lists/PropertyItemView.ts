import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import type { propertyItemView } from './PropertyItemView.layout'

/** Right end of the values, left of the arrow. */
const VALUE_END = 200

/** An attribute with its value and a change of it. */
export class PropertyItemView extends NxNode<typeof propertyItemView> {
  /** Rows of a table need their index: every second one has a background, and values are aligned at the right. */
  constructor(index?: number) {
    super('propertyItemView.ExportJson')
    this.getChildByName('bg0').setVisible(index !== undefined && index % 2 === 1)
    if (index === undefined) return
    this.getChildByName('txtValue').setAnchorPoint(1, 0.5)
    this.getChildByName('txtValue').setPositionX(VALUE_END)
  }

  setTextColors(name: number, value: number) {
    this.getChildByName('txtName').setColor(name)
    this.getChildByName('txtValue').setColor(value)
  }

  /** Also shows the difference if there is another value. */
  setData(id: number, value: number, other = value) {
    this.setCompareData(id, value, other - value)
  }
  setCompareData(id: number, value: number, change = 0) {
    const name = gameData.templates.propertyTemplateList.getProperty(id)?.name ?? ''
    this.getChildByName('txtName').setString(`${name}：`)
    this.getChildByName('txtValue').setString(value)
    const arrow = this.getChildByName('arrowPos')
    arrow.setVisible(change !== 0)
    arrow.setFrame(change < 0 ? 'iconNew/ui_arrowIcon5.png' : 'iconNew/ui_arrowIcon4.png')
    const label = this.getChildByName('txt_add')
    label.setString(change ? Math.abs(change) : '')
    label.setColor(legibleColor(change < 0 ? COLORTYPE.red : COLORTYPE.green, this.getChildByName('txtValue').color))
  }
}
