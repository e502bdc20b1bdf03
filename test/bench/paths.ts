import { readFileSync } from 'node:fs'
import { random } from '../../content/art/palette'
import { filesIn } from '../../content/IncrementalBuild'
import { GridPathFinder } from '../../src/data/world/GridPathFinder'
import { readGridFile } from '../../src/data/world/gridFiles'
import { CELL_SIZE } from '../../src/data/world/mapMeasures'
import type { MapCell } from '../../src/data/world/SceneMapValue'
import type { Point } from '../../src/platform/engine/EngineNode'
import { type Figure, ratioOf, timeOf } from './figures'

type MapCells = readonly (readonly MapCell[])[]

const PATHS = 100
const ROUNDS = 51

export function measurePaths(): Figure[] {
  const cells = largestGround()
  const finder = new GridPathFinder()
  finder.loadData(cells)
  const chance = random('paths')
  const anywhere = (): Point => ({
    x: chance() * (cells[0]?.length ?? 0) * CELL_SIZE,
    y: chance() * cells.length * CELL_SIZE,
  })
  const ways: [Point, Point][] = []
  while (ways.length < PATHS) {
    const path = finder.findPath(anywhere(), anywhere()) ?? []
    if (path.length > 1) ways.push([path[0] as Point, path.at(-1) as Point])
  }
  const flood = breadthFirst(cells)
  const times = Array.from({ length: ROUNDS }, () => {
    const own = timeOf(() => ways.map(([from, to]) => finder.findPath(from, to)))
    return [own, timeOf(() => ways.map(([from, to]) => flood(from, to)))] as const
  })
  const name = 'A hundred paths across the largest map, times a breadth-first search'
  return [{ name, value: ratioOf(times), most: 1 }]
}

function largestGround() {
  const files = filesIn('dist/content/res/imgs/map', '.txt')
  const grounds = files.map((file) => readGridFile(readFileSync(file), false).cells)
  const sizeOf = (cells: MapCells) => cells.length * (cells[0]?.length ?? 0)
  return grounds.reduce((one, other) => (sizeOf(other) > sizeOf(one) ? other : one))
}

/** A simple breadth-first search over flat arrays, for comparison. */
function breadthFirst(cells: MapCells) {
  const columns = (cells[0]?.length ?? 0) + 2
  const isOpen = new Uint8Array(columns * (cells.length + 2))
  const indexOf = ({ x, y }: Point) => (Math.floor(y / CELL_SIZE) + 1) * columns + Math.floor(x / CELL_SIZE) + 1
  for (const [y, row] of cells.entries()) {
    for (const [x, cell] of row.entries()) isOpen[(y + 1) * columns + x + 1] = Number(cell.isStandable())
  }
  const parents = new Int32Array(isOpen.length)
  const queue = new Int32Array(isOpen.length)
  return (from: Point, to: Point) => {
    const [start, end] = [indexOf(from), indexOf(to)]
    parents.fill(0)
    parents[start] = -1
    queue[0] = start
    let known = 1
    for (let next = 0; next < known && !parents[end]; next++) {
      const current = queue[next] as number
      for (let down = -columns; down <= columns; down += columns) {
        for (let across = -1; across <= 1; across++) {
          const at = current + down + across
          if (parents[at] || !isOpen[at]) continue
          if (down && across && !(isOpen[current + down] && isOpen[current + across])) continue
          parents[at] = current
          queue[known++] = at
        }
      }
    }
    const path: number[] = []
    for (let at = end; at > 0; at = parents[at] as number) path.push(at)
    return path
  }
}
