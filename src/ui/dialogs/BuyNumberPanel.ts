import { app, gameData } from '../../core/app'
import { getWholeValue } from '../../core/utils/numberTexts'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { setNxBtnEnabled } from '../display/setNxBtnEnabled'
import { legibleColor } from '../text/legibleColor'
import { type CountOffer, CountPanel } from './CountPanel'
import { askToRecharge, canPay, isBarred, limitText, type PurchaseLimit, payingType, sayMissing } from './purchase'

export interface BuyOffer extends CountOffer, PurchaseLimit {
  shopItemId: number
  price: number
  /** One of `MONEYTYPE`. */
  payType: number
}

/** Kinds of money that cannot be recharged. */
const earned: readonly number[] = [MONEYTYPE.tongBi, MONEYTYPE.clubYb, MONEYTYPE.xyValue]

/** Asks how many pieces of a shop item to buy. */
export class BuyNumberPanel extends CountPanel {
  constructor(private readonly offer: BuyOffer) {
    super(isBarred(offer) ? { ...offer, canBuyCount: 0 } : offer)
    this.checkVipState()
    this.updateView()
    this.listen(gameData.selfPlayerInfo.moneyInfo, gameData.eventTypes.playerInfo_moneyUpdate, this.updateView)
  }

  private checkVipState() {
    this.getChildByName('vipWarnLabel').setString(limitText(this.offer))
    if (isBarred(this.offer)) setNxBtnEnabled(this.getChildByName('buyBtn'), false)
  }

  override updateView() {
    super.updateView()
    const { payType } = this.offer
    const icon = app.resourcePaths.getMoneyIconPath(payingType(payType, this.total))
    if (icon) this.getChildByName('moneyIcon').setFrame(icon)
    const label = this.getChildByName('moneyLabel')
    label.setString(getWholeValue(this.total))
    label.setColor(canPay(payType, this.total) ? COLORTYPE.white : legibleColor(COLORTYPE.red, COLORTYPE.white))
  }
  private get total() {
    return this.count * this.offer.price
  }

  protected override confirm() {
    const { shopItemId, payType } = this.offer
    if (gameData.vipInfo.buyRequest.isPending) return
    if (!canPay(payType, this.total)) return earned.includes(payType) ? sayMissing(payType) : askToRecharge()
    app.statMessageSender.sendShopBuy(shopItemId, this.count)
    this.dispose()
  }
}
