import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, cos, down, each, move, sin, turned, twice, wash } from '../../picture'
import { antler } from './emblems'
import {
  ball,
  bronze,
  cord,
  crease,
  cutGem,
  type DrawnGoods,
  gem,
  gleam,
  gold,
  iron,
  jade,
  lacquer,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  tassel,
  wood,
} from './kit'

const red = silk(color.vermilion)
const night = silk('#3d4a86')

// Seals: the higher the master who gives them, the nobler the beast on top

const stamp = (of: Stuff, sign: string, ink: string) =>
  part('M-21 3L-16-3H16L21 3V28H-21z', of) +
  crease('M-20 3H20', of, 1.3) +
  shaded('M20 4V27H-20V24Q12 24 14 4z', of, 0.28) +
  part('M-21 27H21V32H-21z', red, 1.9) +
  wash(written(0, 15, sign, 24), ink) +
  gleam('M-17.5 7V20M-14-.5H-3', 2.2)
const soapstone: Stuff = { base: '#77757c', fill: down('#ffffff', '#e6e3df', '#b3afb0') }
const lion =
  part('M-15-3Q-17-13-9-16H9Q17-13 15-3H6V-8H-6V-3z', soapstone) +
  each([-150, -120, -90, -60, -30, 0, 180], (angle) =>
    ball(11 * cos(angle), 11 * sin(angle) - 19, 4.4, soapstone, 1.8),
  ) +
  ball(0, -18, 10.5, soapstone, 1.8) +
  twice(brush('M4-20v.1', color.ink, 3.4) + brush('M2-24L7-24.5', color.ink, 1.7)) +
  brush('M-1.5-16.5H1.5', color.ink, 3) +
  brush('M-6-12.5Q-3-10 0-13Q3-10 6-12.5', color.ink, 1.7) +
  gleam('M-7-22Q-5-26-2-26.5', 1.6)
const turtle =
  part('M10-6Q17-8 20-13Q19-4 11-2z', jade, 1.8) +
  part('M-11-8Q-17-9-18-15Q-25-15-25-21Q-24-27-17-26Q-10-25-10-15z', jade, 1.9) +
  part('M-15-3Q-15-24 0-24T15-3z', jade) +
  crease('M-5-23L-6-14L-13-10M-6-14L0-10L6-14L13-10M6-14L5-23M0-10V-4', jade, 1.5) +
  brush('M-20-21v.1', color.ink, 3) +
  gleam('M-9-16Q-7-20-3-21.5', 2)
const ivory: Stuff = { base: '#a8814a', fill: down('#fffdf5', '#e3c184') }
export function dragonFace(mane: string, size = 0.73) {
  const line = 1.8 / size
  return move(
    0,
    0,
    twice(
      antler('M5-11Q6-18 15-19Q23-20 25-27M14-19Q11-23 13-28', line) +
        part('M9-8Q17-15 27-14Q22-9 23-5Q28-4 30 1Q23 1 21 5Q24 9 23 15Q14 13 9 7z', silk(mane), line),
    ) +
      part('M0-15Q8-15 14-9Q18-3 12 3Q15 9 10 15Q5 20 0 20T-10 15Q-15 9-12 3Q-18-3-14-9Q-8-15 0-15z', gold, line) +
      twice(
        part('M3.5-1Q8-8 14-6Q12 1 5 1.5z', { base: '#8a2a1c', fill: '#fffbe0' }, line * 0.7) +
          brush('M8.4-2.2v.1', '#8a1c14', 4.4) +
          brush('M2.5-4Q8-11 15-9', '#7a4517', line * 1.3) +
          brush('M5 9Q9 7 9 11', '#7a4517', line),
      ) +
      part('M-8 14Q0 10 8 14L6.5 18L4.5 14.5Q0 13-4.5 14.5L-6.5 18z', ivory, line * 0.6) +
      gleam('M-9-9Q-6-12-1-12.5M-2 4Q0 2 2 4', 1.8),
    size,
  )
}
const dragon =
  part('M-15-3Q-22-9-17-16H17Q22-9 15-3z', gold) +
  part('M15-3Q27-5 25-16Q23-21 18-19Q20-12 14-10z', gold, 1.9) +
  move(0, -16, dragonFace('#d8452f'), 0.95)

// Passes for gates and doors

/** A hole for the cord, and the cord. */
const hung = (y: number, paint: string = color.vermilion) =>
  cord(`M0 ${y}Q-9 ${y - 7} 0 ${y - 8}Q9 ${y - 7} 0 ${y}`, paint, 2.2)

const command = (of: Stuff, plate: Stuff, ink: string) =>
  part('M0-30L9-23H17L22-15V22L14 31H-14L-22 22V-15L-17-23H-9z', of) +
  part('M0-20L7-16H15V18L9 25H-9L-15 18V-16H-7z', plate, 1.6) +
  wash(written(0, 4, '令', 31), ink) +
  gleam('M-18.5-13V16M-14-20H-8L-1-26', 2)
const wing = (of: Stuff) =>
  part('M17-16Q23-25 31-20Q35-13 28-10Q35-6 32 1Q29 6 24 4Q29 10 25 16L17 18z', of, 2) +
  crease('M20-12Q25-19 28-16M20 0Q27-6 29-2M20 11Q23 6 24 10', of, 1.6)

const dragonCall = () =>
  part('M-23 9A23 23 0 1 1 23 9Q23 24 0 33Q-23 24-23 9z', gold) +
  part('M-17 9A17 17 0 1 1 17 9Q17 20 0 27Q-17 20-17 9z', jade, 1.7) +
  wash(written(0, 12, '龙', 26), '#1f5a46') +
  gleam('M-19.5 4V13', 2.2) +
  move(0, -14, dragonFace('#d8452f'), 0.97)

const sword = (turn: number) =>
  turned(
    turn,
    part('M-4-22H4V20L0 39L-4 20z', iron, 1.9) +
      gleam('M-1.3-18V28', 1.3) +
      part('M-9-26H9V-21H-9z', gold, 1.8) +
      part('M-3-36H3V-26H-3z', lacquer, 1.8) +
      ball(0, -37, 3.6, gold, 1.7),
  )
const armsCall = () =>
  sword(45) +
  sword(-45) +
  part('M0-32L8-25H13V-19H19V24L14 30H-14L-19 24V-19H-13V-25H-8z', iron) +
  part('M-12-13H12V23H-12z', lacquer, 1.7) +
  ball(0, -21, 3, { ...iron, fill: '#4a3a34' }, 1.5) +
  wash(written(0, 5, '兵', 26), color.goldLight) +
  gleam('M-15.5-15V20', 2)
const escortFlag = () =>
  turned(
    8,
    part('M-23-30H-18V33H-23z', wood, 2) +
      ball(-20.5, -31, 3.6, gold, 1.7) +
      part('M-18-28L33-3L-18 23z', silk('#e9a52e')) +
      part('M-18-20L16-3L-18 14z', red, 1.7) +
      shaded('M-17 22L32-3L22-7L-17 12z', silk('#e9a52e'), 0.25) +
      wash(written(-7, -3, '镖', 20), color.cream) +
      gleam('M-15-24L2-16', 1.8, 0.7) +
      tassel(-18, 16, 15, color.vermilion, 6),
  )

// Cards of honoured guests

const card = (of: Stuff, words: string, ink: string, plate = of) =>
  part('M-26-20H26Q26-14 32-14V14Q26 14 26 20H-26Q-26 14-32 14V-14Q-26-14-26-20z', of) +
  shaded('M25 19Q25 13 31 13V-13Q27-13 26-16Q26 12-26 15L-25 19z', of, 0.28) +
  part('M-22-15H22Q22-10 27-9.5V9.5Q22 10 22 15H-22Q-22 10-27 9.5V-9.5Q-22-10-22-15z', plate, 1.3) +
  wash(written(0, 0, words, 23), ink) +
  gleam('M-29.5-10V6M-22-17.5H2', 1.7)
const cloudTop = (of: Stuff, stone: string) =>
  part('M-19-18Q-24-27-14-28Q-10-37 0-33Q10-37 14-28Q24-27 19-18z', of) +
  crease('M-14-22Q-16-26-10-25M14-22Q16-26 10-25', of, 1.6) +
  move(0, -25, cutGem(stone, 6, 5.5))

// Nights at home: the moon does the work

const nightCard = (edge: Stuff, sky: Stuff, more = '') =>
  turned(
    7,
    part('M-18-32H18Q18-26 24-26V26Q18 26 18 32H-18Q-18 26-24 26V-26Q-18-26-18-32z', edge) +
      part('M-14-27H14Q14-22 19-21V21Q14 22 14 27H-14Q-14 22-19 21V-21Q-14-22-14-27z', sky, 1.7) +
      wash('M2-22A12 12 0 1 0 13-5A10.5 10.5 0 0 1 2-22z', '#fff0b0') +
      more +
      part('M-10 14H10V25H-10z', { base: '#7a5a4a', fill: '#f3dcb4' }, 1.6) +
      wash('M-4.5 17H4.5V23H-4.5z', '#f2913a') +
      part('M-18 12Q-10 11-8 4H8Q10 11 18 12L15 16H-15z', { base: '#5a3a4a', fill: '#8f5a6a' }, 1.7) +
      gleam('M-21.5-22V12M-15-29.5H2', 2),
  )

// Titles, as boards over doors and gates

const board = (frame: Stuff, ground: Stuff, sign: string) =>
  part('M-32-11H32L29 28H-29z', frame) +
  part('M-26-6H26L24 23H-24z', ground, 1.7) +
  wash(written(0, 8.5, sign, 31), color.goldLight) +
  gleam('M-29-8.5H-4', 1.9)
const ropes = cord('M-22-9L0-27L22-9') + ball(0, -28, 3.6, bronze, 1.7)
const tassels = tassel(-27, 22, 13) + tassel(27, 22, 13)
/** Red silk, knotted into a flower. */
const drape =
  brush('M-31-8Q-18-2 0-12Q18-2 31-8', '#5a1512', 8.4) +
  brush('M-31-8Q-18-2 0-12Q18-2 31-8', color.vermilion, 5) +
  each([0, 45, 90, 135, 180, 225, 270, 315], (turn) =>
    move(0, -18, turned(turn, part('M0 0Q-8-8-5-13Q0-16 5-13Q8-8 0 0z', red, 1.7))),
  ) +
  ball(0, -18, 4, gold, 1.6)
/** The roof of a gate, with upturned eaves. */
const roof = (tiles: Stuff) =>
  part('M-35-16Q-24-14-17-25H17Q24-14 35-16Q33-7 27-7H-27Q-33-7-35-16z', tiles) +
  crease('M-12-24L-17-8M-4-24L-6-8M4-24L6-8M12-24L17-8', tiles, 1.7) +
  part('M-20-28H20L17-23H-17z', gold, 1.9) +
  gleam('M-17-20L-22-14', 1.8)

/** The ornament of the highest roof: a burning pearl between two fish that keep fire away. */
const ridge =
  part('M0-35Q9-29 9-22H-9Q-9-29 0-35z', silk('#f08a3c'), 1.9) +
  ball(0, -25, 5, gem('#dc3545'), 1.7) +
  twice(part('M13-20Q12-29 21-32Q19-28 22-26Q19-25 20-19z', gold, 1.8))

/** From a plain board to the gate of a palace. */
const boards: ((ground: Stuff, sign: string) => string)[] = [
  (ground, sign) => ropes + board(wood, ground, sign),
  (ground, sign) => ropes + board(bronze, ground, sign) + tassels,
  (ground, sign) => move(0, 3, board(gold, ground, sign) + drape),
  (ground, sign) => roof(silk('#3f8a6c')) + board(gold, ground, sign) + tassels,
  (ground, sign) => ridge + move(0, 3.5, roof(lacquer) + board(gold, ground, sign) + tassels, 0.9) + spark(25, -25, 7),
]
const [crimson, black, green, blue, purple] = ['#a8281c', '#3a2a2e', '#2f6f52', '#2f4f98', '#6a3a8a'].map(silk) as [
  Stuff,
  Stuff,
  Stuff,
  Stuff,
  Stuff,
]
// biome-ignore format: a table
/** By the number of a title: its board, and one word for it. */
const titles: Record<number, [rank: number, ground: Stuff, sign: string]> = {
  1: [4, crimson, '天'], 2: [4, black, '盟'], 47: [4, blue, '状'], 51: [4, green, '剑'], 24: [4, purple, '尊'],
  3: [3, crimson, '富'], 48: [3, blue, '榜'], 49: [3, purple, '探'], 13: [3, black, '宗'], 23: [3, green, '金'],
  14: [2, black, '炼'], 22: [2, blue, '宾'], 31: [2, green, '约'],
  12: [1, green, '名'], 21: [1, crimson, '客'], 25: [1, blue, '元'],
  11: [0, black, '初'],
}
const titleBoards = Object.entries(titles).map(([id, [rank, ground, sign]]) => [
  220_120 + +id,
  () => boards[rank]?.(ground, sign) ?? '',
])

export const tokens: DrawnGoods = {
  141600: () => lion + stamp(soapstone, '一', color.ink),
  141601: () => turtle + stamp(jade, '二', '#1f5a46'),
  141602: () => dragon + stamp(gold, '三', '#8f2a1c') + spark(24, -2, 7),
  142300: dragonCall,
  142302: escortFlag,
  142304: armsCall,
  143003: () => nightCard(silver, night),
  143007: () =>
    nightCard(gold, silk('#b3261e'), spark(9, -15, 6) + spark(-11, -2, 4) + spark(13, -1, 4)) +
    tassel(24, 12, 17, color.vermilion, -5),
  220100: () => turned(-12, card(gold, '贵宾', '#8f2a1c')),
  220101: () => turned(-10, move(0, 4, cloudTop(silver, '#3f86d5') + card(silver, '贵宾', '#2f4f78'))),
  220102: () => hung(-26) + command(bronze, silk('#3f6f62'), color.cream),
  220104: () =>
    turned(-10, move(0, 4, cloudTop(gold, '#dc3545') + card(gold, '至尊', color.goldLight, silk('#5a2f78')))) +
    spark(25, -17, 7),
  220105: () =>
    move(0, 2, hung(-27) + twice(move(1, 0, wing(gold))) + command(gold, lacquer, color.goldLight)) + spark(14, -18, 7),
  ...Object.fromEntries(titleBoards),
}
