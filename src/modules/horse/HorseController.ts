import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { HorseModule } from './HorseModule'
import { HorseModulePanel } from './HorseModulePanel'
import { HorseNeidanPanel } from './HorseNeidanPanel'

export class HorseController extends WindowController<HorseModule, HorseModulePanel> {
  protected newPanel = () => new HorseModulePanel(this.module)

  override showPanel(data: ModuleData | null) {
    const asksForPills = data?.[0] === PANELTABTYPE.horse_neidan
    super.showPanel(asksForPills ? null : data)
    if (asksForPills) this.showNeidanPanel()
  }
  showNeidanPanel() {
    new HorseNeidanPanel().show()
  }
}
