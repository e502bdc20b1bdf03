import { app, gameData } from '../../core/app'
import { DRAW_BOXES, DRAW_ICON, DRAW_PRIZES, drawOrders, LuckyDrawOrder } from '../../data/counters/luckyDrawRules'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { MoneyView, Purse } from '../../ui/bars/MoneyView'
import { canPay } from '../../ui/dialogs/purchase'
import { onQuietPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import { CountDownTimer } from '../../ui/time/CountDownTimer'
import { XydbBoxItem } from './XydbBoxItem'
import type { xydbPanel } from './XydbPanel.layout'
import { XydbRing } from './XydbRing'

const MAX_BOXES = 5
/** Above the nodes of the layout. */
const DEPTH = 99

const orders = [
  { button: 'btn1', label: 'price1', ...drawOrders[0] },
  { button: 'btn2', label: 'price2', ...drawOrders[1] },
] as const
type Order = (typeof orders)[number]

/** A lottery for ingots, with extra boxes for players who draw often. */
export class XydbPanel extends BasePanel<typeof xydbPanel> {
  override isHideBack = true
  private readonly ring: XydbRing
  private readonly countDown = this.keep(new CountDownTimer())

  constructor() {
    super('xydbPanel.ExportJson')
    const { activityIconInfo, eventTypes, templates, vipInfo } = gameData
    const awards = templates.activityRankAwardTemplateList
    this.getChildByName('moneyPos').addChild(new MoneyView(Purse.chivalry))
    this.ring = this.addChild(new XydbRing(awards.getEntriesByType(DRAW_PRIZES)?.[0]?.itemList ?? []), DEPTH)
    for (const [i, award] of (awards.getEntriesByType(DRAW_BOXES) ?? []).slice(0, MAX_BOXES).entries()) {
      this.addChild(new XydbBoxItem(award), DEPTH).setPosition(870, 480 - 100 * i)
    }
    for (const order of orders) {
      this.getChildByName(order.label).setString(order.price)
      onQuietPress(this.getChildByName(order.button), () => this.confirmDraw(order))
    }
    this.countDownToEnd()
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconsInit, this.countDownToEnd)
    this.listen(vipInfo, eventTypes.activity_xydbScoreUpdate, this.showDraws)
    this.listen(app.eventBus, eventTypes.activity_xydbDrawReturn, ({ data }) => this.ring.stopAt(data - 1))
    app.selfDataMessageSender.sendLuckyDraw(LuckyDrawOrder.state, 0)
  }

  private countDownToEnd() {
    const activity = gameData.activityIconInfo.activityIcons.get(DRAW_ICON)
    if (!activity) return
    this.countDown.setLabel(this.getChildByName('tips_6'))
    this.countDown.startToDate(Math.max(0, activity.endTime - gameData.serverTime.getServerTimeSec()))
  }
  private showDraws() {
    const { drawCount, luckValue } = gameData.vipInfo
    this.getChildByName('timesnumlabel').setString(drawCount)
    this.getChildByName('numlabel').setString(`${luckValue}/100`)
    this.getChildByName('luckBar').setPercent(luckValue)
  }

  private confirmDraw({ draws, price }: Order) {
    const okHandler = () => {
      if (this.released || this.ring.isTurning) return
      if (!canPay(MONEYTYPE.yb, price)) return app.tipManager.showMoneyNotEnough()
      app.selfDataMessageSender.sendLuckyDraw(LuckyDrawOrder.draw, draws)
      this.setDrawEnabled(false)
      this.ring.turn(() => this.endDraw())
    }
    gameData.ask(`是否花费${price}钻石抽奖？`, okHandler)
  }
  private endDraw() {
    app.selfDataMessageSender.sendLuckyDrawDone()
    this.setDrawEnabled(true)
  }
  private setDrawEnabled(isEnabled: boolean) {
    for (const { button } of orders) setNxBtnEnabled(this.getChildByName(button), isEnabled)
  }
}
