import { arc, fire, gold, jade, line, ring, stroke } from '../../effects/ink'
import { bang, glint, glow } from '../../effects/sparks'
import { weaponOf } from '../../figures/weapons'
import { brush, d, dot, each, move, rim, shape, times, turned } from '../../picture'
import type { Move } from './moves'
import { beast, curve, dragon, light, palm, pestle } from './spirits'

const halo = (x: number, y: number, radius: number) =>
  dot(x, y, radius, '#fff3c850', rim('#fffaf0', 5)) +
  dot(x, y, radius, 'none', rim('#d9a441', 1.8)) +
  times(12, (i) =>
    move(x, y, turned(i * 30, stroke(line(radius + 5, 0, radius + 14, 0), 6, light, { dry: 0.1, press: 1 }))),
  )
const star = (x: number, y: number, size: number) => glow(x, y, size * 1.6, '#ffe08a') + glint(x, y, size, light)
// biome-ignore format: the seven stars of the Plough
const plough = [[-46, -112], [-34, -122], [-20, -124], [-6, -118], [8, -126], [30, -132], [36, -118]] as const
const wing = each([34, 44, 52, 58, 62, 62], (long, i) =>
  turned(20 - i * 19, stroke(line(6, 0, long, 0, -8), 15, light, { dry: 0.2, press: 1.7 })),
)
/** The soul of a ghost. */
const wisp = (x: number, y: number, size: number) => {
  const flame = shape('M0 8Q-9 6-7-3-5-8 1-16 1-9 6-4 10 4 0 8z', '#a5e6d0', '#2f7a6a', 2)
  return move(x, y, flame + dot(0, 2, 2.6, '#ffffff'), size)
}
const rings = (from: number, long: number) => each([54, 42, 30], (reach) => ring(reach, 9, light, from, long, 0.25))
const wind = (y: number, bow = 0) => stroke(line(-56, y, 54, y, bow), 13, light, { dry: 0.6 })
const cracks = brush('M-6 4L-26 12-44 8M-20 10L-30 20M8 6L24 16 46 12M24 16L30 24M0 6L-4 20', '#4a3a34', 2.6)
const roar = each([10, 16, 22], (reach) =>
  brush(d`M${38 + reach * 0.6} ${-98 - reach * 0.6}a${reach} ${reach} 0 0 1 0 ${reach * 1.2}`, '#c98f34', 2),
)

/** The old monk, and the giant. */
export const temple: Record<number, Move[]> = {
  1: [
    { hands: [6, -19, 16, -22], near: [pestle, -10], behind: () => halo(0, -68, 42) },
    {
      belt: 30,
      hands: [-28, -58, 24, -12],
      feet: [-4, 0, 16, -10],
      behind: () =>
        stroke(arc(46, 60, -140, 1, 0, -58), 18, light, { dry: 0.4 }) +
        brush(`M${plough.map(([x, y]) => d`${x} ${y}`).join('L')}`, '#c98f34', 1.6, 0.8) +
        each(plough, ([x, y], i) => star(x, y, i ? 6 : 9)),
      before: () => star(-33, -92, 13),
    },
    {
      x: -22,
      belt: 25,
      lean: -14,
      hands: [12, -20, 19, -22],
      feet: [-20, 0, 18, -6],
      behind: () => wind(2) + beast('buffalo', 13, -2, 0.62),
    },
    {
      belt: 26,
      lean: 8,
      hands: [24, -22, 32, -30],
      feet: [-24, 0, 20, 0],
      behind: () => move(-6, -56, wing) + move(-2, -56, wing, -1, 1),
    },
    {
      belt: 26,
      lean: -6,
      hands: [-28, -46, 28, -8],
      feet: [-20, 0, 20, -6],
      near: [weaponOf('sabre').draw(0), -40],
      behind: () =>
        stroke(arc(52, 110, -80, 1, -8, -62), 24, light, { dry: 0.3 }) +
        wisp(-46, -30, 1) +
        wisp(-44, -116, 0.8) +
        wisp(-20, -130, 0.7) +
        wisp(20, -124, 1.1) +
        wisp(44, -20, 0.9),
    },
    {
      belt: 21,
      hands: [-27, -8, 29, -12],
      feet: [-22, 0, 22, -4],
      behind: () => rings(150, 240),
      before: () => rings(20, 140),
    },
    {
      belt: 25,
      lean: 12,
      hands: [-22, -14, 36, -26],
      feet: [-24, -2, 22, 0],
      behind: () => dragon(curve([-24, -2], [-50, -60], [-38, -142], [12, -106]), jade),
    },
    {
      belt: 21,
      lean: 40,
      hands: [26, -30, 34, -20],
      feet: [-32, -4, -4, 0],
      behind: () => wind(-88, 14) + move(-4, -90, turned(6, beast('tiger', 0, 0, 0.76, 'attack', 0))),
    },
  ],
  2: [
    {
      belt: 28,
      hands: [-30, -16, 34, -22],
      feet: [-18, 0, 20, -4],
      behind: () => dragon(curve([44, 4], [-36, 20], [-78, -140], [8, -110]), gold),
      before: () => roar,
    },
    {
      belt: 30,
      hands: [-32, -34, 34, -36],
      feet: [-8, 0, 22, -16],
      behind: () => wind(-96, 6) + beast('elephant', -6, -99, 0.6),
      before: () => cracks + ring(46, 8, light, 20, 140, 0.3),
    },
    {
      x: -12,
      belt: 26,
      lean: 6,
      hands: [-28, -12, 36, -28],
      feet: [-22, 0, 20, -2],
      before: () => glow(34, -64, 36, '#ffd65a') + move(34, -62, palm, 1.1),
    },
    {
      belt: 27,
      lean: 10,
      hands: [-28, -48, 30, -20],
      feet: [-20, 0, 22, -4],
      near: [pestle, -60],
      behind: () => stroke(arc(50, -130, 40, 1, -8, -60), 26, fire, { dry: 0.3 }),
      before: () => bang(36, -12, 20, light),
    },
  ],
}
