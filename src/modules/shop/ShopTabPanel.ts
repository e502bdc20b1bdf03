import { gameData } from '../../core/app'
import { MoneyView } from '../../ui/bars/MoneyView'
import { openRecharge } from '../../ui/dialogs/purchase'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { ShopModule } from './ShopModule'
import { ShopTabItemView } from './ShopTabItemView'
import { ShopTabLimitItemView } from './ShopTabLimitItemView'
import type { shopTabPanel } from './ShopTabPanel.layout'
import { shops } from './shops'

const COLUMNS = 2
const CELL = { width: 336, height: 108 }
const [GAP_X, GAP_Y] = [7, 6]

/** The offers of a shop today. */
export class ShopTabPanel extends NxBaseTabPanel<ShopModule, typeof shopTabPanel> {
  constructor(place: TabPlace<ShopModule>) {
    super(place, 'shopTabPanel.ExportJson')
    const { shopType = 0, restock = '', purse } = shops.find(({ tabId }) => tabId === place.tabId) ?? {}
    this.getChildByName('despLabel').setString(restock)
    this.getChildByName('note').setVisible(restock !== '')
    this.getChildByName('goldPos').addChild(new MoneyView(purse, 'wide')).setPosition(-100, -3)
    const offers = gameData.templates.shopTemplateList.getListByType(shopType)
    const newCell = (index: number) => {
      const offer = offers[index]
      return offer && new (offer.isLimit ? ShopTabLimitItemView : ShopTabItemView)(offer)
    }
    this.getChildByName('itemContainer__1')
      .setCallbacks(newCell, (index) => index, this)
      .setFormat(COLUMNS, offers.length, CELL, GAP_X, GAP_Y, true)
    onPress(this.getChildByName('chargeBtn'), openRecharge)
  }
}
