import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { BaseMoveEffecIconView } from './BaseMoveEffecIconView'
import type { LocalIconController } from './LocalIconController'

export class SceneBagIconView extends BaseMoveEffecIconView {
  constructor(owner: LocalIconController) {
    super(owner, 'sceneIconNew/mainmenu_btn314.png')
  }

  override start() {
    super.start()
    this.setPosition(gameData.screenWidth - 111, gameData.screenHeight - 245)
  }
  override onClick() {
    app.moduleManager.openModule(MODULETYPE.bag)
  }
}
