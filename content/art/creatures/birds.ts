import { camera, type Movement, type View } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import {
  type Ball,
  brush,
  contour,
  d,
  dot,
  down,
  each,
  lit,
  merged,
  move,
  oval,
  rimmed,
  rod,
  shape,
  sin,
  turned,
  wash,
} from '../picture'
import { alive, type Creature, type Draw } from './living'

/** A bird that looks to the right. Sizes in pixels. */
interface Bird {
  coat: string
  /** The colors of the neck and of the tips of the feathers. */
  throat?: string
  tips: string
  feet: string
  /** Height of the belly, half the trunk's length, and its thickness. */
  legs: number
  length: number
  bulk: number
  /** From the chest to the head, and how thick. */
  neck: [forward: number, up: number, thick: number]
  skull: number
  wing: number
  /** The face and crest of a head with a radius of 10. */
  face: (asleep: boolean) => string
  crest?: string
  tail?: string
  /** The height of birds that always fly. */
  flies?: number
  /** How far the wings are open even at rest. */
  proud?: number
}
const { ink, vermilion } = color

const eye = (x: number, y: number, asleep: boolean) =>
  asleep
    ? brush(`M${x - 2.4} ${y}q2.4 2 4.8 0`, ink, 1.6)
    : dot(x, y, 2.6, '#f6d24a', rimmed(ink, 1.3)) + dot(x + 0.5, y, 1.3, ink)

/** `open` runs from 0 (folded along the body) to 1 (lifted high). */
const wing = (long: number, open: number, coat: string, tips: string) => {
  const quills = [0, 1, 2, 3, 4, 5, 6]
  const feather = (i: number) => {
    const angle = 166 + 3 * i + open * (22 + 13 * i)
    const far = long * (1 - 0.05 * i + 0.1 * open)
    const wide = 3.4 + 1.6 * open
    return turned(
      angle,
      shape(
        d`M0 ${-wide}Q${far * 0.6} ${-wide * 1.5} ${far} 0Q${far * 0.6} ${wide * 1.3} 0 ${wide}z`,
        coat,
        tips,
        1.5,
      ) +
        wash(
          d`M${far * 0.62} ${-wide * 1.2}Q${far * 0.8} ${-wide} ${far - 1} 0Q${far * 0.8} ${wide * 0.8} ${far * 0.62} ${wide}z`,
          tips,
        ),
    )
  }
  const arm = turned(
    176 + 60 * open,
    oval(long * 0.2, 0, long * 0.32, 7 + 2 * open, lit(lighter(coat, 0.2)), rimmed(tips, 1.5)),
  )
  return each(quills, feather) + arm
}

export function bird(traits: Bird, movement: Movement, view: View): string {
  const front = view === 'front'
  const see = camera(front ? 24 : -24)
  const hit = Math.max(0, movement.blow)
  const up = traits.flies
    ? traits.flies * (1 - movement.sunk) + 3 * sin(movement.breath * 360)
    : traits.legs * (1 - 0.9 * movement.sunk)
  const open = traits.flies
    ? (1 - movement.sunk) * (0.62 + 0.38 * sin((movement.stride ?? movement.breath) * 720 + 40))
    : Math.max(
        hit,
        movement.asleep && !movement.sunk ? 0.6 : 0,
        movement.lift / 40,
        (traits.proud ?? 0) * (1 - movement.sunk),
      )
  const [forward, high, thick] = traits.neck
  const breast = see([traits.length * 0.7, 0, up + traits.bulk])
  const rump = see([-traits.length * 0.8, 0, up + traits.bulk * 0.9])
  const crown = see([
    traits.length * 0.7 + forward + high * 0.45 * hit,
    0,
    up + traits.bulk + high * (1 - 0.6 * hit - 0.9 * movement.sunk) + sin(movement.breath * 360),
  ])
  const coat = rimmed(traits.tips, 3.2)
  const paint = down(lighter(traits.coat, 0.3), traits.coat, darker(traits.coat, 0.12))
  const middle = { x: (breast.x + crown.x) / 2 - 2 - high * 0.08, y: (breast.y + crown.y) / 2 }
  const throat: Ball[] = [
    [breast.x, breast.y - 2, traits.throat ? thick * 1.3 : traits.bulk * 0.7],
    [middle.x, middle.y, thick],
    [crown.x, crown.y, traits.skull * 0.8],
  ]
  const step = (side: number) => {
    if (traits.flies) {
      const { x, y } = see([2 + side * 3, side * 5, up - 2])
      return brush(d`M${x} ${y - 3}l3 6m-2-2 4 3m-6-3 1 5`, darker(traits.feet, 0.4), 2.6)
    }
    const swing = movement.stride === undefined ? 0 : traits.legs * 0.5 * side * sin(movement.stride * 360)
    const raise =
      movement.stride === undefined ? 0 : Math.max(0, traits.legs * 0.3 * side * sin(movement.stride * 360 + 90))
    const hip = see([-1, side * 5, up + 4])
    const foot = see([-1 + swing, side * 5, raise])
    const path = d`M${hip}L${(hip.x + foot.x) / 2 - 2} ${(hip.y + foot.y) / 2}L${foot}m-3 1.4l3-1.4 6 1.6m-6-1.6 5-1.4`
    return rod(path, traits.feet, 2.2)
  }
  const root = see([traits.length * 0.35, 0, up + traits.bulk * 1.35])
  const trunk = merged(
    contour(
      [rump.x, rump.y, traits.bulk * 0.7],
      [0, -up - traits.bulk, traits.bulk * 0.96],
      [breast.x, breast.y, traits.bulk * 0.86],
    ) + (traits.throat ? '' : contour(...throat)),
    paint,
    coat,
  )
  const neck = traits.throat ? merged(contour(...throat), lit(traits.throat), rimmed(traits.tips, 3.2)) : ''
  const scalp = move(
    crown.x,
    crown.y,
    dot(0, 0, 10, lit(traits.throat ?? traits.coat), rimmed(traits.tips, 2)) +
      (traits.crest ?? '') +
      (front ? traits.face(movement.asleep ?? false) : ''),
    traits.skull / 10,
  )
  const far = move(root.x + 3, root.y - 2, wing(traits.wing * 0.94, open, darker(traits.coat, 0.18), traits.tips))
  const near = move(root.x, root.y + 3, wing(traits.wing, open, traits.coat, traits.tips))
  const tail = move(
    rump.x - traits.bulk * 0.4,
    rump.y,
    traits.tail ?? shape('M6-6Q-10-7-20 0Q-10 5 6 6z', lit(traits.coat), traits.tips),
  )
  const legs = step(-1) + step(1)
  return front
    ? (open ? far : '') + tail + legs + trunk + neck + scalp + near
    : (open ? far : '') + legs + neck + scalp + trunk + tail + near
}

const beak = (long: number, paint: string, hook = 0) =>
  shape(`M7-3Q${long * 0.7}-5 ${long} ${hook}L${long - 3} ${hook + 2}Q${long * 0.6} 3 7 4z`, lit(paint), paint, 1.5)
export const birds = {
  crane: {
    coat: '#fbf8ef',
    tips: '#5f6a72',
    feet: '#6d6258',
    legs: 30,
    length: 19,
    bulk: 11,
    neck: [11, 36, 4.6],
    skull: 6.4,
    wing: 46,
    face: (asleep) => beak(34, '#c9a25a', 3) + eye(3, -1, asleep),
    crest: wash('M-9-4Q-6-11 2-10 8-9 9-5 0-8-9-4z', vermilion),
    tail: shape('M6-5Q-14-4-26 10-8 12 6 6z', '#4a5258'),
  },
  goose: {
    coat: '#b09a80',
    throat: '#6b5646',
    tips: '#4f4038',
    feet: '#e0873f',
    legs: 11,
    length: 17,
    bulk: 12,
    neck: [9, 25, 5],
    skull: 7.4,
    wing: 34,
    face: (asleep) => beak(21, '#e0873f', 1) + eye(2, -2, asleep) + brush('M2-8L8-5', ink, 2),
  },
  rooster: {
    coat: '#c9603a',
    throat: '#e8a84a',
    tips: '#5a2f24',
    feet: '#e0a23f',
    legs: 12,
    length: 13,
    bulk: 12,
    neck: [6, 17, 6.6],
    skull: 8,
    wing: 24,
    face: (asleep) =>
      shape('M6 4q9 1 7 10-7 0-8-8z', vermilion, vermilion, 1.5) +
      beak(18, '#f0c25a', 1) +
      eye(2, -2, asleep) +
      brush('M1-8L8-5', ink, 2),
    crest: shape('M-7-7Q-11-16-5-15-4-22 2-17 8-22 8-14 14-14 8-6z', lit(vermilion), vermilion),
    tail:
      shape('M4 4Q-20-8-18-34Q-30-26-28-8Q-24 6 2 10z', lit('#2f5f5a'), '#1f3f3d') +
      shape('M4 2Q-10-10-6-34Q-18-26-16-10Q-12 4 2 8z', lit('#3f7f74'), '#1f3f3d') +
      brush('M0 2Q-14-6-14-24M-2 6Q-24 2-25-14', '#8fd0b8', 1.4, 0.7),
  },
  eagle: {
    coat: '#8a6242',
    throat: '#f6ecd8',
    tips: '#4a3226',
    feet: '#f0b23a',
    legs: 8,
    length: 15,
    bulk: 11,
    neck: [9, 8, 7],
    skull: 9,
    wing: 52,
    flies: 40,
    face: (asleep) => beak(18, '#f0b23a', 6) + eye(3, -2, asleep) + brush('M-1-7L9-4', ink, 2.4),
    tail: shape('M4-6L-22-10-26-3-24 4-22 10 4 6z', lit('#f6ecd8'), '#4a3226'),
  },
} satisfies Record<string, Bird>

export const fowl = (traits: Bird, size = 1): Creature => {
  const draw: Draw = (movement, view) => move(14 * movement.blow, 0, bird(traits, movement, view))
  return alive(draw, size, traits.flies ? 0 : traits.legs + 3)
}
