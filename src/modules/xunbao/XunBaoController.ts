import { gameData } from '../../core/app'
import { LEVELTYPE } from '../../data/types/LevelType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { XunBaoModule } from './XunBaoModule'
import { XunBaoModulePanel } from './XunBaoModulePanel'

export class XunBaoController extends WindowController<XunBaoModule, XunBaoModulePanel> {
  protected newPanel = () => new XunBaoModulePanel(this.module)

  override showPanel(data?: ModuleData) {
    super.showPanel(data ?? [huntToOffer()])
  }
}

/** Returns the hunt for equipment, unless only the other one is free. */
function huntToOffer() {
  const { bagInfo, furnaceInfo, selfPlayerInfo, templates } = gameData
  const { jiPinXunBaoLingId, longWenXunBaoLingId } = templates.itemTemplateList
  const { jpxbPanelTab, lwxbPanelTab } = PANELTABTYPE
  const holds = (tokenId: number) => bagInfo.getItemCountByTempId(tokenId) > 0
  const isPatternHuntPaid = holds(longWenXunBaoLingId) || furnaceInfo.longwenXunBaoFreeLeftTime() < 0
  if (!holds(jiPinXunBaoLingId) && isPatternHuntPaid) return lwxbPanelTab
  return selfPlayerInfo.level >= LEVELTYPE.tabJpXunBaoLevel ? jpxbPanelTab : lwxbPanelTab
}
