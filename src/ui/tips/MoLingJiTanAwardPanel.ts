import { app } from '../../core/app'
import { type Award, newAwardCell } from '../dialogs/newAwardCell'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { warMoLingJiTanAwardPanel } from './MoLingJiTanAwardPanel.layout'

const cells = ['cell1', 'cell2', 'cell3'] as const

/** The score and the awards of the altar war. */
export class MoLingJiTanAwardPanel extends BasePanel<typeof warMoLingJiTanAwardPanel> {
  constructor(score: number, awards: readonly Award[]) {
    super('warMoLingJiTanAwardPanel.ExportJson')
    this.getChildByName('scoreLabel').setString(`积分：${score}`)
    for (const [i, name] of cells.entries()) {
      const award = awards[i]
      this.getChildByName(name).addChild(award ? newAwardCell(award) : app.uiFactory.newItemGrid())
    }
    onPress(this.getChildByName('okBtn'), () => this.dispose())
  }
}
