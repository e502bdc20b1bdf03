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

export interface Words {
  text: string
  size: number
}
/** What a line has of a piece. */
export interface Part<P> {
  piece: P
  text: string
  width: number
}
/** Parts that stay together on a line. */
type Unit<P> = Part<P>[]

const CLOSING = '，。、；：！？…）》】」』”’'
const closes = RegExp(`^[${CLOSING}]`)
/** A Chinese character, a Latin word or a number, each with what closes it. */
const word = RegExp(`([\\w.,%:+-]+|.)[${CLOSING}]*`, 'gsu')
const loneCharacter = RegExp(`^\\p{Script=Han}[${CLOSING}]*$`, 'u')

const lengthOf = (unit: Unit<unknown>) => unit.reduce((sum, { width }) => sum + width, 0)
const textOf = (unit: Unit<unknown> = []) => unit.map(({ text }) => text).join('')

/**
 * Sets words and boxes one after the other into lines. They break at line ends and, with a width, between any two Chinese
 * characters; words and numbers stay whole where they fit, and what closes them follows them in whatever colour.
 */
export function breakPieces<P extends Words | { width: number }>(pieces: readonly P[], width = 0): Part<P>[][] {
  const paragraphs: Unit<P>[][] = [[]]
  const add = (part: Part<P>, clings: boolean) => {
    const units = paragraphs.at(-1) as Unit<P>[]
    const last = clings ? units.at(-1) : undefined
    if (last) last.push(part)
    else units.push([part])
  }
  for (const piece of pieces) {
    if (!('text' in piece)) {
      add({ piece, text: '', width: piece.width }, false)
      continue
    }
    for (const [i, paragraph] of piece.text.split('\n').entries()) {
      if (i) paragraphs.push([])
      // An empty line is as high as its text.
      if (!paragraph) add({ piece, text: '', width: 0 }, true)
      for (const text of paragraph.match(word) ?? []) {
        add({ piece, text, width: textWidth(text, piece.size) }, closes.test(text))
      }
    }
  }
  return paragraphs.flatMap((units) => fillLines(units, width)).map(join)
}

function fillLines<P extends Words | { width: number }>(units: readonly Unit<P>[], width: number): Part<P>[][] {
  if (!width) return [units.flat()]
  const lines: Unit<P>[][] = [[]]
  let filled = 0
  const makeRoom = (length: number) => {
    if (!filled || filled + length <= width + 0.01) return
    lines.push([])
    filled = 0
  }
  for (const unit of units) {
    const length = lengthOf(unit)
    makeRoom(length)
    for (const one of length > width ? lettersOf(unit) : [unit]) {
      const step = lengthOf(one)
      makeRoom(step)
      lines.at(-1)?.push(one)
      filled += step
    }
  }
  keepCompany(lines, width)
  return lines.map((line) => line.flat())
}
const lettersOf = <P extends Words | { width: number }>(unit: Unit<P>): Unit<P>[] =>
  unit.flatMap((part) => {
    const { piece } = part
    if (!part.text || !('text' in piece)) return [[part]]
    return Array.from(part.text, (text) => [{ piece, text, width: advance(text, piece.size) }])
  })

/** No character stands alone on the last line: the one before comes along. */
function keepCompany(lines: Unit<unknown>[][], width: number) {
  const [before, last] = lines.slice(-2)
  if (!before || last?.length !== 1 || before.length < 3 || !loneCharacter.test(textOf(last[0]))) return
  const companion = before.at(-1) as Unit<unknown>
  if (!textOf(companion).trim() || lengthOf([...companion, ...last.flat()]) > width) return
  before.pop()
  last.unshift(companion)
}

/** What a line has of one piece is one part. */
function join<P>(line: readonly Part<P>[]) {
  const joined: Part<P>[] = []
  for (const part of line) {
    const last = joined.at(-1)
    if (last?.piece !== part.piece) joined.push(part)
    else {
      last.text += part.text
      last.width += part.width
    }
  }
  return joined
}

/** The lines of a text in one size. */
export const breakLines = (text: string, size: number, width = 0) =>
  width ? breakPieces([{ text, size }], width).map(textOf) : text.split('\n')
