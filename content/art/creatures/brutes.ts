import { framed } from '../figures/figure'
import { type Action, type Joints, poseOf, skeletonOf } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import {
  type Ball,
  brush,
  contour,
  d,
  dot,
  down,
  flesh,
  lit,
  merged,
  move,
  oval,
  rimmed,
  rod,
  type Spot,
  shape,
  twice,
  wash,
} from '../picture'
import { type Creature, wading } from './living'
import { tufts } from './pieces'

/** Something heavy on two short legs, with long arms. */
interface Brute {
  coat: string
  dark: string
  /** How long and how thick the arms are. */
  reach: number
  thick: number
  /** Hips above the ground. */
  legs: number
  /** Back and front of the trunk, which stands on (0, 0). */
  trunk: [string, string]
  /** Skull, face and open eyes; and where they sit. */
  head: [string, string, string]
  at: Spot
  /** Drawn on a fist, which is at (0, 0). */
  fist?: string
  foot?: string
}
const { ink, gold, goldDeep, vermilion } = color
const same: Partial<Record<Action, Action>> = { swim: 'walk', sit: 'stand', rideStand: 'stand', rideWalk: 'walk' }

const brute =
  (brute: Brute, size: number): Creature =>
  (view, action, index) => {
    const pose = poseOf(same[action] ?? action, index)
    const hammering = action === 'attack' || action === 'attack3'
    const skeleton = skeletonOf({ ...pose, freeArm: hammering ? pose.arm : pose.freeArm }, view)
    const front = view === 'front'
    const asleep = pose.asleep || action === 'sit'
    const lift = action === 'jump' || action === 'attack3' ? Math.max(0, pose.lift) : 0
    const hips = brute.legs + lift * 0.7 - (action === 'sit' ? brute.legs * 0.7 : 0)
    const shade = darker(brute.coat, 0.2)
    const edge = rimmed(brute.coat, 3.8)
    const arm = ([from, elbow, wrist]: Joints, coat: string) => {
      const balls = [from, elbow, wrist].map(
        ({ x, y }, i): Ball => [
          from.x * 1.9 + (x - from.x) * brute.reach,
          from.y + (y - from.y) * brute.reach,
          brute.thick * (i === 1 ? 0.86 : 1.06),
        ],
      ) as [Ball, Ball, Ball]
      const [x, y, r] = balls[2]
      return (
        flesh(down(lighter(coat, 0.2), coat), edge, ...balls) +
        move(
          x,
          y,
          brute.fist ??
            brush(
              d`M${-r * 0.4} ${r * 0.3}v${r * 0.4}m${r * 0.4} ${-r * 0.3}v${r * 0.4}m${r * 0.4} ${-r * 0.4}v${r * 0.4}`,
              brute.dark,
              1.5,
            ),
        )
      )
    }
    const leg = ([hip, , foot]: Joints, coat: string) => {
      const sole = { x: foot.x * 1.6, y: Math.min(-2, foot.y * 0.6) - lift * 0.7 }
      return (
        merged(
          contour([hip.x * 1.5, -hips, brute.thick * 1.2], [sole.x - 1, sole.y - 3, brute.thick * 0.9]) +
            contour([sole.x, sole.y - 2, brute.thick * 0.74], [sole.x + 6, sole.y - 1, brute.thick * 0.7]),
          coat,
          edge,
        ) + move(sole.x + 5, sole.y, brute.foot ?? brush('M2-1v3m3.4-3v3', brute.dark, 1.4))
      )
    }
    const skull = move(
      front ? brute.at.x : brute.at.x - 4,
      brute.at.y,
      brute.head[0] + (front ? brute.head[1] + (asleep ? '' : brute.head[2]) : ''),
    )
    const body = `<g transform="translate(0 ${-hips}) rotate(${pose.lean * 0.7})">${
      arm(skeleton.freeArm, shade) +
      (front ? '' : skull) +
      brute.trunk[0] +
      (front ? brute.trunk[1] + skull : '') +
      arm(skeleton.arm, brute.coat)
    }</g>`
    const drawing = leg(skeleton.freeLeg, shade) + leg(skeleton.leg, brute.coat) + body
    return framed(action === 'swim' ? wading(drawing, 14) : drawing, pose.fall, size)
  }

const pair = (draw: (x: number) => string, gap = 9, middle = 5) => draw(middle - gap) + draw(middle + gap)
const ape = (fur: string, dark: string, bare: string, more = ['', '']): Brute => ({
  coat: fur,
  dark,
  reach: 1.42,
  thick: 7.4,
  legs: 17,
  at: { x: 7, y: -36 },
  trunk: [
    shape('M-21-26Q-28-8-17 6Q0 13 18 6Q27-8 22-26Q14-38 1-38-13-38-21-26z', lit(fur, 0.25), fur, 2) +
      brush('M-12-30l3 5m5-9 2 6m6-6v6m8-3-3 5m-14 26 3 5m8-5v5m8-6-2 5', dark, 1.6, 0.7) +
      (more[0] ?? ''),
    wash('M-9-22Q-12-2 1 3Q17 0 15-20Q3-28-9-22z', bare) +
      brush('M3-20v16M-6-12q4 4 8 0m3 0q4 4 8 0', darker(bare, 0.25), 1.5, 0.7),
  ],
  head: [
    twice(dot(17, 1, 5.6, bare, rimmed(fur, 1.8))) +
      shape('M-18 3Q-21-18-4-20L-3-29 3-22 9-28 8-19Q22-16 19 3Q18 18 1 18-16 18-18 3z', lit(fur, 0.25), fur, 2) +
      (more[1] ?? ''),
    wash('M-10-1Q-10-11 0-10 5-10 7-8 10-11 16-9 22-6 18 2 21 16 6 17-10 17-9 4-11 3-10-1z', bare) +
      brush('M-8-6Q-2-9 4-4M9-4Q14-9 19-6', dark, 3.4) +
      oval(6, 10, 11, 6.6, lighter(bare, 0.3)) +
      brush('M4 5h.1M8 5h.1', ink, 2.2) +
      brush('M-2 11q8 5 16 0', '#7a4a3a', 1.8),
    pair((x) => dot(x, -0.6, 2.7, ink) + dot(x + 0.8, -1.4, 0.9, '#fff'), 6, 6) +
      wash('M0 11.6l2 4 2-3zm8 1 2 3 2-4z', '#fff'),
  ],
})
const moss = '#7f9f58'
const leaves = (balls: Ball[]) => tufts(balls, lit(moss, 0.3), moss)
const toadstool = (x: number, y: number) =>
  move(
    x,
    y,
    shape('M-2 0v-6h4v6z', '#f6eed8', '#a98f6e', 1.3) +
      shape('M-7-5q0-8 7-8t7 8z', '#d9604a', '#8a3a2c', 1.4) +
      brush('M-3-9h.1M2-8h.1', '#fff4e0', 2.2),
  )

const stone = '#9aa39c'
const crack = '#57605c'
const guardian: Brute = {
  coat: stone,
  dark: crack,
  reach: 1.3,
  thick: 9,
  legs: 22,
  at: { x: 4, y: -46 },
  trunk: [
    shape('m-25-32-4 18 9 20 12 4h18l12-4 9-20-4-18-14-8H-11z', lit(stone, 0.35, 0.2), stone, 2.2) +
      brush('m-22-28 12 8-4 12m32-18-8 12 4 12M-14 4l6-6m18 6 4-8', crack, 1.7) +
      leaves([
        [-24, -32, 5],
        [-17, -36, 5.6],
        [-10, -37, 4],
      ]),
    shape('M-9-24h20l3 14L1 0l-13-10z', lit(gold), goldDeep) +
      dot(1, -14, 5, '#a5f0df', rimmed('#3f7f74', 1.6)) +
      dot(0, -15.6, 1.6, '#fff'),
  ],
  head: [
    shape('m-21 12-3-18 10-12h30l10 12-3 18-9 8H-12z', lit(stone, 0.35, 0.2), stone, 2.2) +
      shape('M-28-6-15-24 2-30 19-24 30-6Q2-17-28-6z', lit('#7d8780', 0.2, 0.2), crack, 2.2) +
      shape('M-2-30L2-44 6-30z', lit(gold), goldDeep),
    wash('M-14-4H20Q21 4 18 5H-12Q-15 4-14-4z', '#232a28') +
      brush('M-7 12H13M-3 12v4m5-4v4m5-4v4M-18 2l3 6', crack, 1.8),
    pair((x) => dot(x, 0.6, 6, '#8fe3d048') + dot(x, 0.6, 3.2, '#b9fff0'), 8, 3),
  ],
  fist: brush('M-6 3l5-5m2 8 4-6', crack, 1.6),
}
const timber = '#b9854f'
/** A post to train with, which hits back. */
const puppet: Brute = {
  coat: timber,
  dark: '#6f4a2c',
  reach: 1.16,
  thick: 4.4,
  legs: 24,
  at: { x: 3, y: -48 },
  trunk: [
    rod('M-24-28L-12-24M26-28L14-24M-26-8L-12-10M28-8L14-10', '#d6a56a', 5) +
      shape('M-14-34Q1-40 16-34V2Q1 8-14 2z', lit(timber, 0.3, 0.2), timber, 2) +
      brush('M-13-26Q1-21 15-26M-13-6Q1-1 15-6', '#5a3a24', 3) +
      brush('M-8-20v10m8-8v10M8-20v8', '#8f6238', 1.4, 0.8),
    dot(1, -15, 6, '#f3e3bf', rimmed(vermilion, 2)) + dot(1, -15, 2, vermilion),
  ],
  head: [
    shape('M-15-12Q2-20 19-12V9Q2 17-15 9z', lit(timber, 0.35, 0.15), timber, 2) +
      oval(2, -12.6, 17, 5, '#e3bd88', rimmed(timber, 1.6)) +
      oval(2, -12.6, 9, 2.6, 'none', rimmed('#d6a56a', 1.2)),
    brush('M-6-4L2-1M8-1l8-3', '#4a2f1c', 2.4) + brush('M0 8h10', '#4a2f1c', 2) + brush('M-12-4v8', '#8f6238', 1.4),
    pair((x) => dot(x, 2, 2.6, ink) + dot(x + 0.6, 1.2, 0.9, '#fff'), 6.4, 5.4),
  ],
  fist: oval(0, 0, 5.4, 5.4, '#e3bd88', rimmed(timber, 1.6)) + brush('M-1.6 0h3', '#8f6238', 1.4),
  foot: '',
}

export const brutes: Record<string, Creature> = {
  ape: brute(ape('#7d6450', '#42332a', '#dcb894'), 1),
  mossApe: brute(
    ape('#6f7a5c', '#3a4230', '#d3c49a', [
      leaves([
        [-22, -24, 6],
        [-17, -31, 7],
        [-8, -36, 6],
        [22, -24, 5.6],
        [17, -31, 6],
      ]) + toadstool(-20, -34),
      leaves([
        [-14, -12, 6],
        [-8, -18, 7],
        [1, -20, 6.6],
        [10, -18, 6],
        [15, -12, 5],
      ]) + toadstool(4, -24),
    ]),
    1.05,
  ),
  guardian: brute(guardian, 1.15),
  puppet: brute(puppet, 1),
}
