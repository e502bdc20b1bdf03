import { app, gameData } from '../../core/app'
import { getPointAngle, getPointDistance, isPointEqual, isPointEqualRound } from '../../core/utils/points'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from '../infos/SceneInfo'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import type { SceneMessageSender } from '../SceneMessageSender'
import { leaveFootprint } from './leaveFootprint'

/** The longest step in frames. After a long stall, the object continues where it was instead of jumping ahead. */
const MAX_FRAMES = 5
/** Frames between two footprints. */
const FOOTPRINT_INTERVAL = 35
const OWN_FOOTPRINT_INTERVAL = 18

type Path = readonly Readonly<Point>[]

/** Moves an object along its path, at the same speed on every screen. */
export class RoleMoveBehavior {
  private messageSender: SceneMessageSender | undefined
  private path: Path | undefined
  /** Index of the path's point to which it walks. */
  private place = 0
  /** Index of the first step. The steps in messages do not count the starting point. */
  private firstPlace = 0
  /** The next position. */
  private readonly position: Point = { x: 0, y: 0 }
  /** Pixels since the last message to the server. */
  private unreported = 0
  /** Frames since the last footprint. */
  private framesSinceStep = 0

  constructor(
    private readonly info: SceneMovableInfo,
    private readonly onArrived: () => void,
    private readonly sceneInfo: SceneInfo,
  ) {}

  /** For the own role, which reports its position to the server. */
  setMessageSender(sender: SceneMessageSender) {
    this.messageSender = sender
  }

  /** Replaces the previous walk. Arrives at once if the object is already there. */
  startPath(path: Path) {
    const { position } = this
    position.x = this.info.scenePos.x
    position.y = this.info.scenePos.y
    this.path = path
    this.firstPlace = isPointEqualRound(position, path[0]) ? 1 : 0
    this.place = this.firstPlace - 1
    if (this.walkToNextPoint()) app.ticker.addRenderCallback(this.walk, this)
    else this.complete()
  }
  /** Stops at once, without callbacks or messages. */
  stopMove() {
    if (!this.path) return
    this.path = undefined
    app.ticker.removeRenderCallback(this.walk, this)
  }
  getWayAhead(distance: number) {
    const way: Point[] = []
    let from = this.info.scenePos
    let left = distance
    for (const to of this.path?.slice(this.place) ?? []) {
      const length = getPointDistance(from, to)
      if (length > left) return [...way, DIRECTTYPE.getPointAtAngle(from, getPointAngle(from, to), left)]
      way.push({ ...to })
      left -= length
      from = to
    }
    return way
  }
  private complete() {
    this.stopMove()
    this.onArrived.call(this.info)
  }
  dispose() {
    this.stopMove()
  }

  /** Returns false after the last point. */
  private walkToNextPoint() {
    const { info, position } = this
    const target = this.path?.[this.place + 1]
    if (!target) return false
    this.place++
    if (!isPointEqual(position, target)) {
      info.setFaceDirection(DIRECTTYPE.getDirection(position, target))
      info.moveAngle = getPointAngle(position, target)
    }
    this.report()
    return true
  }

  private walk(seconds: number) {
    const { info, path } = this
    if (!info.canContinue()) return
    const frames = Math.min(seconds / app.ticker.secondsPerFrame, MAX_FRAMES)
    const hasArrived = this.advance(info.speed * frames)
    info.setScenePos(this.position)
    // A listener may have started another walk.
    if (this.path !== path) return
    this.countSteps(frames)
    if (hasArrived) this.complete()
  }

  /**
   * Starts from the object's current position, because the server may have moved it. Returns true at the end of the
   * path.
   */
  private advance(distance: number) {
    const { position } = this
    const { scenePos } = this.info
    const target = this.path?.[this.place] ?? scenePos
    const dx = target.x - scenePos.x
    const dy = target.y - scenePos.y
    const left = Math.sqrt(dx * dx + dy * dy)
    if (left <= distance) {
      position.x = target.x
      position.y = target.y
      if (this.walkToNextPoint()) return false
      this.report()
      return true
    }
    position.x = scenePos.x + (dx * distance) / left
    position.y = scenePos.y + (dy * distance) / left
    this.unreported += distance
    if (this.unreported >= gameData.CELL_SIZE) this.report()
    return false
  }
  private report() {
    this.unreported = 0
    this.messageSender?.sendMovePos(this.position.x, this.position.y, this.place - this.firstPlace)
  }

  private countSteps(frames: number) {
    this.framesSinceStep += frames
    if (this.framesSinceStep < (this.messageSender ? OWN_FOOTPRINT_INTERVAL : FOOTPRINT_INTERVAL)) return
    this.framesSinceStep = 0
    leaveFootprint(this.info, this.sceneInfo)
  }
}
