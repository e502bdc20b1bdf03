import { getPointDistance } from '../../src/core/utils/points'
import { RoleMoveAnswer } from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Fighter } from './Fighter'
import type { SceneRole } from './SceneRole'
import { TimedWalk } from './TimedWalk'

/** Moves a fighter that no client controls. */
export class Walker {
  private way: TimedWalk | undefined
  /** Its position after the last step. */
  private place: Readonly<Point> = { x: 0, y: 0 }

  constructor(
    private readonly owner: Fighter,
    private readonly move: (place: Readonly<Point>) => void,
    /** Called when a walk starts or ends early. */
    private readonly send: () => void,
  ) {}

  get isWalking() {
    return this.way !== undefined
  }
  /** The remaining points of the walk. */
  get path() {
    return this.way?.points.slice(this.way.passedAt(this.now) + 1) ?? []
  }
  private get now() {
    return this.owner.scene.realm.now()
  }

  /** Call this regularly. */
  step(now: number) {
    const { x, y } = this.owner
    // If it was pushed away, the walk has ended.
    if (x !== this.place.x || y !== this.place.y) this.way = undefined
    if (!this.way) return
    this.place = this.way.at(now)
    this.move(this.place)
    if (this.way.isOverAt(now)) this.way = undefined
  }
  /** Starts a walk. `speed` is in pixels per frame. */
  walkTo(to: Readonly<Point>, speed: number, stopDistance = 0) {
    const { x, y, scene } = this.owner
    const [, ...points] = scene.ground.findPath({ x, y }, to, stopDistance) ?? []
    if (!points.length) return
    this.place = { x, y }
    this.way = new TimedWalk([this.place, ...points], speed, this.now)
    this.send()
  }
  /** Walks towards a moving target until it is within `distance`. Returns whether it has arrived. */
  follow(target: Readonly<Point>, speed: number, distance: number) {
    if (getPointDistance(this.owner, target) <= distance) {
      this.stop()
      return true
    }
    const isOnTheWay = this.way?.end && getPointDistance(this.way.end, target) <= distance
    if (!isOnTheWay) this.walkTo(target, speed, distance / 2)
    return false
  }
  stop() {
    if (!this.way) return
    this.way = undefined
    this.send()
  }
}

/**
 * The legs of a role without a player. They keep its walk up to date, so that players who arrive later see the rest of
 * it.
 */
export function walkerOf(sceneRole: SceneRole) {
  const note = () => {
    sceneRole.walk = { walkedIndex: 0, points: [{ x: sceneRole.x, y: sceneRole.y }, ...walker.path] }
  }
  const move = (place: Readonly<Point>) => {
    note()
    sceneRole.scene.move(sceneRole, place)
  }
  const send = () => {
    note()
    sceneRole.send(RoleMoveAnswer, { roleId: sceneRole.id, walk: sceneRole.walk })
  }
  const walker: Walker = new Walker(sceneRole, move, send)
  return walker
}
