import { DOMAdapter } from 'pixi.js'

export const fontName = 'Noto Sans SC'
/** The device's font provides characters that this font lacks. */
export const fontFamily = `"${fontName}", sans-serif`
export const lineHeight = (size: number) => Math.ceil(size * 1.25)

const advances = new Map<string, number>()
let measuringContext: CanvasRenderingContext2D | undefined
let rulerSize = 0

/**
 * Whether a character is as wide as it is high. This is true of Chinese characters and their punctuation. Other
 * characters that only the device's fonts have are close enough, and measuring them would take the browser seconds.
 */
const isSquare = (code: number) =>
  (code >= 0x3000 && code < 0xa000) || (code >= 0xac00 && code < 0xfb00) || code >= 0x20000

function advance(character: string, size: number): number {
  if (isSquare(character.codePointAt(0) ?? 0)) return size
  const key = size + character
  let width = advances.get(key)
  if (width === undefined) {
    measuringContext ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D
    if (rulerSize !== size) {
      rulerSize = size
      measuringContext.font = `${size}px ${fontFamily}`
    }
    width = measuringContext.measureText(character).width
    advances.set(key, width)
  }
  return width
}

/** Measures a text without drawing it. The result is the same in every browser and in Node.js. */
export function textWidth(text: string, size: number): number {
  let width = 0
  for (const character of text) width += advance(character, size)
  return width
}

export interface Words {
  text: string
  size: number
}
/** The part of a piece that is on one line. */
export interface Part<P> {
  piece: P
  text: string
  width: number
}
/** Parts that must stay on the same line. */
interface Unit<P> {
  parts: Part<P>[]
  width: number
}

const OPENING = String.raw`（《【「『“‘(\[`
const CLOSING = String.raw`，。、；：！？…）》】」』”’!?)\]`
const opens = RegExp(`[${OPENING}]$`)
const closes = RegExp(`^[${CLOSING}]`)
/** A Chinese character, a Latin word or a number, with its opening and closing punctuation. */
const word = RegExp(`[${OPENING}]*([\\w.,%:+/-]+|.)[${CLOSING}]*`, 'gsu')
const loneCharacter = RegExp(`^\\p{Script=Han}[${CLOSING}]*$`, 'u')

const textOf = (parts: readonly Part<unknown>[]) => parts.map(({ text }) => text).join('')

/**
 * Breaks texts and boxes into lines. Without a width, only line ends break them. With one, lines also break between any
 * two Chinese characters, but words and numbers stay whole if they fit. Punctuation stays with its word, even in
 * another color.
 */
export function breakPieces<P extends Words | { width: number }>(pieces: readonly P[], width = 0): Part<P>[][] {
  let units: Unit<P>[] = []
  const paragraphs = [units]
  const add = (part: Part<P>, staysWithPrevious = false) => {
    const before = units.at(-1)
    const last = staysWithPrevious || opens.test(before?.parts.at(-1)?.text ?? '') ? before : undefined
    if (!last) return units.push({ parts: [part], width: part.width })
    last.parts.push(part)
    last.width += part.width
  }
  for (const piece of pieces) {
    if (!('text' in piece)) {
      add({ piece, text: '', width: piece.width })
      continue
    }
    let staysWithPrevious = !piece.text || closes.test(piece.text)
    for (const [i, paragraph] of piece.text.split('\n').entries()) {
      if (i) {
        units = []
        paragraphs.push(units)
      }
      // An empty line also gets a part, which gives it the height of its text.
      for (const text of (width && paragraph.match(word)) || [paragraph]) {
        add({ piece, text, width: textWidth(text, piece.size) }, staysWithPrevious)
        staysWithPrevious = false
      }
    }
  }
  return paragraphs.flatMap((each) => fillLines(each, width)).map(join)
}

function fillLines<P extends Words | { width: number }>(units: readonly Unit<P>[], width: number): Part<P>[][] {
  const lines: Unit<P>[][] = [[]]
  let filled = 0
  const makeRoom = (length: number) => {
    if (!width || !filled || filled + length <= width + 0.01) return
    lines.push([])
    filled = 0
  }
  for (const unit of units) {
    makeRoom(unit.width)
    for (const part of width && unit.width > width ? lettersOf(unit) : [unit]) {
      makeRoom(part.width)
      lines.at(-1)?.push(part)
      filled += part.width
    }
  }
  avoidLoneCharacter(lines, width)
  return lines.map((line) => line.flatMap(({ parts }) => parts))
}
const lettersOf = <P extends Words | { width: number }>({ parts }: Unit<P>): Unit<P>[] =>
  parts.flatMap((part) => {
    const { piece, text: letters } = part
    if (!letters || !('text' in piece)) return [{ parts: [part], width: part.width }]
    return Array.from(letters, (text) => {
      const width = advance(text, piece.size)
      return { parts: [{ piece, text, width }], width }
    })
  })

/** Prevents a last line with a single character by moving the character before it down too. */
function avoidLoneCharacter(lines: Unit<unknown>[][], width: number) {
  const [before = [], last = []] = lines.slice(-2)
  const [lone, ...others] = last
  const companion = before.at(-1)
  if (!lone || !companion || others.length || before.length < 3 || !loneCharacter.test(textOf(lone.parts))) return
  if (!textOf(companion.parts).trim() || companion.width + lone.width > width) return
  before.pop()
  last.unshift(companion)
}

/** Joins neighbouring parts that belong to the same piece. */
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

/** Breaks a text of a single size into lines. */
export const breakLines = (text: string, size: number, width = 0) =>
  width ? breakPieces([{ text, size }], width).map(textOf) : text.split('\n')
