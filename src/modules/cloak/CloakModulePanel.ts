import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { CloakDevolopPanel } from './CloakDevolopPanel'
import { CloakHuanhuaPanel } from './CloakHuanhuaPanel'
import type { CloakModule } from './CloakModule'

export class CloakModulePanel extends NxBaseMainPanel<CloakModule> {
  override getModulePanelID = () => PANELTABTYPE.cloakModule
  override getTitleName = () => '披风'
  getTabPanelClassList = () => [CloakDevolopPanel, CloakHuanhuaPanel]
  getTabPanelIds = () => [PANELTABTYPE.cloak_develop, PANELTABTYPE.cloak_huanhua]
  getTabNames = () => ['提升', '幻化']
}
