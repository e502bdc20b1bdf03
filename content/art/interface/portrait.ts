import { color, darker, lighter } from '../palette'
import {
  around,
  brush,
  d,
  dot,
  down,
  each,
  flesh,
  lit,
  move,
  oval,
  rect,
  rimmed,
  turned,
  twice,
  wash,
} from '../picture'

/** Somebody seen from near. */
export interface Face {
  hair: string
  /** The hair over the forehead and behind the head. */
  front?: keyof typeof fronts
  back?: keyof typeof backs
  pin?: keyof typeof pins
  brow?: keyof typeof brows
  beard?: keyof typeof beards
  gentle?: boolean
  old?: boolean
  skin?: string
  iris?: string
  /** With closed eyes. */
  shut?: boolean
  /** Drawn over all of it. */
  over?: string
}

const { gold, goldLight, goldDeep, vermilion, jade, ink, wood } = color
const steel = down('#f4f7f6', '#b9c6ca', '#8799a0')
const line = (base: string, width = 3) => rimmed(base, width)
const shape = (path: string, paint: string, base = paint) => wash(path, paint, line(base))

// Drawn around the middle of the skull, chin at 74.
const skull = 'M-72 26q-16-56 10-92 30-30 70-28 46 2 64 40 12 32 2 74'
const fronts = {
  swept: `${skull}Q70-2 60-18Q56-4 52 2Q48-20 34-36Q18-18-10-14Q2-24 2-36Q-20-10-46-6Q-56 6-58 28Q-66 34-72 26z`,
  parted: `${skull}Q72 4 62-14Q44-34 16-58Q2-22-30-8Q-50 0-56 30Q-64 42-72 26z`,
  fringe: `${skull}Q68 12 64-4Q58 2 54 4Q50-6 48-14Q38-4 24 0Q24-8 22-14Q8 0-8 2Q-8-6-8-12Q-24 2-40 6Q-50 14-56 36Q-64 46-72 26z`,
  wild: 'M-74 26Q-98 4-86-14q-14-22 12-36-4-30 26-30 12-26 42-16 26-18 44 4 30-2 34 30 24 14 10 38 10 24-6 44-4-20-14-34Q56 0 50 4q-4-20-14-32Q24-8 6-6q2-12-2-20Q-12-4-32-4q-18 6-24 32-10 8-18-2z',
}
const nape = 'M-72-10q-8 50 18 72Q0 84 54 58q26-22 20-68z'
const backs = {
  short: [nape, ''],
  tail: [
    'M-10-84q-60-26-94 22-24 52-14 122-14 24-32 32 38 4 58-22 22-50 18-90 22-38 64-48z',
    'M-6-96q-14-2-18 12 4 12 18 10l12-6v-12z',
  ],
  long: ['M-72-20q-24 80-16 170 28 22 44 0 44 20 84 0 26 20 44-4 8-86-10-166z', ''],
  knot: [`${nape}M-22-86Q-34-128 2-132Q38-128 26-86z`, 'M-26-94Q2-80 30-94L28-82Q2-70-24-82z'],
  loops: [
    `${nape}M44-70Q60-118 92-104Q118-76 92-48Q74-36 56-44zM-44-70Q-60-118-92-104Q-118-76-92-48Q-74-36-56-44z`,
    'm50-70 22 22-8 6-22-22zm-100 0-22 22 8 6 22-22z',
  ],
} as const
const brows = {
  calm: 'M-42-12q14-8 30-3m38 0q14-5 26 2',
  stern: 'M-44-18q16 2 34 11m32 0q16-9 32-11',
  kind: 'M-42-8q12-12 30-9m38 0q16-3 26 8',
}
const beards = {
  stubble: 'M-46 40q6 22 28 30 30 10 48 0 24-14 30-36-6 16-30 16-20-8-40 0-24 2-36-10z',
  short: 'M-50 28q4 56 60 68 46-12 52-72-8 26-32 23-20-6-38 0-28 5-42-19zM0 58q10 8 20 0-10-5-20 0z',
  goatee: 'M11 45Q-8 37-28 52Q-10 52 11 49Q28 52 44 50Q28 38 11 45zM-3 66Q11 70 25 65L13 106z',
  long: 'M-52 26q4 54 26 70 8 44 34 70 26-26 32-74 20-22 22-68-8 26-32 23-20-6-38 0-28 5-44-21zM0 58q10 8 20 0-10-5-20 0z',
}

const flower = (x: number, y: number, paint: string) =>
  move(
    x,
    y,
    each([0, 72, 144, 216, 288], (turn) => turned(turn, oval(0, -9, 7, 10, paint, line(paint, 1.6)))) +
      dot(0, 0, 5, goldLight),
  )
const crown =
  shape('M-24-78q-6-26 14-38l8 12 10-16 8 16 12-8q6 20 0 36-28-12-52-2z', down(goldLight, gold, goldDeep), gold) +
  dot(3, -92, 6, vermilion, line(vermilion, 2))
const plume = 'M22-92q38-98 128-78 46 20 28 70'
const pins = {
  crown,
  plumes:
    twice(
      `${brush(plume, '#5b3322', 13)}${brush(plume, '#c9823f', 8)}<path d="${plume}" fill="none" stroke="#f3e0b4" stroke-width="8" stroke-dasharray="4 13"/>`,
    ) + crown,
  band: shape('M-71-26Q0-46 70-30l1 14Q0-32-71-11z', vermilion) + dot(8, -31, 8, gold, line(gold, 2)),
  flower:
    flower(-58, -54, '#f3b3b0') +
    flower(-42, -70, '#fbe3da') +
    brush('M-66-44v30m8-28v24', gold, 2.4) +
    dot(-66, -12, 4, vermilion) +
    dot(-58, -16, 3.4, jade),
  hat:
    shape('M-118-22Q-60-50 0-132Q70-50 122-26Q60 6 0 2Q-70 8-118-22z', lit('#dcb46a'), '#c99a4e') +
    brush('M0-126-62-12M0-126-20-2M0-126 24-2M0-126 66-14', '#a97c3d', 3),
  cap:
    shape('m-66-42 16-70q50-18 102 0l16 70Q0-64-66-42z', lit('#3f4955'), '#2f3742') +
    rect(-8, -84, 18, 18, 3, jade, line(jade, 2)),
  dots: brush('M-10-64h.1M8-66h.1M26-62h.1M-10-52h.1M8-54h.1M26-50h.1', '#c98f70', 7),
  feather:
    shape('M-30-84q-40-56-28-92 40 26 44 86z', '#e9eef0') +
    brush('M-54-166q14 46 34 80', color.steel, 2.6) +
    shape('m-34-92 38-8 4 14-38 8z', jade),
}

/** Drawn before the body. */
export const hairBehind = ({ back, hair }: Face) =>
  back ? shape(backs[back][0], lit(hair), hair) + shape(backs[back][1], vermilion) : ''

export function head({
  hair,
  gentle,
  skin = color.skin,
  iris = '#6b4a35',
  brow = 'calm',
  beard,
  front,
  pin,
  old,
  shut,
  over = '',
}: Face): string {
  const shadow = darker(skin, 0.16)
  const gray = old ? '#d9d3c8' : hair
  const high = gentle ? 1 : old ? 0.72 : 0.86
  const eye = shut
    ? brush('M-17 16Q-1 31 17 15M-13 21l-5 3', ink, 5.4)
    : wash('M-15 20Q-10 1 0 0q13 1 15 20Q9 35 0 35q-12-1-15-15z', '#fffaf2') +
      oval(1, 18, 11.4, 16.5, down(darker(iris, 0.6), iris, lighter(iris, 0.5))) +
      oval(1, 17, 5.4, 8.5, ink) +
      dot(-4, 10, 5, '#ffffff') +
      dot(6, 26, 2.6, '#ffffffb0') +
      brush(`M-16 19Q-10-1 0-1Q13 0 17 18${gentle ? 'M15 12l8-5' : ''}`, ink, 5.4) +
      brush('M-7 35.5q7 2 15 0', '#8a5a48', 1.8)
  const mouth = gentle ? 'M4 54q7 5 14 0' : brow === 'stern' ? 'M2 56q9-3 16 0' : 'M2 54q9 6 18-1'
  return (
    oval(-64, 22, 11, 15, skin, line(skin)) +
    brush('M-68 18q6 2 4 12', shadow, 2.6) +
    shape('M-65-8c-3 38 11 66 41 78 18 8 40 10 54 2C54 60 68 36 67 2 66-54 36-82 0-82c-40 0-62 32-65 74z', skin) +
    wash('M-62-12q42 20 82-2 30-2 44 10-4-56-60-72-60 12-66 64z', `${shadow}70`) +
    oval(-36, 40, 13, 7, '#f0907c50') +
    oval(50, 40, 10, 7, '#f0907c50') +
    move(-25, 18 - 18 * high, eye, 1, high) +
    move(38, 18 - 18 * high, eye, 0.88, high) +
    brush(brows[brow], old ? '#b5aca0' : darker(hair, 0.3), gentle ? 3.4 : 6) +
    brush('M12 38q4 3 7 1', darker(skin, 0.35), 2.4) +
    brush(mouth, '#b5504a', 3.3) +
    (beard ? (beard === 'stubble' ? wash(beards.stubble, `${hair}40`) : shape(beards[beard], lit(gray), gray)) : '') +
    (front
      ? shape(fronts[front], lit(hair, 0.14), hair) +
        brush('M-52-44q32-34 76-30m16 6q12 6 18 20', `${lighter(hair, 0.55)}70`, 6)
      : '') +
    (pin ? pins[pin] : '') +
    over
  )
}

export const shoulders = (face: Face, robe: string, trim: string) =>
  hairBehind(face) +
  shape('M-84 150q4-58 48-66l36 8 40-8q44 8 50 66z', lit(robe), robe) +
  wash('M-24 78L4 112L30 78z', darker(color.skin, 0.1)) +
  brush('m-34 82 46 58m28-58L8 116', trim, 11) +
  head(face)

type Ball = [x: number, y: number, radius: number]
const body = (base: string, ...balls: Ball[]) => flesh(base, line(base, 6), ...balls)
const hand = (x: number, y: number) => dot(x, y, 11.5, color.skin, line(color.skin))
const folds = (paths: string, base: string) => brush(paths, darker(base, 0.28), 2.6, 0.7)

export const careers = {
  spear: { robe: '#4a6d92', under: '#e9eef0', trim: gold, sash: vermilion, boots: '#33201c' },
  cannon: { robe: '#a5432f', under: '#4a3a34', trim: '#e2b45f', sash: gold, boots: '#3b2a26' },
  bow: { robe: '#5f9b86', under: '#f3e5c8', trim: '#fbf3e0', sash: '#d98a4a', boots: '#5a3a30' },
}
export type Career = keyof typeof careers

/** Everything from boots to collar; the ground is at y 0. */
function clothes({ robe, under, trim, sash, boots }: (typeof careers)[Career], hem: number, wide: number): string {
  const leg =
    body(under, [20, -196, 22], [34, -116, 17], [43, -42, 12]) +
    move(
      43,
      2,
      shape('M-17-74q17 6 34 0l-3 50Q30-14 33-2q1 8-5 9h-40q-6-1-5-13z', boots) +
        brush('M-17-73q17 7 34 0', trim, 6) +
        brush('M-14-4H31', darker(boots, 0.5), 4),
    )
  const panel =
    shape(d`M33-240Q62 ${(hem - 240) / 2} 70 ${hem}Q35 ${hem + 22} 3 ${hem + 6}L-5-240z`, lit(robe), robe) +
    brush(d`M70 ${hem}Q35 ${hem + 22} 3 ${hem + 6}`, trim, 6) +
    folds(d`M20-216Q35 ${hem - 60} 43 ${hem + 4}M10-200L17 ${hem}`, robe)
  return (
    twice(leg) +
    twice(panel) +
    shape(
      d`M${-wide}-312Q-30-332 0-334Q30-332 ${wide}-312L${wide - 12}-262L35-232H-35L${12 - wide}-262z`,
      lit(robe),
      robe,
    ) +
    shape('m-18-334 22 58 18-58z', under) +
    wash('m-14-340 18 28 14-28z', darker(color.skin, 0.1)) +
    brush('m-22-334 30 66m16-66L2-282', trim, 8) +
    folds('M-30-300q8 26 2 60m62-56q-8 24-4 54', robe) +
    shape('M-37-252q37 14 74 0l1 28q-38 14-76 0z', sash) +
    brush('M-36-238q36 13 72 0', lighter(sash, 0.35), 2.4) +
    shape('m6-226 18 76 16-4-20-74zm-8 0 2 62-16 2 4-64z', sash) +
    shape('M-14-248h28l4 16-4 16h-28l-4-16z', trim)
  )
}

const shaft = 'M-330 0H190'
const stave = 'M-34-168q18-22 38 18Q44-60 14 0 44 60 4 150q-20 40-38 18'
const weapons = {
  spear:
    brush(shaft, darker(wood, 0.6), 13) +
    brush(shaft, '#a5603f', 8) +
    brush('M150 0h8M120 0h6M-320 0h10', gold, 11) +
    shape(
      'M180-7q-24-7-44-23l4 10-20-8 10 14-22-2 14 12-18 8 18 4-12 12 20-2-10 14 22-8-4 10q20-18 42-27z',
      vermilion,
    ) +
    shape('M182 0q14-20 34-13l56 13-56 13q-20 7-34-13z', steel, color.steel) +
    brush('M192 0h70', '#7d8f96', 2.4),
  cannon:
    body(color.lacquerLight, [-118, 4, 16], [-92, 0, 24]) +
    shape('M-96-31q116-7 224-2v66Q20 38-96 31z', down('#f0c987', '#b5783a', '#6f4322'), '#8f5a2c') +
    each([-78, -20, 46], (x) => shape(`M${x}-38h17v76h-17z`, down('#fbe3a6', gold, goldDeep), goldDeep)) +
    shape(
      'M112-40q38-22 64-4l-16 10q30 4 24 20l-18 2v24l18 2q6 16-24 20l16 10q-26 18-64-4-12-40 0-80z',
      down('#f7d488', '#cf8f3f', '#8a5426'),
      '#8f5a2c',
    ) +
    oval(168, 0, 9, 21, '#2b1a14') +
    dot(136, -24, 7, '#fff6da', line(goldDeep, 2)) +
    dot(138, -24, 3, vermilion),
  bow: brush(stave, darker(wood, 0.6), 15) + brush(stave, '#b5623a', 9) + brush('M17-26q3 26 0 52', gold, 13),
}

/** A hero at full length, the ground at (0, 0). */
export function hero(career: Career, face: Face): string {
  const costume = careers[career]
  const { robe, boots, trim } = costume
  const wide = face.gentle ? 44 : 53
  /** An arm over the elbow to the hand. The figure's right arm is on the left. */
  const arm = (side: -1 | 1, [x, y]: [number, number], [handX, handY]: [number, number]) => {
    const cuffX = x + (handX - x) * 0.45
    const cuffY = y + (handY - y) * 0.45
    return (
      hand(handX + (handX - cuffX) * 0.3, handY + (handY - cuffY) * 0.3) +
      body(boots, [cuffX, cuffY, 12], [handX, handY, 10]) +
      body(robe, [side * (wide - 4), -300, 17], [x, y, 15]) +
      dot(cuffX, cuffY, 4, trim)
    )
  }
  const skull = move(0, -408, head(face))
  const dressed = move(0, -408, hairBehind(face)) + clothes(costume, face.gentle ? -128 : -96, wide)
  if (career === 'spear') {
    const cape =
      shape(
        'M-44-316q-46 96-80 232-26 34-46 44 50 20 86 2 34 24 76 4 48 22 92-8-14-158-40-274z',
        lit(vermilion, 0.1, 0.35),
        vermilion,
      ) + folds('M-50-260Q-84-150-96-50M30-240Q44-140 40-44', vermilion)
    const mirror =
      shape('M-27-296q27-10 54 0 5 32-27 44-32-12-27-44z', steel, color.steel) +
      dot(0, -277, 12, around('#fff8de', gold), line(gold, 2.4))
    const plate = move(
      wide,
      -304,
      shape('M-30 22q-4-44 34-52 28 6 26 40Q0 0-30 22z', steel, color.steel) +
        brush('M-28 21Q0 0 29 9', gold, 5) +
        brush('M-26 4Q0-14 28-6', '#7d8f96', 2.4) +
        dot(2, -16, 4.6, gold, line(gold, 1.6)),
    )
    return (
      cape +
      dressed +
      mirror +
      arm(1, [wide + 42, -252], [wide + 4, -218]) +
      move(-116, -330, turned(-97, weapons.spear)) +
      arm(-1, [-wide - 40, -280], [-112, -318]) +
      twice(plate) +
      skull
    )
  }
  if (career === 'cannon')
    return (
      dressed +
      brush('m-42-312 80 66', '#5a3a30', 12) +
      skull +
      arm(1, [wide + 30, -262], [wide + 18, -222]) +
      move(8, -206, turned(-13, weapons.cannon)) +
      arm(-1, [-wide - 36, -254], [-62, -212]) +
      hand(74, -190)
    )
  const quiver = move(
    -40,
    -280,
    turned(
      -24,
      each([-14, -2, 10], (x) => brush(`M${x} 0V-74`, wood, 3) + shape(`M${x}-84l8 10v18l-8-6l-8 6v-18z`, '#f7efe0')) +
        shape('M-24-40H22L18 92H-18z', '#7d4c35') +
        brush('M-23-32H21M-18 70H17', gold, 6),
    ),
  )
  const arrow =
    brush('M104-466-4-300l108 166', '#fff8e6', 2.4) +
    brush('M-2-300H176', '#a97c52', 5) +
    shape('m172-309 28 9-28 9z', steel, color.steel) +
    shape('M0-309h30l-8 9 8 9H0l8-9z', vermilion)
  return (
    quiver +
    dressed +
    brush('m-40-312 76 62', '#7d4c35', 10) +
    arm(1, [wide + 36, -298], [138, -300]) +
    move(138, -300, weapons.bow) +
    arrow +
    hand(150, -300) +
    skull +
    arm(-1, [-wide - 42, -286], [-22, -298])
  )
}
