import { cos, d, move, type Picture, type Spot, sin, turned, wash } from '../picture'
import { cloak, type cloakCuts, type PackName, pack } from './backs'
import { along, between, body, hand } from './body'
import type { Beard, HeadStyle } from './hair'
import type { OutfitName } from './outfits'
import {
  type Action,
  actions,
  camera,
  type Joints,
  type Pose,
  poseOf,
  type Skeleton,
  skeletonOf,
  type View,
} from './pose'
import { type CarriedName, carried, type WeaponName, weaponOf } from './weapons'

/** All layers have the same box. Its middle is the place on the ground between the feet. */
export type Layer = 'body' | 'weapon' | 'mount' | 'cloak' | 'back'
export const figureBox = { width: 288, height: 384 }

/** `stride` runs from 0 to 1 over a step; without it the animal stands. */
export type Mount = (view: View, stride?: number) => string

export interface Look {
  robe: string
  trim: string
  sash: string
  outfit?: OutfitName
  /** If true, the robe reaches down to the shoes. Ignored with an outfit. */
  long?: boolean
  head?: HeadStyle
  beard?: boolean | Beard
  hair?: string
  skin?: string
  iris?: string
  stern?: boolean
  weapon?: WeaponName
  /** In the left hand. */
  other?: CarriedName
  cloak?: string
  cut?: keyof typeof cloakCuts
  /** The color of the scabbard on the back, or of what `pack` names. */
  back?: string
  pack?: PackName
  mount?: Mount
  size?: number
  /** The width of the body. 1 for most people. */
  broad?: number
}

/** Returns where a weapon is held, and a function for the place of its points at other angles. */
function hold(skeleton: Skeleton, reach: number) {
  const [, elbow, wrist] = skeleton.arm
  const grasp = between(elbow, wrist, 1.2)
  const aim = camera(skeleton.heading / 2) // flatter than the body, or blades would look short
  const point = (angle: number, far = reach): Spot => {
    const { x, y } = aim([far * sin(angle), far * 0.1, -far * cos(angle)])
    return { x: grasp.x + x, y: grasp.y + y }
  }
  return { grasp, point }
}
/** Bends the arm so that its hand comes to a spot, or as near as it can. */
function reaching([shoulder]: Joints, spot: Spot): Joints {
  const turn = Math.atan2(spot.y - shoulder.y, spot.x - shoulder.x)
  const far = Math.min(25, Math.max(6, Math.hypot(spot.x - shoulder.x, spot.y - shoulder.y)))
  const wrist = { x: shoulder.x + far * Math.cos(turn), y: shoulder.y + far * Math.sin(turn) }
  const bow = Math.sqrt(Math.max(0, 12.9 ** 2 - (far / 2) ** 2))
  const middle = between(shoulder, wrist, 0.5)
  return [shoulder, { x: middle.x + bow * Math.sin(turn) * 0.8, y: middle.y + bow * Math.abs(Math.cos(turn)) }, wrist]
}

function weapon(skeleton: Skeleton, pose: Pose, kind: WeaponName, skin?: string): string {
  const { reach, draw, second, under = 0 } = weaponOf(kind)
  const { grasp, point } = hold(skeleton, reach)
  const end = point(pose.blade)
  let trail = ''
  if (pose.trail !== undefined) {
    const bow = reach * 0.9
    const falling = +(pose.trail > pose.blade)
    trail = wash(
      d`M${point(pose.trail)}A${bow} ${bow} 0 0 ${falling} ${end}A${bow * 1.5} ${bow * 1.5} 0 0 ${1 - falling} ${point(pose.trail)}z`,
      '#ffffffb2',
    )
  }
  const other = skeleton.heading > 0 && !pose.asleep ? second?.(pose.pull) : undefined
  const hands = (other === undefined ? '' : hand({ x: other, y: under }, skin)) + hand({ x: 0, y: under }, skin)
  const long = Math.max(0.72, Math.hypot(end.x - grasp.x, end.y - grasp.y) / reach)
  return skeleton.trunk(trail + along(grasp, end, draw(pose.pull) + hands, long))
}

/** Puts a drawing into the box, which grows with it; `fall` lays it on its back. */
export function framed(drawing: string, fall = 0, size = 1): Picture {
  const grown = Math.max(1, size)
  const [width, height] = [Math.ceil(figureBox.width * grown), Math.ceil(figureBox.height * grown)]
  const lying = fall ? move(fall * 0.5, -fall * 0.1, turned(-fall, drawing)) : drawing
  return { width, height, body: move(width / 2, height / 2, lying, size) }
}

export function figure(look: Look, layer: Layer, view: View, action: Action, index: number): Picture {
  const { grip, second } = weaponOf(look.weapon ?? 'sword')
  const pose = poseOf(action, index, grip)
  const skeleton = skeletonOf(pose, view, look.broad)
  const other = view === 'front' && !pose.asleep ? second?.(pose.pull) : undefined
  if (other !== undefined) skeleton.freeArm = reaching(skeleton.freeArm, hold(skeleton, 1).point(pose.blade, other))
  const stride = action === 'rideWalk' ? index / actions.rideWalk.count : undefined
  const held = () => {
    const [, elbow, wrist] = skeleton.freeArm
    const { x, y } = between(elbow, wrist, 1.2)
    return look.other ? move(x, y, carried[look.other](pose.flow)) : ''
  }
  const drawings = {
    body: () => body(skeleton, pose, view, look, held()),
    weapon: () => look.weapon && weapon(skeleton, pose, look.weapon, look.skin),
    cloak: () => look.cloak && cloak(skeleton, pose, look.cloak, look.cut),
    back: () => look.back && pack(skeleton, pose, look.back, look.pack),
    mount: () => pose.seat === 'saddle' && look.mount?.(view, stride),
  }
  return framed(drawings[layer]() || '', pose.fall, look.size)
}

/** Names the pictures as the client expects. */
export function figureSheet(
  resource: string,
  draw: (view: View, action: Action, index: number) => Picture,
  poses: readonly Action[],
  views: readonly View[] = ['front', 'back'],
) {
  const pictures: [name: string, picture: Picture][] = []
  for (const view of views) {
    for (const action of poses) {
      for (let index = 0; index < actions[action].count; index++) {
        const number = `${actions[action].first + index}`.padStart(3, '0')
        pictures.push([`${resource}_${view === 'front' ? 0 : 2}${number}.png`, draw(view, action, index)])
      }
    }
  }
  return pictures
}
