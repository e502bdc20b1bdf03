import { written } from '../../lettering'
import { color, darker, lighter } from '../../palette'
import { around, brush, d, each, move, oval, times, turned, wash } from '../../picture'
import {
  ball,
  bronze,
  crease,
  crystal,
  cutGem,
  type DrawnGoods,
  gleam,
  gold,
  iron,
  jade,
  lacquer,
  paper,
  part,
  type Stuff,
  shaded,
  silk,
  silver,
  spark,
  stone,
  wood,
} from './kit'
import { dragonFace } from './tokens'

const red = silk(color.vermilion)

// Boxes stand with an edge to the front. How much their upper edges rise from there, to the left and to the right:
const [LEFT, RIGHT] = [0.18, 0.42]
type Size = [left: number, right: number, high: number]

/** A box whose front upper corner is at (x, y). */
function block(x: number, y: number, [left, right, high]: Size, of: Stuff, top: string) {
  const west = { x: x - left, y: y - left * LEFT }
  const east = { x: x + right, y: y - right * RIGHT }
  const back = { x: west.x + right, y: west.y - right * RIGHT }
  return (
    part(d`M${west}L${back}L${east}v${high}L${x} ${y + high}L${west.x} ${west.y + high}z`, of) +
    wash(d`M${west}L${back}L${east}L${x} ${y}z`, top) +
    shaded(d`M${x} ${y}L${east}v${high}L${x} ${y + high}z`, of, 0.5) +
    crease(d`M${west}L${x} ${y}L${east}M${x} ${y}v${high}`, of, 1.6) +
    gleam(d`M${west.x + 3} ${west.y + 3.4}L${x - left * 0.45} ${y - left * 0.45 * LEFT + 2.8}`, 1.8, 0.8)
  )
}
const [X, Y] = [8, 2]
const BODY: Size = [36, 21, 27]
const LID: Size = [38, 23, 9]
/** Drawn flat, on the side that looks left or right; x counts from the front edge, y from its upper end. */
const onLeft = (drawing: string, x = X, y = Y) => `<g transform="matrix(1 ${LEFT} 0 1 ${x} ${y})">${drawing}</g>`
const onRight = (drawing: string, x = X, y = Y) => `<g transform="matrix(1 ${-RIGHT} 0 1 ${x} ${y})">${drawing}</g>`

const closed = (of: Stuff, top: string) => block(X, Y, BODY, of, top) + block(X + 0.5, Y - 7, LID, of, top)
/** An open box with something in it. Its lid leans back. */
function open(of: Stuff, lining: string, inside: string) {
  const [left, right, high] = BODY
  const y = Y + 4
  const west = { x: X - left, y: y - left * LEFT }
  const east = { x: X + right, y: y - right * RIGHT }
  const back = { x: west.x + right, y: west.y - right * RIGHT }
  const deep = high - 4
  return (
    part(d`M${back}l5-19L${east.x + 5} ${east.y - 19}L${east}z`, of) +
    wash(
      d`M${back.x + 4} ${back.y - 1.5}l3.5-13L${east.x + 1.5} ${east.y - 15}L${east.x - 2} ${east.y - 2.5}z`,
      lining,
    ) +
    block(X, y, [left, right, deep], of, darker(lining, 0.5)) +
    inside +
    // The front again, before what is in it
    part(d`M${west}L${X} ${y}L${east}v${deep}L${X} ${y + deep}L${west.x} ${west.y + deep}z`, of) +
    shaded(d`M${X} ${y}L${east}v${deep}L${X} ${y + deep}z`, of, 0.5) +
    crease(d`M${X} ${y}v${deep}`, of, 1.6) +
    gleam(d`M${west.x + 3} ${west.y + 3.6}L${X - 16} ${y + 0.4}`, 1.8, 0.8)
  )
}
/** Metal on the corners. */
const caps = (of: Stuff) =>
  part('M-3 27.2L8 18L18 24.8L8 29z', of, 1.6) +
  part('M-28 22.5V13L-18 24.3z', of, 1.6) +
  part('M29 20.2V10L20 24z', of, 1.6)
/** Metal along the lid. */
const trim = (of: Stuff) =>
  onLeft(part('M-37.5-2.5H.5V2.5H-37.5z', of, 1.5)) + onRight(part('M.5-2.5H23.5V2.5H.5z', of, 1.5))
const clasp = (of: Stuff, sign: string) =>
  onLeft(ball(-18, 5, 10, of, 1.9) + wash(written(-18, 5, sign, 16), '#6b2a1a') + gleam('M-25.5 4Q-24-2-19-2.8', 1.6))

// Sword cases: each has one layer more

const sword = (metal: Stuff) =>
  part('M-33 0L-27-3.2H13V3.2H-27z', iron, 1.8) +
  gleam('M-27-.5H10', 1.3) +
  part('M17-2.6H28V2.6H17z', lacquer, 1.7) +
  part('M12-6.5H17V6.5H12z', metal, 1.7) +
  ball(30, 0, 3.4, metal, 1.7)
function swordCase(layers: number, of: Stuff, top: string, metal: Stuff) {
  const high = 22 + 3.5 * layers
  const x = 12.5
  const y = 8 - high / 2
  const step = high / layers
  const seams = (from: number, to: number) =>
    times(layers - 1, (i) => {
      const seam = d`M${from} ${(i + 1) * step}H${to}`
      return brush(seam, darker(of.base, 0.6), 2.2) + move(0, 1.8, brush(seam, '#ffffff', 1, 0.4))
    })
  return (
    block(x, y, [42, 17, high], of, top) +
    onLeft(
      seams(-41, -1) +
        each([-42, -6], (at) => part(d`M${at} 0h6v${high}h-6z`, metal, 1.5)) +
        ball(-21, high / 2, 10.5, metal, 1.9) +
        ball(-21, high / 2, 7.6, paper, 1.3) +
        wash(written(-21, high / 2, '一二三四五六'[layers - 1] ?? '', 14), color.ink),
      x,
      y,
    ) +
    onRight(seams(1, 16) + part(d`M12 0h5v${high}h-5z`, metal, 1.5), x, y) +
    move(0, y - 8, turned(10, sword(metal)))
  )
}

const bundleCloth = silk('#4a6d92')
const bundle = () =>
  part('M-33-22L-30-27L33 8L30 13z', wood, 2) +
  part('M-2-12Q-18-34-25-22Q-24-12-6-8zM2-12Q20-32 26-19Q24-9 6-8z', bundleCloth) +
  part('M-5-11Q-24-9-28 9Q-31 31 0 32T28 9Q24-9 5-11z', bundleCloth) +
  shaded('M12-8Q25 0 25 12Q25 29 0 31Q-14 31-20 27Q14 28 16 8Q17-1 8-9z', bundleCloth, 0.3) +
  crease('M-4-5Q-14 0-18 12M4-5Q12 2 13 12M0-4Q1 4-1 10', bundleCloth, 1.8) +
  part('M-7-14Q0-18 7-14L8-6Q0-2-8-6z', bundleCloth, 2) +
  each(
    [
      [-17, 18],
      [-4, 22],
      [9, 18],
      [-10, 8],
      [4, 9],
    ] as const,
    ([x, y]) => brush(`M${x - 2} ${y}h4M${x} ${y - 2}v4`, color.cream, 1.6, 0.85),
  ) +
  gleam('M-24 7Q-22-2-15-6M-21-22Q-18-24-14-20', 2.4, 0.75)

const bow = (of: Stuff) =>
  part('M-2 1L-13 14L-8 14L-7 18L2 4zM2 1L12 13L7 14L7 18L-2 4z', of, 1.7) +
  part('M0 0Q-8-13-18-8Q-20 4 0 0Q8-13 18-8Q20 4 0 0z', of, 1.9) +
  crease('M-3-1L-12-4M3-1L12-4', of, 1.4) +
  ball(0, 0, 4, of, 1.8)
const blossoms = (...places: [x: number, y: number][]) =>
  each(places, ([x, y]) =>
    brush(`M${x - 2.2} ${y}v.1M${x + 2.2} ${y}v.1M${x} ${y - 2.2}v.1M${x} ${y + 2.2}v.1`, '#ffe6a0', 2.6),
  )
/** A present in brocade of any color, with a red bow. */
export const present = (paint: string, ribbon = red) =>
  closed(silk(paint), lighter(paint, 0.4)) +
  onLeft(blossoms([-29, 11], [-29, 21], [-7, 11], [-7, 21]) + part('M-22 3H-14V27H-22z', ribbon, 1.6)) +
  onRight(part('M8 3H14V27H8z', ribbon, 1.6)) +
  onLeft(part('M-22.5-7H-14V2H-22.5z', ribbon, 1.6)) +
  onRight(part('M8-7H14.5V2H8z', ribbon, 1.6)) +
  move(-1, -17, bow(ribbon), 1.05)

const nugget = (x: number, y: number) =>
  move(
    x,
    y,
    part('M-7-4Q-7-12 0-12T7-4z', gold, 1.7) +
      part('M-14-9Q-9-7-7-4Q0-1 7-4Q9-7 14-9Q15 7 0 8T-14-9z', gold, 1.8) +
      gleam('M-11-4Q-10 2-6 4M-4-7Q-3-9.5-1-10', 1.7),
  )
const hoard =
  nugget(11, -15) +
  nugget(-9, -12) +
  move(21, -5, cutGem('#36a46a', 6, 6.5)) +
  move(-20, -4, cutGem('#3f86d5', 6, 6.5)) +
  nugget(4, -3)

const planks = () =>
  onLeft(
    crease('M-36 10H0M-36 18.5H0', wood, 1.8) +
      part('M-36 2H-30V27H-36zM-6 2H0V27H-6z', wood, 1.6) +
      part('M-26-6L-11-6V19L-14 17L-18 20L-22 17L-26 19z', paper, 1.6) +
      wash(written(-18.5, 6, '镖', 15), color.vermilion) +
      brush('M-33 6v.1M-33 23v.1M-3 6v.1M-3 23v.1', '#3a2418', 2.6),
  ) +
  onRight(crease('M0 10H21M0 18.5H21', wood, 1.8) + part('M0 2H5V27H0zM16 2H21V27H16z', wood, 1.6)) +
  crease('M-18-16L20-9M-8-20L27-13', wood, 1.6)

const chain = (path: string) =>
  brush(path, '#2b3338', 7) +
  brush(path, '#b9c6cc', 3.8) +
  `<path d="${path}" fill="none" stroke="#3a444a" stroke-width="3.8" stroke-dasharray="1.8 4.2"/>`
/** Its bar is pushed in from the side. */
const padlock = onLeft(
  brush('M-29 11V3H-7V11', '#2b3338', 6) +
    brush('M-29 11V3H-7V11', '#c9d3d6', 2.6) +
    part('M-32 9H-4V20H-32z', gold, 1.9) +
    crease('M-26 9V20M-10 9V20', gold, 1.6) +
    brush('M-18 14.5v.1', '#5a3416', 4) +
    gleam('M-23 12H-14', 1.7),
)

const shining = (paint: string) => oval(0, -12, 32, 23, around(`${paint}ff`, `${paint}cc`, `${paint}00`))
const marrow = '#7fe0b0'
const marrows =
  crystal(-8, 4, 30, 6.5, marrow, -12) + crystal(13, 2, 27, 6, marrow, 16) + crystal(2, 6, 36, 7.5, marrow, 2)

const leaf = (x: number, y: number, turn: number) =>
  move(
    x,
    y,
    turned(
      turn,
      part('M-9-17L-4-19L0-16L5-19L9-15V14H-9z', paper, 1.9) +
        brush('M-5-11V4M0-11V4M5-10V4', color.ink, 1.8, 0.75) +
        brush('M-1-2v.1M5-7v.1', '#7a4a24', 4),
    ),
  )
const tally = (x: number, y: number, turn: number, of: Stuff) =>
  move(
    x,
    y,
    turned(
      turn,
      part('M0-17L5-13H10V14H-10V-13H-5z', of, 1.9) +
        wash(written(0, -3, '令', 16), '#6b1f16') +
        gleam('M-7.5-10V2', 1.6),
    ),
  )

export const boxes: DrawnGoods = {
  300200: () => swordCase(1, silk('#8f9f58'), '#c3cf8c', bronze),
  300201: () => swordCase(2, wood, '#d3a474', iron),
  300202: () => swordCase(3, silk('#4a6d92'), '#86a9cc', silver),
  300203: () => swordCase(4, lacquer, '#d4604c', gold),
  300204: () => swordCase(5, silk('#5a4080'), '#9a7fc4', gold),
  300205: () => swordCase(6, jade, '#d2f4dc', gold) + spark(22, -12, 8),
  300206: bundle,
  300207: () => present('#2f9a86'),
  300208: () => open(lacquer, '#f0b440', hoard) + caps(gold) + move(0, 5, clasp(gold, '福')) + spark(-2, -25, 8),
  300209: () => closed(lacquer, '#d4604c') + trim(gold) + caps(gold) + clasp(gold, '七'),
  300210: () => closed(wood, '#d9ac78') + planks(),
  300211: () =>
    closed(silk('#4a3560'), '#7a5f98') +
    onLeft(brush('M-35 0H0', '#fff0a0', 3.4)) +
    onRight(brush('M0 0H22', '#ffd768', 3.4)) +
    caps(gold) +
    move(-9.5, 8, dragonFace('#d8452f'), 0.9),
  300212: () => closed(stone, '#c9c6bf') + chain('M-28 9L8 15.5L29 7') + padlock,
  300213: () => shining('#e6fff0') + open(jade, '#e9fff0', marrows) + caps(gold) + spark(-17, -17, 8),
  300214: () => open(wood, '#e3bd85', leaf(14, -10, 12) + leaf(-9, -9, -13) + leaf(3, -7, 2)) + caps(bronze),
  300215: () => open(silk('#3d5a96'), '#d9b27c', tally(13, -10, 10, bronze) + tally(-5, -8, -8, gold)) + caps(gold),
}
