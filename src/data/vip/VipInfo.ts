import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { SecondCounter } from '../../core/SecondCounter'
import { SECONDS } from '../../core/utils/times'
import { MISSIONS_OF_CHAPTER } from '../copy/CopyChapterInfo'
import { COPYTYPE } from '../types/CopyType'
import { TreasureHuntInfo } from './TreasureHuntInfo'

/** State of the VIP trial. After its end, the player has to confirm it. */
export const Trial = { none: 0, running: 1, ended: 2 } as const
/**
 * True during the trial, false without one, `Trial.ended` until the player confirms the end. `undefined` until the
 * server sends it.
 */
type TrialState = boolean | number | undefined

interface VipUpdate {
  level: number
  exp: number
  /** In seconds. */
  leftTime: number
  /** One of `Trial`. */
  trialState: number
}

/** The own player's VIP state, together with all counters that the server keeps for the player. */
export class VipInfo extends TreasureHuntInfo {
  /** The level that the server sent last. What the player may do depends on `selfPlayerInfo.vipLevel`. */
  vipLevel = 0
  vipExp = 0
  /** End of the VIP time, in seconds by the server's clock. */
  vipValidTime = 0
  vipTestFlag: TrialState
  /** `vipTestFlag` before the last message. */
  clientVipTestFlag: TrialState
  /** Remaining seconds of the trial. */
  vipExperienceTime = 0
  /** Pending while the player buys a VIP card. */
  readonly cardRequest = new OneRequest()
  readonly #trial = new SecondCounter((left) => this.onTrialSecond(left))

  /** Returns the remaining seconds. 0 or less = expired. */
  calcVipLeftTime() {
    return this.vipValidTime - gameData.serverTime.getServerTimeSec()
  }
  isVipExperience() {
    return this.vipTestFlag === true
  }
  isVipExperienceToConfirm() {
    return this.vipTestFlag === Trial.ended
  }

  vipInfoUpdate({ level, exp, leftTime, trialState }: VipUpdate) {
    const { eventTypes, serverTime } = gameData
    const before = this.vipTestFlag
    this.clientVipTestFlag = before
    this.vipTestFlag =
      trialState === Trial.none || trialState === Trial.running ? trialState === Trial.running : trialState
    // The player has bought VIP during the trial, or the server has ended it before the countdown did.
    if (before === true && (exp > 0 || !this.isVipExperience())) {
      this.#trial.dispose()
      app.eventBus.announce(eventTypes.vip_experienceTimeEnd, 0)
    }
    if (before === false && this.isVipExperience()) app.eventBus.announce(eventTypes.vip_experienceStart)
    this.vipLevel = level
    this.vipExp = exp
    const end = leftTime + serverTime.getServerTimeSec()
    // A new level or spending money causes the same message, but does not extend the time.
    if (end > this.vipValidTime + SECONDS.hour) this.cardRequest.answered()
    this.vipValidTime = end
    if (before !== Trial.ended && this.isVipExperienceToConfirm()) {
      app.eventBus.announce(eventTypes.showVipExperiencePanel)
    } else if (this.isVipExperience()) this.vipExperienceUpdate(leftTime)
    else this.announce(eventTypes.vip_InfoUpdate)
  }

  // Countdown of the trial

  private vipExperienceUpdate(seconds: number) {
    this.vipExperienceTime = seconds
    app.eventBus.announce(gameData.eventTypes.vip_experienceUpdate, seconds)
    this.#trial.start(seconds)
  }
  private onTrialSecond(left: number) {
    const { eventTypes, selfPlayerInfo } = gameData
    this.vipExperienceTime = left
    if (left) return app.eventBus.announce(eventTypes.vip_experienceTimeUpdate, left)
    if (this.isVipExperience()) {
      this.vipTestFlag = Trial.ended
      // Without VIP, open shops and prayer windows have to show lower limits.
      selfPlayerInfo.setVipLevel(0)
    }
    app.eventBus.announce(eventTypes.vip_experienceTimeEnd, 0)
    app.eventBus.announce(eventTypes.showVipExperiencePanel)
  }

  /** Returns a mission of the dragon-pattern dungeon as text, like 第2章第8回. */
  getCopyLongWenMissionStrByMissionId(missionId: number) {
    const place = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_LONG_WEN)?.getMissionIndexById(missionId) ?? -1
    const chapter = Math.ceil((place + 1) / MISSIONS_OF_CHAPTER)
    return `第${chapter}章第${missionId % MISSIONS_OF_CHAPTER || MISSIONS_OF_CHAPTER}回`
  }

  resetData() {
    this.#trial.dispose()
    for (const counter of Object.values(this.buyCounts)) counter.dispose()
    this.resetTo(new VipInfo())
  }
}
