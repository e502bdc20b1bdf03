import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WindowController } from '../../ui/panels/WindowController'
import type { ShenBingModule } from './ShenBingModule'
import { ShenBingModulePanel } from './ShenBingModulePanel'
import { ZhuangBeiRongLianPanel } from './ZhuangBeiRongLianPanel'

export class ShenBingController extends WindowController<ShenBingModule, ShenBingModulePanel> {
  protected newPanel = () => new ShenBingModulePanel(this.module)
  protected override readonly popups = { [PANELTABTYPE.shenBingRongLian]: () => this.showZhuangBeiRongLianPanel() }

  showZhuangBeiRongLianPanel() {
    this.showOnce('smelting', () => new ZhuangBeiRongLianPanel())
  }
}
