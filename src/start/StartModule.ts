import { gameData } from '../core/app'
import { BaseModule, type ModuleData } from '../ui/panels/BaseModule'
import { StartController } from './StartController'

/** The first module that opens: everything up to the moment in which a role enters the game. */
export class StartModule extends BaseModule {
  private readonly controller = new StartController()

  override setup(data?: ModuleData) {
    super.setup(data)
    this.controller.start()
  }
  /** After a log-out. */
  override reopen(data?: ModuleData) {
    super.reopen(data)
    if (gameData.uiLayoutList.isLoaded()) this.controller.showLoginView()
  }
}
