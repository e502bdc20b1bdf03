import { DOMAdapter } from 'pixi.js'

export const fontName = 'Noto Sans SC'
/** Signs that the font lacks come from the device. */
export const fontFamily = `"${fontName}", sans-serif`
export const lineHeight = (size: number) => Math.ceil(size * 1.25)

const advances = new Map<string, number>()
let ruler: CanvasRenderingContext2D | undefined
let rulerSize = 0

/**
 * Chinese characters and their punctuation are as wide as they are high, and so, closely enough, is what only the
 * device's fonts have: to ask for each of those would take a browser seconds.
 */
const isSquare = (code: number) =>
  (code >= 0x3000 && code < 0xa000) || (code >= 0xac00 && code < 0xfb00) || code >= 0x20000

function advance(character: string, size: number): number {
  if (isSquare(character.codePointAt(0) ?? 0)) return size
  const key = size + character
  let width = advances.get(key)
  if (width === undefined) {
    ruler ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D
    if (rulerSize !== size) {
      rulerSize = size
      ruler.font = `${size}px ${fontFamily}`
    }
    width = ruler.measureText(character).width
    advances.set(key, width)
  }
  return width
}

/** Known at once, without drawing; the same in every browser and in Node.js. */
export function textWidth(text: string, size: number): number {
  let width = 0
  for (const character of text) width += advance(character, size)
  return width
}

/** What stays together on a line: a Chinese character, a Latin word or a number, each with what closes it. */
const words = (text: string): string[] => text.match(/([\w.,%:+-]+|.)[，。、；：！？…）》】」』”’]*/gsu) ?? []

/**
 * Breaks at line ends and, with a width, between any two Chinese characters; words and numbers stay whole where they
 * fit. The first line has `used` points taken already.
 */
export function breakLines(text: string, size: number, width = 0, used = 0): string[] {
  const paragraphs = text.split('\n')
  if (!width) return paragraphs
  const lines: string[] = []
  let start = used
  for (const paragraph of paragraphs) {
    let [line, filled] = ['', start]
    start = 0
    const next = () => {
      lines.push(line)
      line = ''
      filled = 0
    }
    for (const word of words(paragraph)) {
      const length = textWidth(word, size)
      if (filled + length > width + 0.01 && filled) next()
      if (length <= width) {
        line += word
        filled += length
        continue
      }
      for (const character of word) {
        const step = advance(character, size)
        if (filled && filled + step > width + 0.01) next()
        line += character
        filled += step
      }
    }
    lines.push(line)
  }
  return lines
}
