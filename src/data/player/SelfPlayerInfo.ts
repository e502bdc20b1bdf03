import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { TriggerInfo } from '../triggers/TriggerInfo'
import { MoneyInfo } from './MoneyInfo'
import { PlayerRoleInfo } from './PlayerRoleInfo'

/** How the own role walks over a map. */
export interface WalkOptions {
  /** Pixels before the target. */
  stopDistance?: number | undefined
  /** Runs on arrival. */
  callback?: (() => void) | undefined
  /** Round obstacles, not straight. */
  useAstar?: boolean | undefined
  /** The player has tapped the ground. */
  isClickStage?: boolean | undefined
}
/** Where the own role is sent, over all maps. */
export interface ActionPath extends WalkOptions {
  /** Without it, the server chooses the map. */
  mapId?: number | undefined
  /** Without it, the role stays where it lands. */
  target?: Readonly<Point> | undefined
  /** The role may fly to other maps. Otherwise it walks through their gates. */
  mayFly?: boolean | undefined
  /** Asks the server to take the role there. */
  fly?: (() => void) | undefined
  /** The game has sent the role, not the player. */
  isByItself?: boolean | undefined
}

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
  /** Set while auto-fight waits because the player has taken over. */
  cancelAFKTimeStamp: number | undefined
  /** On the map. */
  selfScenePos: Point | undefined
  /** None while the own role is sent nowhere. `ActionPathController` follows it. */
  actionPath: ActionPath | undefined
  /** Runs at the next arrival outside of dungeons. */
  pendingTrigger: TriggerInfo | undefined

  /** Second of the server's clock since which the player does nothing; 0 while something happens. */
  idleSince = 0
  private idleFlags = [true, true, true, true]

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
  /** Called again as long as the player uses the controls: auto-fight waits from the last time on. */
  setCancelAFKByHand(isCancelled: boolean) {
    this.cancelAFKTimeStamp = isCancelled ? platform.clock.elapsed() : undefined
    this.announce(gameData.eventTypes.playerInfo_afkcancelByHand)
  }
  getCancelAFKByHand() {
    return this.cancelAFKTimeStamp !== undefined
  }

  setActionPath(path: ActionPath) {
    this.actionPath = path
  }
  clearActionPath() {
    this.actionPath = undefined
  }
  /** The own role is still on its way to where the player wants it. */
  get isSentByPlayer() {
    return this.actionPath !== undefined && !this.actionPath.isByItself
  }

  /** A flag that is left out keeps its value. They say: no walk, no fight, nothing else happens, no tip waits. */
  updateIdleFlags(...flags: [walk?: boolean, fight?: boolean, other?: boolean, tip?: boolean]) {
    this.idleFlags = this.idleFlags.map((old, i) => flags[i] ?? old)
    this.idleSince = this.idleFlags.includes(false) ? 0 : gameData.serverTime.getServerTimeSec()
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
  /** Whether the next rank title can be had now. */
  canRaiseTouXian() {
    const next = gameData.templates.touxianTemplateList.getTempInfo(this.touXian + 1)
    if (!next) return false
    const [fightValue = 0, itemId = 0, count = 0] = next.condition
    return this.fightValue >= fightValue && gameData.bagInfo.getItemCountByTempId(itemId) >= count
  }
  updateWorldLevelInfo(worldLv: number, wordLvAdd: number) {
    this.worldLv = worldLv
    this.wordLvAdd = wordLvAdd
    app.eventBus.announce(gameData.eventTypes.worldLevel_Info_update)
  }

  override resetData() {
    this.startAnew(new SelfPlayerInfo())
    this.resetFigureInfo()
    this.moneyInfo.resetData()
  }

  // Agreed on, not used yet

  /** The day of the creation is day 1. Days change at midnight UTC, whatever the server's time zone. */
  getDaysSinceCreate() {
    const firstDay = Math.floor(this.createTime / MS.day)
    return Math.ceil(gameData.serverTime.getServerTimeSec() / SECONDS.day - firstDay)
  }
}
