import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { COLORTYPE } from '../../../data/types/ColorType'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import { NumberInputView } from '../../../ui/dialogs/NumberInputView'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { manArenaBuyPanel } from './ManArenaBuyPanel.layout'

const TEXT = { width: 450, size: 22 }

/** Sells additional challenges for ingots, up to a daily limit. */
export class ManArenaBuyPanel extends BasePanel<typeof manArenaBuyPanel> {
  private count = 1

  constructor() {
    super('manArenaBuyPanel.ExportJson')
    const { restJoinNum } = gameData.manArenaInfo
    const text = `剩余[0x04c416]${restJoinNum}[-]次挑战次数，花费元宝可购买次数`
    this.getChildByName('desPos').addChild(app.uiFactory.newRichLabel(TEXT.width, text, COLORTYPE.button1, TEXT.size))
    const onChange = (count: number) => this.setNeedYB(count)
    const input = new NumberInputView({ minimum: 1, maximum: this.maxCount, value: 1, onChange })
    this.getChildByName('numPos').addChild(input)
    this.getChildByName('txt_can').setString(this.maxCount)
    this.setNeedYB(1)
    onPress(this.getChildByName('btnCancel'), () => this.dispose())
    onPress(this.getChildByName('btnDo'), () => this.buy())
  }

  /** How many can still be bought today. */
  private get maxCount() {
    const { costMaxYBBuy, addYBNum } = gameData.manArenaInfo
    return (costMaxYBBuy?.value ?? 0) - addYBNum
  }
  private get price() {
    return (gameData.manArenaInfo.costYBBuy?.value ?? 0) * this.count
  }
  private setNeedYB(count: number) {
    this.count = count
    this.getChildByName('txt_yb').setString(`${this.price}元宝`)
  }

  private buy() {
    if (this.count > this.maxCount) return say('已达今日元宝购买上限！')
    // While the player types, the number can be 0.
    if (this.count < 1) return
    if (!gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, this.price)) return
    gameData.manArenaInfo.buyRequest.send(() => app.manArenaMessageSender.sendBuyNum(this.count))
    this.dispose()
  }
}
