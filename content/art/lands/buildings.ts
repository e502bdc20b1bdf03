import { color, darker } from '../palette'
import { across, around, brush, d, dot, down, each, lit, move, oval, rect, rim, times, twice, wash } from '../picture'
import { type Chance, inked, outline, pick, posts, slab, type Thing } from './thing'

const { gold, goldLight, vermilion, wood } = color
const pillar = '#a4543f'

/** Eaves at `y`, the ridge `rise` higher. */
export function roof(y: number, width: number, rise: number, tiles: string): string {
  const half = width / 2
  const ridge = width * 0.34
  const top = y - rise
  const bend = y - rise * 0.3
  const eaves = d`M${-half - 8} ${y - 9}Q${8 - half} ${y + 5} 0 ${y + 6}Q${half - 8} ${y + 5} ${half + 8} ${y - 9}`
  const rows = times(13, (i) => {
    const part = (i - 6) / 6
    return d`M${part * ridge} ${top}Q${part * (ridge + 5)} ${bend} ${part * (half - 4)} ${y + 3 - 5 * part * part}`
  })
  return (
    inked(
      d`${eaves}Q${ridge + 6} ${bend} ${ridge} ${top}H${-ridge}Q${-ridge - 6} ${bend} ${-half - 8} ${y - 9}z`,
      lit(tiles, 0.28, 0.18),
    ) +
    brush(rows, darker(tiles, 0.42), 1.6, 0.6) +
    brush(eaves, darker(tiles, 0.5), 4) +
    brush(d`M${-ridge - 7} ${top - 6}q3 6 9 6H${ridge - 2}q6 0 9-6`, darker(tiles, 0.55), 6)
  )
}

const storey = 80
const bay = 46
const lattice = (x: number, y: number, width: number, height: number) =>
  slab(x, y, width, height, '#f8e6b4') +
  brush(
    times(3, (i) => d`M${x + ((i + 1) * width) / 4} ${y}v${height}`) +
      times(2, (i) => d`M${x} ${y + ((i + 1) * height) / 3}h${width}`),
    wood,
    1.4,
  )
const lantern = (x: number, y: number) =>
  brush(d`M${x} ${y - 14}v5m0 17v6`, '#7a3a2a', 1.4) +
  oval(x, y, 6, 7.5, down('#f07a4a', vermilion), outline) +
  brush(d`M${x - 3} ${y - 8}h6m-6 16h6`, goldLight, 1.8)
/** Parts of a front; (0, 0) is the middle of their foot. */
const bays = {
  window: lattice(-15, -58, 30, 28),
  round: dot(0, -42, 16, '#f8e6b4', outline) + brush('M-10-54V-30M0-58v32M10-54v24M-15-48H15M-15-36H15', wood, 1.3),
  screen: lattice(-20, -68, 19, 66) + lattice(1, -68, 19, 66),
  door:
    slab(-19, -68, 38, 68, '#9c5440') +
    brush('M0-68V0', color.ink, 1.6) +
    rect(-15, -62, 11, 26, 1, '#b86a50') +
    rect(4, -62, 11, 26, 1, '#b86a50') +
    dot(-4, -28, 1.8, goldLight) +
    dot(4, -28, 1.8, goldLight),
  shop:
    rect(-23, -70, 46, 70, 0, '#4d372e') +
    brush('M-20-52H20M-20-38H20', '#8b5a3c', 3) +
    brush('M-15-57h.1m8 0h.1m9 0h.1m8 0h.1', '#c98a45', 7) +
    brush('M-14-43h.1m9 0h.1m8 0h.1m9 0h.1', '#7fa3a0', 7) +
    slab(-24, -24, 48, 24, '#b98353') +
    brush('M-16-28h.1m11 0h.1m11 0h.1m10 0h.1', '#e0a04a', 8),
  forge:
    rect(-23, -70, 46, 70, 0, '#3b2a26') +
    slab(-16, -40, 32, 40, '#8d8378') +
    wash('M-9-10q-3-18 9-26 12 10 9 26z', '#f08a3a') +
    wash('M-4-10q-1-10 4-15 6 6 4 15z', '#ffe08a'),
}
type Bay = keyof typeof bays

/** A storey whose foot is at `y`. */
function wall(y: number, front: readonly Bay[], paint = '#f3ead6'): string {
  const half = (front.length * bay) / 2
  return move(
    0,
    y,
    slab(-half, -storey, half * 2, storey, down(darker(paint, 0.24), paint, paint)) +
      rect(-half, -16, half * 2, 16, 0, `${darker(paint, 0.4)}50`) +
      each(front, (part, i) => move((i + 0.5) * bay - half, 0, bays[part])) +
      posts(front.map((_, i) => i * bay - half + 2).concat(half - 2), -storey, 0, pillar, 5) +
      brush(d`M${-half} ${-storey + 7}H${half}`, '#7d4534', 5),
  )
}
/** A soft shadow to the right of a house. */
const shade = (half: number, high: number) =>
  wash(
    d`M${half - 8} 8L${half + high * 0.55} 2V${-high * 0.4}L${half - 8} ${-high * 0.62}z`,
    across('#2c343070', '#2c343000'),
  ) + rect(-half - 4, 0, half * 2 + 12, 11, 5, '#2c343038')

/** Tiles and front are left to chance where there are several. With an upper front the house has two storeys. */
const house =
  (tiles: readonly string[], fronts: readonly (readonly Bay[])[], more: Thing = () => '', upper: Bay[] = []): Thing =>
  (chance: Chance) => {
    const paint = pick(chance, tiles)
    const front = pick(chance, fronts)
    const half = (front.length * bay) / 2
    const above = upper.length * bay
    const top = -storey - 46
    return (
      shade(half, 110) +
      slab(-half - 10, -7, half * 2 + 20, 13, '#c9c1ae') +
      slab((front.indexOf('door') + 0.5) * bay - half - 24, 1, 48, 9, '#d8d0bd') +
      wall(-6, front) +
      roof(-storey, half * 2 + 56, above ? 40 : 62, paint) +
      (above &&
        wall(top + 6, upper, '#efe2c8') + railing(top + 6, above) + roof(top - storey + 8, above + 54, 56, paint)) +
      more(chance)
    )
  }
const railing = (y: number, width: number) =>
  brush(d`M${-width / 2 - 6} ${y - 18}H${width / 2 + 6}M${-width / 2 - 6} ${y - 2}H${width / 2 + 6}`, '#8d4736', 4) +
  brush(
    times(Math.round(width / 12), (i) => d`M${-width / 2 + i * 12} ${y - 18}v16`),
    '#a4543f',
    2.4,
  )
const board = (x: number, y: number, paint: string, width = 50) =>
  slab(x - width / 2, y, width, 18, paint) + brush(d`M${x - width / 2 + 8} ${y + 9}h${width - 16}`, goldLight, 4)
const flag = (x: number, y: number, paint: string) =>
  brush(d`M${x} ${y}h30`, '#6b4630', 4) +
  inked(d`M${x + 8} ${y + 2}h20v44l-10-7-10 7z`, paint) +
  dot(x + 18, y + 20, 6, goldLight)

const smoke = (x: number, y: number) =>
  oval(x, y, 13, 8, '#f3efe4a0') + oval(x + 10, y - 16, 18, 10, '#f3efe478') + oval(x + 26, y - 34, 23, 12, '#f3efe448')

export const buildings = {
  cottage: house(
    ['#c4a264', '#b99a62', '#ccb072'],
    [
      ['window', 'door', 'window'],
      ['door', 'round', 'window'],
      ['window', 'screen', 'door'],
    ],
    (chance) =>
      pick(chance, [
        brush('M58-72v26M64-72v22M70-72v28', '#d9a03c', 5),
        brush('M-58-72v22M-64-72v26', '#c8503f', 5),
        smoke(36, -160),
      ]),
  ),
  house: house(
    ['#76888c', '#6d8288', '#7d8a84'],
    [
      ['window', 'round', 'door', 'window'],
      ['window', 'door', 'screen', 'window'],
    ],
    () => lantern(-70, -56) + lantern(70, -56),
  ),
  shop: house(
    ['#6d8288', '#7a7f86'],
    [['shop', 'shop', 'door', 'screen']],
    () => board(-46, -76, color.indigo) + flag(92, -84, '#e9dcc0') + lantern(0, -56),
  ),
  inn: house(
    ['#5f7880'],
    [['window', 'screen', 'door', 'screen', 'window']],
    () => board(0, -80, '#8d4736', 64) + twice(lantern(24, -56) + lantern(70, -56)) + flag(118, -120, vermilion),
    ['screen', 'window', 'screen'],
  ),
  smithy: house(
    ['#8a7a6a'],
    [['forge', 'forge', 'door']],
    () => slab(38, -168, 22, 48, '#8d8378') + slab(34, -172, 30, 8, '#a59b8e') + smoke(52, -176),
  ),
  hall: house(
    ['#5f7880'],
    [['window', 'screen', 'screen', 'door', 'screen', 'screen', 'window']],
    () => board(0, -82, color.indigo, 70) + twice(lantern(24, -56) + lantern(70, -56)),
    ['window', 'screen', 'screen', 'window'],
  ),
  temple: () =>
    shade(172, 150) +
    slab(-186, -8, 372, 16, '#bdb4a0') +
    slab(-174, -22, 348, 15, '#d3cab6') +
    times(4, (i) => slab(-34 - i * 3, -20 + i * 7, 68 + i * 6, 8, '#e2dac8')) +
    wall(-21, ['round', 'screen', 'screen', 'door', 'screen', 'screen', 'round'], '#e9cfa4') +
    roof(-102, 386, 46, '#c08a35') +
    wall(-140, ['screen', 'screen', 'screen', 'screen'], '#e9cfa4') +
    roof(-214, 252, 62, '#c8923a') +
    rect(-34, -158, 68, 26, 2, color.indigo, rim(gold, 3)) +
    brush('M-20-145h40', goldLight, 5) +
    twice(lantern(46, -76) + lantern(92, -76)) +
    brush('M0-280v-14', gold, 4) +
    dot(0, -296, 6, gold, outline),
  cityGate: () =>
    shade(120, 120) +
    inked('M-128 6L-118-116H118L128 6z', down('#b4ac9c', '#8f8778')) +
    brush(
      times(6, (i) => d`M${-126 + i * 1.6} ${-12 - i * 17}H${126 - i * 1.6}`),
      '#6f6859',
      1.4,
      0.5,
    ) +
    inked('M-40 6V-56Q-38-92 0-94 38-92 40-56V6z', down('#3a2f2a', '#6b5a48')) +
    wash('M-32 6V-52Q-30-84 0-86 30-84 32-52V6z', down('#c9bd9c', '#e6d8b2')) +
    inked('M-40 6V-60l14 8V6zm80 0V-60l-14 8V6z', '#8a4436') +
    brush('M-33-40h.1m0 14h.1m0 14h.1M33-40h.1m0 14h.1m0 14h.1', gold, 4) +
    rect(-34, -114, 68, 18, 2, color.indigo, rim(gold, 2.4)) +
    brush('M-18-105h36', goldLight, 4) +
    times(9, (i) => slab(-122 + i * 28, -128, 18, 16, '#bfb7a6')) +
    wall(-118, ['window', 'screen', 'screen', 'window']) +
    roof(-196, 240, 34, '#5f7880') +
    wall(-222, ['screen', 'screen'], '#efe2c8') +
    roof(-296, 164, 50, '#5f7880') +
    twice(lantern(60, -170)),
  pavilion: () =>
    oval(12, 2, 92, 28, around('#2c343060', '#2c343040', '#2c343000')) +
    inked('M-72-10v10q72 30 144 0v-10z', '#b0a792') +
    oval(0, -10, 72, 21, '#d8d0bd', outline) +
    posts([-30, 30], -104, -20, '#8d4736', 6) +
    brush('M-30-34H30M-30-26H30', '#8d4736', 3) +
    slab(-10, -28, 20, 5, '#cfc8b6') +
    posts([0], -24, -10, '#b0a792', 8) +
    posts([-54, 54], -96, -6, pillar, 7) +
    brush('M-54-26L-30-34M54-26L30-34M-54-18L-30-26M54-18L30-26', pillar, 3) +
    inked('M0-186q-22 60-92 84 40 20 92 20t92-20q-70-24-92-84z', lit('#5f7880', 0.3, 0.15)) +
    brush('M0-180q-12 56-42 92m42-92q12 56 42 92M0-180v96', '#3e5258', 2, 0.7) +
    brush('M-92-102q40 20 92 20t92-20', '#2f4046', 4) +
    inked('M-9-184h18l-4-14h-10z', gold) +
    dot(0, -202, 6, gold, outline),
  /** The wall of a garden: a piece across, and one that runs down the map. */
  gardenWall: () =>
    rect(-22, -2, 46, 8, 0, '#2c343030') +
    rect(-21, -46, 42, 46, 0, down('#fbf4e4', '#e0d6c2')) +
    brush('M-21-4h42', '#a9a08c', 7) +
    rect(-21, -56, 42, 12, 0, down('#7f9296', '#566a70')) +
    brush('M-14-55v10m7-10v10m7-10v10m7-10v10m7-10v10M-21-45h42', '#3e5258', 1.6),
  gardenWallDown: () =>
    rect(5, -40, 9, 46, 0, '#2c343030') +
    rect(-6, -46, 12, 50, 0, down('#fbf4e4', '#e0d6c2')) +
    rect(-9, -98, 18, 56, 1, across('#7f9296', '#566a70')) +
    brush(`M0-98v56${times(7, (i) => `M-8 ${i * 8 - 94}h16`)}`, '#3e5258', 1.6),
  moonGate: () =>
    rect(-63, -62, 126, 62, 0, down('#fbf4e4', '#e0d6c2'), outline) +
    dot(0, -27, 27, '#c9d3a4', rim('#8f8672', 5)) +
    wash('M-22-12Q0-2 22-12L18 0H-18z', '#ead9b1') +
    brush('M-52-44h18v20h-18zM34-44h18v20H34zM-43-44v20m-9-10h18M43-44v20m-9-10h18', '#566a70', 2.4) +
    roof(-58, 130, 20, '#6d8288'),
} satisfies Record<string, Thing>
