import { app, gameData } from '../../core/app'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { ScoreShopItem } from './ScoreShopItem'
import type { socreShopPanel } from './ScoreShopPanel.layout'
import type { XunBaoModule } from './XunBaoModule'

const COLUMNS = 2
const ITEM = { width: 485, height: 119 }

/** The rewards for points from the hunts. */
export class ScoreShopPanel extends NxBaseTabPanel<XunBaoModule, typeof socreShopPanel> {
  constructor(place: TabPlace<XunBaoModule>) {
    super(place, 'socreShopPanel.ExportJson')
    const { eventTypes, templates, vipInfo } = gameData
    const { shopTemplateList } = templates
    const offers = shopTemplateList.getListByType(shopTemplateList.shopType_6)
    const newItem = (index: number) => {
      const offer = offers[index]
      return offer && new ScoreShopItem(offer)
    }
    this.getChildByName('scrollView__1')
      .setCallbacks(newItem, (index) => offers[index]?.id ?? -1, this)
      .setFormat(COLUMNS, offers.length, ITEM, 0, 0, true)
    this.updateView()
    this.listen(vipInfo, eventTypes.qmxb_updateInfo, this.updateView)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.closeWindow)
  }

  private updateView() {
    this.getChildByName('scoreLabel').setString(gameData.vipInfo.qmxbScore)
  }
  /** While another tab is open, the window stays. */
  private closeWindow() {
    if (this.getParent()) this.module.controller.dispose()
  }
}
