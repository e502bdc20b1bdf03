import { color, darker, lighter } from '../palette'
import {
  brush,
  d,
  dot,
  down,
  each,
  lit,
  move,
  oval,
  rimmed,
  rod,
  type Spot,
  shape,
  sin,
  times,
  turned,
  twice,
} from '../picture'
import type { Pose, Skeleton } from './pose'
import { gilt } from './weapons'

const { gold, goldLight, vermilion, cream, wood, lacquer } = color

/** How the hem of a cloak is cut: how many lobes, how far they reach out, and whether they end in a point. */
interface CloakCut {
  lobes: number
  out: number
  sharp?: boolean
  /** How much wider and longer it is than a plain one. */
  more?: number
  /** Drawn on each lobe, which hangs down from (0, 0). */
  mark?: (base: string) => string
}
export const cloakCuts = {
  plain: { lobes: 1, out: 5 },
  /** Sunset clouds. */
  clouds: {
    lobes: 4,
    out: 9,
    more: 5,
    mark: (base) => brush('M-3-6q-3-5 2-6t4 5-5 2', lighter(base, 0.6), 1.8),
  },
  /** The wings of a startled swan. */
  swan: { lobes: 6, out: 11, sharp: true, more: 4, mark: (base) => brush('M0-14V4', lighter(base, 0.7), 1.6) },
  /** Waves with foam. */
  waves: {
    lobes: 4,
    out: 11,
    more: 7,
    mark: (base) => brush('M-6-1Q0 8 6-1', '#ffffff', 2.6) + brush('M-5-9Q0-1 5-9', lighter(base, 0.5), 1.6),
  },
} satisfies Record<string, CloakCut>

export function cloak(
  { see, trunk, hips }: Skeleton,
  pose: Pose,
  base: string,
  name: keyof typeof cloakCuts = 'plain',
) {
  const { lobes, out, sharp, more = 0, mark }: CloakCut = cloakCuts[name]
  const right = see([-4, 13, 28])
  const left = see([-4, -13, 28])
  const ground = pose.seat ? Math.min(24, hips) : 26
  const hem = (part: number): Spot => {
    const { x, y } = see([
      -12 - 2.2 * pose.flow - more,
      21 + more - (40 + 2 * more) * part,
      Math.abs(pose.flow) - ground + more * 0.6,
    ])
    return { x, y: y + 4 * part * (1 - part) * 4 }
  }
  const lobe = (i: number) => {
    const from = hem(i / lobes)
    const to = hem((i + 1) / lobes)
    const tip = hem((i + 0.5) / lobes)
    const low = { x: tip.x - pose.flow * 0.4, y: tip.y + out }
    return sharp ? d`Q${from.x} ${low.y - out * 0.3} ${low}Q${to.x} ${low.y - out * 0.4} ${to}` : d`Q${low} ${to}`
  }
  const folds = times(lobes > 1 ? lobes - 1 : 2, (i) => {
    const { x, y } = hem((i + 1) / (lobes > 1 ? lobes : 3))
    return d`M${x * 0.3} -18L${x} ${y - 4}`
  })
  return trunk(
    shape(
      d`M${right}L${hem(0)}${times(lobes, lobe)}L${left}z`,
      down(lighter(base, 0.25), base, darker(base, 0.15)),
      base,
    ) +
      brush(folds, darker(base, 0.3), 1.7, 0.8) +
      (mark
        ? times(lobes, (i) => {
            const { x, y } = hem((i + 0.5) / lobes)
            return move(x, y, mark(base))
          })
        : '') +
      rod(d`M${right}L${left}`, lighter(base, 0.55), 5),
  )
}

/** Something that hangs on the back, drawn upright around its middle. `sway` runs from -1 to 1. */
type Pack = (base: string, sway: number) => string
/** A sheathed sword, from its tip to the pommel. */
const sheathed = (base: string, hilt: string = lacquer) =>
  rod('M0 26V-14', base, 5) +
  brush('M-1.4 24V-12', lighter(base, 0.4), 1.2, 0.7) +
  rod('M0-20V-30', hilt, 3.4) +
  shape('M-5.4-19h10.8v4H-5.4z', gilt, gold, 1.4) +
  dot(0, -32, 2.6, gold, rimmed(gold, 1.4))
const feather = (long: number, wide: number, paint: string, line: string) =>
  shape(d`M0-3Q${long * 0.5} ${-wide} ${long} 0Q${long * 0.5} ${wide * 0.7} 0 3z`, paint, line, 1.6)

export const packs = {
  scabbard: (base) => turned(34, sheathed(base)),
  // Sheaths
  bamboo: (base) =>
    turned(
      34,
      sheathed(base, wood) +
        brush('M-3 14h6M-3 2h6M-3-8h6', darker(base, 0.5), 1.6) +
        shape('M3 4Q14-4 18 4Q10 8 3 6zM3 8Q12 14 12 20Q5 16 3 10z', lighter(base, 0.2), base, 1.4),
    ),
  crossed: (base) => turned(-38, sheathed(base, '#8a2f2a')) + turned(38, sheathed(base, '#8a2f2a')),
  /** A box as high as its bearer, with a sword in it. */
  box: (base) =>
    turned(
      16,
      each([-6, 0, 6], (x) => brush(`M${x}-26v-9`, lacquer, 4) + dot(x, -37, 2.2, gold, rimmed(gold, 1.2))) +
        shape('M-11-28H11L15-18V24L9 34H-9L-15 24V-18z', lit(base), base) +
        shape('M-15-14H15v5H-15zM-15 16H15v5H-15z', gilt, gold, 1.4) +
        dot(0, 3, 6, gilt, rimmed(gold, 1.4)) +
        dot(0, 3, 2.4, vermilion),
    ),
  /** Nine blades around the shoulders, held by nobody. */
  halo: (base, sway) =>
    each([-76, -57, -38, -19, 0, 19, 38, 57, 76], (angle) =>
      turned(
        angle,
        move(
          0,
          -16 - 2 * sway,
          shape('M-2.6-12V-40L0-46L2.6-40V-12z', down('#ffffff', lighter(base, 0.4)), base, 1.5) +
            shape('M-5-12H5v-3H-5z', gilt, gold, 1.2),
        ),
      ),
    ),
  // Ornaments
  scroll: (base) =>
    turned(
      -24,
      shape('M-13-4H13V30Q0 26-13 30z', down(cream, '#ecdcb8'), '#b99766') +
        brush('M-8 8q5-8 9-2t7-2M-6 18h11', darker(base, 0.2), 1.8) +
        shape('M-20-10H20V-2H-20z', lit(base), base) +
        each([-1, 1], (side) => shape(`M${side * 20}-9h${side * 5}v6h${side * -5}z`, gilt, gold, 1.4)) +
        brush('M-23-2q-3 8 0 14', vermilion, 2),
    ),
  lanterns: (base, sway) =>
    rod('M-40-22Q0-32 40-22', wood, 2.6) +
    each([-1, 1], (side) =>
      move(
        side * 39,
        -21,
        turned(
          7 * sway * side,
          brush('M0 0V5M0 25v9', gold, 1.8) +
            dot(0, 15, 17, '#ffdc8a48') +
            oval(0, 15, 10, 10.5, down('#ffdf96', base, darker(base, 0.2)), rimmed(base)) +
            brush('M-4 6.6Q-7 15-4 23.4M4 6.6Q7 15 4 23.4', darker(base, 0.25), 1.2, 0.7) +
            shape('M-5 3.4H5v3H-5zM-5 24H5v3H-5z', gilt, gold, 1.2),
        ),
      ),
    ),
  fans: (base, sway) =>
    twice(
      move(
        6,
        -6,
        turned(
          -40 + 5 * sway,
          each([-44, -22, 0, 22, 44], (angle) =>
            turned(angle, shape('M0-2.4L38-9Q42 0 38 9L0 2.4z', down(lighter(base, 0.55), base), base, 1.5)),
          ) +
            brush('M22-26Q40 0 22 26', goldLight, 2.4) +
            dot(2, 0, 3.4, gold, rimmed(gold, 1.4)),
        ),
      ),
    ),
  wings: (base, sway) =>
    twice(
      move(
        5,
        -4,
        turned(
          -8 * sway,
          each([40, 20, 0, -20, -40, -58], (angle, i) =>
            turned(angle, feather(30 + i * 5, 8, `${lighter(base, 0.5 - i * 0.06)}d8`, base)),
          ) + turned(-58, brush('M2 0H40', '#ffffff', 1.6, 0.8)),
        ),
      ),
    ),
  mirror: (base) =>
    dot(0, 0, 15, gilt, rimmed(gold, 2)) +
    dot(0, 0, 11, down('#ffffff', base, darker(base, 0.25)), rimmed(base, 1.4)) +
    brush('M-6-3L3-8M-5 3L7-4', '#ffffff', 2, 0.9) +
    brush('M-4 15q-6 8-4 16m10-16q6 8 4 16', vermilion, 3),
  /** A swallow of paper. */
  kite: (base, sway) =>
    turned(
      6 * sway,
      twice(
        shape('M0-14Q18-30 44-24Q34-14 26-10 14-4 0 2z', down(lighter(base, 0.4), base), base) +
          brush('M8-14Q22-22 36-21M8-8Q18-12 28-13', cream, 2.4) +
          dot(20, -17, 3.4, cream, rimmed(base, 1.2)),
      ) +
        shape('M-7-20Q0-26 7-20L5 10 14 34 3 24 0 32-3 24-14 34-5 10z', lit(darker(base, 0.25)), base) +
        dot(-3, -17, 1.6, cream) +
        dot(3, -17, 1.6, cream),
    ),
  // Things that villagers carry
  basket: (base) =>
    shape('M-15-12H15L12 16Q0 20-12 16z', lit(base), base) +
    brush('M-14-5H14M-13 3H13M-12 10H12M-6-12l2 28M6-12l-2 28', darker(base, 0.35), 1.4, 0.8) +
    brush('M-15-12H15', lighter(base, 0.3), 3) +
    shape('M-12-13Q-12-22-5-19Q0-28 5-20Q13-23 12-13z', '#7fa05a') +
    dot(-4, -18, 3, '#f0a09a', rimmed('#c96a64', 1.2)) +
    dot(6, -19, 2.6, goldLight, rimmed(gold, 1.2)),
  quiver: (base) =>
    turned(
      24,
      each(
        [-5, 0, 5],
        (x) => brush(`M${x}-12v-16`, wood, 2) + shape(`M${x}-32l4 4v7l-4-3-4 3v-7z`, cream, '#a98f6e', 1.3),
      ) +
        shape('M-9-14H9L7 22H-7z', lit(base), base) +
        brush('M-8-9H8M-7 16H7', gold, 2.6),
    ),
  /** Four flags, as generals wear them on the stage. */
  flags: (base, sway) =>
    each([-58, -24, 24, 58], (angle) =>
      turned(
        angle,
        rod('M0 0V-62', goldLight, 1.8) +
          shape(d`M0-60Q${14 + 2 * sway} -56 ${26 + 3 * sway} -42Q14-36 0-30z`, lit(base), base) +
          brush(d`M3-55Q${14 + 2 * sway} -52 ${20 + 3 * sway} -43`, goldLight, 1.6) +
          dot(0, -64, 3, vermilion, rimmed(gold, 1.4)),
      ),
    ),
  drum: (base) =>
    oval(0, 2, 17, 17, lit(base), rimmed(base)) +
    oval(0, 2, 13, 13, '#f6e8c8', rimmed('#b99766', 1.4)) +
    brush('M-15-2h.1M15-2h.1M0-13h.1M0 17h.1', gold, 3),
  bundle: (base) =>
    oval(0, 2, 17, 14, lit(base), rimmed(base)) +
    shape('M-4-10Q-14-20-10-6zM4-10Q14-20 10-6z', base) +
    brush('M-12-2Q0 6 12-2M-8 8Q0 12 8 8', darker(base, 0.3), 1.6, 0.8),
  /** Firewood. */
  wood: () =>
    each(
      [-9, -3, 3, 9, -6, 0, 6],
      (x, i) => rod(`M-24 ${x}H24`, i % 2 ? '#a97a50' : '#8f6440', 5) + dot(24, x, 2.6, '#e3c296'),
    ) + brush('M-10-13V13M10-13V13', '#e3c987', 3),
} satisfies Record<string, Pack>
export type PackName = keyof typeof packs

export function pack({ see, trunk }: Skeleton, pose: Pose, base: string, name: PackName = 'scabbard') {
  const draw: Pack = packs[name]
  const { x, y } = see([-9, 0, 22])
  return trunk(move(x, y, draw(base, sin(pose.flow * 40))))
}
