import { OneRequest } from '../../core/OneRequest'
import { WindowController } from '../../ui/panels/WindowController'
import type { TransferModule } from './TransferModule'
import { TransferPanel } from './TransferPanel'

export class TransferController extends WindowController<TransferModule, TransferPanel> {
  /** Kept here, because the window closes with the request. */
  readonly completing = new OneRequest()
  protected newPanel = () => new TransferPanel(this)
}
