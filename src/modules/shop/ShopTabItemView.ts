import { app, gameData } from '../../core/app'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { countToBuy } from '../../ui/dialogs/purchase'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { ShopTipData } from '../../ui/tips/ShopTip'
import type { shopTabItemView } from './ShopTabPanel.layout'

/** Pictures of the tags. A tag without a picture uses the one of the layout. */
const tags: Readonly<Record<number, number>> = { 1: 100, 2: 101 }
/** In tenths. There is no badge for the full price. */
const FULL_PRICE = 10

/** An offer in the shop. A tap asks how many to buy. */
export class ShopTabItemView extends NxNode<typeof shopTabItemView> {
  protected readonly grid = this.getChildByName('cellLayer').addChild(app.uiFactory.newItemGrid({ ownTouch: false }))

  constructor(protected readonly offer: ShopItemTemplateInfo) {
    super('shopTabItemView.ExportJson')
    const { goodsTemplate, goodsItem, bundleCount, price, payType } = offer
    this.grid.setInfo(goodsItem)
    this.grid.setCount(bundleCount)
    this.getChildByName('nameLabel').setString(goodsTemplate?.name ?? '')
    this.getChildByName('numLabel').setString(price)
    this.getChildByName('costPic').setFrame(app.resourcePaths.getMoneyIconPath(payType) ?? '')
    this.showFlag()
    this.checkVip()
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_vipLevelUpdate, this.checkVip)
    onPress(this, () => this.popBuyPanel(), inList)
  }

  /** Shows the tag, or else the discount in tenths of the full price. */
  private showFlag() {
    const { tagType, price, listPrice } = this.offer
    const flag = this.getChildByName('flagPic')
    const tenths = Math.ceil((price * 10) / listPrice)
    const picture = tagType ? tags[tagType] : tenths
    flag.setVisible(tagType > 0 || (tenths > 0 && tenths < FULL_PRICE))
    if (flag.visible && picture) flag.setFrame(`flagNew/act_discount_${picture}.png`)
  }

  /** If the VIP level is too low, the required one replaces the price. */
  private checkVip() {
    const level = this.offer.getNeedVipLevel()
    this.getChildByName('warningLabel').setString(level ? `VIP${level}以上可购买！` : '')
    this.getChildByName('priceLayer').setVisible(!level)
  }

  private popBuyPanel() {
    const { offer } = this
    const { goodsTemplate, price, payType, bundleCount, isBatchBuy } = offer
    if (!goodsTemplate) return
    const limit = this.getLimit()
    app.tipManager.showShopTip({
      shopTempInfo: offer,
      itemTemp: goodsTemplate,
      price,
      payType,
      initCount: 1,
      canBuyCount: countToBuy(offer, limit.limitLeftCount),
      groupCount: bundleCount,
      needVipLv: offer.getNeedVipLevel(),
      isBatchBuy,
      ...limit,
    })
  }
  /** Returns the total limit and the remaining number. */
  protected getLimit(): Pick<ShopTipData, 'maxCount' | 'limitLeftCount' | 'nextVipLv' | 'vipAdtCount'> {
    return {}
  }
}
