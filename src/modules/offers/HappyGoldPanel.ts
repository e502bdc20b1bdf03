import { app } from '../../core/app'
import { platform } from '../../platform/Platform'
import { newAwardCell } from '../../ui/dialogs/newAwardCell'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { happyGoldPanel } from './HappyGoldPanel.layout'
import { WheelSpin } from './WheelSpin'

const gift = { templateId: 181_201, count: 1 }
const ingots = { templateId: 100_008, count: 68 }
const copper = { templateId: 100_003, count: 200_000 }
const prizes = [
  { cell: 'cell_0', prize: gift },
  { cell: 'cell_1', prize: ingots },
  { cell: 'cell_2', prize: copper },
  { cell: 'cell_3', prize: gift },
  { cell: 'cell_4', prize: ingots },
  { cell: 'cell_5', prize: copper },
  { cell: 'cell_6', prize: gift },
  { cell: 'cell_7', prize: ingots },
  { cell: 'cell_8', prize: copper },
  { cell: 'cell_9', prize: copper },
] as const
/** The share of the pool for each tier, in percent. */
const tiers = [
  { percent: 90, bonus: 'bonusLabel_0', labels: ['percentLabel_0', 'percentLabel_Copy0'] },
  { percent: 80, bonus: 'bonusLabel_1', labels: ['percentLabel_1', 'percentLabel_Copy1'] },
  { percent: 70, bonus: 'bonusLabel_2', labels: ['percentLabel_2', 'percentLabel_Copy2'] },
] as const
const pool = { now: 0, next: 0 }
const price = { once: 30, tenTimes: 270 }
const RECHARGE = 30
/** The arrow turns around this point of its picture. */
const PIVOT = [0.5, 0.27] as const

/** A wheel of prizes, only for show: it neither costs nor gives anything. */
export class HappyGoldPanel extends BasePanel<typeof happyGoldPanel> {
  override isHideBack = true
  private readonly arrow = this.getChildByName('arrowsImg')
  private spin: WheelSpin | undefined

  constructor() {
    super('happyGoldPanel.ExportJson')
    this.arrow.loadOutPic('arrowsImg.png', () => this.arrow.setAnchorPoint(...PIVOT))
    for (const { cell, prize } of prizes) {
      this.getChildByName(cell).addChild(newAwardCell(prize)).setPosition(4, 4)
    }
    this.showTexts()
    onPress(this.getChildByName('onceBtn'), () => this.turn())
    for (const name of ['tenBtn', 'askBtn', 'rechargeBtn'] as const) onPress(this.getChildByName(name), () => {})
  }

  private showTexts() {
    const { languagePack } = app
    this.getChildByName('clearLabel').setString(languagePack.getText('HappyGoldPanel.clearCountTime', 0))
    this.getChildByName('label_0').setString(languagePack.getText('HappyGoldPanel.curBonus', pool.now))
    this.getChildByName('label_1').setString(languagePack.getText('HappyGoldPanel.nextBonus', pool.next))
    this.getChildByName('label_3').setString(languagePack.getText('HappyGoldPanel.rechargeCount'))
    this.getChildByName('rechargeLabel').setString(RECHARGE)
    this.getChildByName('onceBtn').setCaption(languagePack.getText('HappyGoldPanel.onceBtnLabel', price.once))
    this.getChildByName('tenBtn').setCaption(languagePack.getText('HappyGoldPanel.tenBtnLabel', price.tenTimes))
    for (const { percent, bonus, labels } of tiers) {
      const share = (percent / 100) * pool.now
      this.getChildByName(bonus).setString(languagePack.getText('HappyGoldPanel.bonusLabel', share))
      for (const name of labels) this.getChildByName(name).setString(`${percent}%`)
    }
  }

  private turn() {
    const place = Math.floor(platform.random() * prizes.length)
    this.spin = new WheelSpin(this.arrow.rotation, (place * 360) / prizes.length)
    this.setDrawEnabled(false)
    this.everyFrame(this.onFrame)
  }
  private onFrame() {
    const { spin } = this
    if (!spin) return
    const hasStopped = spin.step()
    this.arrow.setRotation(spin.angle)
    spin.endTurn()
    if (!hasStopped) return
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.setDrawEnabled(true)
  }
  private setDrawEnabled(isEnabled: boolean) {
    setNxBtnEnabled(this.getChildByName('onceBtn'), isEnabled)
    setNxBtnEnabled(this.getChildByName('tenBtn'), isEnabled)
  }
}
