import { gameData } from '../core/app'
import { BaseModule, type ModuleData } from '../ui/panels/BaseModule'
import { StartController } from './StartController'

/** The first module. Covers everything until a role enters the game. */
export class StartModule extends BaseModule {
  private readonly controller = new StartController()

  override setup(data?: ModuleData) {
    super.setup(data)
    this.controller.start()
  }
  /** Called after a logout. */
  override reopen(data?: ModuleData) {
    super.reopen(data)
    if (gameData.uiLayoutList.isLoaded()) this.controller.showLoginView()
  }
}
