import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../core/SecondCounter'
import { SECONDS } from '../../core/utils/times'
import { CLOSING } from '../../data/activity/OpenCloudBuyInfo'
import { ALERTTYPE } from '../../data/types/AlertType'
import { onPress } from '../../ui/display/onPress'
import { setGray } from '../../ui/display/setGray'
import { BasePanel } from '../../ui/panels/BasePanel'
import { OpenCloudBuyDescriptionPanel } from './OpenCloudBuyDescriptionPanel'
import { OpenCloudBuyLogPanel } from './OpenCloudBuyLogPanel'
import { OpenCloudBuyNoticeComponent } from './OpenCloudBuyNoticeComponent'
import type { openCloudBuyPanel } from './OpenCloudBuyPanel.layout'
import { showPrize } from './showPrize'

const cells = ['cell_0', 'cell_1', 'cell_2', 'cell_3', 'cell_4', 'cell_5'] as const
const GAP = 3

/** A lottery for a grand prize. Each share also brings a small prize at once. */
export class OpenCloudBuyPanel extends BasePanel<typeof openCloudBuyPanel> {
  private readonly notice
  private readonly counter = this.keep(new SecondCounter((left) => this.onSecond(left)))
  /** The day of the shown prizes. */
  private shownDay = 0

  constructor() {
    super('openCloudBuyPanel.ExportJson')
    const { eventTypes, openActivityInfo, templates } = gameData
    this.getChildByName('moneyLabel').setString(templates.openCloudBuyTemplateList.price)
    const caption = this.getChildByName('preSelfNumLabel')
    this.getChildByName('selfNumLabel').setPositionX(caption.x + caption.width + GAP)
    const noticeWindow = this.addChild(app.uiFactory.newNxNode(), 10)
    noticeWindow.setPosition(387, 203)
    noticeWindow.setClip({ x: 0, y: -50, width: 436, height: 150 })
    this.notice = noticeWindow.addChild(new OpenCloudBuyNoticeComponent())

    onPress(this.getChildByName('buyBtn'), () => this.onBuy(), { ignoresSecondTap: true })
    onPress(this.getChildByName('descriptionBtn'), () => this.keep(new OpenCloudBuyDescriptionPanel()).show())
    onPress(this.getChildByName('awardLogBtn'), () => this.keep(new OpenCloudBuyLogPanel()).show())
    this.listen(openActivityInfo, eventTypes.openInfo_cloudBuy_Update, this.update)
    this.listen(app.eventBus, eventTypes.global_hourUpdate, this.updateSale)
    this.listen(app.eventBus, eventTypes.global_dayUpdate, this.requestParticipants)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
    this.update()
    this.requestParticipants()
    this.counter.start(SECONDS.minute)
  }
  private get info() {
    return gameData.openActivityInfo.openCloudBuyInfo
  }

  // Display

  /** The prizes are only replaced when the day changes. */
  private update() {
    const { day, periods, newBuyTimes, totalCanBuyNum } = this.info
    const draw = gameData.templates.openCloudBuyTemplateList.getTemplate(day, periods)
    this.getChildByName('periodLabel').setString(`（第${periods}期）`)
    this.getChildByName('selfNumLabel').setString(`${Math.max(0, newBuyTimes)}份`)
    this.getChildByName('totalNumLabel').setString(`${Math.max(0, totalCanBuyNum)}份`)
    this.getChildByName('valueLabel').setString(draw?.price ?? 0)
    this.updateSale()
    if (day !== this.shownDay) this.updateCells()
  }
  private updateSale() {
    const isOver = this.info.isOver()
    setGray(this.getChildByName('buyBtn'), isOver || !this.info.isInOpenDay())
    this.notice.setVisible(!isOver)
    this.getChildByName('noticeBand').setVisible(!isOver)
    this.updateTimeLabel()
  }
  private updateTimeLabel() {
    const { serverTime } = gameData
    const left = CLOSING * SECONDS.hour - serverTime.getSecondsOfDay()
    this.getChildByName('timeLabel').setString(
      this.info.isOver() ? '活动已结束' : serverTime.secondsToString(left, '', '时', '分', '秒'),
    )
  }

  private updateCells() {
    const { day, periods } = this.info
    const list = gameData.templates.openCloudBuyTemplateList
    const draw = list.getTemplate(day, periods)
    if (!draw) return
    this.shownDay = day
    // This call fills the rows that are read below.
    list.getBaseAward(draw)
    list.getGrandAward(draw)
    for (const [i, name] of cells.entries()) showPrize(this.getChildByName(name), draw.baseAwardDropList[i])
    showPrize(this.getChildByName('bigAwardCell'), draw.grandAwardDropList[0])
  }

  // Updates

  /** Requests the latest buyers once a minute. */
  private onSecond(left: number) {
    this.updateTimeLabel()
    if (left) return
    this.info.resetParticipant()
    this.requestParticipants()
    this.counter.start(SECONDS.minute)
  }
  private requestParticipants() {
    app.selfDataMessageSender.sendActiveCloudBuyGetParticipants()
  }

  private onBuy() {
    if (!this.info.checkCanStart(true)) return
    const { price } = gameData.templates.openCloudBuyTemplateList
    this.keep(gameData.getAlert()).show(ALERTTYPE.question, `确认花费${price}元宝购买一份云购吗？`, {
      remindKey: app.alertRemindKeys.CLOUDBUY,
      okHandler: () => this.buy(),
    })
  }
  /** Checks again, because the sale may have ended before the player confirmed. */
  private buy() {
    if (!this.info.checkCanStart(true)) return
    this.info.buyRequest.send(() => app.selfDataMessageSender.sendActiveCloudBuy())
  }
}
