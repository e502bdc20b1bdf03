import { COPYTYPE } from '../../data/types/CopyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import type { WarModule } from './WarModule'

const nameOf = (copyId: number) => COPYTYPE.getCopyTemplate(copyId)?.name ?? ''

export class WarModulePanel extends NxBaseMainPanel<WarModule> {
  override getModulePanelID = () => PANELTABTYPE.warModule
  override getTitleName = () => '战 场'
  getTabPanelClassList = (): TabPageClass<WarModule>[] => []
  getTabPanelIds = (): number[] => []
  getTabNames = () => ([] as number[]).map(nameOf)
}
