import { color, darker, lighter } from '../palette'
import {
  type Ball,
  bearing,
  brush,
  d,
  dot,
  flesh,
  lit,
  move,
  oval,
  rimmed,
  rod,
  type Spot,
  shape,
  turned,
  wash,
} from '../picture'
import type { Look } from './figure'
import { headOf } from './hair'
import { type Cloth, type Hem, type Outfit, outfitOf } from './outfits'
import type { Joints, Pose, Skeleton, View } from './pose'

const { gold, lacquer } = color

/** Rotates a drawing along x, so that it leads from one spot towards another. */
export const along = (from: Spot, to: Spot, drawing: string, stretch = 1) =>
  move(from.x, from.y, turned(bearing(from, to), move(0, 0, drawing, stretch, 1)))
export const between = (from: Spot, to: Spot, part: number): Spot => ({
  x: from.x + (to.x - from.x) * part,
  y: from.y + (to.y - from.y) * part,
})
export const hand = ({ x, y }: Spot, skin: string = color.skin) => dot(x, y, 4.1, skin, rimmed(skin, 1.5))
const ball = ({ x, y }: Spot, radius: number): Ball => [x, y, radius]

/** A body and what it wears; all parts share this. */
interface Dressed {
  look: Look
  outfit: Outfit
  cloth: Cloth
  skin: string
  broad: number
  shade: string
}

function sleeve([shoulder, elbow, wrist]: Joints, robe: string, { look, outfit, cloth, skin, broad }: Dressed): string {
  const { cuff: wide = 5.4, hang = 0, shoulder: plate, bare } = outfit
  const cuff = between(elbow, wrist, 0.86)
  const paint = bare ? skin : robe
  const thick = 0.5 + 0.5 * broad
  return (
    hand(between(elbow, wrist, 0.78 + wide / 12.5), skin) +
    (hang
      ? shape(
          d`M${elbow}L${cuff}L${cuff.x + 2} ${cuff.y + hang}Q${between(elbow, cuff, 0.5).x - 4} ${cuff.y + hang * 0.9} ${elbow}z`,
          darker(robe, 0.1),
        )
      : '') +
    flesh(
      paint,
      rimmed(paint, 3.4),
      ball(shoulder, 4.9 * thick),
      ball(elbow, 4.8 * thick),
      ball(cuff, bare ? 4.2 : wide),
    ) +
    along(cuff, wrist, brush(`M2.6 ${1 - wide}V${wide - 1}`, bare ? look.sash : look.trim, 3)) +
    (plate ? move(shoulder.x, shoulder.y, plate(cloth)) : '')
  )
}

function leg([hip, knee, foot]: Joints, cloth: string, view: View): string {
  const top = between(knee, foot, 0.42)
  const toe = { x: foot.x + 6, y: foot.y + (view === 'front' ? 1.8 : -1) }
  return (
    flesh(cloth, rimmed(cloth, 3.4), ball(hip, 5.4), ball(knee, 5), ball(top, 4.2)) +
    flesh(lacquer, rimmed(lacquer, 3), ball(top, 4.6), ball(foot, 4.4), ball(toe, 3.9)) +
    brush(d`M${top.x - 4} ${top.y - 1}h8`, gold, 2) +
    brush(d`M${foot.x - 1} ${foot.y + 3}L${toe.x + 1} ${toe.y + 2.6}`, '#6b4a3a', 1.6)
  )
}

/** From the belt down. */
function lower(skeleton: Skeleton, pose: Pose, view: View, { look, outfit, cloth, shade, broad }: Dressed): string {
  const { robe, trim } = look
  const top = -skeleton.hips
  const trousers = outfit.long === 1 ? robe : lighter(trim, 0.5)
  if (pose.sunk) return oval(0, top + 12, 34, 10, '#eef6f0a0') + oval(0, top + 12, 24, 7, '#a5cbc8')
  if (pose.seat === 'ground')
    return (
      shape(d`M-10 ${top - 8}q-22 12-24 22q10 8 34 8q24 0 34-8q-2-10-24-22z`, lit(robe), robe) +
      brush(d`M-20 ${top + 16}q20-10 40 0`, shade, 2.4)
    )
  if (pose.seat === 'saddle') {
    const knee = skeleton.see([13, 13, skeleton.hips - 9])
    const skirt = d`M-10 ${top - 9}L${-17 - pose.flow} ${top + 13}Q0 ${top + 20} ${knee.x + 6} ${knee.y + 5}L10 ${top - 9}z`
    return leg([knee, knee, skeleton.see([8, 14, skeleton.hips - 27])], trousers, view) + shape(skirt, lit(robe), robe)
  }
  if (outfit.wisp) {
    const x = -16 - 2.4 * pose.flow
    const low = 12 * broad
    return (
      shape(
        d`M${-low} ${top - 9}Q${x * 0.8} ${top + 14} ${x} -6Q${x + 12} ${-12} 4 -14Q${low + 6} ${top + 8} ${low} ${top - 9}z`,
        lit(robe),
        robe,
      ) + brush(d`M-2 ${top}Q${x * 0.5} ${top + 14} ${x + 4} -9M6 ${top}q0 10-6 16`, shade, 1.8)
    )
  }
  const { long, wide = 0 } = outfit
  const reach = [skeleton.leg, skeleton.freeLeg].map(
    ([, knee, foot]) => between(knee, foot, Math.max(0, long * 2 - 1)).x,
  )
  const more = wide + 12 * (broad - 1)
  const left = { x: Math.min(-14 - pose.flow, ...reach.map((x) => x - 6)) - more, y: 25 * long }
  const right = { x: Math.max(14 - pose.flow / 3, ...reach.map((x) => x + 6)) + more, y: 25 * long }
  const hem: Hem = { left, right, low: 31 * long }
  const edge = d`${left}Q${(left.x + right.x) / 2} ${hem.low} ${right}`
  const waist = 10 * broad
  return (
    leg(skeleton.freeLeg, darker(trousers, 0.14), view) +
    leg(skeleton.leg, trousers, view) +
    move(
      0,
      top,
      shape(d`M${-waist}-9Q${left.x / 2 - 6} 2 ${edge}Q${right.x / 2 + 6} 2 ${waist}-9z`, lit(robe), robe) +
        brush(`M${edge}`, trim, 3) +
        brush(
          d`M${cloth.front ? 3 : -2}-4q${cloth.front ? 4 : -3} 10 ${cloth.front ? 4 : -4} ${24 * long}M-6-2q-3 8-5 ${18 * long}`,
          shade,
          1.8,
        ) +
        (outfit.skirt?.(cloth, hem) ?? ''),
    )
  )
}

/** From the belt up, without arms and head. */
function trunk(pose: Pose, { look, outfit, cloth, skin, shade, broad }: Dressed): string {
  const { robe, trim, sash } = look
  const { front } = cloth
  const open = outfit.bare && front
  const coat =
    shape(
      'M-7-32Q-12.4-31-12.4-24.6L-10.6-6Q0-2 11-6L13.6-24.6Q13.6-31 8.4-32Q0-34-7-32z',
      lit(open ? skin : robe),
      open ? skin : robe,
    ) +
    (open
      ? brush('M-5-20q5 3 8 0 4 3 7 0M2-19v10', darker(skin, 0.22), 1.5)
      : front
        ? wash('M-6-33L3.4-22L9-33z', darker(skin, 0.14)) +
          brush('M-7.6-31L5.6-12M9.6-31L3-20', trim, 3.8) +
          brush('M-9-22q2 6 1 12M11-22q-2 5-1 11', shade, 1.5)
        : brush('M-6-30q7 4 13 0', trim, 3.5) + brush('M1-24v14', shade, 1.6))
  const belt =
    rod('M-10-7.5Q0-3 10.6-7.5', sash, 5) +
    (front
      ? shape(d`M4-5l${-2 - pose.flow / 2} 15l5 1.4l1.6-16z`, sash) +
        oval(5, -5.4, 3.4, 3, lighter(sash, 0.16), rimmed(sash, 1.4))
      : '')
  return move(0, 0, coat + (outfit.chest?.(cloth) ?? '') + belt, broad, 1)
}

/** Draws a whole figure, except for what the right hand holds. */
export function body(skeleton: Skeleton, pose: Pose, view: View, look: Look, carried: string): string {
  const { robe, trim, sash, skin = color.skin, broad = 1, size = 1 } = look
  const front = view === 'front'
  const outfit = outfitOf(look.outfit ?? (look.long ? 'gown' : 'tunic'))
  const cloth: Cloth = { front, robe, trim, sash, flow: pose.flow }
  const dressed: Dressed = { look, outfit, cloth, skin, broad, shade: darker(robe, 0.16) }
  const [behind, head] = headOf(look.head ?? 'knot', {
    ...cloth,
    skin,
    hair: look.hair ?? color.hair,
    iris: look.iris ?? '#8a5a3c',
    asleep: pose.asleep ?? false,
    stern: look.stern,
    beard: look.beard === true ? 'short' : look.beard || undefined,
  })
  // The larger a person is, the smaller is the head in proportion.
  const placed = (drawing: string) => move(1, -32, move(0, -20, drawing), size > 1 ? size ** -0.45 : 1)
  const skull = placed(head)
  const tails = placed(behind) + (outfit.tails?.(cloth) ?? '')
  const arm = sleeve(skeleton.arm, robe, dressed) + (outfit.collar?.(cloth) ?? '')
  const far = sleeve(skeleton.freeArm, dressed.shade, dressed)
  return (
    skeleton.trunk(front ? tails + far : carried + far) +
    lower(skeleton, pose, view, dressed) +
    skeleton.trunk(trunk(pose, dressed) + (front ? skull + carried + arm : tails + arm + skull))
  )
}
