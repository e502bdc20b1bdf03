import { getDotValue } from '../../core/utils/numberTexts'
import { COLORTYPE } from '../../data/types/ColorType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import type { rolePropertyItemView } from './PropertyItem.layout'

/** Text between name and value. */
const symbols = ['：', '+'] as const
const ARROW_GAP = 14
const GAIN_GAP = 22
/** Space between the row and the next one beside it. */
const MARGIN = 10

const percent = (value: number) => `${getDotValue(value / 100)}%`

/** An attribute with its value and, on demand, the difference to another value. */
export class PropertyItem extends NxNode<typeof rolePropertyItemView> {
  private readonly nameLabel = this.getChildByName('txtName')
  private readonly valueLabel = this.getChildByName('txtValue')
  private readonly arrow = this.getChildByName('picJianTou')
  private readonly gainLabel = this.getChildByName('txtContrast')
  private symbol: 0 | 1 = 0

  constructor(
    /** 0 = as wide as the text. Values with a fixed width are aligned at the right. */
    private readonly nameWidth = 0,
    private readonly valueWidth = 0,
  ) {
    super('rolePropertyItemView.ExportJson')
    this.valueLabel.setAnchorPoint(valueWidth ? 1 : 0, 0.5)
    this.clear()
  }

  /** 0 = colon after the name, 1 = plus. */
  setSymbol(symbol: 0 | 1) {
    this.symbol = symbol
  }

  /** If `percentageFlag` is above 0, shows the difference in percent for any attribute. */
  setValue(id: number, value: number, percentageFlag = 0, compareValue = value) {
    this.nameLabel.setString(PROPERTYTYPE.getPropertyName(id) + symbols[this.symbol])
    this.valueLabel.setString(PROPERTYTYPE.isPercentProperty(id) ? percent(value) : value)
    this.valueLabel.setPositionX(this.nameLabel.x + (this.nameWidth || this.nameLabel.width) + this.valueWidth)
    this.showGain(compareValue - value, percentageFlag > 0)
  }
  private showGain(gain: number, isPercent: boolean) {
    const { arrow, gainLabel, valueLabel } = this
    const amount = Math.abs(gain)
    arrow.setVisible(gain !== 0)
    arrow.setFrame(gain > 0 ? 'iconNew/arrowSmall.png' : 'iconNew/arrowDownSmall.png')
    arrow.setPositionX(valueLabel.x + (this.valueWidth ? 0 : valueLabel.width) + ARROW_GAP)
    gainLabel.setString(gain === 0 ? '' : isPercent ? percent(amount) : amount)
    gainLabel.setColor(legibleColor(gain > 0 ? COLORTYPE.green : COLORTYPE.red, valueLabel.color))
    gainLabel.setPositionX(arrow.x + GAIN_GAP)
  }

  /** Replaces the name. */
  setString(text: string) {
    if (text) this.nameLabel.setString(text)
  }
  clear() {
    for (const label of [this.nameLabel, this.valueLabel, this.gainLabel]) label.setString('')
    this.arrow.setVisible(false)
  }

  /** Returns the width of the row, for owners that put rows side by side. */
  getTotalWidth() {
    const { nameLabel, valueLabel, gainLabel, arrow } = this
    const width = (this.nameWidth || nameLabel.width) + (this.valueWidth || valueLabel.width) + MARGIN
    return arrow.visible ? width + ARROW_GAP + GAIN_GAP + gainLabel.width : width
  }
}
