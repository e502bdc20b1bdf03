import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'

/** A prompt above the skills. It hides while rows of icons are unfolded. */
export abstract class PromptPanel<L extends Layout> extends BasePanel<L> {
  override maskOpacity = MODEVALUETYPE.none

  constructor(layoutName: L['name']) {
    super(layoutName)
    const { enterMapComplate, mainmenu_rowsFold } = gameData.eventTypes
    for (const event of [enterMapComplate, mainmenu_rowsFold]) {
      this.listen(app.eventBus, event, () => app.layerManager.restack())
    }
  }

  override get isWelcome() {
    return app.sceneModule?.panelController.mainMenu2.localIconController.folds.isFolded ?? true
  }
}
