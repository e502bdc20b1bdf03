import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WindowController } from '../../ui/panels/WindowController'
import { PartnerNeidanPanel } from '../growth/PartnerNeidanPanel'
import type { PartnerModule } from './PartnerModule'
import { PartnerModulePanel } from './PartnerModulePanel'

export class PartnerController extends WindowController<PartnerModule, PartnerModulePanel> {
  protected newPanel = () => new PartnerModulePanel(this.module)
  protected override readonly popups = { [PANELTABTYPE.partner_neidan]: () => new PartnerNeidanPanel().show() }
}
