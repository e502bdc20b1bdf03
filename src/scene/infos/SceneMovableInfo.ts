import { app, gameData } from '../../core/app'
import { getPointAngle, isPointEqual } from '../../core/utils/points'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import { RoleMoveBehavior } from '../behaviours/RoleMoveBehavior'
import type { SceneModule } from '../SceneModule'
import { SceneObjectInfo } from './SceneObjectInfo'

/** Something that can walk. */
export class SceneMovableInfo extends SceneObjectInfo {
  /** Pixels a frame. */
  speed = 0
  isMoving = false
  /** Where the walk ends; (−1, −1) without one. */
  readonly walkTarget: Readonly<Point> = { x: -1, y: -1 }
  /** Where it is going, in radians. */
  moveAngle = 0
  /** Runs once, when the walk has reached its end. */
  walkEndCallback: (() => void) | undefined
  /** How far before its target the walk was to end. */
  stopDistance = 0
  protected readonly moveBehavior: RoleMoveBehavior

  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    this.moveBehavior = new RoleMoveBehavior(this, this.onWalkEnd, sceneModule.sceneInfo)
  }

  /** No way stops it. One that ends where it stands has arrived at once. */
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

  /** Otherwise its walk waits, and so does it. */
  canGoOn() {
    return true
  }
  /** What of its way lies within so many pixels. */
  getWayAhead(distance: number) {
    return this.moveBehavior.getWayAhead(distance)
  }
  /** The callback does not run. */
  stopMove() {
    this.moveBehavior.stopMove()
    this.endWalk()
  }
  private onWalkEnd() {
    const callback = this.walkEndCallback
    this.endWalk()
    callback?.()
  }
  /** Whoever hears of it may start the next walk. */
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
