import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { ActivityKind } from '../../data/tables/OpenActivityTemplateList'
import { FIGURETYPE } from '../../data/types/FigureType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled2 } from '../../ui/display/setNxBtnEnabled'
import { glowAround } from '../../ui/effects/glowAround'
import { newPanelFigure } from '../../ui/effects/panelFigure'
import { BasePanel } from '../../ui/panels/BasePanel'
import { CountDownTimer } from '../../ui/time/CountDownTimer'
import { askToPay } from './askToPay'
import type { hundredTimesReturnPanel } from './HundredTimesReturnPanel.layout'

/** The first day of the server without this offer. */
const END_DAY = 8
const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6'] as const

/** A bundle far below its value. Each player can buy it once in the first week of the server. */
export class HundredTimesReturnPanel extends BasePanel<typeof hundredTimesReturnPanel> {
  override isHideBack = true
  private readonly offer = gameData.openActivityInfo.getCurrentActivities(ActivityKind.hundredfoldReturn)[0]
  private readonly price = this.offer?.conditions[0]?.[0] ?? 0
  private readonly countDown = this.keep(new CountDownTimer())
  private readonly purchase = new OneRequest()

  constructor() {
    super('hundredTimesReturnPanel.ExportJson')
    const { eventTypes, openActivityInfo } = gameData
    for (const [i, name] of cells.entries()) {
      const [templateId = 0, count = -1] = this.offer?.awards[i] ?? []
      const cell = this.getChildByName(name).addChild(app.uiFactory.newItemGrid())
      cell.setTempInfoId(templateId)
      cell.setCount(count)
    }
    newPanelFigure(FIGURETYPE.ACTIVITY_SHOW_FIGURE, this.getChildByName('figurePos'))
    const button = this.getChildByName('getBtn')
    onPress(button, () => this.askToBuy())
    this.getChildByName('price').setString(this.price)
    if (this.isBought) {
      setNxBtnEnabled2(button, false)
      button.setCaption('已领取')
    } else {
      const position = { x: button.x, y: button.y }
      glowAround(FIGURETYPE.BUTTON_GLOW_EFFECT, button, { container: this, position })
    }
    this.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, this.closeWhenBought)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
  }

  private get isBought() {
    return !!this.offer && gameData.openActivityInfo.getActivityRecord(this.offer.id) !== undefined
  }

  /** After the first week, it closes before it is visible. */
  override prepare() {
    const left = gameData.serverTime.getSecondsToOpenDay(END_DAY)
    if (left <= 0) say('活动已结束')
    this.countDown.setLabel(this.getChildByName('timeLabel'))
    this.countDown.startToDate(Math.max(0, left), undefined, () => this.dispose())
  }

  private askToBuy() {
    const { offer, price } = this
    if (!offer) return
    askToPay({
      price,
      question: `是否花费[0xFFFF00]${price}钻石[-]获取超值返利奖品？`,
      isOffered: () => !this.released,
      buy: () => this.purchase.send(() => app.selfDataMessageSender.sendGetLeiChongAward(offer.id)),
    })
  }
  private closeWhenBought() {
    if (this.isBought) this.dispose()
  }
}
