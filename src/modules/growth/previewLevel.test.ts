import { expect, it } from 'vitest'
import { levelAfter, levelAfterBreakthrough } from './previewLevel'

/** Each level takes ten more. The table ends at 40, and 21 requires a breakthrough. */
const reach = (level: number) => (level > 40 || level === 21 ? undefined : level * 10)

it.each<[string, level: number, total: number, gains: number[], expected: number]>([
  ['there is no material', 3, 30, [], 4],
  ['the material is enough for several levels', 3, 30, [10, 25], 6],
  ['one piece would bring more than eleven levels', 0, 0, [155], 11],
  ['another piece follows', 0, 0, [155, 1], 15],
  ['a breakthrough comes first', 18, 180, [500, 500], 20],
  ['the table ends', 38, 380, [999], 40],
])('previews the level when %s', (_, level, total, gains, expected) => {
  expect(levelAfter(level, total, gains, reach)).toBe(expected)
})

it('adds the gathered experience after a breakthrough', () => {
  expect([levelAfterBreakthrough(20, 215, reach), levelAfterBreakthrough(20, 240, reach)]).toEqual([21, 24])
})
