import { TILE } from '../../src/data/world/MapGridData'
import { CELL_SIZE, TILE_SIZE } from '../../src/data/world/mapMeasures'
import { AreaType, GridType, SAFE_AREA } from '../../src/data/world/SceneMapValue'
import { footingOf } from '../art/lands/footing'
import { lands } from '../art/lands/lands'
import { cellSize } from '../art/lands/outlines'
import type { Land } from '../art/lands/terrain'
import { towns } from '../art/lands/towns'
import { wilds } from '../art/lands/wilds'
import type { Spot } from '../art/picture'
import { arrivals, banks, battlefields, type LandName, landOf, type Place, peaceful, places } from './places'
import { upTo } from './rows'

/** A circle with a number for the rules inside it. */
interface Area {
  middle: Spot
  radius: number
  type: number
}

const SHALLOWS = '≈'
const DEEP = '~'
/** How far from the line between two banks players can jump. */
const JUMP_REACH = 60

/** Returns the distance from a spot to the line between two others. */
export function distanceToLine({ x, y }: Spot, from: Spot, to: Spot) {
  const [right, down] = [to.x - from.x, to.y - from.y]
  const share = ((x - from.x) * right + (y - from.y) * down) / (right ** 2 + down ** 2 || 1)
  const nearest = Math.max(0, Math.min(1, share))
  return Math.hypot(x - from.x - right * nearest, y - from.y - down * nearest)
}

/** Returns the picture format of each tile, row by row. Tiles that fade into the background need transparency. */
export function tileMaskOf({ ground, fades }: Land) {
  const count = (signs = 0) => Math.ceil((signs * cellSize) / TILE_SIZE)
  const row = Array.from({ length: count(ground[0]?.length) }, (_, column) => (fades && !column ? TILE.png : TILE.jpg))
  return Array.from({ length: count(ground.length) }, () => row)
}

/** Returns the client's grid of a land. Cells that nobody can reach are closed. */
function gridOf(id: number, land: LandName, areas: readonly Area[]) {
  const { ground } = lands[land]
  const jumps = banks.filter((bank) => bank.land === land)
  const cells = footingOf(lands[land]).map((row, y) =>
    row.map((footing, x) => {
      const middle = { x: (x + 0.5) * CELL_SIZE, y: (y + 0.5) * CELL_SIZE }
      const isJump = footing.ground === DEEP && jumps.some(({ ends }) => distanceToLine(middle, ...ends) < JUMP_REACH)
      const areaType = isJump ? AreaType.jump : footing.ground === SHALLOWS ? AreaType.swim : 0
      const isWithin = (area: Area) => Math.hypot(middle.x - area.middle.x, middle.y - area.middle.y) < area.radius
      return {
        gridType: footing.isOpen ? (footing.isHidden ? GridType.masked : GridType.open) : GridType.blocked,
        areaType,
        otherType: areas.find(isWithin)?.type ?? 0,
      }
    }),
  )
  closeUnreachable(cells, arrivals[land])
  const [width, height] = [(ground[0]?.length ?? 0) * cellSize, ground.length * cellSize]
  return { id, width, height, cells, tileMask: tileMaskOf(lands[land]) }
}
export type Grid = ReturnType<typeof gridOf>

/** Closes all cells that cannot be reached from the start, so that a tap behind a wall leads to the wall. */
function closeUnreachable(cells: Grid['cells'], start: Spot) {
  const reached = new Set<Grid['cells'][0][0]>()
  const next = [[Math.floor(start.x / CELL_SIZE), Math.floor(start.y / CELL_SIZE)] as const]
  for (let at = next.pop(); at; at = next.pop()) {
    const [x, y] = at
    const cell = cells[y]?.[x]
    if (!cell || reached.has(cell) || (!cell.gridType && cell.areaType !== AreaType.jump)) continue
    reached.add(cell)
    next.push([x + 1, y], [x - 1, y], [x, y + 1], [x, y - 1])
  }
  for (const cell of cells.flat())
    if (!reached.has(cell)) Object.assign(cell, { gridType: GridType.blocked, areaType: 0 })
}

// Safe areas and strongholds that can be taken

const HAVEN_RADIUS = 300
const STRONGHOLD_RADIUS = 220
const circles = (land: LandName, digits: readonly number[], radius: number, typeOf: (i: number) => number): Area[] =>
  digits.flatMap((digit, i) => {
    const middle = lands[land].spots[digit]
    return middle ? { middle, radius, type: typeOf(i) } : []
  })
const safe = () => SAFE_AREA
/** Towns, arrival points in the wild and the camps in battles are safe. */
function areasOf(land: LandName) {
  if (peaceful.includes(land)) return circles(land, [0], Number.POSITIVE_INFINITY, safe)
  if (battlefields.includes(land)) {
    const strongholds = land === 'strongholds' ? circles(land, upTo(9, 5), STRONGHOLD_RADIUS, (i) => i + 1) : []
    return [...circles(land, [1, 2], HAVEN_RADIUS, safe), ...strongholds]
  }
  return land in towns || land in wilds ? circles(land, [0], HAVEN_RADIUS, safe) : []
}

/** Returns all grids by their file names. Maps of the same land share a grid. */
export const grids = () => {
  const names = [...new Set((Object.keys(places) as Place[]).map(landOf))]
  return new Map(names.map((land, i) => [land as string, gridOf(i + 1, land, areasOf(land))]))
}
