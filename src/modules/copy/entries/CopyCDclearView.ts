import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import { CountDownTimer, TimeFormat } from '../../../ui/time/CountDownTimer'
import type { copyCDclearView } from './CopyCDclearView.layout'

/** The waiting time before a dungeon opens again, with a button to skip it. */
export class CopyCDclearView extends NxNode<typeof copyCDclearView> {
  private readonly timer = this.keep(new CountDownTimer())

  constructor(
    private readonly owner: { clearCDView(): void },
    private readonly copyId: number,
  ) {
    super('copyCDclearView.ExportJson')
    onPress(this.getChildByName('btnDo'), () => this.ask())
    this.timer.setLabel(this.getChildByName('txtTime'), TimeFormat.minutes)
    this.timer.start(this.secondsLeft, undefined, () => this.owner.clearCDView())
  }

  private get copy() {
    return COPYTYPE.getCopyTemplate(this.copyId)
  }
  private get secondsLeft() {
    return this.copy?.getCDNum() ?? 0
  }

  private ask() {
    if (this.secondsLeft <= 0) return this.owner.clearCDView()
    const price = COLORTYPE.greenText(`${this.copy?.cdRestMoney}元宝`)
    gameData.ask(`是否花费${price}（优先绑元）清除副本冷却时间？`, () => this.doClear())
  }
  private doClear() {
    if (!gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.bybFirst, this.copy?.cdRestMoney ?? 0)) return
    gameData.vipInfo.waitRequest.send(() => app.copyMessageSender.sendClearCD(this.copyId))
  }
}
