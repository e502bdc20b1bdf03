import { app } from '../../core/app'
import { onQuietPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { activeAwardTips } from './ActiveAwardTips.layout'

const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6', 'cell7', 'cell8', 'cell9', 'cell10'] as const

/** The rewards of an activity, up to a maximum. Nothing opens it yet. */
export class ActiveAwardTips extends BasePanel<typeof activeAwardTips> {
  constructor(awards: readonly (readonly [templateId: number, count: number])[]) {
    super('activeAwardTips.ExportJson')
    for (const [i, [templateId, count]] of awards.slice(0, cells.length).entries()) {
      const grid = app.uiFactory.newItemGrid({ cellBackground: false })
      grid.setTempInfoId(templateId)
      grid.setCount(count)
      this.getChildByName(cells[i] ?? 'cell1').addChild(grid, 9)
    }
    onQuietPress(this.getChildByName('okBtn'), () => this.dispose())
  }
}
