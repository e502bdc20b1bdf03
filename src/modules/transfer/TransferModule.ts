import { WindowModule } from '../../ui/panels/WindowModule'
import { TransferController } from './TransferController'

/** The way to the next career level. */
export class TransferModule extends WindowModule {
  readonly controller = new TransferController(this)
}
