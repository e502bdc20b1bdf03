import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { NxBaseGroupTabPanel } from '../../../ui/panels/NxBaseGroupTabPanel'
import type { ShenBingModule } from '../ShenBingModule'
import { LoneWenInsertView } from './LoneWenInsertView'
import { LongWenExchangeView } from './LongWenExchangeView'
import { LongWenResloveView } from './LongWenResloveView'

/** The dragon patterns of the divine weapon. */
export class LongWenGroupPanel extends NxBaseGroupTabPanel<ShenBingModule> {
  getTabPanelClassList = () => [LoneWenInsertView, LongWenExchangeView, LongWenResloveView]
  getTabPanelIds = () => [PANELTABTYPE.longwenTab0, PANELTABTYPE.longwenTab1, PANELTABTYPE.longwenTab2]
  getTabNames = () => ['镶嵌', '兑换', '分解']
  override getPaoPaoEventList = () => [[POPUPTYPE.SHENBING_LongWen], [], []]
}
