import { app, gameData } from '../core/app'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../data/types/TriggerEventType'
import { CELL_SIZE, REGION_HEIGHT, REGION_WIDTH, TILE_SIZE } from '../data/world/mapMeasures'
import { LogoutReason, WEEK_VERSION } from '../net/common/commonMessages'
import type { GameScene } from '../platform/host/GameScene'

// Reasons that the server gives for closing the connection
/** Reconnecting automatically would throw out the other player, or change nothing. */
const lastingReasons: readonly (number | undefined)[] = [LogoutReason.elsewhere, LogoutReason.suspicious]
/** This client may be outdated. */
const restartReasons: readonly (number | undefined)[] = [6, 9]

/** In points. Stays free below all controls. */
const FOOT_MARGIN = 6

/** The game's measurements, and session data that belongs to no feature. */
export class SessionState {
  readonly gameConfig
  /** Size of the window in points, read once. The design is 1280 by 720. */
  readonly screenWidth
  readonly screenHeight
  /** In points. Full-screen graphics reach this far beyond both sides, under a phone's notch. */
  readonly screenEdge
  /** In points. Controls in the middle of the lower edge are lifted by this, to stay clear of a phone's home bar. */
  readonly screenFoot
  /** Size of the visible part of the map, in map pixels and including both screen edges. */
  readonly viewWidth
  readonly viewHeight

  readonly weekVersion = WEEK_VERSION
  /** The font of the design. The font that is really drawn is in `platform/engine/textMetrics.ts`. */
  readonly fontName = 'Microsoft YaHei'

  // The map, in pixels
  /** Magnification of the map and everything on it. */
  readonly GAME_SCALE = 1.125
  readonly CELL_SIZE = CELL_SIZE
  readonly TILE_SIZE = TILE_SIZE
  readonly REGION_WIDTH = REGION_WIDTH
  readonly REGION_HEIGHT = REGION_HEIGHT
  readonly pickUpDistance = 1000

  // Followers start to walk at `FollowDistance`, run at `FollowMaxDistance`, and are moved to their player at
  // `FollowPullDistance`
  readonly dogFollowDistance = 130
  readonly dogFollowMaxDistance = 180
  readonly dogFollowPullDistance = 300
  readonly followerFollowDistance = 250
  readonly followerFollowMaxDistance = 300
  readonly followerFollowPullDistance = 420

  readonly monsterCorpseFrames = 120
  /** Milliseconds between two jumps during auto-fight. */
  readonly autoJumpInterval = 15_000

  // The own role's map
  /** −1 before the first map. */
  currentMapId = -1
  currentMapDataName = ''
  currentMapResName = ''
  previousMapId = 0
  previousMapDataName = ''
  previousMapResName = ''
  /** If true, the next map is drawn again even if it is the same one. */
  refreshMapData = false

  // The player's actions
  readonly JOYSTICK_RELEASED = 1000
  /** In degrees: 0 = right, 90 = up. `JOYSTICK_RELEASED` while nobody uses it. */
  joystickAngle: number = this.JOYSTICK_RELEASED
  /** The next of the three strokes of the normal attack. */
  attackActionIndex = 0
  pkMode = 0
  selfPkValue = 0
  lastTaskClickGroupId = -1
  /** The player has been shown the new functions up to this level. 0 before the first map. */
  knownLevel = 0
  /** −1 without a chat panel. */
  chatTabIndex = -1
  /** When the player last sorted the bag and the warehouse, by `platform.clock.elapsed()`. 0 = never. */
  timeStampBag = 0
  timeStampCangku = 0
  /** Whether the chat's system lines also float over the scene. */
  floatSystemMessages = true
  voiceSupported = true
  /** Result of the shell's age check: 0 = failed, `undefined` = not checked. */
  indulgingState: number | undefined

  // The connection
  /** The reason that the server gave for closing the connection. */
  logoutReason: number | undefined
  /** Automatic reconnects since the last successful login. */
  reconnectTime = 0
  /** True while the client itself closes the connection. */
  loggingOut = false
  queueRate = 0
  queuePosition = 0
  queueWaiting = 0
  /** Whether a role was created just now. */
  createRole = false
  /** When the role entered, in seconds by the server's clock. */
  connectTime = 0
  /** When the role entered, in seconds by the device's clock. */
  private connectDeviceTime = 0
  serverOpenTime = 0

  /** Names of the expansion packs. */
  expansionPackList: readonly string[] | undefined

  constructor(scene: GameScene) {
    this.gameConfig = scene.gameConfig
    this.screenWidth = scene.windowWidth
    this.screenHeight = scene.windowHeight
    this.screenEdge = scene.edge
    this.screenFoot = Math.max(0, scene.foot - FOOT_MARGIN)
    this.viewWidth = (this.screenWidth + 2 * this.screenEdge) / this.GAME_SCALE
    this.viewHeight = this.screenHeight / this.GAME_SCALE
  }

  /** Resets the session for another login, perhaps of another role. */
  resetData() {
    this.attackActionIndex = 0
    this.pkMode = 0
    this.selfPkValue = 0
    this.lastTaskClickGroupId = -1
    this.floatSystemMessages = true
    this.logoutReason = undefined
  }

  setPkMode(mode: number) {
    this.pkMode = mode
    app.eventBus.announce(gameData.eventTypes.common_pkModeChange)
  }

  setConnectTime() {
    const { serverTime } = gameData
    this.connectTime = serverTime.getServerTimeSec()
    this.connectDeviceTime = serverTime.getDeviceTimeSec()
  }
  /** Whether a new day has begun since the role entered, on either clock. The clocks may be days apart. */
  getConnectIsOutsideDay() {
    const { serverTime } = gameData
    const dayOf = (seconds: number) => Math.floor(seconds / serverTime.secondsPerDay)
    return (
      dayOf(serverTime.getServerTimeSec()) > dayOf(this.connectTime) ||
      dayOf(serverTime.getDeviceTimeSec()) > dayOf(this.connectDeviceTime)
    )
  }

  /** Whether the client may reconnect automatically. */
  logoutReconnect() {
    return !lastingReasons.includes(this.logoutReason) && !this.logoutRestart()
  }
  /** Whether the client should look for a newer version before it reconnects. */
  logoutRestart() {
    return restartReasons.includes(this.logoutReason)
  }

  /** Some versions from app stores cannot download expansion packs. */
  canDownloadExtPack() {
    const { sdkId, isIOS, isAndroid, bigVersion } = this.gameConfig
    return sdkId !== 0 && !(isIOS && bigVersion === '1.3.2') && !(isAndroid && bigVersion === '1.3.0')
  }

  stopAfkAndWalk() {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, false)
    app.eventBus.announce(gameData.eventTypes.trigger_stopWalk)
  }

  // Part of the agreed interface, not called yet

  /** Blocks all touches for this many seconds. Without a number they stay blocked until something unlocks them. */
  showLock(seconds = -1) {
    const { guide, guideMovieSceenLock } = TRIGGEREVENTTYPE
    app.triggerDispatcher.doTriggers([
      new TriggerInfo({ type: guide, eventType: guideMovieSceenLock, params: [1, seconds] }),
    ])
  }
}
