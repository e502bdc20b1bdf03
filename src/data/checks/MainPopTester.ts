import { app, gameData } from '../../core/app'
import type { ItemInfo } from '../items/ItemInfo'
import { AutoFightChecks } from './AutoFightChecks'
import { DelayedCheck } from './DelayedCheck'
import { RedDots } from './dots/RedDots'
import { GlowReminders } from './GlowReminders'
import { LevelChecks } from './LevelChecks'
import { QuickUseController, type QuickUseItemInfo } from './QuickUseController'

// Seconds after the game was entered
const ACTIVITIES_AT = 1
const ALL_AT = 5
/** Seconds between offers of the level pill. */
const PILL_EVERY = 30

/**
 * Stores the counts of all red dots and runs the checks that repeat during the game. Created when the player first
 * enters the game.
 */
export class MainPopTester {
  /** Counts by kind, one of `POPUPTYPE`. */
  readonly popCoutDic = new Map<number, number>()
  /** Kinds whose icon glows once a day, with the key under which the last day is stored. */
  readonly perDayDic = new Map<number, string>()
  private readonly redDots = new RedDots(this)
  private readonly glowReminders = new GlowReminders(this)
  private readonly quickUseController = new QuickUseController()
  private readonly levelChecks = new LevelChecks()
  private readonly autoFightChecks = new AutoFightChecks()
  private readonly bagCheck = new DelayedCheck(() => this.redDots.countAfter('bag'))
  private readonly moneyCheck = new DelayedCheck(() => this.redDots.countAfter('money'))
  private readonly dayCheck = new DelayedCheck(() => {
    this.redDots.countAll()
    gameData.iconInfo.updateAll()
  })
  /** Game frames since the player entered the game. */
  private framesPlayed = 0

  constructor() {
    this.addListeners()
    this.fetchData()
  }

  private addListeners() {
    const { eventTypes, selfPlayerInfo, bagInfo, buffInfo, dailyActivityInfo } = gameData
    const { eventBus } = app
    eventBus.addEventListener(eventTypes.global_roleListShow, this.stopAndReset, this)
    eventBus.addEventListener(eventTypes.global_socketClosed, this.stop, this)
    eventBus.addEventListener(eventTypes.playerInfo_selfInfoUpdate, this.fetchData, this)
    eventBus.addEventListener(eventTypes.global_dayUpdate, this.onDayChange, this)
    bagInfo.addEventListener(eventTypes.common_bagItemsChange, this.onBagUpdate, this)
    selfPlayerInfo.moneyInfo.addEventListener(eventTypes.playerInfo_moneyUpdate, this.onMoneyUpdate, this)
    selfPlayerInfo.addEventListener(eventTypes.playerInfo_levelUpdate, this.onLevelUp, this)
    selfPlayerInfo.addEventListener(eventTypes.playerInfo_careerLevelChange, this.redDots.countAll, this.redDots)
    dailyActivityInfo.addEventListener(eventTypes.daily_offlineTimeUpdate, this.onOffLineTimeUpdate, this)
    buffInfo.addEventListener(eventTypes.buff_listUpdate, this.quickUseController.startCheck, this.quickUseController)
    this.redDots.addListeners()
    this.glowReminders.addListeners()
    this.autoFightChecks.addListeners()
  }

  // Counts

  getPopCount(kinds: readonly number[]) {
    return kinds.reduce((sum, kind) => sum + (this.popCoutDic.get(kind) ?? 0), 0)
  }
  setPopCount(kind: number, count: number) {
    this.popCoutDic.set(kind, count)
    app.eventBus.announce(gameData.eventTypes.pop_update, kind)
  }

  // Items that are offered for use

  quickUseAdd(item: ItemInfo) {
    this.quickUseController.addItem(item)
  }
  /** Call this with true when something appears that an offer must not cover, and with false when it disappears. */
  quickUseIsShow(isShown: boolean) {
    this.quickUseController.setIsShow(isShown)
  }
  /** Returns the best offer, which can change with the bag. */
  quickUseBest() {
    return this.quickUseController.findBest()
  }
  /** Call this when the player has accepted or declined an offer. */
  quickUseDrop(offer: QuickUseItemInfo) {
    this.quickUseController.drop(offer)
  }
  private onOffLineTimeUpdate() {
    if (app.itemUseTester.offlineCardTester.checkQuickUse()) this.quickUseController.warnOfTime()
  }

  // Repeated checks

  /** Stops checks and offers until a role enters the game. */
  stop() {
    app.ticker.removeFrameCallback(this.fetchDataTick, this)
    this.quickUseController.pause()
  }
  /** Called before a role enters the game. */
  private stopAndReset() {
    this.stop()
    for (const check of [this.bagCheck, this.moneyCheck, this.dayCheck]) check.cancel()
    this.redDots.forget()
    this.popCoutDic.clear()
    this.autoFightChecks.reset()
  }
  /** Called before a different role enters the game. */
  forgetRole() {
    this.quickUseController.forget()
  }
  private fetchData() {
    this.quickUseController.resume()
    this.framesPlayed = 0
    app.ticker.addFrameCallback(this.fetchDataTick, this)
  }
  private get secondsPlayed() {
    return Math.floor(this.framesPlayed / app.ticker.framesPerSecond)
  }
  private fetchDataTick(_seconds: number, frames: number) {
    const before = this.secondsPlayed
    this.framesPlayed += frames
    const seconds = this.secondsPlayed
    if (seconds === before) return
    if (seconds === ACTIVITIES_AT) gameData.openActivityInfo.refreshOpenActivityState()
    else if (seconds === ALL_AT) this.checkAll()
    else if (seconds > ALL_AT) this.secondTick(seconds)
  }
  private secondTick(seconds: number) {
    this.redDots.countAfter('time')
    this.glowReminders.checkCloudBuy()
    if (seconds % PILL_EVERY === 0) this.levelChecks.checkLevelUpGoods()
    this.autoFightChecks.checkAutoSell(seconds)
    this.autoFightChecks.checkHandUpAfk()
  }

  private checkAll() {
    this.redDots.countAll()
    this.levelChecks.checkUpgSysActive()
  }
  private onBagUpdate() {
    this.quickUseController.startCheck()
    if (!this.bagCheck.isPending) this.bagCheck.start(app.ticker.framesPerSecond)
  }
  private onMoneyUpdate() {
    this.moneyCheck.start(app.ticker.framesPerSecond)
  }
  private onDayChange() {
    this.dayCheck.start(app.ticker.framesPerSecond)
  }
  private onLevelUp() {
    this.levelChecks.onLevelUp()
    this.quickUseController.startCheck()
    this.redDots.countAll()
    gameData.iconInfo.updateAll()
  }
}
