import type { View } from '../figures/pose'
import { color, darker, lighter } from '../palette'
import { around, type Ball, brush, dot, each, flesh, lit, oval, rimmed, rod, shape, twice, wash } from '../picture'

/** Coat; mane and stripes; belly and muzzle. */
export interface Coat {
  coat: string
  dark: string
  light: string
}
const { ink, vermilion, gold, goldLight } = color

const features = ({ coat, dark, light }: Coat, asleep: boolean, gentle: boolean) => ({
  coat,
  dark,
  light,
  gentle,
  asleep,
  fur: (path: string, paint = coat) => shape(path, lit(paint), paint, 2.4),
  ball: (x: number, y: number, rx: number, ry = rx, paint = coat) => oval(x, y, rx, ry, lit(paint), rimmed(paint, 2.4)),
  /** A snout. Its first ball has no outline, because it is part of the skull. */
  snout: (first: Ball, ...more: Ball[]) =>
    flesh(coat, rimmed(coat, 4.8), first, ...more) +
    dot(first[0] - 1, first[1] - 1, first[2] + 4, around(coat, coat, coat, `${coat}00`)),
  eyes: (y: number, iris: string, wild = !gentle, gap = 11, middle = 5) =>
    each([middle - gap, middle + gap], (x, i) => {
      if (asleep) return brush(`M${x - 4} ${y}q4 3 8 0`, ink, 2.4)
      const lid = wild
        ? brush(i ? `M${x - 5} ${y - 1}L${x + 5} ${y - 6}` : `M${x - 5} ${y - 6}L${x + 5} ${y - 1}`, ink, 3.4)
        : ''
      return (
        oval(x, y, wild ? 4.6 : 4, wild ? 4.4 : 5.4, iris, rimmed(ink, 1.6)) +
        oval(x + 0.8, y + 0.4, 1.9, wild ? 3.2 : 4, ink) +
        dot(x - 0.8, y - 2, 1.2, '#fff') +
        lid
      )
    }),
})

/** Heads around (0, 0) with a radius of about 26: the skull, the face, and parts that only show from behind. */
const heads = {
  tiger: ({ dark, light, fur, ball, eyes }) => [
    twice(ball(17, -21, 9) + dot(17, -20, 4.6, light)) +
      fur('M-26 2q-4-27 25-29 29 1 28 27l7 9-8 4Q18 27 2 27t-24-12l-11-1 8-6z') +
      brush('M-1-26v9m7-9v9m-14-7 2 7m19-7-2 7M-25-4l9 2m-9 6h8M26-6l-7 3', dark, 3.4),
    wash('M-22 10q7 16 24 16 16 0 23-14Q16 2 5 7q-13-5-27 3z', light) +
      eyes(-4, '#f6d24a') +
      shape('M0 4H11L5.5 10z', '#d98a7c') +
      brush('M5.5 10v5q-5 5-10 0m10 0q5 5 10-1M-1 18v3m13-3v3', ink, 2.2) +
      brush('m-14 14-9 1m9 3-8 4m44-8h9m-10 4 8 3', '#8a7a66', 1.2),
  ],
  bear: ({ light, ball, eyes }) => [
    twice(ball(18, -20, 9)) + ball(0, 0, 28, 26),
    ball(8, 11, 14, 11, light) +
      eyes(-4, '#5a3320') +
      oval(9, 5, 5.6, 4, ink) +
      brush('M9 9v4M2 15q7 5 14 0', ink, 2.2),
  ],
  boar: ({ dark, light, fur, ball, snout, eyes }) => [
    fur('M-24-6q-10-16 4-24l6 4 6-10 8 8 8-8 4 10 8-2-2 12z', dark) +
      twice(fur('M12-18q14-12 18 0Q28-8 18-8z')) +
      ball(-1, 0, 25, 23),
    snout([4, 5, 15], [16, 12, 11]) +
      eyes(-5, '#e8b04a', true, 10, 4) +
      ball(21, 14, 8, 9.6, light) +
      brush('M18 11v4m6-4v4', ink, 3) +
      shape('M2 24Q-2 12 6 8q0 8 6 12zm28-2q8-8 3-16-3 6-8 12z', '#fff6e0', '#c9b48a'),
  ],
  wolf: ({ dark, light, fur, eyes }) => [
    twice(fur('m4-19 16-21 5 28z') + wash('m11-20 8-14 3 17z', '#d9a79a90')) +
      fur('M-24 0q-2-24 24-25 25 1 25 23l10 11-11 3 2 8-11-2Q12 26 3 26q-13 0-20-9l-12 1 5-7-10-2z'),
    wash('M-24 10q10-3 14-9 8 6 15 5 8 1 14-6 3 8 10 10-4 6-8 7Q12 25 4 25q-12 0-19-9z', light) +
      wash('M-3-24Q3-10 2 2h5Q6-10 10-23z', `${dark}80`) +
      eyes(-4, '#f2cf57') +
      shape('M2 6h11l-3 6H6z', ink, ink, 1.4) +
      brush('M8 12v4q-4 5-9 1m9-1q4 5 9 0', ink, 2.2) +
      shape('M1 18.4l2 4 2-3.4zm12 1 2 3 1.4-4z', '#fff', '#b9ae9c', 1),
  ],
  fox: ({ dark, light, gentle, fur, eyes }) => [
    twice(fur('M3-18L24-44L27-8z') + wash('m12-20 10-16 1 23z', dark)) +
      fur('M-25 2q-1-26 25-27 26 1 26 25l8 12-14 4Q10 26 3 26q-9-1-21-10l-16-2z'),
    wash('m-24 10 7 5Q-6 25 3 25t17-10l8-5Q16 6 6 10q-14-4-30 0z', light) +
      eyes(-2, '#f0b13c') +
      oval(8, 12, 3.8, 3, ink) +
      brush('M8 15q-4 5-8 2m8-2q3 5 7 2', ink, 2.2) +
      (gentle ? '' : wash('M3-22q5 8 0 14-5-6 0-14z', vermilion)),
  ],
  deer: ({ dark, light, fur, ball, snout, eyes }) => [
    twice(rod('M7-20q5-24 19-34M12-36l14 2m-8-12-6-12', dark, 4) + fur('M14-14q22-16 26 0Q32-2 18-4z')) +
      ball(0, -2, 22) +
      wash('M2-20q5 6 0 12-5-6 0-12z', light),
    snout([5, 4, 14], [13, 15, 9]) + oval(14, 17, 8, 6.4, light) + eyes(-3, '#5a3524', false) + oval(17, 14, 4, 3, ink),
  ],
  horse: ({ coat, dark, light, fur, ball, snout, eyes }) => [
    twice(fur('m6-20 7-16 7 20z')) + ball(0, -2, 20, 21) + fur('M-8-30q14-8 20 4Q8-14 0-8q-2-10-12-8z', dark),
    snout([3, 0, 16], [15, 17, 11]) +
      wash('M2-16Q10-8 15 8L9 12Q2 0-2-14z', light) +
      oval(17, 20, 9, 8, lighter(coat, 0.25)) +
      brush('M13 17v3m8-4v3', ink, 2.6) +
      eyes(-3, '#4a2d20', false, 11, 3) +
      brush('M-15 8L10 24M-4 13L24 6', vermilion, 3) +
      fur('M-8-30q14-8 20 4Q8-14 0-8q-2-10-12-8z', dark),
  ],
  dragon: ({ dark, light, fur, ball, snout, eyes }) => [
    fur('m-20 16-20 2 12-14-16-10 16-4-8-18 18 4 4-18L0-28l12-16 6 20 18-6-8 20 16 6L28 6l6 14z', dark) +
      twice(fur('M8-20q2-22 20-30-6 16-10 32z', goldLight)) +
      ball(0, 0, 24, 23),
    snout([6, 6, 15], [14, 14, 11]) +
      oval(14, 18, 12, 6, light) +
      eyes(-4, '#ffe05a') +
      brush('M10 9h.1M19 9h.1', ink, 4) +
      brush('M4 18q10 5 20-2', ink, 2.2) +
      shape('M7 19l3 7l3-6z', '#fff', '#b9ae9c', 1.2) +
      brush('M22 16q16 2 18 14M4 20q-14 6-14 16', gold, 2.6),
  ],
  donkey: ({ coat, dark, light, fur, ball, snout, eyes }) => [
    twice(fur('M4-17Q10-50 20-46Q28-34 16-12z') + wash('M9-19Q13-42 19-41Q23-32 14-16z', `${light}b0`)) +
      ball(0, -2, 20, 21) +
      fur('M-6-24l3-12 5 6 4-8 4 14z', dark),
    snout([3, 0, 16], [15, 17, 12]) +
      oval(17, 20, 11, 10, light) +
      brush('M13 17v3m8-4v3M10 26q7 3 13-1', ink, 2.4) +
      eyes(-3, '#4a2d20', false, 11, 3) +
      brush('M-15 8L9 24M-4 13L24 6', darker(coat, 0.5), 3),
  ],
  buffalo: ({ dark, light, fur, ball, snout, eyes }) => [
    twice(
      shape('M14-16Q40-20 48-42Q60-12 36 0Q22 2 14-4z', lit('#d9cbb0', 0.3, 0.3), '#8a7a60', 2.4) +
        brush('M30-9l4 8M38-16l6 6', '#8a7a60', 1.8) +
        fur('M14-2Q32-2 34 8Q22 14 12 8z'),
    ) +
      ball(0, -2, 22, 22) +
      fur('M-12-20Q-4-32 6-26Q16-30 16-18Q4-12-12-20z', dark),
    snout([3, 2, 16], [11, 17, 14]) +
      oval(13, 20, 14, 10, light) +
      brush('M8 17q-2 3 0 4m12-5q2 3 0 4', ink, 3) +
      dot(14, 26, 5.4, 'none', rimmed(gold, 2.6)) +
      eyes(-4, '#c9503a', true, 11, 4),
  ],
  lion: ({ dark, light, ball, eyes }) => [
    each([...Array(12).keys()], (i) => {
      const [x, y] = [30 * Math.cos(i * 0.524) + 1, 28 * Math.sin(i * 0.524) - 1]
      return (
        dot(x, y, 11.5, lit(dark), rimmed(dark, 2.2)) +
        brush(`M${Math.round(x - 4)} ${Math.round(y)}q3-5 6-1t-3 4`, lighter(dark, 0.55), 1.8)
      )
    }) +
      twice(ball(15, -22, 7)) +
      ball(1, 0, 24, 23),
    wash('M-20 10q8 14 22 14 15 0 21-13Q16 2 6 7q-13-4-26 3z', light) +
      eyes(-4, '#f6d24a') +
      oval(6, 6.4, 6, 4, '#c9654f', rimmed('#c9654f', 1.6)) +
      brush('M6 10v4q-5 5-10 0m10 0q5 5 10-1', ink, 2.2) +
      wash('M2-20q4 7 0 12-4-5 0-12z', vermilion),
    each(
      [
        [-12, -8],
        [10, -12],
        [0, 6],
        [-14, 10],
        [14, 8],
      ],
      ([x, y]) =>
        dot(x, y, 12, lit(dark), rimmed(dark, 2.2)) + brush(`M${x - 4} ${y}q3-5 6-1t-3 4`, lighter(dark, 0.55), 1.8),
    ),
  ],
  elephant: ({ coat, light, fur, ball, eyes }) => [
    twice(
      fur('M14-18Q46-36 50-6Q48 24 28 24Q14 20 14 4z') +
        wash('M22-14Q42-26 44-4Q42 16 30 18Q20 14 22-14z', '#d9a79a70'),
    ) + ball(0, -2, 23, 24),
    shape('M-4 4Q-4 30 0 44Q6 60 24 54Q30 46 22 44Q14 46 14 36Q16 20 16 4z', lit(coat), coat, 2.4) +
      brush('M-2 16h17M-1 24h16M0 32h15M3 41h11', darker(coat, 0.35), 1.8) +
      shape('M-8 12Q-14 30 2 36Q-4 26-2 14zM17 12Q30 26 32 38Q38 22 24 8z', '#fff6e0', '#c9b48a', 2) +
      wash('M-12-22Q4-30 18-22L14-8Q4-2-6-8z', vermilion) +
      brush('M-12-21Q4-29 18-21', gold, 2.6) +
      dot(4, -14, 4, gold, rimmed(gold, 1.4)) +
      eyes(-2, light, true, 13, 5),
  ],
  /** Half dragon, half deer. */
  qilin: ({ dark, light, fur, ball, snout, eyes }) => [
    fur('M-18 14Q-40 14-38-2Q-30 4-28-4Q-36-16-24-24Q-24-12-14-16Q-14-30 0-30L4-18z', dark) +
      twice(fur('M8-20q2-22 16-32-2 14 2 16 6-4 8-10-2 20-16 30z', goldLight)) +
      ball(0, -2, 22),
    snout([5, 4, 14], [13, 14, 10.4]) +
      oval(14, 17, 10, 6, light) +
      eyes(-4, '#5fb4c4', false) +
      brush('M11 9h.1M18 9h.1', ink, 3.6) +
      brush('M6 18q8 4 16-1', ink, 2) +
      brush('M21 15q12 4 12 14M4 19q-10 6-10 14', gold, 2.4),
  ],
  /** Flat, with a row of spikes. */
  lizard: ({ dark, light, fur, snout, eyes }) => [
    fur('M-24-4L-34-20-20-16-18-32-6-22 2-36 10-22 20-30 18-14z', dark) +
      fur('M-25 4Q-24-20 0-22Q22-20 24 0Q22 18 0 20Q-22 18-25 4z'),
    snout([4, 4, 15], [18, 10, 11]) +
      wash('M-14 12Q4 10 29 10Q26 21 14 22Q-6 24-14 12z', light) +
      eyes(-5, '#f6d24a') +
      brush('M-10 13Q8 14 29 9M21 5h.1M26 5h.1', ink, 2.2) +
      shape('M6 14l2 5 3-5zM18 13l2 5 3-6z', '#fff', '#b9ae9c', 1),
  ],
  turtle: ({ light, gentle, ball, eyes }) => [
    ball(0, 0, 24, 21),
    oval(12, 9, 14, 9, light) +
      eyes(-3, gentle ? '#5a3a20' : '#f6d24a', !gentle, 11, 6) +
      brush('M2 12q10 6 20-2M16 3h.1M21 3h.1', ink, 2.2),
  ],
  dragonSkull: ({ coat, light, fur, asleep }) => [
    twice(fur('M8-16q4-26 26-34-8 18-12 38z', light)) +
      fur('M-22 4Q-26-24 0-26Q22-26 22-6L34 6Q38 18 28 20L8 22 4 30H-12Q-14 20-22 4z'),
    wash('M-6-8Q4-14 10-4Q4 6-4 2zM15-6Q24-10 26-2Q22 4 17 2z', '#3b2a26') +
      (asleep ? '' : dot(3, -4, 3.4, '#ff9a4a') + dot(20, -3, 2.8, '#ff9a4a')) +
      brush('M28 8h.1M33 10h.1', '#3b2a26', 3) +
      wash('M6 20l2 8 3-8zm7 0 2 7 3-8zm7-1 2 7 3-8zM-6 29v-5m4 5v-5', '#fffaf0', rimmed(coat, 1.2)) +
      brush('M6 19Q20 21 32 16M-14-6l-4 8M-2-22l4 6', '#a98a66', 1.8),
  ],
  rabbit: ({ light, fur, ball, eyes }) => [
    twice(fur('M3-18q1-36 13-34 8 6 0 36z') + wash('M8-20q1-24 7-24 3 6-2 26z', `${light}90`)) + ball(0, 0, 26, 23),
    eyes(0, '#8a3a3a', false, 12) +
      oval(-12, 9, 5, 3, light) +
      oval(22, 9, 4, 3, light) +
      shape('M3 7h6l-3 4z', '#e08a86', '#a5544f', 1) +
      brush('M6 11q-3 4-6 1m6-1q3 4 6 1', ink, 2),
  ],
  panda: ({ dark, ball, eyes }) => [
    twice(ball(19, -19, 9.4, 9.4, dark)) + ball(0, 0, 28, 25),
    oval(-7, 0, 8, 9.4, dark) +
      oval(18, 0, 7.4, 9.4, dark) +
      eyes(0, '#fff', false, 12.4, 5.6) +
      oval(6, 9, 4.6, 3.2, ink) +
      brush('M6 12q-3 5-7 1m7-1q3 5 7 1', ink, 2),
  ],
} satisfies Record<string, (tools: ReturnType<typeof features>) => [skull: string, face: string, nape?: string]>
export type Head = keyof typeof heads
/** Draws the head of a beast, from the front or from behind. */
export function head(name: Head, coat: Coat, view: View, asleep: boolean, gentle = false) {
  const [skull = '', face = '', nape = ''] = heads[name](features(coat, asleep, gentle))
  return skull + (view === 'front' ? face : nape)
}
