import { app, gameData } from '../../core/app'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import type { Layout } from '../../ui/layout/layout'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { ComposeModule } from './ComposeModule'

/** A page with recipes. The selected one shows its materials. */
export abstract class BaseComposePanel<L extends Layout> extends NxBaseTabPanel<ComposeModule, L> {
  protected recipe: ComposeTemplateInfo | undefined

  constructor(place: TabPlace<ComposeModule>, layoutName: L['name']) {
    super(place, layoutName)
    const { eventTypes, bagInfo } = gameData
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateView)
    this.listen(app.eventBus, eventTypes.compose_result, ({ data: [recipeId] }) => {
      if (recipeId === this.recipe?.id) this.onComposed()
    })
  }

  /** Updates the counts of the player's materials. */
  protected abstract updateView(): void
  /** Called after each attempt. The materials are used up even if it failed. */
  protected abstract onComposed(): void

  override show() {
    super.show()
    this.updateView()
  }
}
