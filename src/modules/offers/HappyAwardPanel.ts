import { type Award, newAwardCell } from '../../ui/dialogs/newAwardCell'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { happyAwardPanel } from './HappyGoldPanel.layout'

const cells = ['cell0', 'cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6', 'cell7', 'cell8', 'cell9'] as const

/** The ten prizes of the wheel. Part of the agreed interface, not called yet. */
export class HappyAwardPanel extends BasePanel<typeof happyAwardPanel> {
  constructor(awards: readonly Award[]) {
    super('happyAwardPanel.ExportJson')
    for (const [i, name] of cells.entries()) {
      const award = awards[i]
      if (award) this.getChildByName(name).addChild(newAwardCell(award))
    }
  }
}
