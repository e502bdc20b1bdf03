import { ServerTimeInfo } from '../core/ServerTimeInfo'
import type { SelfPlayerInfo } from '../data/player/SelfPlayerInfo'
import { EVENTTYPE } from '../data/types/EventType'
import type { GameScene } from '../platform/host/GameScene'
import { UILayoutList } from '../ui/layout/UILayoutList'

/** The state of the session and of every feature. */
export class GameData {
  readonly gameConfig
  /** Window points, taken once; the design is 1280 by 720. */
  readonly screenWidth
  readonly screenHeight
  /** Of everything that lies on the map. */
  readonly GAME_SCALE = 1.125
  readonly eventTypes = EVENTTYPE
  readonly uiLayoutList = new UILayoutList()
  /** None before the first role enters the game. */
  selfPlayerInfo: SelfPlayerInfo | undefined
  readonly serverTime = new ServerTimeInfo()

  /** Seconds. */
  serverOpenTime = 0

  constructor(scene: GameScene) {
    this.gameConfig = scene.gameConfig
    this.screenWidth = scene.windowWidth
    this.screenHeight = scene.windowHeight
  }

  /** What ends with the server's day. */
  clearDataWhenCrossDays() {}
}
