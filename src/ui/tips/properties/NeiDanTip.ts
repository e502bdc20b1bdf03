import { app } from '../../../core/app'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { CardTip } from './CardTip'

/** A pill and how many of it were used. */
export class NeiDanTip extends CardTip {
  constructor(pill: ItemTemplateInfo, used: number, maximum: number) {
    super(pill.name, COLORTYPE.getColorByQuality(pill.quality))
    const grid = app.uiFactory.newItemGrid()
    grid.setTipEnabled(false)
    grid.setTemplateInfo(pill)
    this.addRow(grid)
    const count = grid.addChild(this.addLabel(20))
    count.setColor(COLORTYPE.system)
    count.setString(`当前已使用：${used}/${maximum}`)
    count.setPosition(grid.width + 16, grid.height / 2)
    this.addRow(this.newLine())
    this.addText(pill.getItemDescription())
  }
}
