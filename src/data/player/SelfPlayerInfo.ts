import { app, gameData } from '../../core/app'
import { DAY } from '../../core/utils/times'
import type { Point } from '../../platform/engine/EngineNode'
import type { TriggerInfo } from '../triggers/TriggerInfo'
import { MoneyInfo } from './MoneyInfo'
import { PlayerRoleInfo } from './PlayerRoleInfo'

/** The own player. One object serves every login. */
export class SelfPlayerInfo extends PlayerRoleInfo {
  account = ''
  shortAccount = ''
  readonly moneyInfo = new MoneyInfo()
  /** Open cells of the main bag, and the warehouse's limit. */
  warehouseCapacity = 0
  readonly horseBagMaxCount = 100
  readonly partnerBagMaxCount = 100
  exp = 0
  /** The share of experience that monsters bring, in ten-thousandths. */
  expPercent = 10000
  anger = 0
  loginDays = 0
  selfStateByte = 0
  /** Milliseconds, as `levelUpTime`. */
  createTime = 0
  levelUpTime = 0
  killerName = ''
  killerLevel = 0
  xiLianFreeNum = 0
  /** Points that pay for the cultivation of manuals. */
  yueliNum = 0
  /** Levels of the level gifts that were claimed. */
  unlockedIds: readonly number[] = []
  worldLv = 0
  wordLvAdd = 0
  offlinePer = 0
  lcDay = 0
  /** Controls rest while the player rides along with an escort. */
  escorting = false
  /** Auto-fight goes on after the next revival. */
  relifeNeedAFK = false
  /** Milliseconds of the server's clock; 0 unless auto-fight waits because the player took over. */
  cancelAFKTimeStamp = 0
  /** On the map. */
  selfScenePos: Point | undefined
  /** Runs at the next arrival on a map. */
  flyArrivalCallback: (() => void) | undefined
  /** Runs at the next arrival outside of dungeons. */
  pendingTrigger: TriggerInfo | undefined

  notifySelfInfoUpdate() {
    app.eventBus.announce(gameData.eventTypes.playerInfo_selfInfoUpdate)
  }
  refreshShortAccount() {
    this.shortAccount = gameData.loginInfo.getShortAccount()
  }

  override setLevel(level: number) {
    const old = this.level
    super.setLevel(level)
    if (old && level !== old) app.sdk.reportLevelChange()
  }

  /** The event carries the difference; nothing for the first value. */
  override setFightValue(value: number) {
    const old = this.fightValue
    if (value === old) return
    super.setFightValue(value)
    this.announce(gameData.eventTypes.playerInfo_fightValueUpdate, old > 0 ? value - old : undefined)
  }

  protected override onClubChange() {
    this.announce(gameData.eventTypes.playerInfo_clubIdChange)
    if (this.clubId <= 0) gameData.clubInfo.resetData()
  }

  /** The event carries the gain. */
  refreshExp(exp: number, isFromMonster = false) {
    const gain = exp - this.exp
    if (!gain) return
    this.exp = exp
    this.announce(gameData.eventTypes.playerInfo_expUpdate, gain)
    app.gainEffectQueue.addGetExpEffect(gain, this.expPercent, isFromMonster)
  }
  setAnger(anger: number) {
    if (anger === this.anger) return
    this.anger = anger
    this.announce(gameData.eventTypes.playerInfo_angerUpdate)
  }
  setLoginDays(days: number) {
    if (days === this.loginDays) return
    this.loginDays = days
    this.announce(gameData.eventTypes.playerInfo_loginDaysUpdate)
  }
  setSelfStateByte(state: number) {
    this.selfStateByte = state
  }
  setWarehouseCapacity(cells: number) {
    this.warehouseCapacity = cells
  }
  setCancelAFKByHand(isCancelled: boolean) {
    this.cancelAFKTimeStamp = isCancelled ? gameData.serverTime.getServerTime() : 0
    this.announce(gameData.eventTypes.playerInfo_afkcancelByHand)
  }
  getCancelAFKByHand() {
    return this.cancelAFKTimeStamp > 0
  }
  /** The player still uses the controls: the wait for auto-fight starts again. */
  resetCancelAFKTimeStapm() {
    if (this.getCancelAFKByHand()) this.cancelAFKTimeStamp = gameData.serverTime.getServerTime()
  }
  killerNameUpdate(name: string, level: number) {
    this.killerName = name
    this.killerLevel = level
    this.announce(gameData.eventTypes.playerInfo_killerNameUpdate)
  }

  updateXiLianFreeNum(update: { yueliNum: number; freeNum: number; unlockedIds: readonly number[]; lcDay: number }) {
    const { eventTypes } = gameData
    const { yueliNum, freeNum, unlockedIds, lcDay } = update
    if (yueliNum !== this.yueliNum) {
      this.yueliNum = yueliNum
      this.announce(eventTypes.updateSelfYueliNum)
    }
    if (freeNum !== this.xiLianFreeNum) {
      this.xiLianFreeNum = freeNum
      app.eventBus.announce(eventTypes.weapon_xilianFreeNum)
    }
    if (unlockedIds.length) {
      this.unlockedIds = unlockedIds
      this.announce(eventTypes.welfare_selfCountsUpdate)
    }
    this.lcDay = lcDay
    if (lcDay) this.announce(eventTypes.lcDayInfoUpdate)
  }
  updateWorldLevelInfo(worldLv: number, wordLvAdd: number) {
    this.worldLv = worldLv
    this.wordLvAdd = wordLvAdd
    app.eventBus.announce(gameData.eventTypes.worldLevel_Info_update)
  }

  /** The day of the creation is day 1. Days change at midnight UTC, whatever the server's time zone. */
  getDaysSinceCreate() {
    const firstDay = Math.floor(this.createTime / 1000 / DAY)
    return Math.ceil(gameData.serverTime.getServerTimeSec() / DAY - firstDay)
  }

  override resetData() {
    this.startAnew(new SelfPlayerInfo())
    this.resetFigureInfo()
    this.moneyInfo.resetData()
  }
}
