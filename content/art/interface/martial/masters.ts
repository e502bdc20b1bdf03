import { color, darker, lighter } from '../../palette'
import {
  around,
  type Ball,
  brush,
  cast,
  contour,
  cos,
  d,
  dot,
  down,
  each,
  lit,
  merged,
  move,
  type Picture,
  rim,
  rimmed,
  shape,
  sin,
  soft,
  times,
  turned,
  twice,
  wash,
} from '../../picture'
import { type Face, hairBehind, head } from '../portrait'
import { sun } from './spirits'

const { gold, goldLight, goldDeep, vermilion, cream, jade, ink } = color

// They sit as large as the portraits are drawn: the ground is at y 0, and a lap reaches 140 to each side.

const LINE = 3.6
const part = (path: string, base: string, paint = lit(base)) => shape(path, paint, base, LINE)
const limb = (base: string, ...balls: Ball[]) => merged(contour(...balls), lit(base), rimmed(base, 2 * LINE))
const fold = (path: string, base: string, width = 3) => brush(path, darker(base, 0.34), width, 0.75)
const bead = (x: number, y: number, radius: number, base: string) =>
  dot(x, y, radius, around(lighter(base, 0.6), base, darker(base, 0.2)), rimmed(base, 2.4))

/** Legs crossed: one shin lies before the other, and a foot looks out. */
const lap = (robe: string, trim: string, shoe: string) => {
  const deep = darker(robe, 0.12)
  return (
    part('M-60-70Q0-84 60-70L84-20Q0 0-84-20z', deep, down(robe, darker(robe, 0.3))) +
    limb(deep, [110, -34, 28], [10, -19, 17]) +
    limb(shoe, [52, -18, 15], [72, -15, 13]) +
    limb(robe, [-110, -34, 28], [34, -19, 18]) +
    brush('M40-36Q54-20 42-2', trim, 6) +
    fold('M-122-52Q-104-62-84-56M-118-18Q-70-32-14-28M116-16Q92-22 70-34M98-58q16-6 30 4', robe)
  )
}
const trunk = (robe: string) =>
  part('M-32-134Q-70-130-80-100L-64-40Q0-28 64-40L80-100Q70-130 32-134Q0-122-32-134z', robe)
/** From the shoulder over the elbow to the hand; `side` is -1 for the left of the picture. */
const arm = (side: number, robe: string, trim: string, skin: string, [x, y]: readonly [number, number]) => {
  const elbow = [side * 96, -72] as const
  const wrist = [x + side * 20, y - 3] as const
  return (
    limb(robe, [side * 64, -108, 19], [...elbow, 19], [...wrist, 15]) +
    fold(d`M${side * 78} -88q${side * 4} 12 ${side * 2} 22`, robe) +
    dot(x, y, 13, skin, rimmed(skin, LINE)) +
    brush(d`M${wrist[0] - side * 6} ${wrist[1] - 13}q${side * -4} 13 0 26`, trim, 6)
  )
}
/** The head over the shoulders. */
const skull = (drawing: string, size = 0.86, y = -196) => move(0, y, drawing, size)

const halo =
  dot(0, -200, 104, around('#fff3c800', '#fff3c850', '#ffe9a890'), rim('#fffaf0', 6)) +
  dot(0, -200, 104, 'none', rim('#c98f34', 2.4))

function monk() {
  const robe = '#e8a93f'
  const trim = '#8a4a30'
  const skin = '#f0c69a'
  const cloth = '#b03a2c'
  const face: Face = { hair: '#efe9dc', old: true, beard: 'long', pin: 'dots', shut: true, skin }
  const brow = (side: number) =>
    move(
      side > 0 ? 38 : -25,
      -10,
      shape('M-16 0Q2-15 20-4Q34 8 30 44Q22 18 14 9Q2 0-16 0z', '#fffaf0', '#a89f90', 2.6),
      side,
      1,
    )
  const kasaya =
    part('M14-133Q74-132 80-100L70-40H-50Q-6-70 14-133z', cloth) +
    brush('M24-130Q10-76-38-44', goldLight, 4) +
    fold('M50-128Q44-80 14-46', cloth)
  const beads =
    times(11, (i) => bead(27 * cos(i * 18), -42 + 24 * sin(i * 18), 6.2, '#8b4f2c')) +
    part('M-4-14h8l3 14H-7z', vermilion)
  return (
    halo +
    trunk(robe) +
    kasaya +
    lap(robe, trim, skin) +
    beads +
    arm(-1, robe, trim, skin, [-18, -50]) +
    arm(1, cloth, goldLight, skin, [18, -50]) +
    skull(head(face) + brow(-1) + brow(1))
  )
}

function nineSuns() {
  const robe = '#c43c2a'
  const skin = '#f2bd8a'
  const hair = '#b3341f'
  const face: Face = { hair, brow: 'stern', beard: 'short', skin, iris: '#e08a1f' }
  const mane =
    part(
      'M-72 34Q-90 16-82-8Q-106-20-94-56Q-84-42-74-46Q-88-86-56-114Q-54-92-40-88Q-32-126 10-142Q2-110 22-92Q40-102 46-122Q76-94 66-60Q82-62 90-76Q104-40 82-14Q90 14 72 34Q74 8 60-10Q56-2 50 2Q48-14 38-26Q26-10 2-8Q10-18 8-30Q-12-6-42-4Q-56 4-58 28Q-64 38-72 34z',
      '#a8321f',
      down('#ffd65a', '#f58a2f', '#d9482a', '#a8321f'),
    ) +
    brush(
      'M-62-44Q-64-74-52-94M-26-60Q-26-98-2-122M30-62Q46-78 50-100M-30-28Q-14-36-2-52M62-26Q74-34 82-50',
      '#fff0b0',
      4,
      0.8,
    )
  const chest =
    part('M-26-134L-8-44H10L28-134Q0-120-26-134z', skin) +
    brush('M-14-98Q-4-90 1-98Q8-90 18-98M1-94V-52M-6-74h14', darker(skin, 0.25), 2.6) +
    brush('M-30-133L-9-46M31-133L11-46', gold, 8)
  const row = times(9, (i) => sun(130 * cos(166 + i * 26), -196 + 130 * sin(166 + i * 26), 0.84))
  return (
    dot(0, -196, 130, 'none', rim('#ffe08a', 4, 0.8)) +
    row +
    trunk(robe) +
    chest +
    lap(robe, gold, '#4a2a22') +
    arm(-1, robe, gold, skin, [-34, -46]) +
    arm(1, robe, gold, skin, [34, -46]) +
    sun(0, -62, 1.5) +
    skull(head(face) + mane)
  )
}

function elephant() {
  const robe = '#4a5f8f'
  const skin = '#cf9768'
  const ivory = '#fff6e0'
  const face: Face = { hair: '#3a2a2b', brow: 'kind', shut: true, skin }
  const tusk = part(
    'M52-118Q112-130 122-176Q126-206 108-226Q146-204 142-160Q132-104 66-92z',
    '#b99a6a',
    down('#ffffff', ivory, '#d9bd8a'),
  )
  const torso =
    part('M-40-150Q-96-150-108-108L-82-40Q0-26 82-40L108-108Q96-150 40-150Q0-140-40-150z', skin) +
    brush('M-58-98Q-30-84-4-100Q28-84 58-100M0-96V-50', darker(skin, 0.25), 3) +
    part('M30-150Q92-150 108-108L88-40Q20-30-50-42Q30-72 30-150z', robe) +
    brush('M36-148Q34-76-44-44', gold, 7)
  const ring = (x: number) => dot(x, 52, 12, 'none', rimmed(goldDeep, 10)) + dot(x, 52, 12, 'none', rim('#f2c658', 5.5))
  const bare = (side: number, paint: string) =>
    limb(paint, [side * 86, -118, 25], [side * 116, -72, 22], [side * 92, -44, 16]) +
    dot(side * 84, -42, 16, skin, rimmed(skin, LINE)) +
    brush(d`M${side * 92} -98q${side * 14} 8 ${side * 34} -4`, '#f2c658', 8)
  return (
    twice(tusk) +
    torso +
    lap(robe, gold, skin) +
    bare(-1, skin) +
    bare(1, robe) +
    skull(
      part('M-18-76Q-30-116 0-120Q30-116 18-76z', '#3a2a2b') +
        part('M-20-84h40v10h-40z', gold) +
        head(face) +
        ring(-66) +
        ring(66) +
        dot(4, -24, 5, vermilion),
      0.74,
      -206,
    )
  )
}

function maiden() {
  const robe = '#eef2f4'
  const trim = '#7fa8d0'
  const hair = '#33262a'
  const skin = '#fbe0c8'
  const face: Face = { hair, front: 'parted', gentle: true, shut: true, skin }
  const loop = 'M-8-72Q-62-108-34-132Q-4-142-4-80M10-72Q64-108 38-132Q8-142 8-80'
  const long = part('M-74-10Q-94 70-108 176Q-64 206-36 196H40Q66 206 112 176Q96 70 74-10z', hair)
  const hilt =
    brush('M0-12V-38', darker(jade, 0.6), 16) +
    brush('M0-12V-38', jade, 9) +
    part('M-22-8Q0-20 22-8L18 4H-18z', gold) +
    dot(0, -44, 9, gold, rimmed(gold, LINE)) +
    brush('M0-50Q26-62 30-34M30-34v26', '#8a5a7d', 5)
  const lotus = each([-64, 64, -34, 34, 0], (turn) =>
    turned(turn, part('M0 4Q-13-12 0-36Q13-12 0 4z', '#c98fa0', down('#f7b8c4', '#fff4f2', '#ffffff'))),
  )
  return (
    move(84, -196, turned(38, part('M-9 0H9V90H-9z', trim) + hilt)) +
    skull(long + brush(loop, darker(hair, 0.6), 19) + brush(loop, lighter(hair, 0.1), 12)) +
    trunk(robe) +
    brush('M-30-133L8-74M32-133L0-82', trim, 8) +
    part('M-62-56Q0-44 62-56L64-38Q0-26-64-38z', '#8a5a7d') +
    lap(robe, trim, trim) +
    arm(-1, robe, trim, skin, [-17, -46]) +
    arm(1, robe, trim, skin, [17, -46]) +
    move(0, -52, lotus) +
    skull(
      head(face) + move(6, -44, part('M0-8L6 0L0 9L-6 0z', jade)) + brush('M-40-66Q-10-58 6-52Q30-60 44-70', gold, 3),
    )
  )
}

function shifter() {
  const dark = '#3f4858'
  const light = '#ece6d6'
  const skin = color.skin
  const face: Face = { hair: '#2f2a30', front: 'swept', back: 'knot', brow: 'stern', beard: 'stubble', iris: '#4f7f9a' }
  const orb =
    dot(0, 0, 26, cream, rimmed(ink, LINE)) +
    wash('M0-26A26 26 0 0 1 0 26A13 13 0 0 1 0 0A13 13 0 0 0 0-26z', dark) +
    dot(0, -13, 4.4, dark) +
    dot(0, 13, 4.4, cream)
  const moon = part('M-6-22A22 22 0 1 0 18 10A18 18 0 0 1-6-22z', '#6f8fb5', '#e6f1fb')
  return (
    dot(0, -190, 122, 'none', rim('#fffaf0', 4, 0.8)) +
    move(-116, -232, moon) +
    sun(116, -232, 1.25) +
    skull(hairBehind(face)) +
    trunk(light) +
    wash('M0-128Q20-128 32-134Q70-130 80-100L64-40Q30-34 0-34z', dark) +
    lap(light, dark, dark) +
    arm(-1, light, dark, skin, [-40, -50]) +
    arm(1, dark, light, skin, [40, -50]) +
    move(0, -62, orb) +
    skull(head(face))
  )
}

/** By manual. */
const masters: Record<number, () => string> = { 1: monk, 2: elephant, 3: maiden, 4: shifter, 5: nineSuns }

/** The master of a manual. Only a shadow while the manual is locked. */
export function master(manual: number, isOpen: boolean): Picture {
  const drawing = masters[manual]?.() ?? ''
  return {
    width: 214,
    height: 330,
    body: move(107, 272, isOpen ? drawing : `<g ${cast('#4f6676')}>${drawing}</g>`, 0.74),
  }
}

/** The player who learns, as a silhouette. */
export function pupil(): string {
  const robe = '#e6e2d8'
  const skin = color.skin
  const face: Face = { hair: '#6a6468', front: 'parted', back: 'short', shut: true }
  const drawing =
    skull(hairBehind(face), 1) +
    trunk(robe) +
    fold('M-30-132L6-76M32-132L-4-70', robe) +
    lap(robe, skin, skin) +
    arm(-1, robe, robe, skin, [-62, -42]) +
    arm(1, robe, robe, skin, [62, -42]) +
    skull(head(face), 1)
  return `<g ${soft(5)}><g ${cast('#ffe9a8')}>${drawing}</g></g><g ${cast('#243c4e')}>${drawing}</g>`
}
