import { describe, expect, it } from 'vitest'
import type { Point } from '../../platform/engine/EngineNode'
import { GridPathFinder } from './GridPathFinder'
import { lineTouches } from './lineTouches'
import { AreaType, GridType, SceneMapValue } from './SceneMapValue'

/** `#` is blocked, `~` is a jump area, `.` is open ground. */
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

describe('a path', () => {
  it.each<[string, string[], [number, number], [number, number], string | undefined]>([
    ['is a straight line without obstacles', ['....', '....'], [0, 0], [3, 1], '0,0 3,1'],
    ['leads around a wall', ['.#.', '.#.', '...'], [0, 0], [2, 0], '0,0 0,2 2,2 2,0'],
    ['does not pass between two blocked corners', ['.#', '#.'], [0, 0], [1, 1], undefined],
    ['does not cut corners', ['.#', '..'], [0, 0], [1, 1], '0,0 0,1 1,1'],
    ['keeps the point before each jump cell', ['..~~~..'], [0, 0], [6, 0], '0,0 1,0 2,0 3,0 6,0'],
    ['to a wall ends at the nearest free cell, preferably above', ['...', '.#.', '...'], [0, 2], [1, 1], '0,2 0,0'],
    ['to a jump cell ends beside it', ['.~.'], [2, 0], [1, 0], '2,0 0,0'],
    ['to a point outside the map ends at the edge', ['....'], [0, 0], [5, 0], '0,0 3,0'],
    ['does not exist from outside the map', ['....'], [-1, 0], [3, 0], undefined],
    ['does not exist without walkable ground', ['~#'], [0, 0], [1, 0], undefined],
    ['can start inside a wall', ['#..'], [0, 0], [2, 0], '0,0 1,0 2,0'],
  ])('%s', (_, rows, from, to, path) => {
    expect(cells(finderOver(rows).findPath(centre(from), centre(to)))).toBe(path)
  })

  it('starts and ends at the exact points, and has only its end if both are in one cell', () => {
    const finder = finderOver(['..'])
    const start = { x: 1, y: 2 }
    const near = { x: 3, y: 4 }
    const end = { x: 79, y: 39 }
    expect(finder.findPath(start, end)).toEqual([start, end])
    expect(finder.findPath(start, near)).toEqual([near])
  })

  it('is calculated again after the map has changed', () => {
    const finder = finderOver(['...'])
    expect(cells(finder.findPath(centre([0, 0]), centre([2, 0])))).toBe('0,0 2,0')
    finder.loadData([])
    expect(finder.findPath(centre([0, 0]), centre([2, 0]))).toBeUndefined()
    expect(finder.nearestWalkablePoint(0, 0)).toBeUndefined()
  })

  it.each([
    ['stops short of its end', '0 60, 180 60', 60, 0, '0 60, 120 60'],
    ['keeps its end if the ground before it is not walkable', '0 60, 300 60', 60, 0, '0 60, 300 60'],
    ['ends at the last turn if that is close enough', '0 60, 120 60, 180 60', 60, 0, '0 60, 120 60'],
    ['can end beside its old end', '0 60, 180 60', 60, 90, '0 60, 180 0'],
  ])('after trimming %s', (_, path, stopDistance, degrees, trimmed) => {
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
    ['up to the next obstacle', ['..#..', ...open.slice(1)], 90, '2,1'],
    ['diagonally if a wall is ahead', ['.....', '..#..', ...open.slice(2)], 91, '1,1'],
    ['along a wall', ['.....', '.##..', ...open.slice(2)], 91, '1,2'],
    ['along a wall that it touches at an angle', ['.....', '.###.', ...open.slice(2)], 46, '3,2'],
    ['up to a gap between two corners', ['...#.', '....#', ...open.slice(2)], 45, '3,1'],
    ['past a gap between two corners', ['.....', '..#..', '...#.', ...open.slice(3)], 46, '1,1'],
    ['nowhere in a corner', ['.....', '.###.', '.#...', ...open.slice(3)], 91, undefined],
    ['even outside the map', ['...'], 90, '2,-2'],
  ])('%s', (_, rows, degrees, to) => {
    const own = centre([2, rows.length > 1 ? 2 : 0])
    const point = finderOver(rows).findPointInDirection(own, degrees, 2)
    expect(point && cell(point)).toBe(to)
  })
})
