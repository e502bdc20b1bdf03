import type { Point, Rect, Size } from '../../platform/engine/EngineNode'
import { breakPieces, lineHeight, type Words } from '../../platform/engine/textMetrics'

/** The position of a piece, y down from the top. For words, `text` is the part on this line. */
export interface Spot<P> extends Rect {
  piece: P
  text: string
}

/** Arranges words and boxes in lines. Pieces that are lower than their line are centred vertically. */
export function flow<P extends Words | Size>(pieces: readonly P[], width = 0, isCenter = false) {
  const lines = breakPieces(pieces, width).map((parts) => {
    let x = 0
    return parts.map(({ piece, text, width }): Spot<P> => {
      const height = 'text' in piece ? lineHeight(piece.size) : piece.height
      const spot = { piece, text, x, y: 0, width, height }
      x += width
      return spot
    })
  })
  return stack(lines, isCenter ? width : 0)
}

function stack<P>(lines: Spot<P>[][], room: number) {
  const size: Size = { width: room, height: 0 }
  const tops: number[] = []
  for (const line of lines) {
    const length = line.reduce((sum, { width }) => sum + width, 0)
    const height = Math.max(0, ...line.map((spot) => spot.height))
    const shift: Point = { x: room && (room - length) / 2, y: size.height }
    for (const spot of line) {
      spot.x += shift.x
      spot.y = shift.y + Math.round((height - spot.height) / 2)
    }
    size.width = Math.max(size.width, length)
    tops.push(size.height)
    size.height += height
  }
  return { ...size, tops, spots: lines.flat() }
}
