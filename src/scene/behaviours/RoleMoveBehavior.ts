import { app, gameData } from '../../core/app'
import { getPointAngle, getPointDistance, isPointEqual, isPointEqualRound } from '../../core/utils/points'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from '../infos/SceneInfo'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import type { SceneMessageSender } from '../SceneMessageSender'
import { leaveFootprint } from './leaveFootprint'

/** After a stall the walk goes on from where it was, not from where it would have been. */
const MOST_FRAMES = 5
/** Pictures between two footprints. */
const FOOTPRINT_PACE = 35
const OWN_FOOTPRINT_PACE = 18

type Path = readonly Readonly<Point>[]

/** Walks an object along its way, point by point, as fast on every screen. */
export class RoleMoveBehavior {
  private messageSender: SceneMessageSender | undefined
  private path: Path | undefined
  /** The place in the path of the point that it walks to. */
  private place = 0
  /** Steps are counted for the server without the point where the walk began. */
  private firstPlace = 0
  private readonly position: Point = { x: 0, y: 0 }
  /** Pixels a frame, as the speed. */
  private readonly velocity: Point = { x: 0, y: 0 }
  private speed = 0
  private angle = 0
  /** Pixels of which the server has not heard. */
  private unreported = 0
  private steps = 0

  constructor(
    private readonly info: SceneMovableInfo,
    private readonly onArrived: () => void,
    private readonly sceneInfo: SceneInfo,
  ) {}

  /** For the own role: the server hears how far it has come. */
  setMessageSender(sender: SceneMessageSender) {
    this.messageSender = sender
  }

  /** Instead of the walk before. Whoever is there already has arrived at once. */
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
  /** At once, and without telling anybody. */
  stopMove() {
    if (!this.path) return
    this.path = undefined
    app.ticker.removeRenderCallback(this.walk, this)
  }
  private complete() {
    this.stopMove()
    this.onArrived.call(this.info)
  }
  dispose() {
    this.stopMove()
  }

  /** False behind the last. */
  private walkToNextPoint() {
    const target = this.path?.[this.place + 1]
    if (!target) return false
    this.place++
    this.turnTo(target)
    this.report()
    return true
  }
  private turnTo(target: Readonly<Point>) {
    if (!isPointEqual(this.position, target)) {
      this.angle = getPointAngle(this.position, target)
      this.info.setFaceDirection(DIRECTTYPE.getDirection(this.position, target))
      this.info.moveAngle = this.angle
    }
    this.setSpeed(this.info.speed)
  }
  private setSpeed(speed: number) {
    this.speed = speed
    this.velocity.x = Math.cos(this.angle) * speed
    this.velocity.y = Math.sin(this.angle) * speed
  }

  private walk(seconds: number) {
    const { info, path, position } = this
    if (!info.canGoOn()) return
    if (!isPointEqual(position, info.scenePos)) this.goOnFrom(info.scenePos)
    if (info.speed !== this.speed) this.setSpeed(info.speed)
    const hasArrived = this.advance(Math.min(seconds / app.ticker.secondsPerFrame, MOST_FRAMES))
    info.setScenePos(position)
    // Whoever heard of it may have sent the object elsewhere.
    if (this.path !== path) return
    this.countSteps()
    if (hasArrived) this.complete()
  }

  /** The server has put it somewhere else. */
  private goOnFrom({ x, y }: Readonly<Point>) {
    this.position.x = x
    this.position.y = y
    const target = this.path?.[this.place]
    if (target) this.turnTo(target)
  }

  /** True at the end of the way. */
  private advance(frames: number) {
    const { position, velocity } = this
    const target = this.path?.[this.place]
    const distance = this.speed * frames
    if (target && getPointDistance(position, target) < distance) {
      position.x = target.x
      position.y = target.y
      if (this.walkToNextPoint()) return false
      this.report()
      return true
    }
    position.x += velocity.x * frames
    position.y += velocity.y * frames
    this.unreported += distance
    if (this.unreported >= gameData.CELL_SIZE) this.report()
    return false
  }
  private report() {
    this.unreported = 0
    this.messageSender?.sendMovePos(this.position.x, this.position.y, this.place - this.firstPlace)
  }

  private countSteps() {
    this.steps++
    if (this.steps < (this.messageSender ? OWN_FOOTPRINT_PACE : FOOTPRINT_PACE)) return
    this.steps = 0
    leaveFootprint(this.info, this.sceneInfo)
  }
}
