import { written } from '../../lettering'
import { color, darker } from '../../palette'
import { around, brush, d, down, each, flesh, move, rimmed, rod, shape, turned, wash } from '../../picture'
import { cut, gems, lump, outline, ruyi } from './gems'
import {
  ball,
  bronze,
  cord,
  crease,
  crystal,
  type DrawnGoods,
  gleam,
  gold,
  iron,
  jade,
  leather,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  stone,
  wood,
} from './kit'

// Crystals for the gear of beasts and partners: the large ones are worth five

const paw =
  wash('M-8 7Q-8-1 0-2Q8-1 8 7Q6 11 0 9Q-6 11-8 7z', '#ffffff') +
  brush('M-9.5-3v-1M-3.6-8v-1.5M3.6-8v-1.5M9.5-3v-1', '#ffffff', 5)
const hexagon = outline([0, -100], [84, -50], [84, 50], [0, 100], [-84, 50], [-84, -50])
const amber = (reach: number) => cut('#e8922c', hexagon, reach, 0.74) + paw
const wisp = brush('M1 8Q-8 6-7-2Q-4-9 3-7Q9-3 5 2Q1 5-1 0', '#ffffff', 3)
const slim = outline([0, -100], [54, -42], [54, 42], [0, 100], [-54, 42], [-54, -42])
const claw = (x: number, y: number, turn: number) => move(x, y, turned(turn, cut('#f0a235', slim, 15)))
const spirit = (reach: number) => cut('#4f9fe8', slim, reach, 0.66) + wisp
const diamond = outline([0, -100], [50, 0], [0, 100], [-50, 0])
const shard = (x: number, y: number, reach: number) => move(x, y, cut('#7fc0f5', diamond, reach, 0.3))

// Wood, thread and cloth

const log = (x: number, y: number) => {
  const end: Stuff = { base: '#742a40', fill: '#d9837a' }
  return (
    flesh(end.base, rimmed(end.base, 4.4), [x, y, 10.5], [x + 18, y - 14, 10.5]) +
    brush(d`M${x - 4} ${y - 9}l17-13M${x + 5} ${y - 8}l16-12`, '#b95a6c', 2) +
    ball(x, y, 10.5, end, 1.9) +
    crease(d`M${x - 6} ${y}a6 6 0 1 1 6 6M${x - 2.4} ${y}a2.4 2.4 0 1 1 2.4 2.4`, end, 1.5)
  )
}
const driftwood: Stuff = { base: '#5a3a26', fill: down('#b98a58', '#7d5334', '#4f3222') }
const heartwood: Stuff = { base: '#8a5a30', fill: '#e9bd7c' }
const sunset: Stuff = { base: '#a83f5f', fill: down('#ffd772', '#f98f58', '#e2547e', '#8556b8') }
const frost: Stuff = { base: '#5f86ad', fill: down('#ffffff', '#e3f2fc', '#a9cbe8') }
const night = silk('#34509a')
const marrow: Stuff = { base: '#4f9e76', fill: down('#ffffff', '#c8ffd8') }
const goldThread = '#f4c65a'
const woven = (x: number, y: number) =>
  move(x, y, brush('M-7 4Q-10-1-5-3Q-3-8 2-6Q5-9 8-4Q11 1 6 4zM-2 0Q0-3 3 0', goldThread, 1.9) + spark(12, -6, 3))
const leaf = silk('#5f9f4f')
const ivory: Stuff = { base: '#8f7350', fill: down('#fffdf2', '#f5e9cc', '#d3b98a') }
const cocoon =
  part('M-21 0Q-20-15 0-15T21 0T0 15T-21 0z', frost) +
  crease('M-16-6Q0 2 16-6M-18 2Q0 10 18 2M-10-12Q0-6 10-12', frost, 1.3) +
  gleam('M-14-7Q-10-11-4-12')
const silkworm =
  flesh(frost.fill, rimmed(frost.base, 4.4), [-22, 5, 9.5], [-14, 16, 8], [-2, 20, 8], [10, 19, 7.5], [20, 14, 5.5]) +
  crease('M-15 24Q-12 18-6 13M-3 28Q0 20 3 12M10 26Q12 18 12 12', frost) +
  brush('M-26 5v1.5M-19 5v1.5', color.ink, 3) +
  brush('M-28 10h1M-17 10h1', '#f2a0a8', 3)

// Materials for smiths

const slab = outline([6, -100], [66, -60], [78, 50], [56, 95], [-56, 95], [-78, 45], [-62, -66])
const stele = (paint: string, sign: string) =>
  cut(paint, slab, 32, 0.8) +
  wash(written(1, 3.4, sign, 36), darker(paint, 0.7)) +
  wash(written(0, 2, sign, 36), '#ffe69a')
const bar = (x: number, y: number, of: Stuff) =>
  move(
    x,
    y,
    part('M-15 12L-11-10L1-20H20L24 0L12 12z', of) +
      wash('M-11-10L1-20H20L8-10z', '#ffffff99') +
      shaded('M8-10L20-20L24 0L12 12z', of, 0.5) +
      gleam('M-9-8H5M-12 6L-10-4', 1.7),
  )
const hot: Stuff = { base: '#c9442a', fill: down('#fff0a8', '#ffb13f', '#ee6a2a') }
const chain = (turn: number) =>
  turned(
    turn,
    each([-27, -16, -5, 6, 17, 28], (x) => move(x, 0, rod('M-4-3H4A3 3 0 0 1 4 3H-4A3 3 0 0 1-4-3z', '#b9c6ce', 1.8))),
  )
const coldRock: Stuff = { ...stone, base: '#5f6f7d', fill: '#75879a' }
const crust =
  'M-28-10Q-27-24-14-24Q-6-23-4-17L-10-9L-20-6zM-28-5L-19-2L-13 7L-18 13Q-28 4-28-5zM-14 16L-8 11L0 14L4 21L0 27Q-9 21-14 16zM8 22L5 13L12 7L21 9Q15 17 8 22zM23 6L14 3L15-7L28-8Q29-1 23 6zM28-12L14-11L3-15Q5-24 14-24Q26-24 28-12z'

export const materials: DrawnGoods = {
  ...gems,
  104700: () => amber(32) + gleam('M-15-13L-4-20'),
  104704: () =>
    each([-1, 1], (side) => claw(side * 22, 0, side * 42) + claw(side * 9, -17, side * 14)) + move(0, 12, amber(21)),
  222108: () => spirit(32) + shard(-25, 12, 9) + shard(25, -10, 9),
  222109: () => each([-1, 1], (side) => shard(side * 22, -14, 16) + shard(side * 22, 17, 14)) + spirit(32),
  220201: () =>
    crystal(-4, 4, 35, 8, '#7cc4ea', -8) +
    crystal(11, 6, 29, 7, '#8fd3f2', 22) +
    crystal(-15, 8, 24, 6, '#6fb4de', -34) +
    part('M-32 16L-24 1L-8-3L4 2L19-4L31 9L33 22L20 31H-18L-30 27z', coldRock) +
    wash('M-24 1L-8-3L4 2L-4 12L-22 12z', '#b4c4d1') +
    wash('M4 2L19-4L31 9L15 14L-4 12z', '#8fa2b3') +
    wash('M15 14L31 9L33 22L20 31H8z', '#4c5a69') +
    wash('M-32 16L-22 12L-4 12L-12 31H-18L-30 27z', '#8496a6') +
    shape('M-14 19L-7 15L2 19L-1 25L-10 26z', '#c9ecfb', '#5f9dc4', 1.5) +
    shape('M17 18L23 16L26 21L20 24z', '#a5dbf5', '#5f9dc4', 1.5) +
    gleam('M-22 3L-10 0M-11 19L-7 17.5', 1.8),
  // Aloeswood, which is burnt for its scent
  220204: () =>
    rod('M-10-10Q-20-17-11-22T-14-33M8-13Q0-19 8-25T6-34', '#f3ebf7', 3) +
    part(
      'M-25-3Q-16-11-7-7Q-2-13 7-8L17-14L24-10L20-4Q31-1 29 11Q34 20 25 25Q17 31 6 27Q-4 34-22 33Q-36 28-34 13Q-32 2-25-3z',
      driftwood,
    ) +
    brush('M-12-1Q4-6 16-3M-6 7Q10 1 26 6M-6 27Q8 20 24 22', '#3f271b', 2, 0.75) +
    brush('M-8 3Q4-1 13 1M-5 15Q10 8 25 14M-7 21Q2 18 9 17', '#f2b550', 2.8) +
    `<ellipse cx="-20" cy="16" rx="12" ry="14" fill="${heartwood.fill}" stroke="#3a2318" stroke-width="2.2"/>` +
    brush('M-20 6.5a7.5 9.5 0 1 0 7.5 9.5M-20 12a3 4 0 1 0 3 4', '#6b3a20', 2) +
    gleam('M-2-4Q5-5 10-5', 2, 0.6),
  220205: () => log(2, 20) + log(-20, 18) + log(-9, 0),
  220206: () =>
    part('M-33 18Q-20 2 8 6Q28 8 33 22Q14 35-8 33Q-26 31-33 18z', leaf) + move(10, -13, turned(-24, cocoon)) + silkworm,
  220207: () =>
    move(26, -4, turned(8, part('M-2.4-20Q0-24 2.4-20L.8 26H-.8z', silver, 1.7))) +
    turned(
      -8,
      move(
        -7,
        0,
        part('M-16-18H16Q19 0 16 18H-16Q-19 0-16-18z', sunset) +
          brush('M-16-10Q0-5 16-10M-17-3Q0 2 17-3M-17 4Q0 9 17 4M-16 11Q0 16 16 11', '#fff3e0', 1.3, 0.65) +
          shaded('M8-18H16Q19 0 16 18H8Q12 0 8-18z', sunset, 0.3) +
          part('M-21-28Q0-34 21-28V-19Q0-13-21-19z', wood) +
          part('M-21 19Q0 25 21 19V28Q0 35-21 28z', wood) +
          gleam('M-17-25Q-10-27-4-27.5M-17 24Q-10 26-4 26.5M-12-11V6', 2, 0.7),
      ),
    ) +
    rod('M9 3Q19 12 21-2T29-22', '#fb9a5e', 1.5),
  // A bowl into which water has dripped for ten thousand years.
  220208: () =>
    part('M-14-37H14Q12-31 5-29Q4-24 0-21Q-4-24-5-29Q-12-31-14-37z', stone) +
    part('M0-20Q7-11 0-7Q-7-11 0-20z', marrow, 1.9) +
    part('M-12 23H12L15 34H-15z', jade) +
    part('M-33-2H33Q32 26 0 28Q-32 26-33-2z', jade) +
    shaded('M32-1Q31 25 0 27Q22 18 22-1z', jade, 0.3) +
    part('M-33-2a33 10 0 1 0 66 0a33 10 0 1 0-66 0z', jade) +
    part('M-26-1.5a26 6.5 0 1 0 52 0a26 6.5 0 1 0-52 0z', marrow, 1.5) +
    gleam('M-26 10Q-22 18-14 21', 2.6) +
    spark(21, -16, 8),
  220209: () =>
    cord('M-16-17Q-28-20-32-32M18-17Q28-20 32-32', '#a8683f', 2.6) +
    part('M-15-19Q2-26 18-17Q25 6 7 21Q-6 32-22 32Q-6 20-7 4Q-8-9-15-19z', ivory) +
    shaded('M10-18Q14 10-16 31Q-5 31 7 21Q25 6 18-17z', ivory, 0.25) +
    gleam('M-5-9Q1 4-3 14') +
    part('M-20-23Q2-34 23-21L21-10Q2-20-17-11z', bronze) +
    ball(2, -20, 3.6, silk(color.vermilion), 1.7),
  220210: () =>
    part('M-32 14L8-7L33 6V13L-7 33L-32 21z', wood) +
    part('M-26 6L8-12L27-2V7L-7 24L-26 15z', { base: '#3f5f63', fill: '#5f8488' }, 1.9) +
    wash('M-25 6.5L8-11L26-2L-7 14z', '#9fc3c2') +
    shaded('M-7 14L26-2V6.5L-7 23z', stone) +
    move(
      -1,
      -9,
      turned(
        28,
        part('M-20-7H20Q29-4 33 6Q8 9-20 5z', iron) +
          wash('M-19-6H-3L-7-1L-2 2L-6 6.5L-19 4z', '#a8663c') +
          brush('M-14-2h.1M-9 3h.1M-15 2h.1M-8-4h.1', '#6f3b22', 2.4) +
          gleam('M3-4H19Q24-2 27 2', 2.2) +
          part('M-34-3.5H-22V3H-34z', leather, 1.9) +
          part('M-23-9H-18V8H-23z', gold, 1.8),
      ),
    ) +
    spark(21, -19, 8),
  220212: () =>
    cut('#8a5fd0', lump, 31, 0.62) +
    chain(38) +
    chain(-38) +
    rod('M-9 0V-6Q-9-15 0-15T9-6V0', '#e8bd58', 3.4) +
    part('M-16-3H16Q20 7 16 17H-16Q-20 7-16-3z', gold) +
    brush('M0 5h.1', '#4a2a14', 6) +
    brush('M0 6V11', '#4a2a14', 2.6) +
    gleam('M-13 1H-5', 2.2),
  220215: () =>
    each([-1, 1], (side) => crystal(side * 13, 24, 44, 8, '#a678e0', side * 24)) +
    move(0, -1, stele('#7046b0', '宗')) +
    each([-20, 20, 0], (x) => move(x, 29, ruyi)),
  220216: () => bar(9, 20, iron) + bar(-18, 20, iron) + bar(-5, -1, hot),
  220218: () => stele('#2f7fa0', '侠'),
  220219: () =>
    part('M0 31Q-33 9-31-11Q-28-28-13-27Q-3-26 0-16Q3-26 13-27Q28-28 31-11Q33 9 0 31z', {
      base: '#7a2420',
      fill: around('#fffbe0', '#ffc24a', '#f0702a'),
    }) +
    shape(crust, down('#8f4a40', '#55282a'), '#55282a', 1.4) +
    gleam('M-24-13Q-22-19-15-20M9-19Q12-21 17-20', 2, 0.6) +
    spark(1, 0, 9),
  223504: () =>
    part('M-25-12H21V21Q11 33-2 27T-25 29z', night) +
    shaded('M-25-8H21V1Q0-4-25 2z', night, 0.4) +
    brush('M-24 23Q-13 17-2 21T20 15', goldThread, 2.6) +
    woven(-16, 10) +
    woven(5, 7) +
    part('M-28-31H22V-6H-28Q-36-18-28-31z', night) +
    woven(-20, -17) +
    woven(2, -17) +
    part('M22-31Q31-31 31-18.5T22-6T13-18.5T22-31z', { base: night.base, fill: '#f2d9b0' }, 1.9) +
    brush('M18-18Q18-25 22-25T26-18T22-12T20-18T22-20', '#34509a', 1.9) +
    gleam('M-27-27H8', 2, 0.5),
}
