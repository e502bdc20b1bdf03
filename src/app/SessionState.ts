import { app, gameData } from '../core/app'
import { TriggerInfo } from '../data/triggers/TriggerInfo'
import { TRIGGEREVENTTYPE } from '../data/types/TriggerEventType'
import { CELL_SIZE, REGION_HEIGHT, REGION_WIDTH, TILE_SIZE } from '../data/world/mapMeasures'
import { LogoutReason, WEEK_VERSION } from '../net/common/commonMessages'
import type { GameScene } from '../platform/host/GameScene'

// Reasons of the server for closing the connection
/** Connecting again by itself would throw out the other player, or change nothing. */
const lastingReasons: readonly (number | undefined)[] = [LogoutReason.elsewhere, LogoutReason.suspicious]
/** This client may be too old. */
const restartReasons: readonly (number | undefined)[] = [6, 9]

/** Points that stay free below all controls. */
const FOOT_MARGIN = 6

/** The measures of the game, and what the client remembers between two logins, apart from the features' own data. */
export class SessionState {
  readonly gameConfig
  /** Window points, taken once; the design is 1280 by 720. */
  readonly screenWidth
  readonly screenHeight
  /** What fills the screen reaches so far beyond it on either side, under a phone's notch. */
  readonly screenEdge
  /** What stands in the middle of the lower edge is lifted so far, clear of a phone's home bar. */
  readonly screenFoot
  /** What shows of the map, in its pixels, up to the glass on either side. */
  readonly viewWidth
  readonly viewHeight

  readonly weekVersion = WEEK_VERSION
  /** The font of the design; what is drawn is that of `platform/engine/textMetrics.ts`. */
  readonly fontName = 'Microsoft YaHei'

  // The map, in pixels
  /** By how much the map and all that lies on it are enlarged. */
  readonly GAME_SCALE = 1.125
  readonly CELL_SIZE = CELL_SIZE
  readonly TILE_SIZE = TILE_SIZE
  readonly REGION_WIDTH = REGION_WIDTH
  readonly REGION_HEIGHT = REGION_HEIGHT
  readonly pickUpDistance = 1000

  // How far behind they may fall before they walk, run and are put beside their player
  readonly dogFollowDistance = 130
  readonly dogFollowMaxDistance = 180
  readonly dogFollowPullDistance = 300
  readonly followerFollowDistance = 250
  readonly followerFollowMaxDistance = 300
  readonly followerFollowPullDistance = 420

  readonly monsterCorpseFrames = 120
  /** Milliseconds between two jumps of auto-fight. */
  readonly autoJumpInterval = 15_000

  // Where the own role is
  /** −1 before the first map. */
  currentMapId = -1
  currentMapDataName = ''
  currentMapResName = ''
  previousMapId = 0
  previousMapDataName = ''
  previousMapResName = ''
  /** The next map is drawn anew, also when it is the same. */
  refreshMapData = false

  // What the player does
  readonly JOYSTICK_RELEASED = 1000
  /** Degrees, 0 is right and 90 up; or `JOYSTICK_RELEASED`. */
  joystickAngle: number = this.JOYSTICK_RELEASED
  /** Which of the three strokes of the usual attack comes next. */
  attackActionIndex = 0
  pkMode = 0
  selfPkValue = 0
  lastTaskClickGroupId = -1
  /** Up to this level the player has seen which functions are new; 0 before the first map. */
  knownLevel = 0
  /** −1 without a chat panel. */
  chatTabIndex = -1
  /** When the player last sorted his bag, and the warehouse, by `platform.clock.elapsed()`; 0 for never. */
  timeStampBag = 0
  timeStampCangku = 0
  /** System lines of the chat also float over the scene. */
  floatSystemMessages = true
  voiceSupported = true
  /** How the shell's check of the player's age ended: 0 is not passed, undefined when nobody asked. */
  indulgingState: number | undefined

  // The connection
  /** What the server said before it closed. */
  logoutReason: number | undefined
  /** Automatic reconnects since the last login that succeeded. */
  reconnectTime = 0
  /** The client itself closes the connection. */
  loggingOut = false
  queueRate = 0
  queuePosition = 0
  queueWaiting = 0
  /** A role was made just now. */
  createRole = false
  /** Seconds, as `serverOpenTime`. When the role entered, by the server's clock and by the device's own. */
  connectTime = 0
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

  /** For another login, perhaps of another role. */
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
  /** Whether a day has ended since, on either clock: the two may be days apart. */
  getConnectIsOutsideDay() {
    const { serverTime } = gameData
    const dayOf = (seconds: number) => Math.floor(seconds / serverTime.secondsPerDay)
    return (
      dayOf(serverTime.getServerTimeSec()) > dayOf(this.connectTime) ||
      dayOf(serverTime.getDeviceTimeSec()) > dayOf(this.connectDeviceTime)
    )
  }

  /** Whether the client may connect again by itself. */
  logoutReconnect() {
    return !lastingReasons.includes(this.logoutReason) && !this.logoutRestart()
  }
  /** Whether it should look for a newer version first. */
  logoutRestart() {
    return restartReasons.includes(this.logoutReason)
  }

  /** Some versions in the stores cannot. */
  canDownloadExtPack() {
    const { sdkId, isIOS, isAndroid, bigVersion } = this.gameConfig
    return sdkId !== 0 && !(isIOS && bigVersion === '1.3.2') && !(isAndroid && bigVersion === '1.3.0')
  }

  stopAfkAndWalk() {
    app.eventBus.announce(gameData.eventTypes.sceneInfo_afkSwitch, false)
    app.eventBus.announce(gameData.eventTypes.trigger_stopWalk)
  }

  // Agreed on, not used yet

  /** Takes all touches for so many seconds; without a number, until it is unlocked. */
  showLock(seconds = -1) {
    const { guide, guideMovieSceenLock } = TRIGGEREVENTTYPE
    app.triggerDispatcher.doTriggers([
      new TriggerInfo({ type: guide, eventType: guideMovieSceenLock, params: [1, seconds] }),
    ])
  }
}
