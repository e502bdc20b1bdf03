import { app } from '../../../core/app'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { CardTip } from './CardTip'

/** A pill, and how many of it were swallowed. */
export class NeiDanTip extends CardTip {
  private readonly grid = app.uiFactory.newItemGrid()
  private readonly count = this.addLabel(20)

  constructor(pill: ItemTemplateInfo, used: number, maximum: number) {
    super(pill.name, COLORTYPE.getColorByQuality(pill.quality))
    this.grid.setTipEnabled(false)
    this.grid.setTemplateInfo(pill)
    this.addRow(this.grid)
    this.count.setColor(COLORTYPE.system)
    this.count.setString(`当前已使用：${used}/${maximum}`)
    this.addRow(this.newLine())
    this.addText(pill.getItemDescription())
  }

  override prepare() {
    super.prepare()
    this.count.setPosition(this.grid.x + this.grid.width + 16, this.grid.y - this.grid.height / 2)
  }
}
