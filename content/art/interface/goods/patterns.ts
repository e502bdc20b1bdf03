import { written } from '../../lettering'
import { color, darker, lighter } from '../../palette'
import { around, type Ball, brush, dot, down, each, flesh, move, rim, rimmed, shape, turned, wash } from '../../picture'
import { fire } from './companions'
import { dragonHead } from './emblems'
import {
  ball,
  bronze,
  cord,
  crease,
  crystal,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  tassel,
} from './kit'
import { dragonFace } from './tokens'

const { vermilion } = color
const blade = part('M-4 0V-32L0-39L4-32V0z', silver, 1.8) + brush('M0-33V0', '#7d919b', 1.4)
const dusk = silk('#5a48b8')
/** A dragon that winds across the sky. */
const flyer = (() => {
  const coil: Ball[] = [
    [-29, 10, 0.8],
    [-26, 17, 2.2],
    [-19, 21, 3.4],
    [-10, 20, 4.2],
    [-5, 13, 4.8],
    [-9, 6, 5],
    [-16, 1, 5],
    [-18, -7, 5],
    [-12, -14, 5],
    [-3, -13, 4.8],
    [4, -7, 4.4],
  ]
  return (
    part(
      'M-23 24L-18 31L-13 25L-6 29L-3 21L4 18L0 10zM-20 4L-28 3L-24-3L-30-9L-23-12L-21-20L-13-19L-8-25L-4-17z',
      silk('#ff8a5a'),
      1.7,
    ) +
    flesh(dusk.fill, rimmed(dusk.base, 3.8), ...coil) +
    brush('M-22 18Q-11 18-9 13M-12 5Q-18 0-17-6Q-15-12-8-13', '#cfc2ff', 1.8, 0.9) +
    move(13, -2, dragonHead('#ff8a5a', dusk), 0.74)
  )
})()

const CRACK = 'M10 10L17 5L19-2L24-6M10 10L8 17L12 21L6 29M10 10L2 13L-3 10L-9 15L-14 13M10 10L17 14L18 19M-3 10L-5 4'
const FOAM = 'M19-6h.1M13 3h.1M20 2h.1M6-17h.1M-4-15h.1M14-15h.1'

const boulder = silk('#8f98a0')
const tortoise = silk('#9cc25a')
interface Kind {
  field: string
  /** The outline of the disc. */
  disc: string
  motif: () => string
  /** If true, no dragon is added, because the motif is one. */
  plain?: boolean
}
const ROUND = 'M-27 2a27 27 0 1 0 54 0a27 27 0 1 0-54 0z'

// In the order of the item table: attack, life, defence, hit, dodge, pierce, critical, tough, and those that give two
const kinds: Kind[] = [
  {
    field: '#c8322a',
    disc: 'M0-30Q6-24 27-3Q31 2 27 7Q6 28 0 34Q-6 28-27 7Q-31 2-27-3Q-6-24 0-30z',
    motif: () =>
      turned(
        42,
        part('M-5 12V-24L0-32L5-24V12z', silver, 1.9) +
          brush('M0-25V10', '#7d919b', 1.6) +
          part('M-3 16H3V25H-3z', silk('#6a2a20'), 1.7) +
          part('M-13 10Q0 14 13 10L11 17Q0 20-11 17z', gold, 1.9) +
          ball(0, 28, 4, gold, 1.7) +
          gleam('M-2.6-22V6', 1.4),
      ),
  },
  {
    field: '#2f8f63',
    disc: 'M-11-24Q0-33 11-24Q30-26 27-8Q35 2 27 12Q30 30 11 28Q0 37-11 28Q-30 30-27 12Q-35 2-27-8Q-30-26-11-24z',
    motif: () =>
      part('M-1 19Q-16 19-17 4Q-17-9-6-11Q2-12 4-18Q7-10 13-8Q20-2 17 8Q12 19-1 19z', silk('#f0788a'), 1.9) +
      wash('M-14 4Q-14-7-5-8Q2-9 4-13Q6-7 11-5Q-2-6-6 4Q-8 12-3 16Q-14 15-14 4z', '#ffd9c4b0') +
      crease('M4-12Q-7-2-1 15', silk('#f0788a'), 1.6) +
      part('M-3 20Q6 10 19 14Q12 24-3 20zM-2 20Q-9 12-19 17Q-13 25-2 20z', silk('#7cc25a'), 1.6) +
      gleam('M-12 2Q-12-4-7-6', 2),
  },
  {
    field: '#d8b25a',
    disc: 'M-14-25H14Q18-25 20-22L30-1Q32 2 30 5L20 26Q18 29 14 29H-14Q-18 29-20 26L-30 5Q-32 2-30-1L-20-22Q-18-25-14-25z',
    // A snake rides on its shell.
    motif: () =>
      part('M-20 12Q-27 10-30 15Q-24 20-17 17zM-16 13L-19 23H-9L-6 14zM7 14L9 23H19L16 12z', tortoise, 1.8) +
      part('M14 9Q15-6 22-8Q30-9 31-2Q31 3 25 4Q24 12 15 15z', tortoise, 1.8) +
      brush('M25-3h.1', color.ink, 3.4) +
      part('M-22 14Q-23-12-3-12Q17-12 18 14Q-2 19-22 14z', silk('#3a5a3a'), 2) +
      brush('M-13-8L-8 1L-15 9M5-9L1 1L8 10M-8 1H1M-15 9L-17 14M8 10L9 14M-8 1', '#f2d873', 1.8) +
      brush('M-16-8Q-27-20-14-21Q-5-21-2-14Q3-6 9-16', '#4a1210', 7) +
      brush('M-16-8Q-27-20-14-21Q-5-21-2-14Q3-6 9-16', '#e8553a', 3.6) +
      part('M5-15Q6-23 13-22Q18-20 15-15Q10-11 5-15z', silk('#e8553a'), 1.7),
  },
  {
    field: '#4a2c22',
    disc: 'M-33 2Q-16-24 0-24T33 2Q16 28 0 28T-33 2z',
    motif: () =>
      wash(
        'M-24 4Q-12-13 2-12Q16-10 24 4Q12 18 0 18T-24 4z',
        around('#fff6b0', '#ffc23a', '#e0701a'),
        rimmed('#a8461a', 1.8),
      ) +
      brush('M0 3L-13-3M0 3L-14 8M0 3L13-3M0 3L14 8M0 3L-6 15M0 3L6 15', '#c8551a', 1.4, 0.7) +
      dot(0, 3, 7.4, '#2a1512') +
      part('M-33-3L-25-6L-28-13L-18-13L-18-21L-8-18Q14-19 28 1Q12-9-4-8T-26 5L-27 0z', silk('#8a5a34'), 1.8) +
      crease('M-18-12L-10-9M-24-5L-15-5M-8-17L0-10', silk('#8a5a34'), 1.5) +
      dot(-3, 0, 2.2, '#ffffff'),
  },
  {
    field: '#2f9fb4',
    disc: ROUND,
    motif: () =>
      brush('M-21 12Q-12 14-5 9M-17 19Q-8 20 0 14M-20 4Q-14 6-9 4', '#d8fbff', 2, 0.9) +
      part(
        'M-4 4Q-16-2-20-16Q-6-12 4-4Q10-15 24-19Q22-5 13 4Q10 12-2 14L-15 23L-10 12L-21 13Q-12 6-4 4z',
        silk('#2b3f6a'),
        1.8,
      ) +
      wash('M1 2Q9 0 12 4Q9 10-1 12Q-3 7 1 2z', '#fff6df') +
      part('M7-3Q13-6 17-1L22 1L16 4Q11 7 7 3z', silk('#2b3f6a'), 1.5) +
      wash('M11 3Q14 5 17 3L15 0z', '#e8553a') +
      gleam('M-16-11Q-8-8-3-3', 1.6, 0.7),
  },
  {
    field: '#7a4a9c',
    disc: 'M0-31Q9-31 11-25Q12-21 18-22Q28-22 28-11Q28-4 23 0Q20 6 23 14L28 27Q14 34 0 34T-28 27L-23 14Q-20 6-23 0Q-28-4-28-11Q-28-22-18-22Q-12-21-11-25Q-9-31 0-31z',
    motif: () =>
      move(1.2, 1.2, brush(CRACK, '#e4c0f8', 2.6)) +
      brush(CRACK, '#24102c', 2.8) +
      turned(
        45,
        part('M-28-2.4H0V2.4H-28z', silk('#a06b3f'), 1.6) +
          part('M-31-6H-21L-18-2H-28zM-31 6H-21L-18 2H-28z', silk(vermilion), 1.5) +
          part('M-4-8L16 0L-4 8L0 0z', silver, 1.8) +
          gleam('M1-3L9 0', 1.4),
      ),
  },
  {
    field: '#2a55ad',
    disc: 'M0-28L10-23L21-20L25-9L31 2L25 13L21 24L10 27L0 33L-10 27L-21 24L-25 13L-31 2L-25-9L-21-20L-10-23z',
    motif: () =>
      part(
        'M-22 15Q-20-14 4-17Q20-17 20-5Q19 4 11 3Q5 1 9-4Q-2-6-1 5Q2 14 22 13Q16 24 0 25Q-16 24-22 15z',
        silk('#4fb4e8'),
        1.9,
      ) +
      brush('M-16 14Q-13-6 4-11M-9 16Q-8 2-3-4M-2 18Q5 20 14 17', '#e9fbff', 2.2) +
      brush(FOAM, '#1f4f7c', 8.4) +
      brush(FOAM, '#ffffff', 5.4),
  },
  {
    field: '#7a5230',
    disc: 'M-20-27H20V-20H28V24H20V31H-20V24H-28V-20H-20z',
    motif: () =>
      part('M-24 20L-26 7L-18-6L-6-14L10-13L21-4L26 9L23 20z', boulder, 2) +
      wash('M-18-6L-6-14L10-13L15-5L1 0L-13-1z', '#eef2f0') +
      wash('M-25 7L-18-6L-13-1L-10 19H-23z', '#b9c3c9') +
      wash('M15-5L21-4L25 9L22 19H9L6 6z', '#56616b') +
      crease('M1 0L-2 8L2 13L-1 19M15-5L6 6M-19 10L-14 13', boulder, 1.7) +
      part(
        'M-29 22Q-25 14-20 18Q-17 13-13 18Q-9 16-7 22zM9 22Q12 16 16 18Q20 13 23 18Q27 16 29 22z',
        silk('#7fae4a'),
        1.7,
      ),
  },
  {
    field: '#8a1a26',
    disc: 'M0-31L9-23L22-23L23-10L32 2L23 13L22 27L9 27L0 35L-9 27L-22 27L-23 13L-32 2L-23-10L-22-23L-9-23z',
    plain: true,
    motif: () => each([-1, 1], (side) => move(0, 4, turned(side * 138, blade))) + move(0, 4, dragonFace('#f0562e', 1)),
  },
  {
    field: '#14715f',
    disc: 'M0-29Q8-22 18-24Q28-22 27-11Q35 2 27 14Q28 26 18 28Q8 27 0 34Q-8 27-18 28Q-28 26-27 14Q-35 2-27-11Q-28-22-18-24Q-8-22 0-29z',
    plain: true,
    motif: () =>
      part(
        'M12 22Q4 24 4 17Q5 11 11 12Q13 5 20 8Q25 4 29 9Q34 14 29 19Q28 24 21 22Q17 26 12 22z',
        silk('#e9fff4'),
        1.7,
      ) +
      brush('M10 17Q14 13 17 17Q17 20 14 19M21 14Q26 11 27 16', '#5fb89a', 1.6) +
      move(-1, 1, dragonHead('#5fd0a0'), 1.08),
  },
  {
    field: '#241a52',
    disc: ROUND,
    plain: true,
    motif: () => dot(5, 4, 19, around('#ffffff', '#fff6cf', '#f7dc8c'), rimmed('#a8812a', 1.6)) + flyer,
  },
]

const rims = [bronze, silver, gold, gold]
/** A disc whose rim gains beads, a dragon and fire, from blue to red quality. */
function pattern({ field, disc, motif, plain }: Kind, step: number) {
  const metal = rims[step] ?? gold
  const inner = (scale: number, body: string) => move(0, 2 - 2 * scale, body, scale)
  const body =
    part(disc, metal) +
    (step
      ? inner(
          0.91,
          wash(disc, 'none', `${rim(darker(metal.base, 0.1), 2.2)} stroke-linecap="round" stroke-dasharray=".1 4.6"`),
        )
      : '') +
    inner(0.8, shape(disc, around(lighter(field, 0.2 + step * 0.15), field, darker(field, 0.35)), field, 2))
  if (step < 2) return move(0, -2, body + motif(), 1.1)
  const pearl = ball(0, 29, 4.6, gem('#f0452e'), 1.8) + gleam('M-1.6 27.4h.1', 2.2)
  return (
    (step > 2 ? fire() : '') +
    (plain
      ? move(0, -1, body + motif(), step > 2 ? 0.94 : 1.06) + pearl
      : move(0, 3, body, 0.94) + move(0, -18, dragonFace(vermilion, 0.58)) + move(0, 6, motif(), 0.9)) +
    (step > 2 ? spark(-25, 22, 6) + spark(26, -9, 7) : '')
  )
}

const molten: Stuff = { base: '#c8781a', fill: down('#fffbe0', '#ffdc62', '#f08a22') }
const rock: Stuff = { base: '#4f6474', fill: down('#b4c8d2', '#738c9c', '#41525f') }
const brocade = silk('#6d3f9c')

/** Materials, fragments and boxes of dragon patterns. */
const others: DrawnGoods = {
  120005: () =>
    part('M4-34Q5-21 17-10Q29 3 25 17Q20 33 0 33T-25 17Q-28 2-14-9Q0-18 4-34z', molten) +
    shaded('M22 2Q28 30 0 31Q-12 31-18 26Q18 28 22 2z', molten, 0.22) +
    move(0, 12, dragonFace('#ff9a2e', 0.68)) +
    gleam('M-20 10Q-19-1-10-7', 3) +
    ball(-20, -19, 4.6, molten, 1.8) +
    ball(22, -21, 3.4, molten, 1.8) +
    spark(-8, -26, 7),
  120006: () =>
    crystal(-7, 22, 40, 8, '#c078f0', -34) +
    crystal(9, 22, 38, 8, '#8a3fd0', 38) +
    crystal(0, 26, 59, 12, '#a452e8', 3) +
    brush('M-2 14Q9 12 7 3Q4-4-2 0Q-5 5 0 7M1-7Q8-12 3-18', '#5a3416', 4.2) +
    brush('M-2 14Q9 12 7 3Q4-4-2 0Q-5 5 0 7M1-7Q8-12 3-18', '#ffd86b', 2) +
    part('M-32 29L-25 18L-14 23L-15 31zM13 31L17 21L29 20L33 29zM-12 32L-6 22L8 23L13 32z', silk('#c98af5'), 1.9) +
    gleam('M-24 21L-19 23M19 23L26 22.5M-4 25H3', 1.8) +
    spark(-15, -21, 8),
  120105: () =>
    part(
      'M-21 27Q-32 16-23 5Q-31-6-20-14Q-23-28-8-28Q0-37 11-30Q25-30 21-16Q32-8 23 3Q32 16 22 27zM-13-12Q-15-3-7-4Q-2-9-5-15Q-10-18-13-12zM9 0Q4 5 9 10Q16 10 16 4Q14-1 9 0z',
      rock,
    ) +
    shaded('M14-27Q21-25 17-15Q28-8 19 3Q28 15 18 26H2Q18 16 17 11Q22 3 14-4Q20-14 10-19z', rock, 0.35) +
    each(
      [
        ['#5a3416', 4.6],
        ['#ffd45a', 2.4],
      ] as const,
      ([paint, width]) =>
        brush('M6-25Q-4-25 1-17Q8-11 3-4Q-5 3-13 5Q-18 10-9 14Q-1 16 0 9M-9 14Q-15 19-14 24', paint, width),
    ) +
    gleam('M-17-17Q-18-24-9-24.5M-24-1Q-25-7-20-10', 2.4) +
    part('M-33 24Q-25 15-17 22Q-8 15 0 22Q8 15 17 22Q25 15 33 24Q30 33 0 33T-33 24z', silk('#3f9fd0')) +
    brush('M-27 25Q-22 22-17 26T-3 26M6 26Q12 23 17 26T27 26', '#e4fbff', 2) +
    spark(23, -24, 7),
  120205: () =>
    move(0, -11, dragonFace(vermilion, 0.76)) +
    part('M-19-2Q-35 12-28 26Q-20 34 0 34T28 26Q35 12 19-2Q0 6-19-2z', brocade) +
    shaded('M17 2Q30 14 24 25Q18 32 0 32Q-8 32-14 30Q20 28 17 2z', brocade) +
    part('M-21-9L-14-4L-7-6L0-2L7-6L14-4L21-9Q24 0 17 4Q0 9-17 4Q-24 0-21-9z', silk('#9a62cc')) +
    cord('M-17 4Q0 9 17 4', '#f0bf4d', 3) +
    wash(written(0, 20, '缘', 20), '#ffe08a') +
    gleam('M-24 19Q-24 12-18 8', 2.8) +
    tassel(17, 5, 16, vermilion, -10),
}

export const patterns: DrawnGoods = {
  ...others,
  ...Object.fromEntries(
    kinds.flatMap((kind, i) => [0, 1, 2, 3].map((step) => [120001 + i * 100 + step, () => pattern(kind, step)])),
  ),
}
