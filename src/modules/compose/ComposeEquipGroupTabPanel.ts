import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import type { ComposeModule } from './ComposeModule'
import { EquipCommonComposePanel } from './EquipCommonComposePanel'

/** One page per career. */
export class ComposeEquipGroupTabPanel extends NxBaseGroupTabPanel<ComposeModule> {
  getTabPanelClassList = () => [EquipCommonComposePanel, EquipCommonComposePanel, EquipCommonComposePanel]
  getTabPanelIds = () => [PANELTABTYPE.composeChangQiang, PANELTABTYPE.composeGongShou, PANELTABTYPE.composeZhongPao]
  getTabNames = () => ['长枪装备', '弓手装备', '重炮装备']
}
