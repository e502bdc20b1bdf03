import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { TriggerInfo } from '../triggers/TriggerInfo'
import { MoneyInfo } from './MoneyInfo'
import { PlayerRoleInfo } from './PlayerRoleInfo'

/** How the own role walks across a map. */
export interface WalkOptions {
  /** Distance to keep from the target, in pixels. */
  stopDistance?: number | undefined
  /** Called on arrival. */
  callback?: (() => void) | undefined
  /** If true, walks around obstacles instead of straight ahead. */
  useAstar?: boolean | undefined
  /** Whether the player has tapped the ground. */
  isClickStage?: boolean | undefined
}
/** The own role's destination, on any map. */
export interface ActionPath extends WalkOptions {
  /** Without this, the server chooses the map. */
  mapId?: number | undefined
  /** Without this, the role stays where it arrives on the map. */
  target?: Readonly<Point> | undefined
  /** If true, the role may fly to other maps. Otherwise it walks through their gates. */
  mayFly?: boolean | undefined
  /** Asks the server to take the role there. */
  fly?: (() => void) | undefined
  /** Whether the role will gather something at the target. */
  isForGathering?: boolean | undefined
  /** True if the game has sent the role and not the player. */
  isByItself?: boolean | undefined
}

/** The own player. Every login uses the same object. */
export class SelfPlayerInfo extends PlayerRoleInfo {
  account = ''
  shortAccount = ''
  readonly moneyInfo = new MoneyInfo()
  /** Number of unlocked cells in the main bag. Also the limit of the warehouse. */
  warehouseCapacity = 0
  readonly horseBagMaxCount = 100
  readonly partnerBagMaxCount = 100
  exp = 0
  /** Experience rate for monsters, in ten-thousandths. */
  expPercent = 10000
  anger = 0
  loginDays = 0
  selfStateByte = 0
  /** In milliseconds, like `levelUpTime`. */
  createTime = 0
  levelUpTime = 0
  killerName = ''
  killerLevel = 0
  xiLianFreeNum = 0
  /** Points that pay for the cultivation of manuals. */
  yueliNum = 0
  /** Levels whose gifts were claimed. */
  unlockedIds: readonly number[] = []
  worldLv = 0
  wordLvAdd = 0
  offlinePer = 0
  lcDay = 0
  /** True while the player rides along with an escort. The controls are disabled then. */
  escorting = false
  /** Whether auto-fight resumes after the next revival. */
  relifeNeedAFK = false
  /** When the player last took over from auto-fight, which waits since then. `undefined` while it does not wait. */
  cancelAFKTimeStamp: number | undefined
  /** Position on the map. */
  selfScenePos: Point | undefined
  /** `undefined` while the own role has no destination. `ActionPathController` moves the role along this path. */
  actionPath: ActionPath | undefined
  /** Runs at the next arrival on a map that is no dungeon. */
  pendingTrigger: TriggerInfo | undefined

  /** Start of the player's inactivity, in seconds by the server's clock. 0 while something happens. */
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

  /** The event carries the difference, or `undefined` for the first value. */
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
  /** Call this each time the player uses the controls. Auto-fight waits from the last time on. */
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
  /** Whether the own role is still on its way to a destination that the player chose. */
  get isSentByPlayer() {
    return this.actionPath !== undefined && !this.actionPath.isByItself
  }

  /**
   * Each flag is true if nothing of its kind happens: walking, fighting, anything else, a waiting tip. Omitted flags
   * keep their values.
   */
  updateIdleFlags(...flags: [walk?: boolean, fight?: boolean, other?: boolean, tip?: boolean]) {
    this.idleFlags = this.idleFlags.map((old, i) => flags[i] ?? old)
    this.idleSince = this.idleFlags.includes(false) ? 0 : gameData.serverTime.getServerTimeSec()
  }
  killerNameUpdate(name: string, level: number) {
    this.killerName = name
    this.killerLevel = level
    this.announce(gameData.eventTypes.playerInfo_killerNameUpdate)
  }

  /** Announces only what has changed, because the server sends these counts after each killed monster. */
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
    if (unlockedIds.length && unlockedIds.join() !== this.unlockedIds.join()) {
      this.unlockedIds = unlockedIds
      this.announce(eventTypes.welfare_selfCountsUpdate)
    }
    if (lcDay !== this.lcDay) {
      this.lcDay = lcDay
      this.announce(eventTypes.lcDayInfoUpdate)
    }
  }
  /** Whether the player can reach the next rank title now. */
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
    this.resetTo(new SelfPlayerInfo())
    this.resetFigureInfo()
    this.moneyInfo.resetData()
  }

  // Part of the agreed interface, not called yet

  /** The day of creation is day 1. Days change at midnight UTC, whatever the server's time zone is. */
  getDaysSinceCreate() {
    const firstDay = Math.floor(this.createTime / MS.day)
    return Math.ceil(gameData.serverTime.getServerTimeSec() / SECONDS.day - firstDay)
  }
}
