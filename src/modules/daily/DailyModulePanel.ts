import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import type { DailyModule } from './DailyModule'
import { DailyTabPanel } from './DailyTabPanel'

export class DailyModulePanel extends NxBaseMainPanel<DailyModule> {
  override getModulePanelID = () => PANELTABTYPE.dailyModule
  override getTitleName = () => '日常'
  getTabPanelClassList = () => [DailyTabPanel, DailyTabPanel, DailyTabPanel]
  getTabPanelIds = () => [PANELTABTYPE.dailyTab1, PANELTABTYPE.dailyTab2, PANELTABTYPE.dailyTab3]
  getTabNames = () => ['每日必做', '限时活动', '资源找回']
  override getPaoPaoEventList = () => [
    [POPUPTYPE.DAILY_BIZUO, POPUPTYPE.DAILY_COPY_FREE],
    [POPUPTYPE.DAILY_LIMIACTIVITY],
    [POPUPTYPE.DAILY_REVOERRES],
  ]
}
