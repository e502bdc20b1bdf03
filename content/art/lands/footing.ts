import { CELL_SIZE } from '../../../src/data/world/mapMeasures'
import type { Spot } from '../picture'
import { feet, tall } from './feet'
import { cellSize } from './outlines'
import { groundAt } from './relief'
import { enlarged, type Land, signAt } from './terrain'

/** A cell of the client's grid, which is finer than that of the land. The middle of the cell decides. */
interface Footing {
  /** If true, players can stand there: the cell is not on the side of a rock, at a drop, or at the foot of a thing. */
  isOpen: boolean
  /** If true, something hides those who stand there, so figures should show through. */
  isHidden: boolean
  /** The sign of the visible ground. `undefined` on the side of a height. */
  ground: string | undefined
}

/** Water, heights, walls, and thick woods. */
const barred = '~_^%$; '
const isHigh = (ground = '') => '+*'.includes(ground)
/** Nobody can come nearer to a drop. This near to a bridge, the uneven edge of the water counts as land. */
const BRINK = 24
const sides = [
  [-BRINK, 0],
  [BRINK, 0],
  [0, -BRINK],
  [0, BRINK],
] as const

function footingAt(land: Land, x: number, y: number): Footing {
  const ground = groundAt(land, x, y)
  const near = (look: typeof groundAt) => sides.map(([right, down]) => look(land, x + right, y + down))
  const isAshore = ground === '~' && signAt(land, x, y) !== '~' && near(signAt).includes('-')
  const isDrop = () => near(groundAt).some((sign) => sign !== ':' && isHigh(sign) !== isHigh(ground))
  const isBarred = ground === undefined || barred.includes(ground) || (ground !== ':' && isDrop())
  return { isOpen: isAshore || !isBarred, isHidden: false, ground }
}

/**
 * Returns the range of cells whose middles are between two places. Thin things get the cells that they cross, so that
 * walls have no holes.
 */
function cellsBetween(from: number, to: number) {
  const spare = Math.max(0, CELL_SIZE - (to - from)) / 2
  const cellFrom = (place: number) => Math.max(0, Math.ceil(place / CELL_SIZE - 0.5))
  return [cellFrom(from - spare), cellFrom(to + spare)] as const
}

const known = new WeakMap<Land, Footing[][]>()
/** Returns the cells of a land, row by row. */
export function footingOf(land: Land) {
  const cells = known.get(land) ?? findFooting(land)
  known.set(land, cells)
  return cells
}
function findFooting(land: Land) {
  const middles = (signs: number) =>
    Array.from({ length: Math.ceil((signs * cellSize) / CELL_SIZE) }, (_, i) => (i + 0.5) * CELL_SIZE)
  const columns = middles(land.ground[0]?.length ?? 0)
  const cells = middles(land.ground.length).map((y) => columns.map((x) => footingAt(land, x, y)))
  const within = (left: number, right: number, top: number, bottom: number) =>
    cells.slice(...cellsBetween(top, bottom)).flatMap((row) => row.slice(...cellsBetween(left, right)))

  for (const { kind, x, y, size = 1 } of land.things) {
    const scale = size * enlarged
    const around = (left: number, right: number, up: number, down: number) =>
      within(x + left * scale, x + right * scale, y - up * scale, y + down * scale)
    const [width, depth, passage = 0] = feet[kind] ?? [0, 0]
    if (width) {
      const half = width / 2
      const gap = passage / 2
      const foot = gap
        ? [...around(-half, -gap, depth, 4), ...around(gap, half, depth, 4)]
        : around(-half, half, depth, 4)
      for (const cell of foot) cell.isOpen = false
    }
    const [wide, high, upper = wide] = tall[kind] ?? [0, 0]
    const behind = [...around(-wide / 2, wide / 2, high / 2, 0), ...around(-upper / 2, upper / 2, high, -high / 2)]
    if (wide) for (const cell of behind) cell.isHidden = true
  }
  return cells
}

const cellAt = (land: Land, { x, y }: Spot) => footingOf(land)[Math.floor(y / CELL_SIZE)]?.[Math.floor(x / CELL_SIZE)]
/** Whether somebody can stand at a place. */
export const isOpen = (land: Land, place: Spot) => !!cellAt(land, place)?.isOpen
/** Whether somebody who stands there is visible. */
export const isInView = (land: Land, place: Spot) => isOpen(land, place) && !cellAt(land, place)?.isHidden
