import { arc, frost, gold, line, riding, storm, stroke, water, wind } from '../../effects/ink'
import { bang, glint } from '../../effects/sparks'
import { weaponOf } from '../../figures/weapons'
import { around, brush, cos, dot, each, move, rim, rod, shape, sin, times, turned, twice } from '../../picture'
import { ball, gold as gilt, part, silk, silver, stone } from '../goods/kit'
import { blazes, dragonHead, light, palm, pestle, puffs, shuttle, sun } from '../martial/spirits'
import { demon, sword } from '../signs/fighting'
import { fellow } from '../signs/living'
import { heart, star } from '../signs/things'
import { beast, type Talents } from './medal'

const halo = dot(0, 0, 29, around('#fffdf0', '#ffe9a0c0', '#ffe9a000'))
const rays = times(12, (i) => turned(i * 30, shape('M-3.5-25L0-37L3.5-25z', '#fff3c0', '#b9802c', 1.4)))

const ghost = (x: number, y: number, size: number) =>
  move(
    x,
    y,
    shape('M-13 3Q-14-14 0-15Q14-14 13 2Q14 12 24 15Q12 20 6 15Q0 22-6 15Q-13 18-13 3z', '#d5fff2', '#1f5a50', 2.4) +
      brush('M-5-3v3M5-3v3', '#123a3a', 4) +
      dot(0, 7, 2.6, '#123a3a'),
    size,
  )
const wing = each([24, 30, 35, 37, 35], (long, i) =>
  turned(22 - i * 22, stroke(line(4, 0, long, 0, -5), 13, light, { dry: 0.1, press: 1.8 })),
)
const disc = (y: number, wide: number) =>
  part(`M${-wide} ${y}Q0 ${y - 8} ${wide} ${y}V${y + 6}Q0 ${y + 15}${-wide} ${y + 6}z`, stone)

/** The temple's manual, which is older than the temple. */
export const templeMoves: Talents = {
  11: () => halo + move(0, 14, palm, 0.82) + move(0, -20, star(), 0.52) + glint(-23, -8, 7) + glint(24, -12, 7),
  14: () => move(0, 3, beast('buffalo', 0.9)),
  17: () => halo + twice(move(3, 4, wing)) + move(0, 6, palm, 0.62),
  20: () => ghost(-17, -12, 0.95) + ghost(17, 15, 0.95) + move(-17, 17, turned(-45, weaponOf('sabre').draw(0)), 1.05),
  23: () =>
    bang(0, 24, 20) + disc(16, 29) + disc(2, 23) + disc(-11, 16) + brush('M0-36V-21M-8-27L0-19L8-27', '#fff6d8', 5),
  26: () => move(-3, 7, dragonHead(['#1c5a44', '#5fc09a', '#eaffd8']), 0.8),
  52: () => rays + turned(-45, move(0, 0, pestle, 0.76, 1.4)),
  53: () => move(0, 3, beast('tiger', 0.9)),
}

const roar = (x: number, y: number) =>
  each([8, 15], (r) => brush(`M${x + r * 0.4} ${y - r}Q${x + r} ${y} ${x + r * 0.4} ${y + r}`, '#fff6d8', 3.4))
/** The manual of dragons and elephants. */
export const giantMoves: Talents = {
  15: () => move(-8, 9, dragonHead(['#7a3f14', '#f0b040', '#fff3c0']), 0.74) + roar(24, 14),
  18: () => move(-4, 3, beast('elephant', 0.86)),
  21: () => halo + rays + move(0, 4, palm, 0.92),
  24: () => move(-3, 5, demon(silk('#6a5fb0')), 0.84) + turned(-45, move(0, 0, pestle, 0.8, 1.2)),
}

const petals = (count: number, long: number, paint: string) =>
  times(count, (i) =>
    turned((i * 360) / count, shape(`M0 0Q-9-${long * 0.7} 0-${long}Q9-${long * 0.7} 0 0z`, paint, '#a8641c', 1.8)),
  )
const slim = (turn: number, size = 1) => move(0, 0, turned(turn, sword(silver, gilt, silk('#d86a9a'))), size)
/** The manual of the maiden. */
export const maidenMoves: Talents = {
  22: () => petals(14, 33, '#ffc83a') + petals(10, 22, '#ffe27a') + dot(0, 0, 7, '#f08a2c', rim('#a8641c', 2)),
  25: () =>
    slim(40) + times(3, (i) => stroke(arc(30 - i * 7, 190, 370, 0.8, -6 + i * 6, 20 + i * 5), 14, water, { dry: 0.2 })),
  28: () =>
    stroke(line(-38, 34, 38, -34, 5), 26, frost, { dry: 0.2 }) + slim(48) + move(-15, -15, heart('#ffffff', '')(), 0.4),
  31: () =>
    rod('M-40-14Q-30-30-18-20T-20 2T-24 24T-6 17', '#fffaf0', 3) +
    move(8, 1, turned(-38, shuttle), 1.8, 2) +
    glint(24, -22, 8),
}

const dart = part('M-16-2H6V2H-16z', silk('#b07a42'), 1.8) + part('M4-8L20 0L4 8z', silk('#e8eef0'), 1.9)
const moon = shape('M-8-28A28 28 0 1 0 26 14A22 22 0 0 1-8-28z', '#f4f0d0', '#3f4f78', 2.4)
const turn = (from: number) => arc(24, from, from + 155)
/** The manual that turns all force around. */
export const turningMoves: Talents = {
  29: () =>
    each([20, 200], (from) => stroke(turn(from), 17, wind, { dry: 0.2 }) + riding(turn(from), 0.97, dart, 0.95)),
  32: () =>
    each([-19, 19], (x) => `<g opacity=".5">${fellow(x, 2, '#4a6fa0')}</g>`) + move(0, 4, fellow(0, 0, '#c63a2c'), 1.2),
  35: () => stroke(arc(33, 100, 330), 11, storm, { dry: 0.3 }) + move(-2, 2, moon, 0.85) + glint(12, -12, 8),
  38: () => stroke(arc(33, 190, 450), 12, gold, { dry: 0.3 }) + sun(0, 0, 1.15),
}

/** The manual of the nine suns. */
export const sunMoves: Talents = {
  36: () => sun(0, -2, 1.5) + puffs(['#b0704a', '#fff3df', '#f0b98a'], -26, 24, 11, -9, 27, 13, 10, 25, 12, 27, 27, 10),
  39: () => sun(0, 0, 1.75),
  42: () => blazes(0, -22, 26, 50, 22, 26, 50, 0, 20, 56) + sun(0, 4, 1.25),
  45: () => times(8, (i) => ball(28 * cos(i * 45), 28 * sin(i * 45), 5.5, gilt, 1.9)) + sun(0, 0, 1.1),
}
