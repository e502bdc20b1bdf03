import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { NumberField } from '../../../ui/dialogs/NumberField'
import { onPress } from '../../../ui/display/onPress'
import { ClubPanel } from '../ClubPanel'
import type { clubSendVipHongbaoPanel } from './ClubSendVipHongbaoPanel.layout'

/** The largest number that can be typed. Less can be sent. */
const MAX_VALUE = 9999

/** Puts the player's own ingots into a packet and hands it out. */
export class ClubSendVipHongbaoPanel extends ClubPanel<typeof clubSendVipHongbaoPanel> {
  private readonly money: NumberField
  private readonly count: NumberField

  constructor() {
    super('clubSendVipHongbaoPanel.ExportJson')
    const child = this.getChildByName.bind(this)
    const { memberNum: value, vipHbCount, vipHbMax } = gameData.clubInfo
    const showCost = (money: number) => child('yuanbaoLabel').setString(money)
    this.money = new NumberField(child('valueBg'), child('valueLabel'), {
      value,
      maximum: MAX_VALUE,
      onChange: showCost,
    })
    this.count = new NumberField(child('countBg'), child('numLabel'), { value, maximum: MAX_VALUE })
    child('countLabel').setString(`今日可发红包次数（${vipHbMax - vipHbCount}/${vipHbMax}）`)
    onPress(child('valueAddBtn'), () => this.money.step(1))
    onPress(child('valueMinusBtn'), () => this.money.step(-1))
    onPress(child('numAddBtn'), () => this.count.step(1))
    onPress(child('numMinusBtn'), () => this.count.step(-1))
    onPress(child('sendBtn'), () => this.send())
  }

  private send() {
    const money = this.money.value
    const count = this.count.value
    const refusal = refusalOf(money, count)
    if (refusal) return say(refusal)
    const { vipHbCount, vipHbMax } = gameData.clubInfo
    if (vipHbCount < vipHbMax) app.clubMessageSender.sendIssueHongbao({ id: 0, type: VIP_HONGBAO, money, count })
    else say(`每人每天最多可以发${vipHbMax}次该红包`)
    this.dispose()
  }
}

function refusalOf(money: number, count: number) {
  const { hbMaxValue, memberNum } = gameData.clubInfo
  if (money < 1) return '发放金额不能少于1'
  if (money < count) return '发放金额不能低于红包个数'
  if (money > hbMaxValue) return `单笔发放金额不得超过${hbMaxValue}元宝`
  if (count > memberNum) return `红包个数最多只能发${memberNum}个`
  if (!gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(MONEYTYPE.yb, money)) return '元宝不足'
}
