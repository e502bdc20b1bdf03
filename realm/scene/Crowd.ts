import { REGION_HEIGHT, REGION_WIDTH } from '../../src/data/world/mapMeasures'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'

type Place = Readonly<Point>

/** A role whose player sees what happens around it. */
interface Watcher extends Place {
  readonly player: Player | undefined
}

/** How players are told about objects of one kind. */
export interface Kind<T> {
  show(player: Player, objects: readonly T[]): void
  hide(player: Player, objects: readonly T[]): void
}

/** More regions than any map has in a row. */
const ROW = 1000
export const regionOf = ({ x, y }: Place) => Math.floor(y / REGION_HEIGHT) * ROW + Math.floor(x / REGION_WIDTH)
/** Offsets of a region and its neighbours. */
const around = [-ROW - 1, -ROW, -ROW + 1, -1, 0, 1, ROW - 1, ROW, ROW + 1]

/** Whether the second place is visible from the first. */
export const isInSight = (from: Place, to: Place) => around.includes(regionOf(to) - regionOf(from))

/** All objects of one kind on a map, by region, so that objects far from all players cost nothing. */
export class Crowd<T extends Point> {
  private readonly regions = new Map<number, Set<T>>()

  constructor(
    private readonly watchers: ReadonlySet<Watcher>,
    private readonly kind: Kind<T>,
  ) {}

  has(object: T) {
    return this.regions.get(regionOf(object))?.has(object) ?? false
  }
  *[Symbol.iterator]() {
    for (const region of this.regions.values()) yield* region
  }
  /** Returns the objects that are visible from a place. */
  near(place: Place) {
    const here = regionOf(place)
    return around.flatMap((step) => [...(this.regions.get(here + step) ?? [])])
  }
  isSeen(object: T) {
    return [...this.watchers].some((watcher) => isInSight(watcher, object))
  }
  /** Returns the objects that any player can see. */
  seen() {
    return new Set([...this.watchers].flatMap((watcher) => this.near(watcher)))
  }

  add(object: T) {
    this.put(object)
    for (const watcher of this.watchers) if (isInSight(watcher, object)) this.show(watcher, [object])
  }
  /** Returns whether the object was on the map. */
  remove(object: T) {
    if (!this.take(object)) return false
    for (const watcher of this.watchers) if (isInSight(watcher, object)) this.hide(watcher, [object])
    return true
  }
  /** Shows or hides the object for players whose view has changed. The others already know where it is going. */
  move(object: T, { x, y }: Place) {
    const before = { x: object.x, y: object.y }
    if (regionOf(before) === regionOf({ x, y })) {
      object.x = x
      object.y = y
      return
    }
    this.take(object)
    object.x = x
    object.y = y
    this.put(object)
    for (const watcher of this.watchers) {
      if (Object.is(watcher, object)) continue
      const isSeen = isInSight(watcher, object)
      if (isSeen === isInSight(watcher, before)) continue
      if (isSeen) this.show(watcher, [object])
      else this.hide(watcher, [object])
    }
  }

  /** Shows a watcher the new objects after a move, or all visible objects without `before`. */
  look(watcher: Watcher, before?: Place) {
    const others = this.near(watcher).filter((object) => !Object.is(object, watcher))
    this.show(watcher, before ? others.filter((object) => !isInSight(before, object)) : others)
  }
  /** Hides the objects that the watcher can no longer see. */
  forget(watcher: Watcher, before: Place) {
    const gone = this.near(before).filter((object) => !isInSight(watcher, object))
    this.hide(watcher, gone)
  }

  private show({ player }: Watcher, objects: readonly T[]) {
    if (player && objects.length) this.kind.show(player, objects)
  }
  private hide({ player }: Watcher, objects: readonly T[]) {
    if (player && objects.length) this.kind.hide(player, objects)
  }
  private put(object: T) {
    const id = regionOf(object)
    const region = this.regions.get(id) ?? new Set()
    this.regions.set(id, region.add(object))
  }
  private take(object: T) {
    return this.regions.get(regionOf(object))?.delete(object) ?? false
  }
}
