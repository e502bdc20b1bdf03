import { GridPathFinder } from '../../src/data/world/GridPathFinder'
import { CELL_SIZE } from '../../src/data/world/mapMeasures'
import { GridType, SceneMapValue } from '../../src/data/world/SceneMapValue'
import { lands } from '../art/lands/lands'
import type { Spot } from '../art/picture'
import type { Grid } from './grids'
import { arrivals, battlefields, gates, landOf, type Place, places } from './places'

/** Where roles appear on a map. */
export interface Arrival extends Spot {
  /** Where roles arrive through a gate, by the map that they come from. */
  from: Record<number, Spot>
  /** The camps of the two sides in a battle. Empty on maps without camps. */
  camps: Spot[]
}
/** By map. */
export type Arrivals = Record<number, Arrival>

/** Gates take in players who come nearer than 150. */
const CLEAR_OF_GATES = 200
const STEP = 20

/** Returns the places where roles arrive on each map. For the practice server, which only reads the built content. */
export function findArrivals(grids: ReadonlyMap<string, Grid>): Arrivals {
  const finder = new GridPathFinder()
  const arrivalOn = (place: Place): Arrival => {
    const land = landOf(place)
    const rest = arrivals[land]
    const own = gates.filter(({ mapId }) => mapId === places[place])
    const cells = grids.get(land)?.cells ?? []
    const isClear = ({ x, y }: Spot) =>
      cells[Math.floor(y / CELL_SIZE)]?.[Math.floor(x / CELL_SIZE)]?.gridType === GridType.open &&
      own.every(({ pos }) => Math.hypot(pos.x - x, pos.y - y) >= CLEAR_OF_GATES)
    finder.loadData(cells.map((row) => row.map((cell) => new SceneMapValue(cell))))
    // Nobody arrives through a hidden way.
    const inwards = own
      .filter(({ isHidden }) => !isHidden)
      .map(({ targetMapId, pos }) => {
        const way = spotsAlong(finder.findPath(pos, rest))
        return [targetMapId, way.find(isClear) ?? rest]
      })
    const { 1: one, 2: other } = lands[land].spots
    const camps = battlefields.includes(land) && one && other ? [one, other] : []
    return { ...rest, from: Object.fromEntries(inwards), camps }
  }
  return Object.fromEntries((Object.keys(places) as Place[]).map((place) => [places[place], arrivalOn(place)]))
}

/** Returns many places along a path, from its start to its end. */
const spotsAlong = (path: readonly Spot[] = []): Spot[] =>
  path.slice(1).flatMap((to, i) => {
    const from = path[i] ?? to
    const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STEP)
    const between = (a: number, b: number, step: number) => Math.round(a + ((b - a) * step) / steps)
    return Array.from({ length: steps }, (_, k) => ({ x: between(from.x, to.x, k), y: between(from.y, to.y, k) }))
  })
