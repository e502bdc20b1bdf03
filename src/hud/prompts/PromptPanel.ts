import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import type { Layout } from '../../ui/layout/layout'
import { BasePanel } from '../../ui/panels/BasePanel'
import { promptPlace } from '../scenePopups'

/** A prompt above the skills, or beside the rows of icons while they are unfolded. */
export abstract class PromptPanel<L extends Layout> extends BasePanel<L> {
  override maskOpacity = MODEVALUETYPE.none

  constructor(layoutName: L['name']) {
    super(layoutName)
    const { enterMapComplate, mainmenu_rowsFold } = gameData.eventTypes
    this.listen(app.eventBus, enterMapComplate, () => app.layerManager.restack())
    this.listen(app.eventBus, mainmenu_rowsFold, () => this.setPosition(promptPlace().x, promptPlace().y))
  }
}
