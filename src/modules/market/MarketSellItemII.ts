import { app } from '../../core/app'
import type { MarketItemInfo } from '../../data/market/MarketItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import { TIPPLACE } from '../../ui/tips/items/itemActions'
import type { marketSellItemII } from './MarketSellPanelII.layout'

/** An offer of the own player, or a free place. */
export class MarketSellItemII extends NxNode<typeof marketSellItemII> {
  constructor(listing: MarketItemInfo | undefined) {
    super('marketSellItemII.ExportJson')
    const grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
    if (!listing) return
    const { itemInfo, price } = listing
    grid.setNeedCheckDuiBi(true)
    grid.setShowCompare(true)
    grid.setTipBtnType(TIPPLACE.ownMarketOffer)
    grid.setInfo(itemInfo)
    const name = this.getChildByName('nameLabel')
    name.setString(itemInfo.getName())
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(itemInfo.getQuality()), COLORTYPE.brown))
    this.getChildByName('priceLabel').setString(price)
    for (const part of ['moneyIcon', 'money_bg_0'] as const) this.getChildByName(part).setVisible(true)
    onPress(this.getChildByName('clickBg'), () => app.tipManager.showMarketTakeOffTip(itemInfo), inList)
  }
}
