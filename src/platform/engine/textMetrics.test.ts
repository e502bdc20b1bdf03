import { DOMAdapter } from 'pixi.js'
import { afterAll, expect, test, vi } from 'vitest'
import { breakLines, textWidth } from './textMetrics'

const SIZE = 20
/** A font in which all that must be measured is half as wide as high. */
const measureText = vi.fn((text: string) => ({ width: (text.length * SIZE) / 2 }))
const usual = DOMAdapter.get()
DOMAdapter.set({ ...usual, createCanvas: () => ({ getContext: () => ({ measureText }) }) as never })
afterAll(() => DOMAdapter.set(usual))

test.each<[text: string, used: number, lines: string[]]>([
  ['江湖路远，且行', 0, ['江湖路', '远，且行']],
  ['江湖，路远', 60, ['江', '湖，路远']],
  ['去 Mountain 1', 0, ['去 ', 'Mountain', ' 1']],
  ['abcdefghijk', 20, ['', 'abcdefgh', 'ijk']],
  ['一\n\n二', 40, ['一', '', '二']],
])('%j with %i points taken', (text, used, lines) => {
  expect(breakLines(text, SIZE, 80, used)).toEqual(lines)
})

test('a text of 20,000 different characters is laid out without asking the browser for each', () => {
  measureText.mockClear()
  const text = Array.from({ length: 20_000 }, (_, i) => String.fromCodePoint(0x3400 + i)).join('')
  expect(breakLines(text, SIZE, 200)).toHaveLength(2000)
  expect(textWidth(text, SIZE)).toBe(20_000 * SIZE)
  expect(measureText).not.toHaveBeenCalled()
})
