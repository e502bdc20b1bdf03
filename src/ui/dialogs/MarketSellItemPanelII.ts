import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { HIGHEST_PRICE, LOWEST_PRICE, PASSWORD_VIP, taxPercent } from '../../data/market/marketRules'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { legibleColor } from '../text/legibleColor'
import { spaced } from '../text/spaced'
import { CountSlider } from './CountSlider'
import type { marketSellItemViewII } from './MarketSellItemPanelII.layout'
import { NumberBoardPanel } from './NumberBoardPanel'
import { PASSWORD_LENGTH, PasswordNumberTipsView } from './PasswordNumberTipsView'
import { TypedNumber } from './TypedNumber'

/** Offers an item of the bag to other players. */
export class MarketSellItemPanelII extends BasePanel<typeof marketSellItemViewII> {
  private count = 1
  /** Price for all pieces. 0 until the player types one. */
  private readonly price = new TypedNumber({ maximum: HIGHEST_PRICE, onChange: () => this.showPrice() })
  /** "" = everybody can buy the item. */
  private password = ''
  /** Whether the server has sent the number of the player's offers. */
  private knowsOffers = false
  private readonly slots = this.getChildByName('slots').addChild(app.uiFactory.newRichLabel(200))

  constructor(
    private readonly item: ItemInfo,
    title: string,
  ) {
    super('marketSellItemViewII.ExportJson')
    app.marketMessageSender.sendMarketSellNum()
    this.getChildByName('titleLabel').setString(spaced(title))
    this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid()).setInfo(item)
    const name = this.getChildByName('nameLabel')
    name.setString(item.getDisplayName())
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(item.getQuality()), COLORTYPE.system))
    this.getChildByName('taxLabel').setString(`当前VIP${this.vipLevel}，税率为${taxPercent(this.vipLevel)}%`)
    const slider = new CountSlider({ total: item.count, value: 1, onChange: (count) => this.setCount(count) })
    this.getChildByName('slider').addChild(slider)
    this.showPrice()
    this.showFreeSlots()
    onPress(this.getChildByName('countBg2'), () => this.typePrice())
    onPress(this.getChildByName('passwordBtn'), () => this.typePassword())
    onPress(this.getChildByName('sellBtn'), () => this.sell())
    const { common_closePopups, market_MySell_Num } = gameData.eventTypes
    this.listen(app.eventBus, common_closePopups, this.dispose)
    this.listen(app.eventBus, market_MySell_Num, this.updateMySellNum)
  }

  private get vipLevel() {
    return gameData.selfPlayerInfo.vipLevel
  }

  private updateMySellNum() {
    this.knowsOffers = true
    this.showFreeSlots()
  }
  private showFreeSlots() {
    const { maxSellCount, mySellNum } = gameData.marketInfo
    this.slots.setString(`(剩余[${COLORTYPE.greenStr}]${maxSellCount - mySellNum}[-]格)`)
    this.slots.setNodeContentSize()
    this.slots.setAnchorPoint(0.5, 0.5)
  }

  // Count and price

  private setCount(count: number) {
    this.count = count
    this.showPrice()
  }

  private typePrice() {
    const { price } = this
    price.startOver()
    const onKey = (key: number) => {
      if (!price.type(key)) say(`价格不能高于${HIGHEST_PRICE}元宝`)
      if (key === 0 && !price.value) price.set(1)
    }
    const onFinish = () => price.value && price.set(Math.max(LOWEST_PRICE, price.value))
    this.keep(new NumberBoardPanel({ onKey, onFinish })).openAt(this.getChildByName('countBg2'))
  }
  private showPrice() {
    const { count } = this
    const price = this.price.value
    const all = this.getChildByName('allPriceLabel')
    all.setString(price || '输入物品总价')
    all.setColor(price ? COLORTYPE.white : legibleColor(COLORTYPE.lightBrown, COLORTYPE.white))
    this.getChildByName('onePriceLabel').setString(price && price < count ? '小于1' : Math.ceil(price / count))
  }

  // Password

  private typePassword() {
    if (this.vipLevel < PASSWORD_VIP) return say(`成为VIP${PASSWORD_VIP}可使用密码交易功能`)
    const keys = this.keep(new PasswordNumberTipsView((password) => this.setPassword(password)))
    keys.openAt(this.getChildByName('passwordBtn'))
  }
  /** Sets the password, or removes it if the new one is too short. */
  private setPassword(password: string) {
    const isSet = password.length === PASSWORD_LENGTH
    this.password = isSet ? password : ''
    this.getChildByName('isPasswordLabel').setString(isSet ? '(设置密码成功)' : '')
    say(isSet ? '密码设置成功' : `请设置${PASSWORD_LENGTH}位数密码`)
  }

  // Sale

  private sell() {
    const { maxSellCount, mySellNum, mySellList } = gameData.marketInfo
    if (this.count > this.item.count) return say('请输入正确数量')
    if (!this.price.value) return say('请输入价格')
    if ((this.knowsOffers ? mySellNum : mySellList.length) >= maxSellCount) {
      say(`同一时间最多只能上架${maxSellCount}单`)
      return this.dispose()
    }
    if (!this.password) return this.offer()
    const stars = `[0x0DA126]${'*'.repeat(PASSWORD_LENGTH)}[-]`
    const question = `您设置的交易密码为${stars}!该物品上架后，其他人必须输入正确密码才能购买此道具！您确认操作吗？`
    gameData.ask(question, () => this.offer())
  }
  private offer() {
    if (this.released) return
    const { item, count, password } = this
    const price = this.price.value
    app.marketMessageSender.sendMarketSellItem({ itemId: item.id, count, bagType: item.bagType, price, password })
    // The longer list confirms the offer. Servers need not send it unasked.
    app.marketMessageSender.sendReqMySellList()
    this.dispose()
  }
}
