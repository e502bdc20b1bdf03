import { app, gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { WarModule } from './WarModule'
import { WarModulePanel } from './WarModulePanel'
import { WarSportsRankAwardPanel } from './WarSportsRankAwardPanel'

export class WarController extends WindowController<WarModule, WarModulePanel> {
  protected newPanel = () => new WarModulePanel(this.module)

  /** The arena is requested like a tab, but has its own window. */
  override showPanel(data?: ModuleData) {
    if (data?.[0] === PANELTABTYPE.manArean) app.eventBus.announce(gameData.eventTypes.man_arena_show_panel)
    else super.showPanel(data)
  }

  showWarSportsRankAwardPanel() {
    this.showOnce('awards', () => new WarSportsRankAwardPanel())
  }
}
