import { gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import type { ComposeModule } from './ComposeModule'
import { ItemCommonComposePanel } from './ItemCommonComposePanel'

const SUIT_LEVEL = 240

export class ComposeItemGroupTabPanel extends NxBaseGroupTabPanel<ComposeModule> {
  getTabPanelClassList = () => [ItemCommonComposePanel, ItemCommonComposePanel, ItemCommonComposePanel]
  getTabPanelIds = () => [PANELTABTYPE.composeItem, PANELTABTYPE.composeStone, PANELTABTYPE.composeSuit]
  getTabNames = () => ['道具合成', '宝石合成', '套装材料']
  override checkBtnVisible = (tabId: number) =>
    tabId !== PANELTABTYPE.composeSuit || gameData.selfPlayerInfo.level >= SUIT_LEVEL
}
