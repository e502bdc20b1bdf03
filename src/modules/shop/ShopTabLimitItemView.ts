import { gameData } from '../../core/app'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { legibleColor } from '../../ui/text/legibleColor'
import { ShopTabItemView } from './ShopTabItemView'

/** An offer with a limit per player. It shows the remaining number. */
export class ShopTabLimitItemView extends ShopTabItemView {
  constructor(offer: ShopItemTemplateInfo) {
    super(offer)
    this.grid.setCount(-1)
    // Above the icon, but below the lock of bound items.
    this.grid.addChild(this.getChildByName('bindBg'), 2)
    this.updateLimitInfo()
    const { eventTypes, selfPlayerInfo, vipInfo } = gameData
    this.listen(vipInfo, eventTypes.stat_shopLimitListUpdate, this.updateLimitInfo)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate, this.updateLimitInfo)
  }

  /** `undefined` until the server has sent the count. */
  private get counter() {
    return gameData.vipInfo.getBuyCount(this.offer.id)
  }

  private updateLimitInfo() {
    const { counter } = this
    if (counter) this.listen(counter, gameData.eventTypes.stat_buyCountUpdate, this.updateLimitInfo)
    const { maxCount, limitLeftCount } = this.getLimit()
    const isShown = counter !== undefined || maxCount > 0
    this.getChildByName('bindBg').setVisible(isShown)
    const label = this.getChildByName('cellNumLabel')
    label.setString(isShown ? `${limitLeftCount}/${maxCount}` : '')
    label.setColor(legibleColor(limitLeftCount ? COLORTYPE.yellow : COLORTYPE.red, COLORTYPE.white))
  }

  protected override getLimit() {
    const { offer, counter } = this
    const maxCount = offer.getLimitBuyCount()
    const [nextVipLv = 0] = offer.getNextVipData() ?? []
    const vipAdtCount = nextVipLv && offer.getLimitBuyCount(nextVipLv) - maxCount
    return { maxCount, limitLeftCount: counter?.getCanBuyCount() ?? maxCount, nextVipLv, vipAdtCount }
  }
}
