import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { OneRequest } from '../../core/OneRequest'
import type { SevenDayTemplateInfo } from '../../data/tables/SevenDayTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { NAMETYPE } from '../../data/types/NameType'
import { FULL_WEEK, MISSED_DAY, WEEK } from '../../data/welfare/signRules'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { CellDropBagList } from '../../ui/grids/CellDropBagList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { SignItemView } from './SignItemView'
import type { WelfareModule } from './WelfareModule'
import type { welfareSignPanel } from './WelfareSignPanel.layout'

/** Degrees between two days on the wheel. */
const DAY_ANGLE = 360 / WEEK
/** Degrees per frame while the wheel turns. */
const TURN_SPEED = 5 / 3
const INDENT = ' '.repeat(7)
/** Line height of the text. */
const LINE_HEIGHT = 26
const HOLIDAY_WIDTH = 315

const places = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6', 'cell7', 'cell8'] as const

/** A gift for each day on which the player signs in. The next day is at the top of the wheel. */
export class WelfareSignPanel extends NxBaseTabPanel<WelfareModule, typeof welfareSignPanel> {
  private readonly wheel = this.getChildByName('signTurntable')
  private readonly days = places.map((place, i) =>
    this.getChildByName(place).addChild(new SignItemView(i + 1, (day) => this.press(day))),
  )
  private readonly story = this.addChild(app.uiFactory.newRichLabel(286, '', COLORTYPE.brown, 20))
  private readonly holidayGift = this.getChildByName('awardPos').addChild(
    new CellDropBagList(5, { space: 13, needBlank: false }),
  )
  private readonly price = gameData.templates.costTemplateList.getValue(MISSED_DAY)
  private readonly request = new OneRequest()
  private glow: DisplayProxy | undefined
  /** Degrees that the wheel still has to turn. */
  private turnLeft = 0

  constructor(place: TabPlace<WelfareModule>) {
    super(place, 'welfareSignPanel.ExportJson')
    const { eventTypes, selfPlayerInfo, welfareInfo } = gameData
    const { x, y } = this.getChildByName('describe')
    this.story.setPosition(x, y - LINE_HEIGHT)
    this.holidayGift.setAnchorPoint(0.5, 0.5)

    this.showGifts()
    this.beginDay()
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.showGifts)
    this.listen(app.eventBus, eventTypes.global_dayUpdate, this.beginDay)
    this.listen(welfareInfo, eventTypes.welfare_dailySignUpdate, () => this.showHoliday(1))
    this.listen(welfareInfo, eventTypes.welfare_weekSignUpdate, () => {
      this.request.answered()
      this.updateView()
    })
  }

  private beginDay() {
    const { serverTime, templates } = gameData
    const today = serverTime.getWeekDay()
    const date = serverTime.getYearMonthDayByTime()
    this.getChildByName('timeLabel1').setString(`${date}     ${NAMETYPE.getWeekDayName(today - 1)}`)
    const story = templates.sevenDayTemplateList.getList().get(today)?.storyJianghu ?? ''
    this.story.setString(INDENT + story)
    this.showHoliday(0)
    this.updateView()
  }

  // Week

  private showGifts() {
    const { sevenDayTemplateList } = gameData.templates
    const rows = [...sevenDayTemplateList.getList().values()].sort((a, b) => a.day - b.day)
    for (const [i, day] of this.days.entries()) day.setGift(giftOf(rows[i]))
  }

  private updateView() {
    const today = gameData.serverTime.getWeekDay()
    const isDue = this.days[today - 1]?.state === 'today'
    const isEarned = this.days.some(({ state }) => state === 'earned')
    for (const day of this.days) day.updateState()
    this.getChildByName('signTipTextBg').loadOutPic(`welfare/${isDue ? 'signToday' : 'signTomorrow'}.png`)
    this.glow?.dispose()
    this.glow = isEarned
      ? this.showGlow(FIGURETYPE.JIAN_GE_CANGET, 325)
      : isDue
        ? this.showGlow(FIGURETYPE.WELFARE_SIGN_EFFECT, 494)
        : undefined
    if (!this.turnLeft) this.setWheel((isDue ? today - 1 : today) * DAY_ANGLE)
  }
  private showGlow(id: number, y: number) {
    const position = { x: 762, y }
    return app.effectFactory.attachEffect(id, { container: this, depth: 6, position, disposeOnEnd: false })
  }

  /** Rotates the days back, so that they stay upright. */
  private setWheel(degrees: number) {
    this.wheel.setRotation(degrees)
    for (const day of this.days) if (day.day !== FULL_WEEK) day.setRotation(-degrees)
  }
  private turnWheel(_seconds: number, frames: number) {
    const step = Math.min(TURN_SPEED * frames, this.turnLeft)
    this.turnLeft -= step
    this.setWheel(this.wheel.rotation + step)
    if (!this.turnLeft) app.ticker.removeFrameCallback(this.turnWheel, this)
  }

  // Actions

  private press(cell: SignItemView) {
    const { day, state } = cell
    if (state === 'missed') this.askToPay(cell)
    else if (state === 'today' || state === 'earned') this.request.send(() => this.claim(day))
    else cell.showTip()
  }
  private claim(day: number) {
    app.welfareMessageSender.sendWeekSignInfo(day, 0)
    if (day === FULL_WEEK) return
    this.setWheel((day - 1) * DAY_ANGLE)
    this.turnLeft = DAY_ANGLE
    this.everyFrame(this.turnWheel)
  }
  private askToPay(cell: SignItemView) {
    const text = `是否花费[0x0da126]${this.price}元宝[-]补签领取奖励`
    const remindKey = app.alertRemindKeys.WELFARE_WEEK_SIGN
    gameData.ask(text, () => this.signMissed(cell), { remindKey })
  }
  private signMissed({ day, state }: SignItemView) {
    // A new week may have begun since the question.
    if (state !== 'missed') return
    if (!gameData.selfPlayerInfo.moneyInfo.checkMoney(MONEYTYPE.yb, this.price)) return
    this.request.send(() => app.welfareMessageSender.sendWeekSignInfo(day, 1))
  }
  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    const today = this.days.find(({ state }) => state === 'today')
    if (data === GUIDECLICKTYPE.CLICK_SIGN && today) this.press(today)
  }

  // Next holiday

  /** Shows the holiday at this offset from the first one that is not over yet. */
  private showHoliday(offset: number) {
    const { selfPlayerInfo, serverTime, templates } = gameData
    const holidays = templates.openActivityTemplateList.holidayList
    const next = holidays.findIndex(({ endTime }) => endTime >= serverTime.getServerTimeSec())
    const holiday = next < 0 ? undefined : holidays[next + offset]
    if (!holiday) return
    const [award] = holiday.awards
    if (award) this.holidayGift.setData(award[0] ?? 0, selfPlayerInfo.career)
    this.holidayGift.setScale(Math.min(0.9, HOLIDAY_WIDTH / Math.max(1, this.holidayGift.width)))
    const days = serverTime.getDaysBetween(serverTime.getServerTimeSec(), holiday.startTime)
    this.getChildByName('holidayLabel').setString(holiday.title)
    this.getChildByName('timeLabel2').setString(days > 0 ? `距离假日还有${days}天` : holiday.descrip)
  }
}

/** Returns the gift for the player's level: the last one whose level is reached, or else the first. */
function giftOf(day: SevenDayTemplateInfo | undefined) {
  const { selfPlayerInfo, templates } = gameData
  const gifts = templates.activityRankAwardTemplateList.getEntriesByType(day?.awards[0]?.[0] ?? 0) ?? []
  const tooHigh = gifts.findIndex(({ condition }, i) => i > 0 && condition > selfPlayerInfo.level)
  return gifts.at(tooHigh > 0 ? tooHigh - 1 : -1)?.dropRows[0]
}
