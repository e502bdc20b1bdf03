import { TILE_SIZE } from '../../../src/data/world/mapMeasures'
import { darker, hash, random } from '../palette'
import { across, around, brush, each, move, oval, type Picture, rect, rim, type Spot, wash } from '../picture'
import { type Ground, grounds } from './grounds'
import { litter } from './litter'
import { cellSize, edgesOf, isAmong, outlines, pathOf } from './outlines'
import { plants } from './plants'
import { type Soil, soils } from './soils'
import { type Chance, pick } from './thing'
import { flat, type Kind, things } from './things'

/** A map. Everything on it has a fixed place and fixed random numbers, so that its tiles meet without a seam. */
export interface Land {
  name: string
  soil: keyof typeof soils
  /** Rows of signs from `grounds`. Any other sign is bare soil. */
  ground: string[]
  things: { kind: Kind; x: number; y: number; size?: number }[]
  /** Places with room around them, by their digit in the grid. */
  spots: Record<string, Spot>
  /** If true, the left edge fades into the background. */
  fades?: boolean
}
/** Enlarges things to fit figures of 110 pixels. */
export const enlarged = 1.55

/** Returns the sign of a cell. Outside, a land continues like its border. */
const sign = ({ ground }: Land, row: number, column: number) => {
  const within = (index: number, length: number) => Math.max(0, Math.min(length - 1, index))
  const cells = ground[within(row, ground.length)] ?? ''
  return cells[within(column, cells.length)] ?? '.'
}
export const signAt = (land: Land, x: number, y: number) =>
  sign(land, Math.floor(y / cellSize), Math.floor(x / cellSize))

/** Whether a cell has a ground, or one that lies on top of it. */
const isOn = (land: Land, kind: string) => (row: number, column: number) => {
  const cell = sign(land, row, column)
  return cell === kind || !!grounds[kind]?.under?.includes(cell)
}
const known = new WeakMap<Land, Map<string, Spot[][]>>()
/** Returns the outlines of a ground, which are the same for all tiles. */
export function outlinesOf(land: Land, kind: string) {
  const { ground } = land
  const own = known.get(land) ?? new Map<string, Spot[][]>()
  known.set(land, own)
  const loops = own.get(kind) ?? outlines(ground.length, ground[0]?.length ?? 0, grounds[kind]?.style, isOn(land, kind))
  own.set(kind, loops)
  return loops
}

/** Selects the parts of a land that reach into a picture of it. */
const view = (land: Land, left: number, top: number, width: number, height: number) => ({
  isNear: ({ x, y }: Spot, margin: number, below = margin) =>
    x > left - margin && x < left + width + margin && y > top - margin && y < top + height + below,
  /** Calls `draw` for all cells whose drawings may reach into the picture. */
  cells: (size: number, reach: number, draw: (x: number, y: number, chance: Chance) => string) => {
    let drawing = ''
    for (let row = Math.floor((top - reach) / size); row * size < top + height + reach; row++) {
      for (let column = Math.floor((left - reach) / size); column * size < left + width + reach; column++)
        drawing += draw(column * size, row * size, random(`${land.name}${size}:${row}:${column}`))
    }
    return drawing
  },
})

const cut = (path: string, drawing: string) => {
  const id = `cut-${hash(path)}`
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${drawing}</g>`
}
/** Draws all cells of a ground: their sides, their cover and the plants along their edge. */
function lay(land: Land, kind: string, ground: Ground, { isNear, cells }: ReturnType<typeof view>): string {
  if (!land.ground.some((row) => row.includes(kind))) return ''
  const soil: Soil = soils[land.soil]
  const { style, isSoft, face, cover, reach = 40 } = ground
  const isInside = isOn(land, kind)
  const loops = outlinesOf(land, kind)
  const edges = edgesOf(
    loops,
    (spot) => isNear(spot, 180),
    (x, y) => signAt(land, x, y),
  )
  const path = pathOf(loops)
  const base = ground.paint(soil)
  const high = ground.high?.(soil) ?? 0
  const deep = ground.deep?.(soil) ?? 0
  const layers = ground.side?.(soil) ?? []

  /** From the lowest layer up. The sides of sunken ground face the other way. */
  const side = (draw: (low: number, paint: string) => string, turn: 1 | -1) =>
    each([...layers].reverse(), (paint, i) => draw((high + deep) * (1 - i / layers.length), paint)) +
    each(face ? edges : [], (edge) => {
      const out = { x: edge.out.x, y: edge.out.y * turn }
      return face?.({ ...edge, out }, random(`${edge.x}/${edge.y}`), high + deep, layers[0] ?? '') ?? ''
    })
  const raised = (low: number, paint: string) => move(0, low, wash(path, paint, rim(darker(paint, 0.45), 1.6, 0.8)))
  const sunken = (low: number, paint: string) =>
    wash(path + pathOf(loops, low), paint, `fill-rule="evenodd" ${rim(darker(paint, 0.4), 1.6, 0.6)}`)
  const shade = move(8, high + 6, wash(path, '#2c343038', rim('#2c3430', 14, 0.14)))

  const shore = each(ground.shore?.(soil) ?? [], ([paint, wide, opacity]) => brush(path, paint, wide, opacity))
  const covered = cells(cellSize, reach, (x, y, chance) => {
    const row = y / cellSize
    const column = x / cellSize
    const isOutside = !isInside(row, column) && isAmong(row, column, (...cell) => !isInside(...cell))
    return !cover || isOutside ? '' : cover(x, y, chance, soil)
  })
  return (
    (high ? shade + side(raised, 1) : style || isSoft ? '' : brush(path, darker(base, 0.12), 16, 0.3)) +
    each(isSoft ? [30, 18] : [], (wide) => brush(path, base, wide, 0.25)) +
    wash(path, base, isSoft ? '' : rim(darker(base, 0.45), 2.4, 0.5)) +
    cut(path, shore + covered + (deep ? side(sunken, -1) : '')) +
    (ground.rim?.(edges, soil) ?? '')
  )
}

/** Fades the first 256 pixels from the left. The mask shows white and hides black parts. */
function faded(top: number, height: number, drawing: string): string {
  const band = (x: number, width: number, paint: string) => rect(x, top, width, height, 0, paint)
  const mask = band(0, 256, across('#000000', '#ffffff')) + band(254, 1e4, '#ffffff')
  return `<mask id="fade" maskUnits="userSpaceOnUse" x="0" y="${top}" width="1e4" height="${height}">${mask}</mask><g mask="url(#fade)">${drawing}</g>`
}

/** Draws all things on a land, without the ground. */
export function standing({ name, soil, things: all }: Pick<Land, 'name' | 'soil' | 'things'>) {
  const scale = soil === 'paper' ? 0.72 : enlarged
  const depth = ({ kind, y }: Land['things'][0]) => (flat.includes(kind) ? y - 1e5 : y)
  return each(
    all.toSorted((a, b) => depth(a) - depth(b)),
    ({ kind, x, y, size = 1 }) => move(x, y, things[kind](random(`${name}${x}|${y}`)), size * scale),
  )
}

export function painting(land: Land, left: number, top: number, width: number, height: number): Picture {
  const soil: Soil = soils[land.soil]
  const seen = view(land, left, top, width, height)
  const patches = seen.cells(256, 300, (x, y, chance) => {
    const tone = pick(chance, soil.tones)
    const rx = Math.round(150 + chance() * 140)
    const ry = Math.round(90 + chance() * 90)
    return oval(x + chance() * 256, y + chance() * 256, rx, ry, around(`${tone}b0`, `${tone}70`, `${tone}00`))
  })
  const lying = seen.cells(cellSize, 60, (x, y, chance) => {
    const isSoil = (row: number, column: number) => !(sign(land, row, column) in grounds)
    const row = y / cellSize
    const column = x / cellSize
    const isFree = isSoil(row, column) && isAmong(row, column, isSoil)
    return isFree ? litter[pick(chance, soil.litter)](x, y, chance, soil) : ''
  })
  const near = land.things.filter((thing) =>
    thing.kind in plants ? seen.isNear(thing, 150, 370) : seen.isNear(thing, 330, 560),
  )
  const drawn =
    rect(left, top, width, height, 0, soil.base) +
    patches +
    lying +
    each(Object.entries(grounds), ([kind, ground]) => lay(land, kind, ground, seen)) +
    standing({ ...land, things: near }) +
    seen.cells(TILE_SIZE, 400, (x, y, chance) => soil.air?.(x, y, chance) ?? '')
  return { width, height, body: move(-left, -top, land.fades ? faded(top, height, drawn) : drawn) }
}

/** Draws a tile. Rows and columns count from the top left. */
export const tile = (land: Land, row: number, column: number) =>
  painting(land, column * TILE_SIZE, row * TILE_SIZE, TILE_SIZE, TILE_SIZE)
