import { tufts } from '../creatures/pieces'
import { color, darker, lighter } from '../palette'
import { type Ball, brush, d, dot, down, each, lit, move, rimmed, type Spot, shape, turned } from '../picture'
import { gilt, iron } from './weapons'

/** The colors of an outfit, and its view. */
export interface Cloth {
  front: boolean
  robe: string
  trim: string
  sash: string
  /** How far the wind carries it. */
  flow: number
}
/** The lower edge of a skirt: its left and right end and its lowest point. */
export interface Hem {
  left: Spot
  right: Spot
  low: number
}
export interface Outfit {
  /** How far the skirt reaches from the hips (0) to the shoes (1), and how much wider it gets. */
  long: number
  wide?: number
  /** Half the width of a cuff, and how far the sleeve hangs down from it. */
  cuff?: number
  hang?: number
  /** If true, arms and chest are bare. */
  bare?: boolean
  /** If true, mist takes the place of the legs. */
  wisp?: boolean
  /** Behind everything else. */
  tails?: (cloth: Cloth) => string
  /** Over the skirt. */
  skirt?: (cloth: Cloth, hem: Hem) => string
  /** On the trunk, whose neck is 32 above the belt. */
  chest?: (cloth: Cloth) => string
  /** On the top of an arm. */
  shoulder?: (cloth: Cloth) => string
  /** Round the neck, over the arms. */
  collar?: (cloth: Cloth) => string
}
const { gold, steel, vermilion, jade } = color

const fur = (balls: Ball[]) => tufts(balls, '#fbf6ea', '#b9a98f')
/** Returns places side by side on a hem. */
const spread = ({ left, right, low }: Hem, count: number): Spot[] =>
  Array.from({ length: count }, (_, i) => {
    const part = (i + 0.5) / count
    return { x: left.x + (right.x - left.x) * part, y: left.y + (low - left.y) * 2 * part * (1 - part) }
  })
const thatch = (path: string) => shape(path, down('#d8c184', '#b0955a'), '#9c8048')

export const outfits = {
  tunic: { long: 0.52 },
  vest: {
    long: 0.42,
    bare: true,
    chest: ({ front, robe, trim }) =>
      front
        ? shape('M-8-32Q-13-30-12-23L-10.4-6H-5Q-6-20-3-32zM8-32Q14-30 13.6-23L11-6H7Q10-20 6-32z', lit(robe), robe) +
          brush('M-3-32Q-6-20-5-7M6-32Q10-20 7-7', trim, 2)
        : '',
  },
  apron: {
    long: 0.6,
    chest: ({ front, trim }) =>
      front
        ? shape('M-6-23H10L11-5H-8z', lit(trim), trim, 1.6) + brush('M-6-23L-8-31M10-23L10-31', trim, 2.4)
        : brush('M-9-22L10-12M11-22L-8-12', trim, 2.4),
    skirt: ({ front, trim }, hem) =>
      front
        ? shape(
            d`M-8-6H12L${hem.right.x * 0.8} ${hem.low * 0.8}Q2 ${hem.low * 0.95} ${hem.left.x * 0.6} ${hem.low * 0.8}z`,
            lit(trim),
            trim,
            1.6,
          )
        : '',
  },
  rags: { long: 0.8, cuff: 6.6, hang: 12, wisp: true },
  /** Two colors and a badge, which show a fighter's side. */
  uniform: {
    long: 0.56,
    wide: 2,
    skirt: ({ front, trim, sash }, hem) =>
      (front ? shape(d`M-4-6H9L10 ${hem.low - 3}Q3 ${hem.low + 1}-5 ${hem.low - 3}z`, lit(trim), trim, 1.5) : '') +
      brush(d`M${hem.left}Q${(hem.left.x + hem.right.x) / 2} ${hem.low} ${hem.right}`, sash, 3),
    chest: ({ trim, robe }) => dot(2, -18, 6.6, trim, rimmed(robe, 1.8)) + dot(2, -18, 2.6, robe),
    shoulder: ({ trim }) => shape('M-6 4Q-8-6 0-6.4 8-6 6.6 4 0 7-6 4z', lit(trim), trim, 1.6),
  },
  gown: { long: 1, wide: 3, cuff: 7.4, hang: 15 },
  /** Wool and fur. */
  winter: {
    long: 0.72,
    wide: 3,
    cuff: 6.4,
    skirt: (_, hem) => fur(spread(hem, 10).map(({ x, y }) => [x, y, 3.8])),
    collar: ({ front }) =>
      fur([-14, -10, -5, 0, 5, 10, 14].map((x) => [x + 1, (front ? -21 : -25) - 0.045 * x * x, 5])),
  },
  /** A cape of straw against the rain. */
  straw: {
    long: 0.5,
    skirt: (_, hem) =>
      thatch(
        d`M-12 ${hem.left.y - 14}L${hem.left.x - 3} ${hem.left.y - 2}${each(spread(hem, 9), ({ x, y }, i) => d`L${x} ${y + (i % 2 ? 4 : -1)}`)}L${hem.right.x + 3} ${hem.right.y - 2}L12 ${hem.right.y - 14}z`,
      ),
    collar: ({ front }) =>
      thatch('M-6-33Q-16-30-21-14L-17-15-16-10-11-13-9-7-4-11 0-5 4-11 9-7 12-13 17-9 18-15 22-13Q18-30 9-33z') +
      brush('M-8-29l-7 12M-3-28l-4 14M3-28l1 16M8-29l6 12M12-28l6 11', '#8f7440', 1.2, 0.7) +
      brush(front ? 'M-8-31Q2-25 11-31' : 'M-8-31Q2-28 11-31', '#7a5a34', 3),
  },
  armour: {
    long: 0.6,
    wide: 2,
    skirt: ({ trim }, hem) =>
      each([0, 1], (row) =>
        each(spread(hem, 5), ({ x, y }) => shape(d`M${x - 4} ${y - 15 + row * 7}h8v8q-4 3-8 0z`, iron, steel, 1.4)),
      ) + brush(d`M${hem.left}Q${(hem.left.x + hem.right.x) / 2} ${hem.low} ${hem.right}`, trim, 2.6),
    chest: ({ front, trim }) =>
      shape('M-10-30Q1-26 12-30L13-11Q1-6-11-11z', iron, steel) +
      (front
        ? dot(2, -19, 6, gilt, rimmed(gold, 1.4)) + dot(2, -19, 2.6, '#fff6da')
        : brush('M-10-24Q1-20 12-24M-10.6-17Q1-13 12.4-17', '#6f818a', 1.4)) +
      brush('M-10-30Q1-26 12-30', trim, 2.6),
    shoulder: ({ trim }) =>
      shape('M-8 8Q-10-7 0-7.4Q10-7 8.6 7Q0 11-8 8z', iron, steel) +
      brush('M-8 2.6Q0 6 8.4 2', '#6f818a', 1.4) +
      brush('M-8 8Q0 11 8.6 7', trim, 2.4),
  },
  /** Feathers stand out from both shoulders, and two long ones hang down. */
  feathers: {
    long: 0.74,
    wide: 3,
    cuff: 6.4,
    hang: 8,
    tails: ({ trim, flow }) =>
      each([-1, 1], (side) =>
        each([0, 1], (i) =>
          shape(
            d`M${side * 4}-6Q${side * (16 + 5 * i) - flow} 6 ${side * (25 + 4 * i) - flow * 1.8} ${27 - 7 * i}Q${side * 9 - flow} ${20 - 4 * i} ${side * 2} 4z`,
            down('#ffffff', lighter(trim, 0.2)),
            darker(trim, 0.25),
          ),
        ),
      ),
    collar: ({ trim, robe }) =>
      each([-1, 1], (side) =>
        move(
          side * 9 + 1,
          -29,
          each([34, 12, -10, -32], (angle, i) =>
            turned(
              angle,
              shape(
                `M0-3.4Q10-7 ${22 - i}-1Q12 5 0 3.4z`,
                down('#ffffff', lighter(trim, 0.35)),
                darker(trim, 0.25),
                1.5,
              ),
            ),
          ) + dot(0, 0, 3.6, robe, rimmed(gold, 1.8)),
          side,
          1,
        ),
      ),
  },
  /** Gold on all edges, a high collar, and silk that floats by itself. */
  dragon: {
    long: 0.92,
    wide: 6,
    cuff: 7,
    hang: 10,
    tails: ({ trim, sash, flow }) =>
      each(
        [-1, 1],
        (side) =>
          shape(
            d`M${side * 6}-28Q${side * 30}-52 ${side * 36 - flow}-24Q${side * 36 - flow}-4 ${side * 54 - 1.6 * flow}-6Q${side * 40 - flow} 6 ${side * 28 - flow}-8Q${side * 26}-30 ${side * 8}-20z`,
            down(lighter(sash, 0.35), sash),
            sash,
          ) +
          brush(
            d`M${side * 10}-28Q${side * 28}-42 ${side * 32 - flow}-22T${side * 46 - 1.4 * flow}-3`,
            lighter(trim, 0.4),
            1.5,
            0.8,
          ),
      ) + shape('M-13-26Q-20-42-13-47Q1-38 15-47Q21-42 14-26z', down(lighter(sash, 0.2), darker(sash, 0.2)), gold, 2.2),
    skirt: ({ trim, front }, hem) =>
      (front
        ? shape(
            d`M-3-6L${hem.left.x * 0.3} ${hem.low - 6}L${hem.right.x * 0.5} ${hem.low - 6}L6-6z`,
            lighter(trim, 0.5),
            trim,
          )
        : '') +
      each(spread(hem, 5), ({ x, y }) => shape(d`M${x - 5} ${y + 2}q1-7 5-8t5 8q-5 4-10 0z`, gilt, gold, 1.3)),
    chest: ({ front }) => (front ? dot(2, -15, 4.4, jade, rimmed(gold, 3)) : ''),
    shoulder: () =>
      shape('M-7 5Q-11-3-12-10Q-5-7 1-7Q8-6 8 4Q0 8-7 5z', gilt, gold) +
      brush('M-5 .6Q1 3.4 6 0', '#fff6da', 1.4) +
      dot(0, -2.6, 2, vermilion),
  },
} satisfies Record<string, Outfit>
export type OutfitName = keyof typeof outfits
export const outfitOf = (name: OutfitName): Outfit => outfits[name]
