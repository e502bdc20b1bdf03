import { BaseModule, type ModuleData } from './BaseModule'
import type { WindowController } from './WindowController'

/**
 * A feature with a window. Subclasses only need to name its controller:
 *
 *     export class BagModule extends WindowModule {
 *       readonly controller = new BagController(this)
 *     }
 */
export abstract class WindowModule extends BaseModule {
  abstract readonly controller: WindowController

  override setup(data?: ModuleData) {
    this.reopen(data)
  }
  override reopen(data?: ModuleData) {
    super.reopen(data)
    this.controller.showPanel(data)
  }
  override teardown() {
    this.controller.dispose()
  }
}
