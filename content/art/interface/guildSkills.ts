import { brush, each, move, times, turned } from '../picture'
import { type Drawn, numbered } from './drawn'
import { good } from './goods/drawnGoods'
import { bigStar, cloud } from './goods/emblems'
import { crease, type Draw, gleam, part, shaded, silk } from './goods/kit'
import { cane } from './goods/tiers'
import { label } from './parts'
import { crossed, sword } from './signs/fighting'
import { boot } from './signs/things'
import { type Family, medal } from './talents/medal'

/** One cut goes through all of it. */
const bamboo = () =>
  each([-20, 0, 20], (x, i) => {
    const cut = 4 - i * 9
    return (
      part(`M${x - 7} ${cut + 8}L${x + 7} ${cut}V40H${x - 7}z`, cane) +
      part(`M${x - 3} ${cut - 2}L${x + 11} ${cut - 10}V-40H${x - 3}z`, cane) +
      crease(`M${x - 7} 24H${x + 7}M${x - 3}-24H${x + 11}`, cane, 2.4)
    )
  }) + turned(62, move(0, 0, sword(), 0.9, 1.05))
const leaf = silk('#6fbf4a')
/** Out of a stump. */
const sprout = () =>
  part('M-24 40V16Q0 8 24 16V40z', silk('#8a5a3a')) +
  part('M-24 16a24 7 0 1 0 48 0a24 7 0 1 0-48 0z', silk('#e0b27c'), 1.9) +
  brush('M-10 16a10 3 0 1 0 20 0a10 3 0 1 0-20 0z', '#a06b3f', 1.8) +
  brush('M0 16Q-2 0 1-12', '#234018', 7) +
  brush('M0 16Q-2 0 1-12', '#8fd45a', 3.4) +
  part('M1-8Q-4-28-29-27Q-27-5 1-8z', leaf) +
  part('M1-10Q4-34 30-32Q28-8 1-10z', leaf) +
  crease('M-3-10Q-12-18-21-22M5-13Q14-22 23-27', leaf, 1.9) +
  gleam('M-20-24Q-12-22-8-18M12-26Q19-29 24-29', 2)
const moon = () =>
  part('M-4-33A31 31 0 1 0 28 16A25 25 0 0 1-4-33z', silk('#f4dc8a')) +
  gleam('M-23-12Q-27 4-19 17', 3) +
  move(13, -8, bigStar) +
  move(27, -24, bigStar, 0.45) +
  move(-2, 12, bigStar, 0.4)
const rock = silk('#7f8f9a')
const mountain = () =>
  part('M-40 32L-20-8L-12 0L2-34L18-4L24-10L40 32z', rock) +
  shaded('M2-33L18-3L24-9L39 31H10Q14 4 2-33z', rock, 0.35) +
  part('M2-34L11-17L6-12L1-18L-4-10L-7-13zM-20-8L-14-1L-19 3L-25 1z', { base: '#7f8f9a', fill: '#ffffff' }, 1.8) +
  cloud(-18, 24, 0.9) +
  cloud(19, 28, 0.8)
const flake = times(3, (i) => turned(i * 60, brush('M-7 0H7', '#ffffff', 2.6)))
const snow = () =>
  move(2, -3, boot(), 0.9) +
  part('M-42 24Q-28 14-14 22Q2 14 16 22Q30 15 42 24V42H-42z', { base: '#7fa6c4', fill: '#ffffff' }) +
  move(-25, -14, flake) +
  move(27, -18, flake, 0.8)
const stream = () =>
  cloud(-10, -16, 1.15) +
  cloud(17, -22, 0.8) +
  each([6, 18, 30], (y, i) =>
    part(
      `M-42 ${y}q10-10 20 0t20 0t20 0t20 0t20 0V${y + 16}H-42z`,
      silk(['#9fdcf0', '#5fb4e0', '#2f86c4'][i] ?? ''),
      1.9,
    ),
  )

/** The skills of a guild. */
const lessons: [name: string, Family['sky'], Draw][] = [
  ['势如破竹', ['#fbfff0', '#c9d98a', '#5a7a34'], bamboo],
  ['生生不息', ['#fffbe0', '#f2c860', '#a8642a'], sprout],
  ['星移月荫', ['#8a9ae0', '#3f4f9a', '#1c2454'], moon],
  ['不动如山', ['#fff3dc', '#e0b48a', '#7a4a34'], mountain],
  ['踏雪无痕', ['#e8f6ff', '#8fc0e0', '#2f5f8a'], snow],
  ['行云流水', ['#f4fffa', '#8fd0c4', '#2a6a64'], stream],
  ['万夫莫敌', ['#fff0c0', '#e8703c', '#7a1c18'], crossed],
  ['百折不摧', ['#f6ecff', '#a88ac8', '#4a2a6a'], () => good(903, 0.96)],
]
const shown =
  (size: number) =>
  ([, sky, draw]: (typeof lessons)[number]) =>
    medal(size, { sky, ring: '#e8bd5c' }, draw)
/** Pictures by file name, without ".png". */
export const guildSkills: Drawn[] = [
  ...numbered('club/clubGongfa#', lessons, shown(220)),
  ...numbered('club/clubGongfaMan#', lessons, shown(86)),
  ...numbered('club/clubGongfaName#', lessons, ([name]) => label(name, 30)),
]
