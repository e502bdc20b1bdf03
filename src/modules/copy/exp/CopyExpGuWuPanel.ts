import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { CopyExpSceneInfo } from '../../../data/copy/CopyExpSceneInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyGuWuPanel } from './CopyExpGuWuPanel.layout'

/** What pays, as the request numbers it; each has its row in the cost table. */
const [COPPER, INGOTS] = [0, 1]
const costs = [30, 31] as const

/** Percent that an inspiration adds to the damage. */
const GAIN = 10
const MOST = 10
const MOST_FOR_COPPER = 5

/** Sells inspirations, which make the player stronger for the rest of the visit. */
export class CopyExpGuWuPanel extends BasePanel<typeof copyGuWuPanel> {
  private readonly visit = gameData.copyInfo.getCopyInfo(CopyExpSceneInfo) ?? new CopyExpSceneInfo(COPYTYPE.COPY_EXP)
  private readonly boxes = [this.getChildByName('cbBoxCoin'), this.getChildByName('cbBoxYB')] as const
  private payment = COPPER

  constructor() {
    super('copyGuWuPanel.ExportJson')
    for (const [payment, box] of this.boxes.entries()) {
      box.setString(`${payment === COPPER ? '铜钱' : '元宝'}鼓舞：${priceOf(payment)}/次`)
      // One of the two is always chosen.
      box.setHandler(this, () => this.choose(box.getSelectState() ? payment : 1 - payment))
    }
    onPress(this.getChildByName('btnCanc'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.buy())
    this.listen(this.visit, gameData.eventTypes.copy_exp_guwu_num, this.guwuNumUpdate)
    this.chooseFirst()
  }

  private get count() {
    return this.visit.guWuCoinNum + this.visit.guWuYBNum
  }
  private get isCopperUsedUp() {
    return this.visit.guWuCoinNum >= MOST_FOR_COPPER
  }

  private choose(payment: number) {
    if (payment === COPPER && this.isCopperUsedUp) say('每天五次铜钱鼓舞次数已经用完！', COLORTYPE.red)
    this.payment = this.isCopperUsedUp ? INGOTS : payment
    for (const [payment, box] of this.boxes.entries()) box.setSelectState(payment === this.payment)
  }
  private chooseFirst() {
    this.choose(this.isCopperUsedUp ? INGOTS : COPPER)
  }

  private guwuNumUpdate() {
    this.chooseFirst()
    if (this.count < MOST) return say(`鼓舞成功，伤害增加${this.count * GAIN}%`)
    sayMost()
    this.dispose()
  }

  private buy() {
    const { payment, visit } = this
    if (this.count >= MOST) return sayMost()
    if (canPay(payment)) visit.inspireRequest.send(() => app.copyMessageSender.sendExpGuWu(payment))
  }
}

const priceOf = (payment: number) => gameData.templates.costTemplateList.getValue(costs[payment] ?? 0)
const sayMost = () => say(`您已获得最大鼓舞伤害状态，伤害已经增加${MOST * GAIN}%`)

/** Tells the player if not. */
function canPay(payment: number) {
  const { moneyInfo } = gameData.selfPlayerInfo
  const price = priceOf(payment)
  if (payment === COPPER) {
    if (moneyInfo.hasEnoughMoney(MONEYTYPE.tongBi, price)) return true
    say('所需铜币不足!', COLORTYPE.red)
    return false
  }
  if (moneyInfo.hasEnoughMoney(MONEYTYPE.bybFirst, price)) return true
  moneyInfo.showMoneyLackTip(MONEYTYPE.bybFirst)
  return false
}
