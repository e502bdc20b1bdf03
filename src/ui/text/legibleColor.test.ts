import { expect, test } from 'vitest'
import { COLORTYPE } from '../../data/types/ColorType'
import { contrast, legibleColor } from './legibleColor'

const palette = Object.entries(COLORTYPE).flatMap(([name, color]) =>
  typeof color === 'number' ? [[name, color] as const] : [],
)
/** Colors in texts of the server and of the tables. */
const others = [0x00ff00, 0xff0000, 0x0da126, 0xea6e00, 0x009700, 0x000000, 0xffffff]
const colors = [...palette, ...others.map((color) => [color.toString(16).padStart(6, '0'), color] as const)]

test.each<[ground: string, color: number, textColor: number, enough: number]>([
  ['paper', 0xefe0be, COLORTYPE.system, 4.5],
  ['the foot of a board', 0xecdbb8, COLORTYPE.system, 4.5],
  ['a plate on paper', 0xe6d0a4, COLORTYPE.textBrown, 4.5],
  // Titles are 24 points high, so they need less contrast.
  ['a gold band', 0xe1c58d, COLORTYPE.brown, 3],
  ['a tip', 0x291c18, COLORTYPE.grayBrown, 4.5],
  ['a dark field', 0x493329, COLORTYPE.white, 4.5],
])('all colors are readable on %s', (_, ground, textColor, enough) => {
  const faint = colors.filter(([, color]) => contrast(legibleColor(color, textColor), ground) < enough)
  expect(faint.map(([name]) => name)).toEqual([])
})

test('colors that are readable already do not change', () => {
  expect(contrast(0x000000, 0xffffff)).toBeCloseTo(21)
  expect(legibleColor(COLORTYPE.textBrown, COLORTYPE.system)).toBe(COLORTYPE.textBrown)
  expect(legibleColor(COLORTYPE.drakYellow, COLORTYPE.white)).toBe(COLORTYPE.drakYellow)
  const green = legibleColor(COLORTYPE.green, COLORTYPE.system)
  expect(legibleColor(green, COLORTYPE.system)).toBe(green)
})
