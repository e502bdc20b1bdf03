import { app } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { ShopModule } from './ShopModule'
import { ShopTabPanel } from './ShopTabPanel'
import { shops } from './shops'

/** Five shops with one keeper. */
export class ShopModulePanel extends NxBaseMainPanel<ShopModule> {
  constructor(module: ShopModule) {
    super(module)
    app.soundManager.playSound(SOUNDTYPE.PANEL_SHOP_OPEN)
  }
  /** Before the sound that all windows make: of two at once, only the first is heard. */
  override dispose() {
    if (!this.released) app.soundManager.playSound(SOUNDTYPE.PANEL_SHOP_CLOSE)
    super.dispose()
  }

  override getModulePanelID = () => PANELTABTYPE.shopModule
  override getTitleName = () => '商 城'
  getTabPanelClassList = () => shops.map(() => ShopTabPanel)
  getTabPanelIds = () => shops.map(({ tabId }) => tabId)
  getTabNames = () => shops.map(({ caption }) => caption)
}
