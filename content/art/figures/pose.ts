import { cos, type Spot, sin } from '../picture'

/**
 * Figures have a small skeleton in three dimensions, so that one list of poses serves all layers and both views.
 * `front` faces down to the right, `back` up to the right; the client mirrors them.
 */
export type View = 'front' | 'back'

/** First picture number (below 100), number of pictures, ticks for each. */
const run = (first: number, count: number, hold: number) => ({ first, count, hold })
export const actions = {
  stand: run(1, 4, 14),
  walk: run(11, 8, 5),
  attack: run(21, 6, 4),
  attack2: run(27, 6, 4),
  attack3: run(33, 6, 4),
  hurt: run(41, 2, 6),
  die: run(51, 4, 6),
  rideStand: run(61, 2, 24),
  rideWalk: run(71, 6, 5),
  jump: run(81, 4, 7),
  swim: run(85, 6, 8),
  sit: run(91, 2, 30),
}
export type Action = keyof typeof actions
/** The actions of monsters. */
export const fighting = ['stand', 'walk', 'attack', 'hurt', 'die', 'jump'] satisfies Action[]

/** Angles in degrees from hanging down, forwards positive; a second angle bends the joint. */
export interface Pose {
  /** The height of the hips above their place when standing. */
  lift: number
  lean: number
  fall: number
  arm: [number, number]
  freeArm: [number, number]
  leg: [number, number]
  freeLeg: [number, number]
  blade: number
  /** The angle at which a cut began. */
  trail?: number
  flow: number
  /** How far a bow is drawn; at -1 the shot leaves. */
  pull: number
  seat?: 'saddle' | 'ground'
  asleep?: boolean
  sunk?: boolean
}
const rest: Pose = {
  lift: 0,
  lean: 0,
  fall: 0,
  arm: [14, 34],
  freeArm: [6, 20],
  leg: [4, 4],
  freeLeg: [-4, 4],
  blade: 118,
  flow: 0,
  pull: 0,
}
const riding: Partial<Pose> = { seat: 'saddle', arm: [30, 50], freeArm: [34, 46], blade: 150 }

export type Grip = 'blade' | 'pole' | 'bow' | 'cannon' | 'fist' | 'throw'
type Sequences = Partial<Record<Action, Partial<Pose>[]>>

const shared: Sequences = {
  hurt: [-20, -10].map((lean) => ({
    lean,
    arm: [40, 50],
    freeArm: [50, 40],
    blade: 60,
    flow: -5,
    asleep: true,
    freeLeg: [-16, 10],
  })),
  die: [14, 44, 76, 88].map((fall) => ({ fall, arm: [60, 20], freeArm: [40, 10], blade: 70, flow: -4, asleep: true })),
  jump: [
    { lean: 12, leg: [40, 70], freeLeg: [20, 60] },
    { lift: 26, lean: 6, leg: [50, 80], freeLeg: [-24, 20], arm: [70, 20], freeArm: [-40, 10], flow: 4 },
    { lift: 40, lean: 10, leg: [58, 90], freeLeg: [-34, 30], arm: [80, 20], freeArm: [-60, 10], flow: -6 },
    { lift: 12, lean: 2, leg: [20, 30], freeLeg: [-10, 20], arm: [60, 20], freeArm: [60, 20], flow: -9 },
  ],
  sit: [-22, -21].map((lift) => ({ lift, seat: 'ground', arm: [24, 66], freeArm: [24, 66], blade: 92, asleep: true })),
}
const step: Partial<Pose> = { leg: [-12, 10], freeLeg: [16, 12] }
const lunge: Partial<Pose> = { leg: [34, 24], freeLeg: [-36, 4], flow: 8 }
const shots = (aim: number, more: (i: number) => Partial<Pose>) =>
  [0.2, 0.6, 1, 1, -1, 0].map((pull, i): Partial<Pose> => {
    const back = Math.max(0, pull)
    return {
      arm: [aim - 4, 2],
      freeArm: pull ? [aim - 20 - 26 * back, 20 + 84 * back] : [16, 40],
      blade: aim,
      pull,
      leg: [20, 8],
      freeLeg: [-22, 4],
      ...more(i),
    }
  })
const fired = (aim: number, arm: number) =>
  [0, 0, -1, -0.5, 0, 0].map(
    (pull, i): Partial<Pose> => ({
      ...lunge,
      lean: [2, 6, -16, -12, -4, 0][i] ?? 0,
      arm: [arm + 8 * pull, 50],
      freeArm: [arm + 12, 30],
      blade: aim - 10 * pull,
      pull,
      flow: -6 * pull,
    }),
  )
const thrust: Partial<Pose>[] = [
  { lean: -8, arm: [-50, 110], freeArm: [40, 60], blade: 87, ...step },
  { lean: -10, arm: [-62, 116], freeArm: [50, 50], blade: 87, ...step },
  { lean: 20, arm: [82, 4], freeArm: [60, 10], blade: 87, pull: -1, ...lunge },
  { lean: 23, arm: [85, 2], freeArm: [60, 10], blade: 87, pull: -1, ...lunge, flow: 10 },
  { lean: 13, arm: [50, 40], blade: 90, ...lunge, flow: 3 },
  { lean: 4, arm: [21, 38], blade: 105 },
]
const smash: Partial<Pose>[] = [
  { lift: 8, lean: -8, arm: [150, 30], freeArm: [130, 30], blade: 230, ...step },
  { lift: 22, lean: -6, arm: [165, 10], freeArm: [150, 20], blade: 200, leg: [50, 80], freeLeg: [-20, 40] },
  {
    lift: 12,
    lean: 16,
    arm: [110, 8],
    freeArm: [90, 10],
    blade: 96,
    trail: 170,
    leg: [44, 60],
    freeLeg: [-30, 20],
    flow: -6,
  },
  { lean: 24, arm: [56, 8], freeArm: [50, 20], blade: 50, trail: 124, ...lunge },
  { lean: 18, arm: [44, 16], freeArm: [44, 20], blade: 54, ...lunge, flow: 3 },
  { lean: 4, arm: [24, 34], blade: 100 },
]
/** The three attacks of a combo; a grip without its own takes those of the blade. */
const grips: Record<Grip, Sequences> = {
  blade: {
    attack: [
      { lean: -9, arm: [150, 60], blade: 245, ...step },
      { lean: -4, arm: [165, 15], blade: 200, ...step },
      { lean: 14, arm: [100, 8], blade: 90, trail: 168, ...lunge },
      { lean: 20, arm: [50, 12], blade: 34, trail: 112, ...lunge },
      { lean: 14, arm: [36, 20], blade: 40, ...lunge, flow: 4 },
      { lean: 4, arm: [22, 30], blade: 90 },
    ],
    attack2: [
      { lean: 12, arm: [-30, 10], blade: -30, ...step },
      { lean: 14, arm: [-6, 8], blade: 0, ...step },
      { lean: 4, arm: [84, 8], blade: 104, trail: 24, ...lunge },
      { lean: -6, arm: [136, 12], blade: 172, trail: 92, ...lunge },
      { lean: -8, arm: [146, 24], blade: 196, ...lunge, flow: 4 },
      { arm: [50, 40], blade: 140 },
    ],
    attack3: thrust,
  },
  pole: { attack: thrust, attack3: smash },
  bow: {
    attack: shots(90, () => ({})),
    attack2: shots(130, () => ({ lean: -12 })),
    attack3: shots(76, (i) => ({ lift: 26 * sin(i * 36), lean: 8, leg: [50, 80], freeLeg: [-30, 30], flow: -4 })),
  },
  cannon: { attack: fired(92, 40), attack2: fired(128, 60), attack3: smash },
  /** The thrown thing is in the hand while `pull` is 0, and has landed at -1. */
  throw: {
    attack: [0, 0, -0.4, -0.8, -1, 0].map((pull, i) => ({
      ...(i < 2 ? step : lunge),
      lean: [-8, -14, 12, 18, 12, 2][i] ?? 0,
      arm: [
        [-30, 60],
        [150, 60],
        [110, 10],
        [60, 10],
        [40, 20],
        [24, 40],
      ][i] as [number, number],
      blade: 100,
      pull,
    })),
  },
  fist: {
    attack: [
      { lean: -6, arm: [-40, 110], freeArm: [50, 80], ...step },
      { lean: -10, arm: [-52, 120], freeArm: [70, 30], ...step },
      { lean: 18, arm: [86, 4], freeArm: [-20, 100], ...lunge },
      { lean: 14, arm: [60, 50], freeArm: [20, 100], ...lunge },
      { lean: 20, arm: [-20, 100], freeArm: [88, 4], ...lunge, flow: 10 },
      { lean: 6, arm: [34, 80], freeArm: [40, 70] },
    ],
  },
}
const carried: Record<Grip, Partial<Pose>> = {
  blade: {},
  pole: { blade: 138, arm: [18, 44] },
  bow: { blade: 62, arm: [22, 30] },
  cannon: { blade: 132, arm: [24, 70], freeArm: [30, 50] },
  fist: { arm: [34, 84], freeArm: [40, 70] },
  throw: { arm: [24, 60], blade: 100 },
}

/** Returns the pose of a person in one picture of an action. */
export function poseOf(action: Action, index: number, grip: Grip = 'blade'): Pose {
  const turn = (index / actions[action].count) * 360
  const wave = sin(turn)
  const ready = { ...rest, ...carried[grip] }
  const [first, bend] = ready.arm
  if (action === 'stand')
    return { ...ready, lift: 0.8 * wave - 0.8, arm: [first + 2 * wave, bend], freeArm: [6 - 2 * wave, 20], flow: wave }
  if (action === 'walk' || action === 'swim') {
    const swing = grip === 'blade' ? 16 : 7
    const arms: Partial<Pose> = {
      arm: [first - 2 - swing * wave, bend + 2],
      freeArm: grip === 'cannon' ? [30 + 4 * wave, 50] : [6 + 28 * wave, 26],
      blade: ready.blade - 6 - 6 * wave,
    }
    const legs: Partial<Pose> = {
      leg: [4 + 31 * wave, 8 + 46 * Math.max(0, cos(turn))],
      freeLeg: [4 - 31 * wave, 8 + 46 * Math.max(0, -cos(turn))],
    }
    const bob: Partial<Pose> = action === 'swim' ? { sunk: true, lift: -20 + 2 * wave, lean: 16 } : { lean: 7 }
    return { ...ready, flow: 5 + 2 * sin(2 * turn), ...arms, ...legs, ...bob }
  }
  if (action === 'rideStand') return { ...ready, ...riding, lift: 30 - index }
  if (action === 'rideWalk') return { ...ready, ...riding, lift: 30 + 2.5 * wave, lean: 8, flow: 7 + 2 * wave }
  return { ...ready, ...(grips[grip][action] ?? grips.blade[action] ?? shared[action])?.[index] }
}

/** The movement of creatures without such a skeleton. */
export interface Movement {
  /** From 0 to 1 over a step. `undefined` while it stands. */
  stride?: number
  /** From 0 to 1 over the whole action. */
  breath: number
  /** How far a blow has gone: -1 when drawn back, 1 when it strikes. */
  blow: number
  lift: number
  /** How far it has sunk down, from 0 to 1. */
  sunk: number
  asleep?: boolean
  wet?: boolean
}
type Course = Partial<Record<Action, number[]>>
const blows: Course = {
  attack: [-0.5, -0.8, 1, 0.9, 0.4, 0],
  attack2: [-0.6, 0.9, -0.3, 1, 0.5, 0],
  attack3: [-0.9, -0.4, 0.8, 1, 0.5, 0],
  hurt: [-0.6, -0.3],
}
const leaps: Course = { jump: [0, 26, 40, 12], attack3: [0, 14, 20, 4, 0, 0] }
const falls: Course = { die: [0.2, 0.6, 0.95, 1], sit: [0.8, 0.8] }
/** Returns the movement of a creature in one picture of an action. */
export function movementOf(action: Action, index: number): Movement {
  const breath = index / actions[action].count
  const at = (course: Course) => course[action]?.[index] ?? 0
  return {
    ...(['walk', 'rideWalk', 'swim'].includes(action) ? { stride: breath } : {}),
    breath,
    blow: at(blows),
    lift: at(leaps),
    sunk: at(falls),
    asleep: action in falls || action === 'hurt',
    wet: action === 'swim',
  }
}

/** Forwards, to the figure's right, up. */
export type Point = [number, number, number]

/** Returns the view of a figure that faces `angle` degrees from the screen's right towards the viewer. */
export const camera =
  (angle: number) =>
  ([forward, right, up]: Point): Spot => ({
    x: forward * cos(angle) - right * sin(angle),
    y: 0.42 * (forward * sin(angle) + right * cos(angle)) - up,
  })

/** Joints of the limbs: arms count from the hips and lean with the trunk, legs count from the ground. */
export function skeletonOf(pose: Pose, view: View, broad = 1) {
  const heading = view === 'front' ? 44 : -44
  const see = camera(heading)
  const chain = (start: Point, length: number, [first, bend]: [number, number], spread: number) => {
    const next = ([forward, right, up]: Point, angle: number): Point => {
      const aside = spread * length * (0.3 + 0.6 * Math.max(0, -cos(angle)))
      return [forward + length * sin(angle), right + aside, up - length * cos(angle)]
    }
    const joint = next(start, first)
    return [start, joint, next(joint, first + bend)].map(see) as Joints
  }
  /** How far a leg reaches down from the hips; the longer one stands on the ground. */
  const reach = ([first, bend]: [number, number]) => 15.5 * (cos(first) + cos(first - bend))
  const hips = pose.lift + (pose.seat || pose.sunk ? 34 : 3 + Math.max(reach(pose.leg), reach(pose.freeLeg)))
  return {
    heading,
    see,
    hips,
    arm: chain([0, 11 * broad, 27], 12.5, pose.arm, 1),
    freeArm: chain([0, -11 * broad, 27], 12.5, pose.freeArm, -1),
    leg: chain([0, 6, hips], 15.5, [pose.leg[0], -pose.leg[1]], 0),
    freeLeg: chain([0, -6, hips], 15.5, [pose.freeLeg[0], -pose.freeLeg[1]], 0),
    trunk: (drawing: string) => `<g transform="translate(0 ${-hips}) rotate(${0.75 * pose.lean})">${drawing}</g>`,
  }
}
export type Skeleton = ReturnType<typeof skeletonOf>
export type Joints = [Spot, Spot, Spot]
