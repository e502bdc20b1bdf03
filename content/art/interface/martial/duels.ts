import { arc, fire, frost, jade, line, riding, storm, stroke, type Tint, water, wind } from '../../effects/ink'
import { glow } from '../../effects/sparks'
import { weaponOf } from '../../figures/weapons'
import { cos, dot, each, move, rod, shape, sin, times, turned } from '../../picture'
import type { Move } from './moves'
import { blazes, light, puffs, shuttle, sun } from './spirits'

const sword = weaponOf('sword').draw(0)
const chrysanthemum = (x: number, y: number, size: number) => {
  const petal = shape('M0-2Q-4-9 0-14Q4-9 0-2z', '#ffd452', '#a8641c', 1.4)
  return move(x, y, times(12, (i) => turned(i * 30, petal)) + dot(0, 0, 3.6, '#f08a2c'), size)
}
const arrow =
  rod('M-18 0H10', '#b07a42', 2.4) +
  shape('M9-5L21 0L9 5z', '#eef4f4', '#33474f', 1.8) +
  shape('M-24-5h9l4 5-4 5h-9l4-5z', '#fffaf0', '#8a2f24', 1.8)
const moon = shape('M-4-17A17 17 0 1 0 15 8A13 13 0 0 1-4-17z', '#e6f1fb', '#4f6f98', 2)
const dawn: Tint = ['#c98a5a', '#fff3df', '#f0b98a']

/** The maiden with the sword, the one who turns all force round, and the man of fire. */
export const duels: Record<number, Move[]> = {
  3: [
    {
      x: -6,
      hands: [-26, -30, 28, -20],
      far: [sword, -66],
      behind: () => stroke(arc(46, 170, 330, 1, 0, -58), 14, jade, { dry: 0.4 }),
      before: () =>
        chrysanthemum(-42, -92, 1) +
        chrysanthemum(-24, -118, 0.8) +
        chrysanthemum(4, -124, 1) +
        chrysanthemum(-46, -50, 0.7) +
        chrysanthemum(-30, -14, 0.8),
    },
    {
      x: -13,
      belt: 42,
      lean: 12,
      hands: [-26, -20, 30, -32],
      feet: [-20, -18, 14, -8],
      far: [sword, -62],
      behind: () =>
        times(3, (i) => stroke(arc(28 + i * 9, 160, 400, 0.7, -10 + i * 8, -16 - i * 4), 15, water, { dry: 0.3 })),
    },
    {
      x: -26,
      belt: 26,
      lean: 10,
      hands: [-24, -18, 30, -24],
      feet: [-22, 0, 22, 0],
      far: [sword, -8],
      behind: () => stroke(line(-56, -48, 58, -56), 30, frost, { dry: 0.3, press: 2.4, sharp: 0.9 }),
    },
    {
      x: -6,
      belt: 30,
      lean: -6,
      hands: [-28, -40, 32, -28],
      feet: [-14, 0, 16, -6],
      behind: () => rod('M-36-74Q-66-136-10-132Q60-128 44-96Q34-78 46-66', '#fffaf0', 2.4),
      before: () => move(44, -60, turned(40, shuttle)),
    },
  ],
  4: [
    {
      belt: 28,
      hands: [-28, -34, 30, -14],
      feet: [-18, 0, 18, -4],
      behind: () => stroke(arc(46, 130, 420, 1, 0, -64), 16, wind, { dry: 0.4 }),
      before: () => each([0.12, 0.4, 0.72], (at) => riding(arc(46, 130, 420, 1, 0, -64), at, arrow)),
    },
    { belt: 28, hands: [-26, -36, 30, -12], feet: [-18, 0, 18, -4], shadows: [-29, 25] },
    {
      belt: 30,
      hands: [-28, -14, 28, -44],
      feet: [-16, 0, 18, -4],
      behind: () => stroke(arc(48, 40, 320, 1, 0, -62), 18, storm, { dry: 0.3 }) + move(34, -118, moon),
    },
    {
      belt: 30,
      hands: [-28, -46, 28, -14],
      feet: [-16, 0, 18, -4],
      behind: () => stroke(arc(48, 220, 500, 1, 0, -62), 18, light, { dry: 0.3 }) + sun(-36, -116, 1),
    },
  ],
  5: [
    {
      hands: [-28, -12, 30, -16],
      behind: () => glow(0, -40, 58, '#ffb870') + sun(0, -50, 2.5),
      before: () => puffs(dawn, -42, 2, 10, -28, 6, 12, -8, 8, 10, 12, 8, 11, 30, 5, 12, 44, 2, 9),
    },
    { hands: [-27, -56, 29, -58], behind: () => glow(0, -118, 34, '#ffd65a') + sun(0, -120, 1.3) },
    {
      belt: 26,
      lean: 14,
      hands: [-20, -14, 36, -28],
      feet: [-24, 0, 20, 0],
      behind: () => stroke(arc(47, 130, 340, 1, 2, -54), 28, fire, { dry: 0.3 }),
      before: () => blazes(0, 42, -44, 34),
    },
    {
      belt: 30,
      hands: [-30, -30, 32, -34],
      behind: () =>
        glow(0, -60, 56, '#ffd65a') + times(9, (i) => sun(46 * cos(i * 40 - 90), -70 + 50 * sin(i * 40 - 90), 0.6)),
    },
  ],
}
