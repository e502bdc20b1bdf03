import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'

/** A prompt above the skills. It hides while rows of icons are unfolded. */
export abstract class PromptPanel<L extends Layout> extends BasePanel<L> {
  override maskOpacity = MODEVALUETYPE.none

  constructor(layoutName: L['name']) {
    super(layoutName)
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.giveWay)
    this.listen(app.eventBus, gameData.eventTypes.mainmenu_rowsFold, this.giveWay)
  }
  override prepare() {
    this.giveWay()
  }

  private giveWay() {
    const { isFolded = true } = app.sceneModule?.panelController.mainMenu2.localIconController.folds ?? {}
    this.setVisible(isFolded && this.isWelcome())
  }
  /** Whether the prompt may be shown. Checked again on each map. */
  protected isWelcome() {
    return true
  }
}
