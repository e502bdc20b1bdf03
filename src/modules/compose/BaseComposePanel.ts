import { app, gameData } from '../../core/app'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import type { Layout } from '../../ui/layout/layout'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { ComposeModule } from './ComposeModule'

/** A page with recipes, one of which shows with all that it takes. */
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

  /** Counts anew what the player has for the recipe. */
  protected abstract updateView(): void
  /** Whether it succeeded or not, what went in is gone. */
  protected abstract onComposed(): void

  override show() {
    super.show()
    this.updateView()
  }
}
