import { DOMAdapter } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import { breakLines, breakPieces, textWidth } from './textMetrics'

const SIZE = 20

/** Breaks texts into lines as wide as the text `widest`. */
test.each<[pieces: string[], widest: string, lines: string[]]>([
  [['江湖路远，且行'], '江湖路远', ['江湖路', '远，且行']],
  [['且行且', '江湖，路远'], '江湖路远', ['且行且江', '湖，路远']],
  [['去 Mountain 1'], 'Mountain', ['去 ', 'Mountain', ' 1']],
  [['帮贡(10/20)'], '江湖路远', ['帮贡', '(10/20)']],
  [['a', 'aaaaaaaa'], 'aaaaa', ['a', 'aaaaa', 'aaa']],
  [['江', '一\n\n二'], '江湖', ['江一', '', '二']],
  // Punctuation stays with the name before it, even in another color, and the last line never has only one character.
  [['去找', '铁匠', '。他在'], '江湖路远', ['去找铁', '匠。他在']],
  [['他写着“江湖”'], '江湖路远', ['他写着', '“江湖”']],
  [['得到了[', '金丹', ']!'], '江湖路远', ['得到了', '[金丹]!']],
  [['江湖路远，且行且', '珍', '惜。'], '江湖路远，且行且珍', ['江湖路远，且行且', '珍惜。']],
])('breaks %j into lines as wide as %j', (texts, widest, lines) => {
  const pieces = texts.map((text) => ({ text, size: SIZE }))
  const broken = breakPieces(pieces, textWidth(widest, SIZE))
  expect(broken.map((line) => line.map(({ text }) => text).join(''))).toEqual(lines)
})

test('lays out a text of 20,000 different characters without measuring each one', () => {
  const pen = DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D
  const measured = vi.spyOn(Object.getPrototypeOf(pen), 'measureText')
  const text = Array.from({ length: 20_000 }, (_, i) => String.fromCodePoint(0x3400 + i)).join('')
  expect(breakLines(text, SIZE, 200)).toHaveLength(2000)
  expect(textWidth(text, SIZE)).toBe(20_000 * SIZE)
  expect(measured).not.toHaveBeenCalled()
  measured.mockRestore()
})
