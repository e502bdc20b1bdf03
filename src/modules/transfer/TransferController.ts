import { OneRequest } from '../../core/OneRequest'
import { WindowController } from '../../ui/panels/WindowController'
import type { TransferModule } from './TransferModule'
import { TransferPanel } from './TransferPanel'

export class TransferController extends WindowController<TransferModule, TransferPanel> {
  /** The window itself closes with it. */
  readonly completing = new OneRequest()
  protected newPanel = () => new TransferPanel(this)
}
