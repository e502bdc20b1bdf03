import { sumOf } from '../../../core/utils/lists'
import { NxNode } from '../../../ui/display/NxNode'
import type { vipDescriptionView } from './VipDescriptionView.layout'
import { VipDesItemView } from './VipDesItemView'

/** The benefits of a VIP level, line by line. */
export class VipDescriptionView extends NxNode<typeof vipDescriptionView> {
  private readonly content = new NxNode()
  private readonly rows: VipDesItemView[] = []

  constructor() {
    super('vipDescriptionView.ExportJson')
    this.setAnchorPoint(0, 0)
    this.getChildByName('ScrollView_1').addContent(this.content)
  }

  setData(lines: readonly string[]) {
    for (const row of this.rows) row.setVisible(false)
    const shown = lines.map((line, i) => {
      this.rows[i] ??= this.content.addChild(new VipDesItemView())
      this.rows[i].setData(line)
      return this.rows[i]
    })
    let top = sumOf(shown, ({ height }) => height)
    const view = this.getChildByName('ScrollView_1')
    this.content.setContentSize(view.width, top)
    for (const row of shown) {
      row.setVisible(true)
      row.setPosition(0, top)
      top -= row.height
    }
    view.showContent(this.content)
  }
}
