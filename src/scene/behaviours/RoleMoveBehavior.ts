import { app } from '../../core/app'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from '../infos/SceneInfo'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import type { SceneMessageSender } from '../SceneMessageSender'

/** Walks an object along its way, point by point. */
export class RoleMoveBehavior {
  private messageSender: SceneMessageSender | undefined

  constructor(
    private readonly info: SceneMovableInfo,
    private readonly onArrived: () => void,
    private readonly sceneInfo: SceneInfo,
  ) {}

  /** For the own role: the server hears how far it has come. */
  setMessageSender(sender: SceneMessageSender) {
    this.messageSender = sender
  }

  startPath(path: readonly Readonly<Point>[]) {}
  /** At once, and without telling anybody. */
  stopMove() {}
  dispose() {
    this.stopMove()
  }
}
