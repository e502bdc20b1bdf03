import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { SECONDS } from '../../core/utils/times'
import { INVESTMENT } from '../../data/welfare/giftRules'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled2 } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import { CountDownTimer } from '../../ui/time/CountDownTimer'
import { askToPay } from './askToPay'
import type { actSevenInvestMentPanel } from './SevenInvestMentPanel.layout'

/** On the first days of the server, the remaining time is shown. It counts to the end of these days. */
const OFFER_DAYS = 3

const days = ['dayBtn1', 'dayBtn2', 'dayBtn3', 'dayBtn4', 'dayBtn5', 'dayBtn6', 'dayBtn7'] as const
const ways = ['overImg1', 'overImg2', 'overImg3', 'overImg4', 'overImg5', 'overImg6'] as const
/** By kind: the rewards for every investor, and the extra rewards for VIPs. */
const rebates = [
  { kind: 0, button: 'btn1', title: 'tabLabel1', claimedImg: 'hasGetImg1' },
  { kind: 1, button: 'btn2', title: 'tabLabel2', claimedImg: 'hasGetImg2' },
] as const
type Kind = (typeof rebates)[number]['kind']

/** An investment that pays back over seven days. */
export class SevenInvestMentPanel extends BasePanel<typeof actSevenInvestMentPanel> {
  override isHideBack = true
  private readonly plan = gameData.templates.activityRewardTemplateList.getEntriesByType(INVESTMENT)
  private readonly cells = (['cell1', 'cell2'] as const).map((name) =>
    this.getChildByName(name).addChild(app.uiFactory.newItemGrid()),
  )
  private readonly countDown = this.keep(new CountDownTimer())
  private readonly request = new OneRequest()
  private day = 1

  constructor() {
    super('actSevenInvestMentPanel.ExportJson')
    const { eventTypes, welfareInfo } = gameData
    for (const [i, name] of days.entries()) onPress(this.getChildByName(name), () => this.selectDay(i + 1))
    for (const { button, kind } of rebates) onPress(this.getChildByName(button), () => this.claim(kind))
    onPress(this.getChildByName('touZiLabel'), () => this.askToInvest())
    this.getChildByName('price').setString(this.price)
    this.day = Math.max(1, this.reached)
    this.updateView()
    this.listen(welfareInfo, eventTypes.welfare_sevenInvestUpdate, () => {
      this.request.answered()
      this.updateView()
    })
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
    this.listen(app.eventBus, eventTypes.global_roleListShow, this.dispose)
  }

  // State

  private get price() {
    return this.plan[0]?.tierValue ?? 0
  }
  /** Days since the investment, or 0 without one. */
  private get reached() {
    return Math.min(days.length, gameData.welfareInfo.sevenInvestDay)
  }
  private isClaimed(kind: Kind, day: number) {
    const { sevenInvestGot, sevenInvestVipGot } = gameData.welfareInfo
    return (kind ? sevenInvestVipGot : sevenInvestGot).includes(day)
  }
  private vipNeed(day: number) {
    return this.plan[day - 1]?.vipNeed[0] ?? 0
  }
  private isEntitled(kind: Kind, day: number) {
    return !kind || gameData.selfPlayerInfo.vipLevel >= this.vipNeed(day)
  }
  private isClaimable(kind: Kind, day: number) {
    return day <= this.reached && !this.isClaimed(kind, day) && this.isEntitled(kind, day)
  }

  // Display

  private updateView() {
    for (const [i, name] of ways.entries()) this.getChildByName(name).setVisible(i + 1 >= this.reached)
    for (const [i, name] of days.entries()) {
      this.getChildByName(name).setRedDot(rebates.some(({ kind }) => this.isClaimable(kind, i + 1)))
    }
    setNxBtnEnabled2(this.getChildByName('touZiLabel'), !this.reached)
    this.updateTime()
    this.selectDay(this.day)
  }
  private updateTime() {
    const { serverOpenTime, serverTime } = gameData
    this.countDown.dispose()
    const left = OFFER_DAYS * SECONDS.day + serverOpenTime - serverTime.getServerTimeSec()
    const isTold = !this.reached && left > 0
    this.getChildByName('remainLabel').setVisible(isTold)
    this.getChildByName('remainTime').setString('')
    if (!isTold) return
    this.countDown.setLabel(this.getChildByName('remainTime'))
    this.countDown.startToDate(left, undefined, () => this.updateTime())
  }

  private selectDay(day: number) {
    this.day = day
    const { x, y } = this.getChildByName(days[day - 1] ?? days[0])
    this.getChildByName('selectImg').setPosition(x, y)
    this.getChildByName('tabLabel1').setString(`第${day}天返利`)
    this.getChildByName('tabLabel2').setString(`贵族${this.vipNeed(day)}专属返利`)
    const row = this.plan[day - 1]
    for (const [i, award] of [row?.awards[0], row?.vipAwards[0]].entries()) {
      this.cells[i]?.setTempInfoId(award?.[0] ?? 0)
      this.cells[i]?.setCount(award?.[1] ?? -1)
    }
    for (const { kind, button, claimedImg } of rebates) {
      const isClaimed = this.isClaimed(kind, day)
      this.getChildByName(claimedImg).setVisible(isClaimed)
      this.getChildByName(button).setVisible(!isClaimed)
      this.getChildByName(button).setRedDot(this.isClaimable(kind, day))
    }
  }

  // Actions

  private askToInvest() {
    const { price } = this
    askToPay({
      price,
      question: `是否花费[0x00ff00]${price}[-]钻石进行投资计划？`,
      isOffered: () => !this.released && !this.reached,
      buy: () => this.request.send(() => app.welfareMessageSender.sendSevenInvest(price)),
    })
  }
  private claim(kind: Kind) {
    const { day } = this
    if (!this.reached) return say('您还未投资')
    if (day > this.reached) return say('未到达可领取的天数')
    if (!this.isEntitled(kind, day)) return say('您的贵族等级不足')
    this.request.send(() => app.welfareMessageSender.sendSevenInvestAward(day, kind))
  }
}
