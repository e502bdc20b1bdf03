import { expect, it } from 'vitest'
import { levelAfter, levelAfterBreakthrough } from './previewLevel'

/** Each level takes ten more; the table ends at 40, and 21 takes a breakthrough. */
const reach = (level: number) => (level > 40 || level === 21 ? undefined : level * 10)

it.each<[string, level: number, total: number, gains: number[], expected: number]>([
  ['nothing is used up', 3, 30, [], 4],
  ['it reaches beyond the next', 3, 30, [10, 25], 6],
  ['one brings more than eleven levels', 0, 0, [155], 11],
  ['another one follows', 0, 0, [155, 1], 15],
  ['a breakthrough comes first', 18, 180, [500, 500], 20],
  ['the table ends', 38, 380, [999], 40],
])('previews the level when %s', (_, level, total, gains, expected) => {
  expect(levelAfter(level, total, gains, reach)).toBe(expected)
})

it('goes on from a breakthrough with what the piece has gathered', () => {
  expect([levelAfterBreakthrough(20, 215, reach), levelAfterBreakthrough(20, 240, reach)]).toEqual([21, 24])
})
