import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { CopyExpSceneInfo } from '../../../data/copy/CopyExpSceneInfo'
import { INSPIRATION_GAIN, inspirationPayments, MAX_INSPIRATIONS } from '../../../data/copy/copyRules'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyGuWuPanel } from './CopyExpGuWuPanel.layout'

// Values of the request's payment field
const COPPER = 0
const INGOTS = 1

/** Sells inspirations, which raise the player's damage for the rest of the visit. */
export class CopyExpGuWuPanel extends BasePanel<typeof copyGuWuPanel> {
  private readonly visit = gameData.copyInfo.getCopyInfo(CopyExpSceneInfo) ?? new CopyExpSceneInfo(COPYTYPE.COPY_EXP)
  private readonly boxes = [this.getChildByName('cbBoxCoin'), this.getChildByName('cbBoxYB')] as const
  private payment: number = COPPER

  constructor() {
    super('copyGuWuPanel.ExportJson')
    for (const [payment, box] of this.boxes.entries()) {
      box.setString(`${payment === COPPER ? '铜钱' : '元宝'}鼓舞：${priceOf(payment)}/次`)
      // Unticking one box ticks the other.
      box.setHandler(this, () => this.choose(box.getSelectState() ? payment : 1 - payment))
    }
    onPress(this.getChildByName('btnCanc'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.buy(), { ignoresSecondTap: true })
    this.listen(this.visit, gameData.eventTypes.copy_exp_guwu_num, this.guwuNumUpdate)
    this.chooseFirst()
  }

  private get count() {
    return this.visit.guWuCoinNum + this.visit.guWuYBNum
  }
  private get isCopperUsedUp() {
    return this.visit.guWuCoinNum >= inspirationPayments[COPPER].most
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
    if (this.count < MAX_INSPIRATIONS) return say(`鼓舞成功，伤害增加${this.count * INSPIRATION_GAIN}%`)
    sayMaximum()
    this.dispose()
  }

  private buy() {
    const { payment, visit } = this
    if (this.count >= MAX_INSPIRATIONS) return sayMaximum()
    if (canPay(payment)) visit.inspireRequest.send(() => app.copyMessageSender.sendExpGuWu(payment))
  }
}

const termsOf = (payment: number) => inspirationPayments[payment === COPPER ? COPPER : INGOTS]
const priceOf = (payment: number) => gameData.templates.costTemplateList.getValue(termsOf(payment).cost)
const sayMaximum = () => say(`您已获得最大鼓舞伤害状态，伤害已经增加${MAX_INSPIRATIONS * INSPIRATION_GAIN}%`)

/** Whether the player can pay. If not, a message says so. */
function canPay(payment: number) {
  const { moneyInfo } = gameData.selfPlayerInfo
  const { money } = termsOf(payment)
  if (payment !== COPPER) return moneyInfo.checkMoney(money, priceOf(payment))
  const isEnough = moneyInfo.hasEnoughMoney(money, priceOf(payment))
  if (!isEnough) say('所需铜币不足!', COLORTYPE.red)
  return isEnough
}
