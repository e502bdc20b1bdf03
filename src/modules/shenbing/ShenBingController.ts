import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { ShenBingModule } from './ShenBingModule'
import { ShenBingModulePanel } from './ShenBingModulePanel'
import { ZhuangBeiRongLianPanel } from './ZhuangBeiRongLianPanel'

export class ShenBingController extends WindowController<ShenBingModule, ShenBingModulePanel> {
  private smelting: ZhuangBeiRongLianPanel | undefined
  protected newPanel = () => new ShenBingModulePanel(this.module)

  /** Smelting is no tab: it opens over the window. */
  override showPanel(data: ModuleData | null) {
    const isSmelting = data?.[0] === PANELTABTYPE.shenBingRongLian
    super.showPanel(isSmelting ? null : data)
    if (isSmelting) this.showZhuangBeiRongLianPanel()
  }
  showZhuangBeiRongLianPanel() {
    if (!this.smelting || this.smelting.released) this.smelting = new ZhuangBeiRongLianPanel()
    this.smelting.show()
  }

  override dispose() {
    this.smelting?.dispose()
    super.dispose()
  }
}
