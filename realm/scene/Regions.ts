import { REGION_HEIGHT, REGION_WIDTH } from '../../src/data/world/mapMeasures'
import type { Point } from '../../src/platform/engine/EngineNode'

/** More regions than any map has in a row. */
const ROW = 1000
const regionOf = ({ x, y }: Readonly<Point>) => Math.floor(y / REGION_HEIGHT) * ROW + Math.floor(x / REGION_WIDTH)
/** Offsets of a region and its neighbours. */
const around = [-ROW - 1, -ROW, -ROW + 1, -1, 0, 1, ROW - 1, ROW, ROW + 1]

/** Objects on a map by region, so that those far away cost nothing. */
export class Regions<T extends Readonly<Point>> {
  private readonly regions = new Map<number, Set<T>>()
  /** The region of each object. */
  private readonly homes = new Map<T, number>()

  has(object: T) {
    return this.homes.has(object)
  }
  [Symbol.iterator]() {
    return this.homes.keys()
  }
  /** Adds an object. Call this again when it has moved. Returns whether its region has changed. */
  put(object: T) {
    const home = regionOf(object)
    const before = this.homes.get(object)
    if (before === home) return false
    if (before !== undefined) this.regions.get(before)?.delete(object)
    this.homes.set(object, home)
    const region = this.regions.get(home) ?? new Set()
    this.regions.set(home, region.add(object))
    return true
  }
  /** Returns whether the object was there. */
  delete(object: T) {
    const home = this.homes.get(object)
    if (home === undefined) return false
    this.regions.get(home)?.delete(object)
    return this.homes.delete(object)
  }

  /** Returns the objects that are visible from a place, or only those that are not visible from `other`. */
  near(place: Readonly<Point>, other?: Readonly<Point>) {
    const here = regionOf(place)
    const there = other && regionOf(other)
    const objects: T[] = []
    for (const step of around) {
      if (there !== undefined && around.includes(here + step - there)) continue
      for (const object of this.regions.get(here + step) ?? []) objects.push(object)
    }
    return objects
  }
  /** Returns the objects that are visible from any of these places. */
  nearAny(places: Regions<Readonly<Point>>) {
    const seen = new Set<number>()
    for (const [region, { size }] of places.regions) if (size) for (const step of around) seen.add(region + step)
    return [...seen].flatMap((region) => [...(this.regions.get(region) ?? [])])
  }
}
