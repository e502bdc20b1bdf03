import { EngineNode } from '../engine/EngineNode'
import type { Platform } from '../Platform'
import type { GameConfig } from './GameConfig'

/** The host's scene: root of everything drawn, with the configuration and the services of the host. */
export class GameScene extends EngineNode {
  private readonly statistics: number[] = []
  private frameCallback: ((seconds: number) => void) | undefined

  constructor(
    readonly gameConfig: GameConfig,
    readonly platform: Platform,
    /** Window points. */
    readonly windowWidth: number,
    readonly windowHeight: number,
  ) {
    super()
  }

  /** Called once per engine frame with its duration. */
  schedule(callback: (seconds: number) => void) {
    this.frameCallback = callback
  }

  /** Tells the operator how far a player has come: 4 sees the servers, 5 has made a role, 6 has entered the game. */
  stat(step: number) {
    this.statistics.push(step)
  }
  /** What a tester may ask to see. */
  getStatStr() {
    return `${this.gameConfig.bigVersion}.${this.gameConfig.resVersion} ${this.statistics.join(' ')}`
  }

  /** One engine frame. */
  frame(seconds: number) {
    this.frameCallback?.(seconds)
  }
}
