import { between, body, hand } from '../../figures/body'
import type { Look } from '../../figures/figure'
import { type Joints, poseOf, skeletonOf } from '../../figures/pose'
import { move, type Spot, turned } from '../../picture'

/** The ends of both limbs. The near one is on the left of the picture, in front of the body. */
type Ends = readonly [nearX: number, nearY: number, farX: number, farY: number]
/** A drawing along x, and the angle by which it is turned. */
type Held = readonly [drawing: string, angle: number]
/** The posture of a figure during a move. */
export interface Stance {
  /** Distance from the middle. */
  x?: number
  /** Height of the belt. */
  belt?: number
  lean?: number
  /** Relative to the belt, before the body leans. */
  hands: Ends
  /** Relative to the ground below the belt. */
  feet?: Ends
  near?: Held
  far?: Held
}

const ARM = 15
const LEG = 17
/** Returns a limb of two equal parts, from a joint to a spot. Its middle bends to one side. */
function bent(from: Spot, x: number, y: number, half: number, side = x < from.x ? 1 : -1): Joints {
  const far = Math.max(1, Math.hypot(x - from.x, y - from.y))
  const bow = (side * Math.sqrt(Math.max(4, half ** 2 - (far / 2) ** 2))) / far
  const middle = between(from, { x, y }, 0.5)
  return [from, { x: middle.x - bow * (y - from.y), y: middle.y + bow * (x - from.x) }, { x, y }]
}

/** The ground is at (0, 0). */
export function fighter(look: Look, stance: Stance): string {
  const { x = 0, belt = 32, lean = 0, hands, feet = [-8, 0, 10, -4], near, far } = stance
  const pose = { ...poseOf('stand', 0, 'fist'), lean, flow: 4 }
  const skeleton = skeletonOf(pose, 'front', look.broad)
  const hip = ([{ x, y }]: Joints): Spot => ({ x, y: y + skeleton.hips - belt })
  const arm = bent(skeleton.arm[0], hands[0], hands[1], ARM)
  const freeArm = bent(skeleton.freeArm[0], hands[2], hands[3], ARM, 1)
  const trunk = (drawing: string) => `<g transform="translate(0 ${-belt}) rotate(${0.75 * lean})">${drawing}</g>`
  const placed = {
    ...skeleton,
    hips: belt,
    trunk,
    arm,
    freeArm,
    leg: bent(hip(skeleton.leg), feet[0], feet[1], LEG),
    freeLeg: bent(hip(skeleton.freeLeg), feet[2], feet[3], LEG),
  }
  const held = ([, elbow, wrist]: Joints, [drawing, angle]: Held) => {
    const { x, y } = between(elbow, wrist, 1.2)
    return trunk(move(x, y, turned(angle, drawing + hand({ x: 0, y: 0 }, look.skin))))
  }
  const figure = body(placed, pose, 'front', look, '')
  return move(x, 0, (far ? held(freeArm, far) : '') + figure + (near ? held(arm, near) : ''))
}
