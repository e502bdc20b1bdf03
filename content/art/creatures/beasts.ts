import { camera, type Movement, type View } from '../figures/pose'
import { darker, lighter, mix } from '../palette'
import {
  type Ball,
  bearing,
  brush,
  contour,
  cos,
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
  type Spot,
  shape,
  sin,
  turned,
  wash,
} from '../picture'
import { alive, type Creature, type Draw } from './living'
import { type Coat, type Head, head } from './muzzles'
import { crystal } from './pieces'

/** A four-legged animal; sizes in pixels. */
export interface Beast extends Coat {
  head: Head
  /** Height of the belly, half the trunk's length, and its thickness. */
  legs: number
  length: number
  bulk: number
  /** From the chest to the head. */
  neck: [number, number]
  skull: number
  tail: string
  hoofs?: boolean
  /** If true, both hind legs push off together. Other animals trot. */
  bounds?: boolean
  marks?: keyof typeof marks
  /** Drawn on the animal's back, which is at (0, 0). */
  gear?: string
}

const tails: Record<string, (coat: Coat) => string> = {
  hair: ({ dark }) => shape('M2-4Q-9-2-9 13q6-2 13-9z', dark),
  brush: ({ coat, light }) =>
    shape('M3-4Q-12-9-21-4Q-14 9 3 5z', coat, coat, 1.2) + wash('M-15-5q-3-1-5 1 3 6 6 7z', light),
  whip: ({ coat, dark }) => {
    const path = 'M2 0q-16 2-14-9t-7-8'
    return rod(path, coat, 4.2) + brush('M-8 0h.1M-13-4h.1m-.1-8h.1m-5.1-4h.1', dark, 3.4)
  },
  stub: ({ coat, light }) => dot(-2, 0, 2.8, mix(coat, light, 0.5), rimmed(coat, 1.3)),
  curl: ({ dark }) => brush('M2 0q-9-2-8-7t5 1', dark, 2.4),
  tuft: ({ coat, dark }) => rod('M2-2Q-5 2-4 11', coat, 1.6) + shape('M-6 9q2 7 1 9 4-3 4-8z', dark, dark, 1),
  flame: ({ dark }) =>
    shape('M3-3Q-8-2-9-11Q-13-5-17-10Q-18-1-24-3Q-20 7-8 7Q0 7 3 3z', lit(dark), dark, 1.3) +
    brush('M0 1Q-9 3-16-2', lighter(dark, 0.5), 1),
  long: ({ coat, dark }) =>
    shape('M4-4Q-12-5-22 1Q-32 6-38 0Q-36 10-24 9Q-10 8 4 6z', lit(coat), coat, 1.3) +
    brush('M0-4l-3-4-3 5m-3 0-3-4-3 6m-3 1-4-3-2 5', dark, 1.6),
  nine: (coat) =>
    each([-64, 50, -48, 34, -32, 18, -16, 2, -7], (turn) =>
      turned(turn + 32, move(0, 0, tails.brush?.(coat) ?? '', 1.5)),
    ),
}

// Drawn for a trunk of 40 by 28, from the rump to the chest
const marks = {
  stripes: ({ dark }: Coat) =>
    brush('M-2-13Q2-6-2-1m8-12Q10-5 6 2m8-16q4 8 0 12m8-12q-4 8 0 16m8-16q4 8 0 12m8-12q-4 8 0 16', dark, 3),
  spots: () => brush('M0-8h.1M8-9h.1M16-8h.1M24-9h.1M32-8h.1M4-3h.1M12-2h.1M20-3h.1M28-2h.1M36-3h.1', '#fff6e0', 3.6),
  ridge: ({ dark }: Coat) => shape('m-6-9 2-9 6 6 3-8 5 8 3-8 5 8 3-8 5 8 3-8 5 8 4-8 4 10z', dark),
  shell: ({ dark }: Coat) =>
    shape('M-12 8Q-16-22 18-25Q50-22 48 8Q18 18-12 8z', down('#b9985a', '#8a6a3c', '#5f4a30'), '#5f4a30', 1.8) +
    brush('M4-20l-8 14 8 14M30-21l8 15-8 15M4-6h26M4-6l6-12m20 12-5-13M-14 7Q18 17 49 7', '#5f4a30', 1.8) +
    brush(`M10-14q6-3 12-1M-3-3q1-5 4-9`, '#e0c28a', 1.8) +
    brush('M-14 7Q18 17 49 7', dark, 3),
  crystals: () => each([0, 1, 2, 3, 4], (i) => crystal(10 * i, -8, 14 * i - 26, [15, 22, 26, 20, 13][i])),
  scales: ({ dark }: Coat) =>
    brush(
      'M2-9q3 4 6 0m2 0q3 4 6 0m2 0q3 4 6 0m2 0q3 4 6 0M6-4q3 4 6 0m2 0q3 4 6 0m2 0q3 4 6 0m2 0q3 4 6 0',
      dark,
      1.6,
    ),
  patch: ({ dark }: Coat) => brush('M38-8L40 7', dark, 11),
}

export function beast(traits: Beast, movement: Movement, view: View, gentle = traits.skull < 14): string {
  const front = view === 'front'
  const see = camera(front ? 26 : -26)
  const { stride, sunk, asleep = false } = movement
  const leap = 18 * Math.max(0, movement.blow)
  const crouch = Math.min(0.9, sunk + 0.25 * Math.max(0, -movement.blow))
  const nod = (stride === undefined ? 1.4 : 0.8) * sin(movement.breath * 360) + 6 * movement.blow
  const bounce = stride === undefined ? 0 : 0.09 * traits.legs * sin(stride * 360)
  const stand = traits.legs * (1 - 0.86 * crouch) + bounce
  const back = stand + traits.bulk
  const thick = traits.bulk * (traits.hoofs ? 0.27 : 0.36)
  const edge = rimmed(traits.coat, 3.6)
  const leg = (fore: boolean, right: number, offset: number) => {
    const at = traits.length * (fore ? 0.8 : -0.86)
    const phase = ((stride ?? 0) + offset) * 360
    const still = (fore ? leap * 0.9 : -leap * 0.5) + crouch * traits.legs * (fore ? 0.7 : -0.5)
    const swing = stride === undefined ? still : traits.legs * 0.5 * sin(phase)
    const lift = Math.max(0, stride === undefined ? +fore * leap * 0.5 : traits.legs * 0.3 * cos(phase))
    const hip = see([at, right, stand + traits.bulk * (fore ? 0.5 : 0.62)])
    const knee = see([at + swing * 0.4 + (fore ? 2 : -4), right, stand * 0.5 + lift])
    const { x, y } = see([at + swing, right, lift + thick * 0.4])
    const balls: Ball[] = [
      [hip.x, hip.y, traits.bulk * (fore ? 0.48 : 0.6)],
      [knee.x, knee.y, thick * 1.05],
      [x, y - thick * 0.3, thick * 0.82],
    ]
    const sole = (coat: string) =>
      traits.hoofs
        ? shape(d`M${x - thick * 0.8} ${y - thick * 0.5}h${thick * 1.7}l2 ${thick * 1.2}h${-thick * 2.1}z`, traits.dark)
        : oval(x + thick * 0.4, y + thick * 0.1, thick * 1.3, thick * 0.82, coat, rimmed(coat)) +
          brush(
            d`M${x + thick * 0.6} ${y + thick * 0.2}v${thick * 0.4}m${thick * 0.6}${-thick * 0.4}v${thick * 0.4}`,
            darker(coat, 0.5),
            1.3,
          )
    return { balls, sole, hip }
  }
  const side = traits.bulk * (front ? 0.46 : -0.46)
  const [nearFore, farHind, farFore] = traits.bounds ? [0.55, 0.1, 0.65] : [0.5, 0.5, 0]
  const hind = leg(false, side, 0)
  const fore = leg(true, side, nearFore)
  const shade = darker(traits.coat, 0.24)
  const far = each(
    [leg(false, -side, farHind), leg(true, -side, farFore)],
    ({ balls, sole }) => merged(contour(...balls), shade, rimmed(traits.coat, 3.6)) + sole(shade),
  )
  const rump = see([-traits.length * 0.8, 0, back])
  const chest = see([traits.length * 0.8, 0, back + 1 + leap * 0.3])
  const [forward, up] = traits.neck
  const crown = see([traits.length * 0.8 + forward + leap * 0.3, 0, back + up - nod - sunk * (up + back * 0.6)])
  const middle: Ball = [(rump.x + chest.x) / 2, (rump.y + chest.y) / 2 + 1, traits.bulk * 0.9]
  const body = merged(
    contour([rump.x, rump.y, traits.bulk * 0.92], middle, [chest.x, chest.y, traits.bulk]) +
      contour([chest.x, chest.y - 2, traits.bulk * 0.74], [crown.x, crown.y, traits.skull * 0.62]) +
      contour(...hind.balls) +
      contour(...fore.balls),
    down(lighter(traits.coat, 0.26), traits.coat, darker(traits.coat, 0.1)),
    edge,
  )
  const fold = (at: Spot, size: number) =>
    brush(
      d`M${at.x - size} ${at.y + size * 0.2}Q${at.x - size * 0.5} ${at.y + size * 1.1} ${at.x + size * 0.2} ${at.y + size * 1.2}`,
      darker(traits.coat, 0.4),
      1.5,
      0.6,
    )
  const hide = traits.marks
    ? move(
        rump.x,
        rump.y,
        turned(bearing(rump, chest), marks[traits.marks](traits)),
        traits.length / 25,
        traits.bulk / 14,
      )
    : ''
  const mane =
    traits.tail === 'hair'
      ? each([10.6, 7.4], (width, i) =>
          brush(
            d`M${crown.x - traits.skull * 0.8} ${crown.y - 4}Q${(crown.x + chest.x) / 2 - 12} ${(crown.y + chest.y) / 2 - 6} ${chest.x - traits.bulk} ${chest.y - traits.bulk * 0.7}`,
            i ? traits.dark : darker(traits.dark, 0.62),
            width,
          ),
        )
      : ''
  const face = mane + move(crown.x, crown.y, head(traits.head, traits, view, asleep, gentle), traits.skull / 26)
  const tail = move(
    rump.x - traits.bulk * 0.8,
    rump.y - traits.bulk * 0.3,
    turned(
      stride === undefined ? 5 * sin(movement.breath * 360) : 8 * sin(360 * stride),
      tails[traits.tail]?.(traits) ?? '',
    ),
    traits.bulk / 10,
  )
  const trunk =
    far +
    body +
    hide +
    fold(hind.hip, traits.bulk * 0.6) +
    fold(fore.hip, traits.bulk * 0.5) +
    hind.sole(traits.coat) +
    fore.sole(traits.coat) +
    (traits.gear ? move(middle[0], middle[1] - traits.bulk * 0.94, traits.gear) : '')
  return front ? tail + trunk + face : trunk + face + tail
}

const kind = (
  head: Head,
  coat: string,
  dark: string,
  light: string,
  legs: number,
  length: number,
  bulk: number,
  neck: [number, number],
  skull: number,
  tail: string,
  more: Partial<Beast> = {},
): Beast => ({ head, coat, dark, light, legs, length, bulk, neck, skull, tail, ...more })
export const kinds = {
  horse: kind('horse', '#b98a5c', '#4a3028', '#e0c39a', 27, 25, 14, [13, 24], 15, 'hair', { hoofs: true }),
  wolf: kind('wolf', '#8f979c', '#5d646b', '#e0ded4', 15, 21, 11, [13, 9], 15, 'brush'),
  boar: kind('boar', '#7d5f50', '#3b2b28', '#c99a86', 11, 20, 16, [13, -2], 17, 'curl', {
    hoofs: true,
    marks: 'ridge',
  }),
  tiger: kind('tiger', '#e9a14e', '#3b2a24', '#fff3dc', 17, 26, 14, [15, 8], 19, 'whip', { marks: 'stripes' }),
  bear: kind('bear', '#6d4c3b', '#3b2a24', '#d9b48a', 14, 24, 19, [17, 8], 20, 'stub'),
  deer: kind('deer', '#c98f58', '#8a5f3d', '#fbeed6', 24, 19, 11, [12, 22], 14, 'stub', {
    hoofs: true,
    marks: 'spots',
  }),
  foxSpirit: kind('fox', '#f3ece0', '#c6564a', '#ffffff', 30, 34, 20, [22, 22], 30, 'nine'),
  hound: kind('wolf', '#d9a862', '#8a5f3d', '#fff3dc', 9, 12, 9, [8, 9], 13, 'brush'),
  fox: kind('fox', '#e58b4a', '#5a3428', '#fff6e6', 7, 11, 8, [8, 9], 13, 'brush'),
  rabbit: kind('rabbit', '#fbf3ea', '#d9b9ae', '#f6c6bc', 5, 8, 9, [7, 9], 12, 'stub'),
  donkey: kind('donkey', '#a39a92', '#5a4f4a', '#efe9df', 20, 21, 12.5, [11, 17], 15, 'hair', { hoofs: true }),
  buffalo: kind('buffalo', '#6b6a72', '#3a3a42', '#a9a4a6', 20, 27, 19, [17, 4], 19, 'tuft', { hoofs: true }),
  elephant: kind('elephant', '#9aa0a8', '#5d646b', '#e0ded4', 24, 26, 22, [18, 10], 22, 'tuft'),
  lion: kind('lion', '#f3ece0', '#7fb4c9', '#ffffff', 18, 24, 14, [13, 14], 18, 'flame'),
  qilin: kind('qilin', '#7fc0b0', '#d9704a', '#f6e6b4', 26, 24, 13.5, [12, 24], 17, 'flame', {
    hoofs: true,
    marks: 'scales',
  }),
  lizard: kind('lizard', '#c9784a', '#7a3f2c', '#f0dcb0', 8, 24, 10, [13, 3], 16, 'long', { marks: 'ridge' }),
  turtle: kind('turtle', '#8fae7a', '#5a6f4a', '#e6e2b4', 8, 23, 14, [18, 6], 16, 'stub', { marks: 'shell' }),
  iceBeast: kind('wolf', '#a9d0e6', '#5f8fb8', '#f4fbff', 17, 24, 15, [15, 8], 18, 'brush', { marks: 'crystals' }),
  panda: kind('panda', '#fbf6ec', '#3b3436', '#fbf6ec', 6, 11, 11, [9, 9], 13.9, 'stub', { marks: 'patch' }),
}

/** White claws in the air, before the head. */
const claws = (beast: Beast, front: boolean) =>
  move(
    beast.length + beast.neck[0] + beast.skull + 10,
    -beast.legs - beast.bulk * 0.6 + (front ? 8 : -14),
    wash('M-15-20Q5 0-13 22q9-22-2-42zm9 0Q14 0-4 22 5 0-6-20zm9 0Q23 0 5 22q9-22-2-42z', '#fffdf4d8'),
    beast.skull / 18,
  )
export const animal = (traits: Beast, size = 1): Creature => {
  const draw: Draw = (movement, view) =>
    move(16 * movement.blow, 0, beast(traits, movement, view)) +
    (movement.blow > 0.8 ? claws(traits, view === 'front') : '')
  return alive(draw, size, traits.legs * 0.65)
}
