import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import type { propertyItemView } from './PropertyItemView.layout'

/** Left of the arrow. */
const VALUE_END = 200

/** An attribute with its value and what changes it. */
export class PropertyItemView extends NxNode<typeof propertyItemView> {
  /** Rows of a table have their place in it: every second one has a ground, and their values end on one line. */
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

  /** With another value, tells how far that lies above or below. */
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
