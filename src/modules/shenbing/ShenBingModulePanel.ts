import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { LongWenGroupPanel } from './longwen/LongWenGroupPanel'
import { ShenBingCuiLianPanel } from './ShenBingCuiLianPanel'
import { ShenBingHuanHuaPanel } from './ShenBingHuanHuaPanel'
import type { ShenBingModule } from './ShenBingModule'

export class ShenBingModulePanel extends NxBaseMainPanel<ShenBingModule> {
  override getModulePanelID = () => PANELTABTYPE.shenBingModule
  override getTitleName = () => '神兵'
  getTabPanelClassList = () => [ShenBingCuiLianPanel, ShenBingHuanHuaPanel, LongWenGroupPanel]
  getTabPanelIds = () => [PANELTABTYPE.shenBingCuiLian, PANELTABTYPE.shenBingHuanHua, PANELTABTYPE.shenBingLongWen]
  getTabNames = () => ['淬炼', '幻化', '龙纹']
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
  override getPaoPaoEventList = () => [
    [POPUPTYPE.SHENBING_CuiLian],
    [POPUPTYPE.SHENBING_HuanHua],
    [POPUPTYPE.SHENBING_LongWen],
  ]
}
