import { BaseModule, type ModuleData } from './BaseModule'
import type { WindowController } from './WindowController'

/**
 * A feature that is a window. All it has to say is who opens it:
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
