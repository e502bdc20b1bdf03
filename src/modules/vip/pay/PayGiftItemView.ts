import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import type { Product } from '../../../data/tables/PayTemplateList'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { PayBaseItemView } from './PayBaseItemView'

/** Bound ingots that are bought once and claimed daily. */
export class PayGiftItemView extends PayBaseItemView {
  private readonly claim = new OneRequest()

  constructor(product: Product) {
    super(product)
    this.getChildByName('noteLabel').setVisible(true)
    this.getChildByName('liBaoTipLabel').setVisible(true)
    this.listen(gameData.welfareInfo, gameData.eventTypes.welfare_bindYuanBaoGiftInfoUpdate, () => {
      this.claim.answered()
      this.updateView()
    })
  }

  protected override updateView() {
    const { bindYuanBaoGiftDay: daysLeft, bindYuanBaoGiftIsCan: isClaimable } = gameData.welfareInfo
    this.showAmount('绑元礼包', MONEYTYPE.bindYb)
    this.showBonus(0)
    this.getChildByName('priceLabel').setString(daysLeft > 0 ? `剩余${daysLeft}天` : this.priceText)
    this.getChildByName('canGetIcon').setVisible(isClaimable)
    this.getChildByName('redPoint').setVisible(isClaimable)
    this.getChildByName('gotFlag').setVisible(!isClaimable && daysLeft > 0)
  }

  protected override onTouch() {
    const { bindYuanBaoGiftDay: daysLeft, bindYuanBaoGiftIsCan: isClaimable } = gameData.welfareInfo
    if (isClaimable) this.claim.send(() => app.welfareMessageSender.sendGetBindYuanBaoGift())
    else if (daysLeft === 0) super.onTouch()
  }
}
