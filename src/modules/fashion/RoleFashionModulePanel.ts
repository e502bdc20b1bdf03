import { app } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { onQuietPress } from '../../ui/display/onPress'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { RoleFashionModule } from './RoleFashionModule'
import { RoleFashionTabPanel } from './RoleFashionTabPanel'
import { RoleGarnitureTabPanel } from './RoleGarnitureTabPanel'

export class RoleFashionModulePanel extends NxBaseMainPanel<RoleFashionModule> {
  override getModulePanelID = () => PANELTABTYPE.fashionGroup
  override getTitleName = () => '时装'
  getTabPanelClassList = () => [RoleFashionTabPanel, RoleGarnitureTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.fashion, PANELTABTYPE.backGarniture]
  getTabNames = () => ['时装', '背饰']
  override getPaoPaoEventList = () => [
    [POPUPTYPE.FASHION_CLOTH, POPUPTYPE.FASHION_CLOTH_CLOSET],
    [POPUPTYPE.FASHION_GARNITURE, POPUPTYPE.FASHION_GARNITURE_CLOSET],
  ]

  /** Returns to the role window, from which this one was opened. */
  protected override initUI() {
    super.initUI()
    onQuietPress(this.closeBtn, () => {
      this.dispose()
      app.moduleManager.openModule(MODULETYPE.role)
    })
  }
}
