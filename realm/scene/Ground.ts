import { readFileSync } from 'node:fs'
import { getPointDistance } from '../../src/core/utils/points'
import { GridPathFinder } from '../../src/data/world/GridPathFinder'
import { readGridFile } from '../../src/data/world/gridFiles'
import { lineTouches } from '../../src/data/world/lineTouches'
import type { MapGridData } from '../../src/data/world/MapGridData'
import { CELL_SIZE } from '../../src/data/world/mapMeasures'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'

const FOLDER = 'dist/content/res/imgs/map/'
/**
 * Pixels. Clients cut corners. A path around a corner is at most this much longer; one around a wall is usually longer
 * still.
 */
const MAX_DETOUR = 100

/** Decides where roles can stand and walk, by the same rules as the client. */
export class Ground {
  private readonly finder = new GridPathFinder()

  constructor(readonly grid: MapGridData) {
    this.finder.loadData(grid.cells)
  }

  canStand({ x, y }: Readonly<Point>) {
    return this.grid.getCellAt(x, y).isStandable()
  }
  /** Whether roles can walk there. They can only jump over streams. */
  isGround({ x, y }: Readonly<Point>) {
    return this.grid.getCellAt(x, y).isWalkableGround()
  }
  /** Returns the place itself if it is walkable, or else the nearest walkable place. */
  nearest(place: Readonly<Point>): Point {
    const { width, height } = this.grid
    const x = Math.min(Math.max(0, place.x), width - 1)
    const y = Math.min(Math.max(0, place.y), height - 1)
    const isOpen = this.isGround({ x, y })
    return (isOpen ? undefined : this.finder.nearestWalkablePoint(x, y)) ?? { x, y }
  }
  /** Returns a path that ends `stopDistance` before the target, or nothing if there is none. */
  findPath(from: Readonly<Point>, to: Readonly<Point>, stopDistance = 0) {
    const path = this.finder.findPath(pointOf(from), pointOf(to))
    return path && this.finder.trimPath(path, stopDistance)
  }

  /** Whether a role can walk there without going around a wall. */
  isWalkable(from: Readonly<Point>, to: Readonly<Point>) {
    if (!this.canStand(to)) return false
    if (!lineTouches(cellOf(from), cellOf(to), this.isBlocked)) return true
    const way = this.findPath(from, to)
    return !!way && lengthOf([from, ...way]) <= getPointDistance(from, to) + MAX_DETOUR
  }
  private readonly isBlocked = (x: number, y: number) => this.finder.isBlocked(y, x)
}

/** Copies the point, because the path keeps it while the role moves on. */
const pointOf = ({ x, y }: Readonly<Point>): Point => ({ x, y })
const cellOf = ({ x, y }: Readonly<Point>): Point => ({ x: Math.floor(x / CELL_SIZE), y: Math.floor(y / CELL_SIZE) })

const lengthOf = (path: readonly Readonly<Point>[]) =>
  path.reduce((sum, point, i) => sum + getPointDistance(path[i - 1] ?? point, point), 0)

/** Pixels. Positions are rounded and arrive a little late. */
const TOLERANCE = 10

/** Whether a place lies on a path. */
export const isOnWay = (path: readonly Readonly<Point>[], place: Readonly<Point>) =>
  path.some((to, i) => {
    const from = path[i - 1] ?? to
    return getPointDistance(from, place) + getPointDistance(place, to) <= getPointDistance(from, to) + TOLERANCE
  })

/** Grounds by grid file. Several maps may share one. */
const grounds = new Map<string, Ground>()

export function groundOf({ templates }: Realm, mapId: number) {
  const map = templates.mapTemplateList.getMapTemplate(mapId)
  if (!map) throw new RangeError(`There is no map ${mapId}`)
  const { gridFile, isOldMap } = map
  const ground = grounds.get(gridFile) ?? new Ground(readGridFile(readFileSync(`${FOLDER}${gridFile}.txt`), isOldMap))
  grounds.set(gridFile, ground)
  return ground
}
