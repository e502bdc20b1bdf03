import { DOMAdapter } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import { breakLines, textWidth } from './textMetrics'

const SIZE = 20

/** Lines as wide as `widest`, the first of which has `used` in it already. */
test.each<[text: string, widest: string, used: string, lines: string[]]>([
  ['江湖路远，且行', '江湖路远', '', ['江湖路', '远，且行']],
  ['江湖，路远', '江湖路远', '且行且', ['江', '湖，路远']],
  ['去 Mountain 1', 'Mountain', '', ['去 ', 'Mountain', ' 1']],
  ['aaaaaaaa', 'aaaaa', 'a', ['', 'aaaaa', 'aaa']],
  ['一\n\n二', '江湖', '江', ['一', '', '二']],
])('%j in lines as wide as %j, after %j', (text, widest, used, lines) => {
  expect(breakLines(text, SIZE, textWidth(widest, SIZE), textWidth(used, SIZE))).toEqual(lines)
})

test('a text of 20,000 different characters is laid out without asking the browser for each', () => {
  const pen = DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D
  const measured = vi.spyOn(Object.getPrototypeOf(pen), 'measureText')
  const text = Array.from({ length: 20_000 }, (_, i) => String.fromCodePoint(0x3400 + i)).join('')
  expect(breakLines(text, SIZE, 200)).toHaveLength(2000)
  expect(textWidth(text, SIZE)).toBe(20_000 * SIZE)
  expect(measured).not.toHaveBeenCalled()
  measured.mockRestore()
})
