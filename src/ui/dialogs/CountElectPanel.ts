import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { getWholeValue } from '../../core/utils/numberTexts'
import { ALERTTYPE } from '../../data/types/AlertType'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { resRescoverElectView } from './CountElectPanel.layout'
import { CountSlider } from './CountSlider'
import { canPay } from './purchase'

/** A missed activity that the player can recover: `count` times at `price`, then `extraCount` times at `extraPrice`. */
export interface RecoverOffer {
  id: number
  name: string
  /** `yb`, `bindYb` or `tongBi`. */
  moneyType: number
  price: number
  count: number
  extraPrice: number
  extraCount: number
}
export interface RecoverRequest {
  id: number
  count: number
  moneyType: number
}

const TITLE = '资源找回'
const moneyNames: Record<number, string> = {
  [MONEYTYPE.yb]: '元宝',
  [MONEYTYPE.bindYb]: '绑元',
  [MONEYTYPE.tongBi]: '铜钱',
}
/** How far the knob may pass a count, in steps, before the next count is chosen. */
const TOLERANCE = 0.1

/** Asks how often to recover a missed activity. */
export class CountElectPanel extends BasePanel<typeof resRescoverElectView> {
  private count: number

  constructor(
    private readonly offer: RecoverOffer,
    private readonly onChosen: (requests: RecoverRequest[]) => void,
  ) {
    super('resRescoverElectView.ExportJson')
    const { name, count, extraCount } = offer
    this.count = count || extraCount
    const times = extraCount ? `${count}次，额外次数+${extraCount}` : `${count}次`
    this.getChildByName('allCountLabel').setString(`${name}（可找回${times})`)
    const slider = new CountSlider({
      total: count + extraCount,
      value: this.count,
      round: (steps) => Math.ceil(steps - TOLERANCE),
      onChange: (chosen) => this.choose(chosen),
    })
    this.getChildByName('slider').addChild(slider)
    this.choose(this.count)
    onPress(this.getChildByName('okBtn'), () => this.confirm())
    onPress(this.getChildByName('resBtn'), () => this.dispose())
  }

  private choose(count: number) {
    this.count = count
    this.getChildByName('costLabel').setString(this.priceText)
  }

  // The price

  private get totalMoney() {
    const { price, count, extraPrice } = this.offer
    return price * Math.min(this.count, count) + extraPrice * Math.max(0, this.count - count)
  }
  private get priceText() {
    const { price, extraPrice, extraCount } = this.offer
    const { moneyName } = this
    const extra = extraCount ? `，额外单价${extraPrice}${moneyName}` : ''
    return `总价：${getWholeValue(this.totalMoney)}${moneyName}(单价${getWholeValue(price)}${moneyName}${extra})`
  }
  private get moneyName() {
    return moneyNames[this.offer.moneyType] ?? ''
  }

  // The answer

  private confirm() {
    const { moneyType } = this.offer
    if (canPay(moneyType, this.totalMoney)) this.order()
    else if (moneyType === MONEYTYPE.bindYb) this.offerIngots()
    else say(`${this.moneyName}不足`)
  }
  private order() {
    this.onChosen(this.requests)
    this.dispose()
  }
  private offerIngots() {
    const { totalMoney } = this
    const okHandler = () => {
      if (this.released) return
      if (canPay(MONEYTYPE.yb, totalMoney)) return this.order()
      say('元宝不足，无法找回', COLORTYPE.red)
      this.dispose()
    }
    gameData
      .getAlert()
      .show(ALERTTYPE.question, `绑元不足，是否使用${totalMoney}元宝找回？`, { okHandler, title: TITLE })
  }

  /** Dungeons and fights use another id for the extra count. */
  private get requests(): RecoverRequest[] {
    const { copyExpBriskId, copyExpExTraBriskId, fightBriskId, fightExTraBriskId } = gameData.dailyActivityInfo
    const { id, count, moneyType } = this.offer
    const extraIds: Record<number, number> = {
      [copyExpBriskId]: copyExpExTraBriskId,
      [fightBriskId]: fightExTraBriskId,
    }
    const extraId = extraIds[id]
    if (extraId === undefined || moneyType !== MONEYTYPE.bindYb) return [{ id, count: this.count, moneyType }]
    return [
      { id, count: Math.min(this.count, count), moneyType },
      { id: extraId, count: this.count - count, moneyType },
    ].filter((request) => request.count > 0)
  }
}
