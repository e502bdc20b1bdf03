import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { SwordDevolopPanel } from './SwordDevolopPanel'
import { SwordHuanhuaPanel } from './SwordHuanhuaPanel'
import type { SwordModule } from './SwordModule'

export class SwordModulePanel extends NxBaseMainPanel<SwordModule> {
  override getModulePanelID = () => PANELTABTYPE.swordModule
  override getTitleName = () => '剑匣'
  getTabPanelClassList = () => [SwordDevolopPanel, SwordHuanhuaPanel]
  getTabPanelIds = () => [PANELTABTYPE.swordScabbard_devolop, PANELTABTYPE.swordScabbard_huanhua]
  getTabNames = () => ['提升', '幻化']
  override getPaoPaoEventList = () => [[POPUPTYPE.SWORD_DEVOLOP], [POPUPTYPE.SWORD_HUANHUA]]
}
