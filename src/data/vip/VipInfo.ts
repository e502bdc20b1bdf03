import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { SecondCounter } from '../../core/SecondCounter'
import { SECONDS } from '../../core/utils/times'
import { MISSIONS_OF_CHAPTER } from '../copy/CopyChapterInfo'
import { COPYTYPE } from '../types/CopyType'
import { TreasureHuntInfo } from './TreasureHuntInfo'

/** How the trial of the VIP rights stands. Once it has ended, it waits for the player's word. */
export const Trial = { none: 0, running: 1, ended: 2 } as const
/** True while the trial goes on, false without one; undefined before the server has said it. */
type TrialState = boolean | number | undefined

interface VipUpdate {
  level: number
  exp: number
  /** Seconds. */
  leftTime: number
  /** One of `Trial`. */
  trialState: number
}

/** The own VIP rights, and all that the server counts for the own player. */
export class VipInfo extends TreasureHuntInfo {
  /** As the server last said. What the player may do depends on `selfPlayerInfo.vipLevel`. */
  vipLevel = 0
  vipExp = 0
  /** The server's second at which the rights end. */
  vipValidTime = 0
  vipTestFlag: TrialState
  /** `vipTestFlag` before the last message. */
  clientVipTestFlag: TrialState
  /** Seconds left of the trial. */
  vipExperienceTime = 0
  /** Buys a card. */
  readonly cardRequest = new OneRequest()
  readonly #trial = new SecondCounter((left) => this.onTrialSecond(left))

  /** Seconds; 0 or less when they have ended. */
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
    // The player has bought the rights during the trial.
    if (before === true && exp > 0) {
      this.#trial.dispose()
      app.eventBus.announce(eventTypes.vip_experienceTimeEnd, 0)
    }
    if (before === false && this.isVipExperience()) app.eventBus.announce(eventTypes.vip_experienceStart)
    this.vipLevel = level
    this.vipExp = exp
    const end = leftTime + serverTime.getServerTimeSec()
    // Levels and spending are told in the same way, and leave the time as it is.
    if (end > this.vipValidTime + SECONDS.hour) this.cardRequest.answered()
    this.vipValidTime = end
    if (before !== Trial.ended && this.isVipExperienceToConfirm()) {
      app.eventBus.announce(eventTypes.showVipExperiencePanel)
    } else if (this.isVipExperience()) this.vipExperienceUpdate(leftTime)
    else this.announce(eventTypes.vip_InfoUpdate)
  }

  // The count-down of the trial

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
      // Shops and prayers that are open show what is left without the rights.
      selfPlayerInfo.setVipLevel(0)
    }
    app.eventBus.announce(eventTypes.vip_experienceTimeEnd, 0)
    app.eventBus.announce(eventTypes.showVipExperiencePanel)
  }

  /** 第2章第8回: a mission of the dragon-pattern dungeon in words. */
  getCopyLongWenMissionStrByMissionId(missionId: number) {
    const place = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_LONG_WEN)?.getMissionIndexById(missionId) ?? -1
    const chapter = Math.ceil((place + 1) / MISSIONS_OF_CHAPTER)
    return `第${chapter}章第${missionId % MISSIONS_OF_CHAPTER || MISSIONS_OF_CHAPTER}回`
  }

  resetData() {
    this.#trial.dispose()
    for (const counter of Object.values(this.buyCounts)) counter.dispose()
    this.startAnew(new VipInfo())
  }
}
