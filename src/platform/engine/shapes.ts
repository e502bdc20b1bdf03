import { Rectangle, type Texture } from 'pixi.js'
import type { Point, Size } from './EngineNode'
import type { Shape } from './Picture'

/**
 * A convex part of the picture. Its corners (x, y, x, y...) are in the picture's pixels, with y down, and are drawn at
 * x * sx + dx, y * sy + dy.
 */
export interface Piece {
  corners: number[]
  sx?: number
  dx?: number
  sy?: number
  dy?: number
}
/** The middle part of a nine-slice picture, which is stretched. In pixels from the top left of the picture. */
export interface Insets {
  x: number
  y: number
  width: number
  height: number
}

/** Combines pieces of a picture into one shape, which takes one draw call. Works for trimmed and rotated frames. */
export function shape(texture: Texture, pieces: Piece[]): Shape {
  const { orig, uvs: t } = texture
  const kept = texture.trim ?? new Rectangle(0, 0, orig.width, orig.height)
  const out: Shape = { positions: [], uvs: [], indices: [] }
  for (const { corners, sx = 1, dx = 0, sy = 1, dy = 0 } of pieces) {
    const c = cut(cut(cut(cut(corners, 0, kept.left, 1), 0, kept.right, -1), 1, kept.top, 1), 1, kept.bottom, -1)
    const first = out.positions.length / 2
    for (let i = 0; i < c.length; i += 2) {
      const [x = 0, y = 0] = [c[i], c[i + 1]]
      const u = (x - kept.x) / kept.width
      const v = (y - kept.y) / kept.height
      out.positions.push(x * sx + dx, y * sy + dy - orig.height)
      out.uvs.push(t.x0 + (t.x1 - t.x0) * u + (t.x3 - t.x0) * v, t.y0 + (t.y1 - t.y0) * u + (t.y3 - t.y0) * v)
      if (i > 2) out.indices.push(first, first + i / 2 - 1, first + i / 2)
    }
  }
  return out
}

/** Cuts a polygon along a vertical (axis 0) or horizontal (axis 1) line and returns one side. */
function cut(corners: number[], axis: 0 | 1, at: number, side: 1 | -1) {
  const out: number[] = []
  for (let i = 0; i < corners.length; i += 2) {
    const next = (i + 2) % corners.length
    const [x = 0, y = 0, x2 = 0, y2 = 0] = [corners[i], corners[i + 1], corners[next], corners[next + 1]]
    const a = ((axis ? y : x) - at) * side
    const b = ((axis ? y2 : x2) - at) * side
    const f = a / (a - b)
    if (a >= 0) out.push(x, y)
    if (a * b < 0) out.push(x + (x2 - x) * f, y + (y2 - y) * f)
  }
  return out
}

const box = (x: number, y: number, x2: number, y2: number) => [x, y, x2, y, x2, y2, x, y2]

/** Returns rectangles for `reveal`. Each is in front of the previous one. */
export const newRectangles = (count = 1): Shape => ({
  positions: Array(8 * count).fill(0),
  uvs: Array(8 * count).fill(0),
  indices: Array.from({ length: count }, (_, i) => [0, 1, 2, 0, 2, 3].map((corner) => 4 * i + corner)).flat(),
})

/**
 * Shows the picture from the left edge up to a share (0 to 1) of its width. `area` is where the whole picture would be.
 * Changes one of the existing rectangles, because many bars can move on each frame. Different rectangles can show
 * different pictures of one sheet.
 */
export function reveal(
  rectangles: Shape,
  texture: Texture,
  share: number,
  { x: left = 0, y: bottom = 0, width, height }: Partial<Point> & Size,
  index = 0,
) {
  const { orig, trim, uvs: t } = texture
  const { positions, uvs } = rectangles
  const x = trim?.x ?? 0
  const y = trim?.y ?? 0
  const kept = trim ?? orig
  const part = Math.min(Math.max((orig.width * share - x) / kept.width, 0), 1)
  for (let corner = 0; corner < 4; corner++) {
    const u = corner === 1 || corner === 2 ? part : 0
    const v = corner > 1 ? 1 : 0
    const i = 2 * (4 * index + corner)
    positions[i] = left + ((x + kept.width * u) * width) / orig.width
    positions[i + 1] = ((y + kept.height * v) * height) / orig.height - height - bottom
    uvs[i] = t.x0 + (t.x1 - t.x0) * u + (t.x3 - t.x0) * v
    uvs[i + 1] = t.y0 + (t.y1 - t.y0) * u + (t.y3 - t.y0) * v
  }
  return rectangles
}

/** The sector of a circle that starts at the top and goes clockwise. `share` is 0 to 1. */
export function sweep({ orig }: Texture, share: number): Piece[] {
  const cx = orig.width / 2
  const cy = orig.height / 2
  const edge = (eighths: number) => {
    const [s, c] = [Math.sin((eighths * Math.PI) / 4), Math.cos((eighths * Math.PI) / 4)]
    const far = Math.max(Math.abs(s), Math.abs(c))
    return [cx + (cx * s) / far, cy - (cy * c) / far]
  }
  const pieces: Piece[] = []
  for (let i = 0; i < share * 8; i++) {
    pieces.push({ corners: [cx, cy, ...edge(i), ...edge(Math.min(i + 1, share * 8))] })
  }
  return pieces
}

/** Stretches the middle of the picture to fill `width` by `height`. The corners keep their size. */
export function nineSlice({ orig }: Texture, insets: Insets, width: number, height: number): Piece[] {
  const columns = slices(insets.x, insets.width, orig.width, width)
  const rows = slices(insets.y, insets.height, orig.height, height)
  const lift = orig.height - height
  return rows.flatMap((row) =>
    columns.map((column) => ({
      corners: box(column.from, row.from, column.to, row.to),
      sx: column.scale,
      dx: column.shift,
      sy: row.scale,
      dy: row.shift + lift,
    })),
  )
}

/** Divides one axis into start, middle and end. If there is no room for start and end, they shrink equally. */
function slices(start: number, middle: number, size: number, room: number) {
  const end = size - start - middle
  const edgeScale = Math.min(1, room / (start + end || 1))
  const stretch = Math.max(0, room - (start + end) * edgeScale) / (middle || 1)
  const places = [
    { from: 0, to: start, scale: edgeScale, at: 0 },
    { from: start, to: start + middle, scale: stretch, at: start * edgeScale },
    { from: start + middle, to: size, scale: edgeScale, at: room - end * edgeScale },
  ]
  return places
    .filter(({ from, to, scale }) => to > from && scale > 0)
    .map(({ from, to, scale, at }) => ({ from, to, scale, shift: at - from * scale }))
}
