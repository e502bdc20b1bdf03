import { OneRequest } from '../../core/OneRequest'
import { WindowController } from '../../ui/panels/WindowController'
import type { TransferModule } from './TransferModule'
import { TransferPanel } from './TransferPanel'
import { TransferStageView } from './TransferStageView'

export class TransferController extends WindowController<TransferModule, TransferPanel> {
  /** The window itself closes with it. */
  readonly completing = new OneRequest()
  private stages: TransferStageView | undefined

  protected newPanel() {
    const panel = new TransferPanel(this)
    panel.atEnd(() => this.stages?.dispose())
    return panel
  }

  /** The tasks of a level. A list that is open stays as it is. */
  showStageView(level: number) {
    if (!this.stages || this.stages.released) this.stages = new TransferStageView(level)
    this.stages.show()
  }
}
