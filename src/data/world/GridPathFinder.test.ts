import { describe, expect, it } from 'vitest'
import type { Point } from '../../platform/engine/EngineNode'
import { GridPathFinder } from './GridPathFinder'
import { lineTouches } from './lineTouches'
import { AreaType, GridType, SceneMapValue } from './SceneMapValue'

/** Signs: `#` is blocked, `~` a jump area, all else open ground. */
function finderOver(rows: readonly string[]) {
  const finder = new GridPathFinder()
  const cellOf = (sign: string) => {
    const gridType = sign === '.' ? GridType.open : GridType.blocked
    return new SceneMapValue({ gridType, areaType: sign === '~' ? AreaType.jump : 0, otherType: 0 })
  }
  finder.loadData(rows.map((row) => [...row].map(cellOf)))
  return finder
}
const centre = ([x, y]: readonly [number, number]): Point => ({ x: x * 40 + 20, y: y * 40 + 20 })
const cell = ({ x, y }: Point) => `${Math.floor(x / 40)},${Math.floor(y / 40)}`
const cells = (path: readonly Point[] | undefined) => path?.map(cell).join(' ')

describe('a way', () => {
  it.each<[string, string[], [number, number], [number, number], string | undefined]>([
    ['runs straight where nothing is in between', ['....', '....'], [0, 0], [3, 1], '0,0 3,1'],
    ['leads round a wall', ['.#.', '.#.', '...'], [0, 0], [2, 0], '0,0 0,2 2,2 2,0'],
    ['never squeezes between two corners', ['.#', '#.'], [0, 0], [1, 1], undefined],
    ['never cuts a corner', ['.#', '..'], [0, 0], [1, 1], '0,0 0,1 1,1'],
    ['stops before each cell that one jumps over', ['..~~~..'], [0, 0], [6, 0], '0,0 1,0 2,0 3,0 6,0'],
    ['to a wall ends above it', ['...', '.#.', '...'], [0, 2], [1, 1], '0,2 0,0'],
    ['to the middle of a jump ends beside it', ['.~.'], [2, 0], [1, 0], '2,0 0,0'],
    ['to beyond the edge ends at it', ['....'], [0, 0], [5, 0], '0,0 3,0'],
    ['from beyond the edge there is none', ['....'], [-1, 0], [3, 0], undefined],
    ['to nowhere there is none', ['~#'], [0, 0], [1, 0], undefined],
    ['leaves the wall that somebody stands in', ['#..'], [0, 0], [2, 0], '0,0 1,0 2,0'],
  ])('%s', (_, rows, from, to, path) => {
    expect(cells(finderOver(rows).findPath(centre(from), centre(to)))).toBe(path)
  })

  it('begins and ends at the very points, and within one cell is its end', () => {
    const finder = finderOver(['..'])
    const [start, near, end] = [
      { x: 1, y: 2 },
      { x: 3, y: 4 },
      { x: 79, y: 39 },
    ] as const
    expect(finder.findPath(start, end)).toEqual([start, end])
    expect(finder.findPath(start, near)).toEqual([near])
  })

  it('is looked for anew on another map', () => {
    const finder = finderOver(['...'])
    expect(cells(finder.findPath(centre([0, 0]), centre([2, 0])))).toBe('0,0 2,0')
    finder.loadData([])
    expect(finder.findPath(centre([0, 0]), centre([2, 0]))).toBeUndefined()
    expect(finder.nearestWalkablePoint(0, 0)).toBeUndefined()
  })

  it.each([
    ['stops short of its end', '0 60, 180 60', 60, 0, '0 60, 120 60'],
    ['goes to its end where one cannot walk before it', '0 60, 300 60', 60, 0, '0 60, 300 60'],
    ['ends at the turn from which it is near enough', '0 60, 120 60, 180 60', 60, 0, '0 60, 120 60'],
    ['ends aside', '0 60, 180 60', 60, 90, '0 60, 180 0'],
  ])('that is trimmed %s', (_, path, stopDistance, degrees, trimmed) => {
    const finder = finderOver(['.....~~~', '.....~~~'])
    const points = [...path.matchAll(/(\d+) (\d+)/g)].map(([, x, y]) => ({ x: Number(x), y: Number(y) }))
    const found = finder.trimPath(points, stopDistance, degrees)
    expect(found.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`).join(', ')).toBe(trimmed)
  })
})

it.each([
  [[3, 1], '0,0 1,0 1,1 2,1 3,1'],
  [[4, 1], '0,0 1,0 2,0 2,1 3,1 4,1'],
  [[2, 2], '0,0 1,1 0,1 1,0 2,2 1,2 2,1'],
  [[-1, -3], '-1,-3 -1,-2 0,-2 0,-1 0,0'],
])('a straight line to %j touches %s', ([x = 0, y = 0], touched) => {
  const seen: string[] = []
  lineTouches({ x: 0, y: 0 }, { x, y }, (...at) => seen.push(at.join()) < 0)
  expect(seen.join(' ')).toBe(touched)
})

describe('the control pad steers', () => {
  const open = ['.....', '.....', '.....', '.....', '.....']
  it.each([
    ['right', open, 20, '4,2'],
    ['right and up', open, 21, '4,0'],
    ['up', open, 90, '2,0'],
    ['down', open, -90, '2,4'],
    ['right and down', open, 339, '4,4'],
    ['as far as nothing is in the way', ['..#..', ...open.slice(1)], 90, '2,1'],
    ['aside when a wall is in front', ['.....', '..#..', ...open.slice(2)], 91, '1,1'],
    ['along a wall', ['.....', '.##..', ...open.slice(2)], 91, '1,2'],
    ['nowhere in a corner', ['.....', '.##..', '.#...', ...open.slice(3)], 91, undefined],
    ['beyond the edge', ['...'], 90, '2,-2'],
  ])('%s', (_, rows, degrees, to) => {
    const own = centre([2, rows.length > 1 ? 2 : 0])
    const point = finderOver(rows).findPointInDirection(own, degrees, 2)
    expect(point && cell(point)).toBe(to)
  })
})
