import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'
import type { PartnerModule } from './PartnerModule'
import { PartnerModulePanel } from './PartnerModulePanel'

export class PartnerController extends WindowController<PartnerModule, PartnerModulePanel> {
  protected newPanel = () => new PartnerModulePanel(this.module)

  override showPanel(data: ModuleData | null) {
    const asksForPills = data?.[0] === PANELTABTYPE.partner_neidan
    super.showPanel(asksForPills ? null : data)
    if (asksForPills) this.showNeidanPanel()
  }
  showNeidanPanel() {
    new PartnerNeidanPanel().show()
  }
}
