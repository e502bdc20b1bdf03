import { random } from '../palette'
import { each, type Spot } from '../picture'

export const cellSize = 64

/** A spot of an outline, with the outward direction and the sign of the ground outside. */
export interface Edge extends Spot {
  out: Spot
  beyond: string
}
/** `undefined` for natural grounds, which are uneven and round. Built ones are straight, with square or cut corners. */
export type Style = 'square' | 'cut' | undefined

const sides = [
  [-1, 0],
  [0, 1],
  [1, 0],
  [0, -1],
] as const
/** Whether all four neighbours of a cell are inside, too. */
export const isAmong = (row: number, column: number, isInside: (row: number, column: number) => boolean) =>
  sides.every(([y, x]) => isInside(row + y, column + x))

const between = (a: Spot, b: Spot, part: number): Spot => ({ x: a.x + (b.x - a.x) * part, y: a.y + (b.y - a.y) * part })
const next = <T>(loop: T[], i: number) => loop[(i + 1) % loop.length] as T
const middles = (loop: Spot[]) => loop.map((spot, i) => between(spot, next(loop, i), 0.5))
const thirds = (loop: Spot[]) =>
  loop.flatMap((spot, i) => [0, 1 / 3, 2 / 3].map((part) => between(spot, next(loop, i), part)))
/** Moves a spot at random, but in the same way for all grounds that meet there. */
const uneven = ({ x, y }: Spot): Spot => {
  const chance = random(`${x}/${y}`)
  return { x: x + (chance() - 0.5) * 26, y: y + (chance() - 0.5) * 26 }
}
/** Returns a curve that touches all sides in their middles. */
const rounded = (loop: Spot[]) =>
  loop.flatMap((spot, i) => {
    const [from, to] = [between(loop.at(i - 1) as Spot, spot, 0.5), between(spot, next(loop, i), 0.5)]
    return [0, 0.25, 0.5, 0.75].map((part) => between(between(from, spot, part), between(spot, to, part), part))
  })

/** Returns the outlines of all accepted cells as closely spaced spots, including cells around the grid. */
export function outlines(
  rows: number,
  columns: number,
  style: Style,
  isInside: (row: number, column: number) => boolean,
): Spot[][] {
  const within = (row: number, column: number) =>
    row > -4 && row < rows + 3 && column > -4 && column < columns + 3 && isInside(row, column)
  const ways = new Map<string, [number, number][]>()
  for (let row = -3; row < rows + 3; row++) {
    for (let column = -3; column < columns + 3; column++) {
      if (!within(row, column)) continue
      const corner = (turn: number): [number, number] => [row + +(turn % 4 > 1), column + +((turn + 1) % 4 > 1)]
      sides.forEach(([y, x], turn) => {
        const from = `${corner(turn)}`
        if (!within(row + y, column + x)) ways.set(from, [...(ways.get(from) ?? []), corner(turn + 1)])
      })
    }
  }
  const loops: Spot[][] = []
  for (const start of ways.keys()) {
    const loop: Spot[] = []
    for (let at = ways.get(start)?.pop(); at; at = ways.get(`${at}`)?.pop())
      loop.push({ x: at[1] * cellSize, y: at[0] * cellSize })
    if (!loop.length) continue
    if (style) loops.push(thirds(style === 'cut' ? middles(loop) : loop))
    else loops.push(rounded(middles(loop).map(uneven)))
  }
  return loops
}

/** Rounds to whole pixels, which is exact enough and keeps the path short. */
export const pathOf = (loops: Spot[][], lower = 0) =>
  each(loops, (loop) => `M${loop.map(({ x, y }) => `${Math.round(x)} ${Math.round(y + lower)}`).join('L')}z`)

export const edgesOf = (loops: Spot[][], isNear: (spot: Spot) => boolean, signAt: (x: number, y: number) => string) =>
  loops.flatMap((loop) =>
    loop.flatMap((spot, i): Edge[] => {
      if (!isNear(spot)) return []
      const to = next(loop, i)
      const length = Math.hypot(to.x - spot.x, to.y - spot.y) || 1
      const out = { x: (to.y - spot.y) / length, y: (spot.x - to.x) / length }
      const middle = between(spot, to, 0.5)
      return [{ ...spot, out, beyond: signAt(middle.x + out.x * 24, middle.y + out.y * 24) }]
    }),
  )
