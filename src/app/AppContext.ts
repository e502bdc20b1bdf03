import { EventDispatcher } from '../core/EventDispatcher'
import { FrameTicker } from '../core/FrameTicker'
import { MessageManager } from '../core/net/MessageManager'
import type { GameScene } from '../platform/host/GameScene'

/** Every manager and message sender, in the order in which they are made. */
export class AppContext {
  readonly eventBus = new EventDispatcher()
  readonly ticker = new FrameTicker()
  readonly messageManager = new MessageManager()

  constructor(readonly scene: GameScene) {}

  /** What needs the others to be there. */
  init() {
    this.scene.schedule((seconds) => this.ticker.tick(seconds))
    this.messageManager.start()
  }
}
