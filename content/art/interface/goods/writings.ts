import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, dot, down, each, move, rod, turned, wash } from '../../picture'
import {
  ball,
  cord,
  crease,
  type DrawnGoods,
  gleam,
  gold,
  paper,
  part,
  type Stuff,
  seal,
  shaded,
  silk,
  wood,
} from './kit'

const red = silk(color.vermilion)
const linen: Stuff = { base: '#a08a74', fill: down('#ffffff', '#f8f0e2', '#dccbb2') }
const old: Stuff = { base: '#9c7440', fill: down('#fff3d0', '#f3dba6', '#ddb675') }

/** Lies along x, its wet tip on the left. */
const inkBrush =
  part('M-8-3.2H26V3.2H-8z', silk('#b98a4a'), 1.9) +
  gleam('M-2-1H22', 1.4, 0.7) +
  part('M-9-4.2H-4V4.2H-9z', gold, 1.7) +
  part('M-9-4Q-20-6-28 1Q-18 6-9 4z', linen, 1.9) +
  wash('M-17-3Q-23-2-27 1Q-21 4-16 3.5Q-19 0-17-3z', color.ink)
const writingBrush = (x: number, y: number, turn = -42) => move(x, y, turned(turn, inkBrush))

/** A visiting card in folds, which brings a new name. */
const nameCard = () =>
  turned(
    -8,
    part('M12-27L24-31V21L12 27z', { ...red, fill: '#8f2a22' }) +
      part('M-24-31L12-27V27L-24 24z', red) +
      crease('M-20-26L8-23V22L-20 20z', gold, 1.4) +
      part('M-16-23L4-21V18L-16 16z', paper, 1.5) +
      wash(written(-6, -3, '名', 23), color.ink) +
      gleam('M-21-27L-6-25.5', 1.8, 0.7),
  ) + writingBrush(12, 16.5)

const gangBanner = () =>
  rod('M-31-27H29', color.wood, 3.4) +
  ball(-31, -27, 3.6, gold, 1.7) +
  ball(29, -27, 3.6, gold, 1.7) +
  part('M-25-25H23V23L11 17L-1 29L-13 17L-25 23z', silk(color.indigo)) +
  shaded('M10-24H22V21L11 16L-1 27V20L8 8z', silk(color.indigo), 0.25) +
  brush('M-20.5-21V16M18.5-21V16', color.goldLight, 1.8) +
  ball(-1, -6, 14.5, paper, 1.6) +
  wash(written(-1, -6, '帮', 22), color.ink) +
  writingBrush(14, 17)

const bloodLetter = () =>
  turned(
    -6,
    part('M-27-28L-18-31L-6-28L8-32L27-28L24-12L28 2L24 14L28 26L14 24L8 31L-4 26L-14 31L-27 27L-24 8L-29-8z', linen) +
      shaded('M24-12L27 2L23 14L26 25L14 23L8 30L-3 25Q20 18 16-8z', linen, 0.16) +
      crease('M-25-9Q-8-6 8-9M2 23Q4 10 1 1', linen, 1.1) +
      each(
        [
          ['竹', 11, -16],
          ['林', 12, 5],
          ['铁', -11, -15],
          ['面', -11, 6],
        ] as const,
        ([sign, x, y], i) => move(x, y, turned([6, -5, -7, 4][i] ?? 0, wash(written(0, 0, sign, 20), '#b01f1c'))),
      ) +
      brush('M-21 21Q-10 18-4 22M-18 25H-11', '#b01f1c', 2.8) +
      dot(3, 22, 2.2, '#b01f1c'),
  )

/** A man in ink who shows how it is done. */
const fighter =
  brush('M-1-16v.1M1-21.5v.1', color.ink, 5) +
  dot(0, -15, 4.6, color.ink) +
  brush('M0-7L-1 3', color.ink, 9) +
  brush('M-2-8L-11-7L-16-15M2-8L12-10L19-6', color.ink, 4.4) +
  brush('M-3 5L-12 8L-13 18M1 5L11 7L17 17', color.ink, 6.4) +
  brush('M-4 2H4L9 5', color.vermilion, 2.6)
const lostPage = () =>
  turned(
    7,
    part('M-25-31H22L24-20L18-12L25-4L20 6L25 16L14 21L10 30L0 25L-9 31L-16 26L-25 29z', old) +
      wash(
        'M22-30L23.5-20L18-12L24-4L20 6L24.5 16L14 20.5L10 29L0 24.5L-9 30L-8 25L0 20L8 23L10 16L19 13L15 6L19-3L13-12L19-21z',
        '#7a4a24',
        'fill-opacity=".55"',
      ) +
      move(-4, -2, fighter) +
      brush('M-20-25H-15M-20-20H-16M13-26H8M-20 22H-14', color.ink, 1.6, 0.7) +
      gleam('M-22-28V-8', 1.6, 0.8),
  )

const charm: Stuff = { base: '#b08228', fill: silk('#f5cf58').fill }
const burning =
  part('M0-15Q9-7 7 0Q12-2 12-7Q18 5 11 12Q5 17-2 16Q-13 14-13 4Q-13-3-7-7Q-6-2-4-2Q-4-9 0-15z', silk('#ee6c26'), 1.9) +
  wash('M0-4Q5 2 4 5L8 3Q9 10 3 13Q-8 14-8 6L-4 5Q-3 0 0-4z', '#ffe07a')
const talisman = () =>
  turned(
    9,
    part('M-15-32H16V19L10 25L3 22L-4 29L-15 31z', charm) +
      brush('M-11-28H12V14M-11-28V27', '#c63a2c', 1.6) +
      wash(written(0, -15, '扫', 22), '#b3261e') +
      brush('M-6-1H7Q9 4 0 5T-6 10Q-5 14 3 13M0-1V20', '#b3261e', 2.6),
  ) + move(12, 17, burning)

/** Printed like the notes of a bank: a frame, two words, a seal. */
const ticket = () =>
  part('M-22-32H22V32H-22z', paper) +
  brush('M-17.5-27.5H17.5V27.5H-17.5z', color.jade, 3.6) +
  wash(written(0, -14, '试', 25) + written(0, 7, '炼', 25), color.ink) +
  seal(-12, 23.5, 13, -8) +
  gleam('M-17-29H4', 1.6)
/** The words end where it is torn. */
const tornTicket = () =>
  part('M-27-25H27V15L19 8L12 18L4 10L-4 21L-12 13L-19 22L-27 16z', paper) +
  brush('M-22 11V-20H22V5', color.jade, 3.8) +
  wash(written(0, -4, '试', 31), color.ink) +
  shaded('M26-10V13L19 7L12 17L4 9L-4 20L-12 12L-9 8L-3 13L4 4L12 10L19 1z', paper, 0.2)

const night = silk('#4a3560')
const mask =
  part('M-13-13L-17-25L-6-17Q0-20 6-17L17-25L13-13Q19-2 12 8L7 16L0 12L-7 16L-12 8Q-19-2-13-13z', gold, 1.9) +
  wash('M-11-6L-2-2Q-4 4-9 2zM11-6L2-2Q4 4 9 2z', '#5a1512') +
  dot(-6, -1, 1.5, '#ff6a3c') +
  dot(6, -1, 1.5, '#ff6a3c') +
  crease('M-10-10Q-5-12-2-7M10-10Q5-12 2-7M-7 8Q0 5 7 8', gold, 1.8) +
  wash('M-6 7.5L-4 13L-2 7zM6 7.5L4 13L2 7z', '#ffffff')
const lordTicket = () =>
  part('M-22-32H22V32H-22z', night) +
  brush('M-18-28H18V28H-18z', color.gold, 2) +
  move(0, -6, mask, 0.98) +
  wash(written(0, 20, '首领', 15), color.goldLight) +
  gleam('M-17-29H4', 1.6, 0.6)

/** A rod of a scroll, with its knobs. */
const roller = (x: number, high: number, of: Stuff, roll: Stuff) =>
  part(`M${x - 3}${-high - 6}H${x + 3}V${high + 6}H${x - 3}z`, of, 1.9) +
  part(`M${x - 5.5}${-high}H${x + 5.5}V${high}H${x - 5.5}z`, roll, 2) +
  gleam(`M${x - 2.5}${-high + 4}V${high - 10}`, 1.7, 0.7)

const lostScroll = () =>
  turned(
    -8,
    part('M-24-19H20L28-14L23-6L31 1L24 8L29 15L18 20H-24z', paper) +
      wash('M-20 15L-12-4L-7 2L2-13L11 5L15 0L24 15z', '#6f9a94') +
      wash('M-20 15L-12-4L-9 5L-13 15zM2-13L4 2L-3 15H-9z', '#a9c9bd') +
      wash('M-20 12Q-8 6 2 11T25 10L28 14L18 18H-20z', '#fffaec') +
      dot(14, -10, 4.5, color.vermilion) +
      wash('M20-18L27-14L22-6L30 1L23 8L28 15L18 19L17 14L21 7L16 0L20-7L15-13z', '#7a4a24', 'fill-opacity=".45"') +
      roller(-25, 21, wood, silk(color.jade)) +
      cord('M-25 4Q-16 18-14 29', color.vermilion, 2),
  )

const mapSkin: Stuff = { base: '#7a4a28', fill: down('#d9a062', '#b87a42', '#8f582e') }
/** Drawn on hide; the cross is where it is torn. */
const halfMap = () =>
  turned(
    5,
    part('M-30-25Q-18-29-6-26T18-28L13-18L20-10L12-1L19 8L11 16L17 27Q4 24-8 27T-30 26Q-27 10-30-2T-30-25z', mapSkin) +
      shaded('M17-27L12-18L19-10L11-1L18 8L10 16L15 26L8 25L4 16L11 8L5-1L12-10L6-18L9-27z', mapSkin, 0.2) +
      crease('M-8-26V26M-29 0Q-8-3 12-1', mapSkin, 1.1) +
      brush('M-27-5L-18-19L-13-11L-9-16L-2-5M-18-19L-16-9', '#4a2a18', 3) +
      brush('M-22 20v.1M-15 15v.1M-7 15v.1M-1 10v.1M4 4v.1', '#fff0c8', 4.6) +
      brush('M3-17L13-4M14-16L5-5', '#8a1a14', 8) +
      brush('M3-17L13-4M14-16L5-5', '#f0523a', 4.6) +
      gleam('M-26-22Q-18-25-9-23', 1.8, 0.7),
  )

const edictSilk = silk('#f0c04a')
const pardon = () =>
  part('M-24-24H24V24H-24z', edictSilk) +
  brush('M-17-20H17M-17 20H17', '#c98a2c', 2) +
  wash(written(0, -3, '赦', 33), color.ink) +
  seal(-12, 12, 15, -6) +
  roller(-26, 26, gold, red) +
  roller(26, 26, gold, red)

/** One of four words, on squares as children write them. */
const copy = (word: string, mount: string) =>
  turned(
    -5,
    part('M-30-30H30V30H-30z', silk(mount)) +
      crease('M-27-27H27V27H-27z', gold, 1.2) +
      part('M-24-24H24V24H-24z', paper, 1.5) +
      brush('M-22 0H22M0-22V22M-21-21L21 21M21-21L-21 21', '#d9685c', 1, 0.5) +
      wash(written(0, 0, word, 45), color.ink) +
      seal(-18, 18, 9),
  )

export const writings: DrawnGoods = {
  142301: nameCard,
  142305: gangBanner,
  142310: bloodLetter,
  142311: lostPage,
  142312: talisman,
  142313: () => turned(-10, tornTicket()),
  142314: () => turned(8, ticket()),
  142315: () => turned(8, lordTicket()),
  142316: () => move(0, 0, lostScroll(), 1.07),
  142317: () => move(4, 0, halfMap()),
  142701: pardon,
  143401: () => copy('江', color.indigo),
  143402: () => copy('湖', color.jade),
  143403: () => copy('有', '#d08a35'),
  143404: () => copy('你', color.vermilion),
}
