import { EngineNode } from '../engine/EngineNode'
import type { Platform } from '../Platform'
import type { GameConfig } from './GameConfig'

/** The host's scene: root of everything drawn, with the configuration and the services of the host. */
export class GameScene extends EngineNode {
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

  /** One engine frame. */
  frame(seconds: number) {
    this.frameCallback?.(seconds)
  }
}
