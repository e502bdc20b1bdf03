import { Rectangle, Texture, TextureSource } from 'pixi.js'
import { expect, test } from 'vitest'
import type { Shape } from './Picture'
import { newRectangles, nineSlice, reveal, shape, sweep } from './shapes'

const source = new TextureSource({ width: 100, height: 50 })
const orig = new Rectangle(0, 0, 40, 20)
const frames = {
  whole: new Texture({ source, orig, frame: new Rectangle(10, 5, 40, 20) }),
  trimmed: new Texture({ source, orig, frame: new Rectangle(50, 7, 32, 16), trim: new Rectangle(3, 2, 32, 16) }),
}
const stretched = (width: number, height: number) => (texture: Texture) =>
  shape(texture, nineSlice(texture, { x: 8, y: 6, width: 20, height: 10 }, width, height))
const revealed = (share: number, width: number, height: number) => (texture: Texture) =>
  reveal(newRectangles(), texture, share, { width, height })

type Place = [x: number, y: number]

/**
 * Returns the point of the picture that is drawn at a point, both measured from the lower left. `undefined` if nothing
 * is drawn there.
 */
function seenAt(texture: Texture, { positions, uvs, indices }: Shape, [x, y]: Place): Place | undefined {
  const pair = (values: number[], i = 0) => [values[2 * i], values[2 * i + 1]] as Place
  for (let i = 0; i < indices.length; i += 3) {
    const corners = indices.slice(i, i + 3)
    const [a, b, c] = corners.map((corner) => pair(positions, corner)) as [Place, Place, Place]
    const area = (p: Place, q: Place, r: Place) => (q[0] - p[0]) * (r[1] - p[1]) - (r[0] - p[0]) * (q[1] - p[1])
    const at: Place = [x, -y]
    const shares = [area(at, b, c), area(a, at, c), area(a, b, at)].map((part) => part / area(a, b, c))
    if (shares.some((share) => share < 0)) continue
    const blend = (axis: 0 | 1) =>
      corners.reduce((sum, corner, k) => sum + pair(uvs, corner)[axis] * (shares[k] as number), 0)
    const { frame, trim } = texture
    const down = blend(1) * source.height - frame.y + (trim?.y ?? 0)
    return [blend(0) * source.width - frame.x + (trim?.x ?? 0), orig.height - down]
  }
  return undefined
}

test.each<[string, (texture: Texture) => Shape, [at: Place, seen: Place | undefined][]]>([
  [
    'half a bar',
    revealed(0.5, 40, 20),
    [
      [
        [19, 4],
        [19, 4],
      ],
      [[21, 4], undefined],
    ],
  ],
  [
    'half a larger bar',
    revealed(0.5, 80, 40),
    [
      [
        [38, 8],
        [19, 4],
      ],
      [[42, 8], undefined],
    ],
  ],
  [
    'half a bar beside a full one',
    (texture) => {
      const both = reveal(newRectangles(2), texture, 1, { x: 100, width: 40, height: 20 })
      return reveal(both, texture, 0.5, { x: 10, y: 5, width: 40, height: 20 }, 1)
    },
    [
      [
        [129, 4],
        [29, 4],
      ],
      [
        [29, 9],
        [19, 4],
      ],
      [[31, 9], undefined],
    ],
  ],
  [
    'an eighth of a circle',
    (texture) => shape(texture, sweep(texture, 0.125)),
    [
      [
        [25, 17],
        [25, 17],
      ],
      [[33, 11], undefined],
      [[15, 17], undefined],
    ],
  ],
  [
    'three quarters of a circle',
    (texture) => shape(texture, sweep(texture, 0.75)),
    [
      [
        [30, 15],
        [30, 15],
      ],
      [
        [10, 5],
        [10, 5],
      ],
      [[10, 15], undefined],
    ],
  ],
  [
    'an enlarged nine-slice picture',
    stretched(80, 40),
    [
      [
        [5, 3],
        [5, 3],
      ],
      [
        [38, 19],
        [18, 9],
      ],
      [
        [70, 37],
        [30, 17],
      ],
    ],
  ],
  [
    'a nine-slice picture narrower than its ends',
    stretched(10, 20),
    [
      [
        [2, 10],
        [4, 10],
      ],
      [
        [6, 10],
        [32, 10],
      ],
    ],
  ],
])('%s shows the right parts of whole and trimmed pictures', (_name, shapeOf, places) => {
  for (const texture of Object.values(frames)) {
    for (const [at, seen] of places) {
      const rounded = seenAt(texture, shapeOf(texture), at)?.map((value) => Math.round(value * 1000) / 1000)
      expect(rounded, `at ${at}`).toEqual(seen)
    }
  }
})
