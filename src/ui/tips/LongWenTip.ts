import type { LongWenBase } from '../../data/forge/LongWenBase'
import { COLORTYPE } from '../../data/types/ColorType'
import { LoneWenIcon } from '../grids/LoneWenIcon'
import { legibleColor } from '../text/legibleColor'
import { lv } from '../text/lv'
import { BaseTip } from './BaseTip'
import type { longWenTip } from './LongWenTip.layout'

const rows = [
  { name: 'txtName0', value: 'txtValue0' },
  { name: 'txtName1', value: 'txtValue1' },
] as const
const GAP = 3

/** A dragon pattern with its level and attributes. */
export class LongWenTip extends BaseTip<typeof longWenTip> {
  constructor(pattern: LongWenBase) {
    super('longWenTip.ExportJson')
    this.removeBgClick(this.getChildByName('bg0'))
    this.addChild(new LoneWenIcon(pattern, { showTip: false })).setPosition(66, 292)
    const { itemTemplate, level, myAttr } = pattern
    const title = this.getChildByName('txtName')
    title.setColor(legibleColor(COLORTYPE.getColorByQuality(itemTemplate?.quality), COLORTYPE.brown))
    title.setString(`${itemTemplate?.name ?? ''} ${lv(level)}`)
    this.getChildByName('txtDes').setString(itemTemplate?.getItemDescription() ?? '')
    this.getChildByName('txtFram').setString(itemTemplate?.getSourceText() ?? '')
    for (const [i, row] of rows.entries()) {
      const attribute = myAttr[i]
      if (!attribute) continue
      const name = this.getChildByName(row.name)
      const value = this.getChildByName(row.value)
      name.setString(attribute.getPropertyTemplate()?.name ?? '')
      value.setString(attribute.maxValue > 0 ? `+${attribute.getPercent()}%` : `+${attribute.value}`)
      value.setPositionX(name.x + name.width + GAP)
    }
  }
}
