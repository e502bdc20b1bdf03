import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { WelfareConvertPanel } from './WelfareConvertPanel'
import { WelfareLevelPanel } from './WelfareLevelPanel'
import type { WelfareModule } from './WelfareModule'
import { WelfareQiYuanPanel } from './WelfareQiYuanPanel'
import { WelfareSignPanel } from './WelfareSignPanel'

const { welfareModule, welfareSign, welfareLevel, welfareQiYuan, welfareConvert } = PANELTABTYPE

/** Gifts for all players. */
export class WelfareModulePanel extends NxBaseMainPanel<WelfareModule> {
  override getModulePanelID = () => welfareModule
  override getTitleName = () => '福利'
  getTabPanelClassList = () => [WelfareSignPanel, WelfareLevelPanel, WelfareQiYuanPanel, WelfareConvertPanel]
  getTabPanelIds = () => [welfareSign, welfareLevel, welfareQiYuan, welfareConvert]
  getTabNames = () => ['每日签到', '等级礼包', '祈愿', '礼包兑换']
}
