import { app } from '../../core/app'
import { say } from '../../core/say'
import { getWholeValue } from '../../core/utils/numberTexts'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import type { NxCheckBox } from '../display/NxCheckBox'
import { type CountOffer, CountPanel } from './CountPanel'

export interface CountQuestion extends CountOffer {
  /** If true, the player uses the pieces instead of buying them. */
  isUse?: boolean
  price?: number
  /** `yb` or `bindYb`. With any other value, the player chooses. */
  payMode?: number
  onConfirm: (count: number, payType: number) => void
}

/** Asks for a count and for the kind of ingots to pay with, and passes both to the caller. */
export class NumberPanelOld extends CountPanel {
  private readonly boxes = [this.getChildByName('checkBox1'), this.getChildByName('checkBox2')] as const

  constructor(private readonly question: CountQuestion) {
    super(question)
    this.grid.setTipEnabled(false)
    const { isUse = false, payMode } = question
    this.getChildByName('labelHead1').setString(isUse ? '批量使用' : '批量购买')
    this.getChildByName('buyCount').setString(isUse ? '数量：' : '输入：')
    this.getChildByName('buyBtn').setCaption(isUse ? '使用' : '购买')
    for (const name of ['moneyTitle', 'moneyBg', 'moneyIcon', 'moneyLabel'] as const) {
      this.getChildByName(name).setVisible(!isUse)
    }
    this.getChildByName('moneyLabel').setColor(COLORTYPE.white)
    // Move the count beside the button, where the price would be.
    const { y } = this.getChildByName('buyBtn')
    if (isUse)
      for (const name of ['buyCount', 'countBg', 'countLabel'] as const) this.getChildByName(name).setPositionY(y)
    for (const box of this.boxes) {
      box.setVisible(!isUse)
      box.setHandler(this, this.onBoxTap)
    }
    this.choose(payMode === MONEYTYPE.bindYb ? MONEYTYPE.bindYb : MONEYTYPE.yb)
    this.updateView()
  }

  private onBoxTap(box: NxCheckBox) {
    const { payMode } = this.question
    const tapped = box === this.boxes[0] ? MONEYTYPE.yb : MONEYTYPE.bindYb
    const isFixed = payMode === MONEYTYPE.yb || payMode === MONEYTYPE.bindYb
    if (isFixed && tapped !== payMode) {
      say(payMode === MONEYTYPE.yb ? '只能用元宝购买' : '只能用绑元购买')
    }
    this.choose(isFixed ? payMode : tapped)
  }
  private choose(payType: number) {
    this.boxes[0].setSelectState(payType === MONEYTYPE.yb)
    this.boxes[1].setSelectState(payType === MONEYTYPE.bindYb)
    this.getChildByName('moneyIcon').setFrame(app.resourcePaths.getMoneyIconPath(payType) ?? '')
  }

  override updateView() {
    super.updateView()
    this.getChildByName('moneyLabel').setString(getWholeValue(this.count * (this.question.price ?? 0)))
  }
  protected override confirm() {
    this.question.onConfirm(this.count, this.boxes[0].getSelectState() ? MONEYTYPE.yb : MONEYTYPE.bindYb)
    this.dispose()
  }
}
