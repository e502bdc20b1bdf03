import { app } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { ShopModule } from './ShopModule'
import { ShopTabPanel } from './ShopTabPanel'
import { shops } from './shops'

/** The window with five shops. */
export class ShopModulePanel extends NxBaseMainPanel<ShopModule> {
  constructor(module: ShopModule) {
    super(module)
    app.soundManager.playSound(SOUNDTYPE.PANEL_SHOP_OPEN, { waits: true })
  }
  /** Plays before the sound that all windows make, because only the first of two is heard. */
  override dispose() {
    if (!this.released) app.soundManager.playSound(SOUNDTYPE.PANEL_SHOP_CLOSE)
    super.dispose()
  }

  override getModulePanelID = () => PANELTABTYPE.shopModule
  override getTitleName = () => '商城'
  getTabPanelClassList = () => shops.map(() => ShopTabPanel)
  getTabPanelIds = () => shops.map(({ tabId }) => tabId)
  getTabNames = () => shops.map(({ caption }) => caption)
}
