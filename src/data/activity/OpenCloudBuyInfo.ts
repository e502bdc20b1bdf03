import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { MONEYTYPE } from '../types/MoneyType'
import { OpenCloudBuyAwardInfo } from './OpenCloudBuyAwardInfo'

const FIRST_DAY = 2
const LAST_DAY = 14
/** From this hour on, players may buy any number of shares. */
export const FREE_FOR_ALL = 14
/** At this hour the lottery closes for the day. */
export const CLOSING = 21
/** Seconds for which each buyer's name is shown. */
const NAME_TIME = 3
const NO_WINNER = '无人中奖'

interface CloudBuyUpdate {
  day: number
  periods: number
  newBuyTimes: number
  totalCanBuyNum: number
  participants: readonly string[]
}

/** The lottery of a new server's first days. Players buy shares of a prize, and one of them wins it. */
export class OpenCloudBuyInfo {
  /** The day of the draw, counted from the opening of the server. */
  day = FIRST_DAY
  /** The number of the draw on this day. Starts at 1. */
  periods = 1
  /** Shares of this draw that the player has bought. */
  newBuyTimes = 0
  /** Shares of this draw that are still for sale. */
  totalCanBuyNum = 0
  openCloudBuyAwardInfoList: readonly OpenCloudBuyAwardInfo[] = []
  /** The latest buyers, whose names are shown one after the other. */
  participantList: readonly string[] = []
  readonly buyRequest = new OneRequest()
  private tickCount = 0
  private participantIndex = 0

  /** Keeps the old buyers if there are no new ones. */
  init({ participants, day, periods, newBuyTimes, totalCanBuyNum }: CloudBuyUpdate) {
    // An answer with unchanged numbers may belong to a request for the buyers, so the purchase is still pending.
    if (newBuyTimes !== this.newBuyTimes || periods !== this.periods) this.buyRequest.answered()
    Object.assign(this, { day, periods, newBuyTimes, totalCanBuyNum })
    if (!participants.length) return
    this.participantList = participants
    this.addListeners()
  }
  /** Draws without a winner show the own figure. */
  initAwardInfo(awards: readonly OpenCloudBuyAwardInfo[]) {
    const career = gameData.selfPlayerInfo.career
    this.openCloudBuyAwardInfoList = awards.map((award) =>
      award.name ? award : new OpenCloudBuyAwardInfo({ ...award, name: NO_WINNER, career }),
    )
  }

  // Whether the player can buy. If `toNotice` is true, a notice gives the reason why not

  checkCanStart(toNotice = false) {
    return (
      this.isInOpenDay() &&
      !this.isOver() &&
      this.isMoneyEnough(toNotice) &&
      !this.isCurrentPeriodOver(toNotice) &&
      !(this.isbeforeAfternoon14() && this.isSelfTimesOver(toNotice))
    )
  }
  isInOpenDay() {
    const day = gameData.serverTime.getOpenServerDay()
    return FIRST_DAY <= day && day <= LAST_DAY
  }
  /** Whether the lottery is over for today, or for good. */
  isOver() {
    const { serverTime, templates } = gameData
    const isLast = this.periods === templates.openCloudBuyTemplateList.getPeriods(this.day)
    return this.isAfterNight21() || serverTime.getOpenServerDay() > LAST_DAY || (isLast && this.isCurrentPeriodOver())
  }
  isMoneyEnough(toNotice = false) {
    const { moneyInfo } = gameData.selfPlayerInfo
    const { price } = gameData.templates.openCloudBuyTemplateList
    return toNotice ? moneyInfo.checkMoney(MONEYTYPE.yb, price) : moneyInfo.hasEnoughMoney(MONEYTYPE.yb, price)
  }
  isCurrentPeriodOver(toNotice = false) {
    return noticeIf(this.totalCanBuyNum <= 0, toNotice, '本期云购已结束')
  }
  isSelfTimesOver(toNotice = false) {
    return noticeIf(this.calcSelfRemainTimes() <= 0, toNotice, '个人购买次数上限，提升VIP等级可增加次数')
  }
  isbeforeAfternoon14() {
    return getHour() < FREE_FOR_ALL
  }
  isAfterNight21() {
    return getHour() >= CLOSING
  }

  calcSelfRemainTimes() {
    const { templates, selfPlayerInfo } = gameData
    const draw = templates.openCloudBuyTemplateList.getTemplate(this.day, this.periods)
    const vip = templates.vipTemplateList.getVipTemplate(selfPlayerInfo.vipLevel)
    return (draw?.personalLimit ?? 0) + (vip?.cloudBuyNum ?? 0) - this.newBuyTimes
  }

  // Names of buyers

  addListeners() {
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  private onFrame(_seconds: number, frames: number) {
    const [first] = this.participantList
    if (first === undefined) return
    this.tickCount += frames
    if (this.tickCount < NAME_TIME * app.ticker.framesPerSecond) return
    this.tickCount = 0
    // A newer list may be shorter.
    if (this.participantIndex >= this.participantList.length) this.participantIndex = 0
    const name = this.participantList[this.participantIndex++] ?? first
    gameData.openActivityInfo.announce(gameData.eventTypes.openInfo_cloudBuyParticipant, name)
  }
  resetParticipant() {
    this.participantList = []
    this.participantIndex = 0
  }

  resetData() {
    app.ticker.removeFrameCallback(this.onFrame, this)
    Object.assign(this, new OpenCloudBuyInfo())
  }
}

const getHour = () => gameData.serverTime.getServerDate().getUTCHours()

function noticeIf(isTrue: boolean, toNotice: boolean, text: string) {
  if (isTrue && toNotice) say(text)
  return isTrue
}
