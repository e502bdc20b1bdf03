import { app, gameData } from '../../core/app'
import { getPointAngle, isPointEqual } from '../../core/utils/points'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import { RoleMoveBehavior } from '../behaviours/RoleMoveBehavior'
import type { SceneModule } from '../SceneModule'
import { SceneObjectInfo } from './SceneObjectInfo'

/** An object that can walk. */
export class SceneMovableInfo extends SceneObjectInfo {
  /** Pixels per frame. */
  speed = 0
  isMoving = false
  /** The end of the walk. (−1, −1) = not walking. */
  readonly walkTarget: Readonly<Point> = { x: -1, y: -1 }
  /** The direction of the walk in radians. */
  moveAngle = 0
  /** Called once, when the walk has reached its end. */
  walkEndCallback: (() => void) | undefined
  /** Pixels before the target at which the walk ends. */
  stopDistance = 0
  protected readonly moveBehavior: RoleMoveBehavior

  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    this.moveBehavior = new RoleMoveBehavior(this, this.onWalkEnd, sceneModule.sceneInfo)
  }

  /** Without a path, stops the object. A path that ends at its position has arrived at once. */
  walkPath(path: readonly Point[] | undefined, callback?: () => void, stopDistance = 0) {
    const target = path?.at(-1)
    if (!path || !target) {
      this.stopMove()
      return
    }
    this.walkEndCallback = callback
    this.stopDistance = stopDistance
    if (isPointEqual(target, this.scenePos)) {
      this.moveBehavior.stopMove()
      this.onWalkEnd()
      return
    }
    this.setWalkTarget(target)
    this.isMoving = true
    if (this.isOwnRole()) gameData.selfPlayerInfo.updateIdleFlags(false)
    this.announce(gameData.eventTypes.sceneInfo_walkPathUpdate, path)
    this.moveBehavior.startPath(path)
  }

  /** Whether the object can continue its walk. Otherwise it waits. */
  canContinue() {
    return true
  }
  /** Returns the part of the path within the next `distance` pixels. */
  getWayAhead(distance: number) {
    return this.moveBehavior.getWayAhead(distance)
  }
  /** Stops without calling the callback. */
  stopMove() {
    this.moveBehavior.stopMove()
    this.endWalk()
  }
  private onWalkEnd() {
    const callback = this.walkEndCallback
    this.endWalk()
    callback?.()
  }
  /** A listener of this event may start the next walk. */
  private endWalk() {
    this.forgetWalk()
    this.announce(gameData.eventTypes.sceneInfo_walkEnd)
  }
  private forgetWalk() {
    this.isMoving = false
    this.walkEndCallback = undefined
    this.stopDistance = 0
    this.setWalkTarget({ x: -1, y: -1 })
    if (!this.isOwnRole()) return
    gameData.selfPlayerInfo.updateIdleFlags(true)
    app.statusOverlays.showAutoWalk(false)
  }
  private setWalkTarget({ x, y }: Readonly<Point>) {
    Object.assign(this.walkTarget, { x, y })
  }

  faceTo(point: Readonly<Point>) {
    this.setFaceDirection(DIRECTTYPE.getDirection(this.scenePos, point))
    this.moveAngle = getPointAngle(this.scenePos, point)
  }

  override dispose() {
    this.forgetWalk()
    this.moveBehavior.dispose()
    super.dispose()
  }
}
