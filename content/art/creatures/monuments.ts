import type { Look } from '../figures/figure'
import { gilt, iron } from '../figures/weapons'
import { color, darker, lighter, mix } from '../palette'
import { around, brush, cast, d, dot, lit, move, oval, rimmed, rod, shape, sin } from '../picture'
import { alive, type Creature, type Draw, person, solid } from './living'
import { gleam, ground, rubble } from './pieces'

const { gold, goldLight, vermilion, indigo, steel } = color

/** The stone that holds a banner. */
const foot = shape('M-20-8H20L24 3Q0 12-24 3z', lit('#b5b0a0', 0.3), '#7f7a6c')
const banner = (cloth: string, sign: string): Draw =>
  solid(
    (movement) => {
      const wind = 5 * sin(360 * movement.breath)
      const edge = d`M4-128Q26 ${-122 + wind} 54 ${-130 + wind * 0.6}L48 ${-98 + wind}L56 ${-66 + wind * 0.5}Q28 ${-58 - wind} 4-64z`
      return (
        ground(30) +
        foot +
        rod('M0-2V-136', '#a9744a', 4.6) +
        brush('M-1-4V-134', '#d6a878', 1.3, 0.8) +
        shape(edge, lit(cloth, 0.2, 0.2), cloth, 2) +
        brush(
          d`M9-121Q28 ${-116 + wind} 47 ${-122 + wind * 0.6}M9-71Q28 ${-66 - wind} 48 ${-73 + wind * 0.5}`,
          goldLight,
          2.4,
        ) +
        dot(27, -95 + wind * 0.5, 14, goldLight, rimmed(gold, 1.6)) +
        move(27, -95 + wind * 0.5, brush(sign, cloth, 3.4)) +
        shape('M-5-134L0-152L5-134z', gilt, gold) +
        brush('M0-132q-9 6-6 18m6-18q-4 8 0 16', vermilion, 2.4)
      )
    },
    ground(40) +
      foot +
      rod('M0-4L-8-26', '#a9744a', 4.6) +
      rod('M14 4L74 10', '#a9744a', 4) +
      shape('M24 4Q40-14 66 4L70 16 40 20z', lit(cloth, 0.1, 0.3), cloth, 2),
  )

/** A statue of a person. */
const statueOf = (look: Look, base: string) => {
  const { width, height, body } = person(look)('front', 'stand', 0)
  return move(0, -16, move(-width / 2, -height / 2, `<g ${cast(base)}>${body}</g>`))
}
const plain: Look = { robe: '#a5a5a5', trim: '#e0e0e0', sash: '#7a7a7a' }
const plinth = (base: string) =>
  shape('M-34-16H36L42 2Q2 16-40 2z', lit(base, 0.25), darker(base, 0.1), 2) +
  oval(1, -16, 35, 11, lighter(base, 0.25), rimmed(base, 1.8)) +
  brush('M-20-3Q2 4 24-3', darker(base, 0.3), 2.4)
const statue = (look: Look, base: string): Draw => {
  const figure = statueOf(look, base)
  const cracks = brush('M-12-60l8 8-5 9 9 8M14-84l-7 8 6 8', darker(base, 0.5), 2)
  return solid(
    (movement) => ground(44) + plinth(mix(base, '#a59f92', 0.5)) + figure + (movement.blow < 0 ? cracks : ''),
    plinth(mix(base, '#a59f92', 0.5)) + rubble(base),
  )
}

/** Things that can be captured or torn down. */
export const monuments: Record<string, Creature> = {
  redBanner: alive(banner(vermilion, 'M-6-5H6M0-5V7M-6 1H6')),
  blueBanner: alive(banner(indigo, 'M-7 0Q0-9 7 0 0 9-7 0z')),
  freeBanner: alive(banner('#a59a8a', 'M-6-6L6 6M6-6L-6 6')),
  swordAltar: alive(
    solid(
      (movement) =>
        ground(48) +
        shape('M-44-6H44L50 4Q0 18-50 4z', lit('#b5b0a6', 0.3), '#6f6a62', 2) +
        shape('M-28-20H28L33-6Q0 4-33-6z', lit('#c5c0b4', 0.3), '#6f6a62', 2) +
        oval(0, -20, 28, 8, '#dcd6c8', rimmed('#8a857a')) +
        dot(0, -54, 46, around('#ffe9a860', '#ffe9a800')) +
        shape('M-6-20V-70H6V-20L0-14z', iron, steel) +
        brush('M0-22V-66', '#6f818a', 1.6) +
        shape('M-20-76Q0-68 20-76Q22-68 14-68 0-62-14-68-22-68-20-76z', gilt, gold) +
        rod('M0-76V-92', '#8a3a34', 5) +
        dot(0, -95, 5, gilt, rimmed(gold)) +
        gleam(14, -60, Math.max(0.2, sin(360 * movement.breath))),
      rubble('#b5b0a6'),
    ),
  ),
  grave: alive(
    solid(
      () =>
        ground(36) +
        shape('M-32 4Q-34-8 0-12Q34-8 32 4Q0 14-32 4z', lit('#a08c68'), '#6f5f44', 2) +
        shape('M-16-6V-50Q-14-62 0-62 14-62 16-50V-6Q0-1-16-6z', lit('#b5b0a6', 0.3, 0.2), '#6f6a62', 2) +
        brush('M0-52V-18M-6-44H6M-5-32H5', '#6f6a62', 2.2),
      rubble('#b5b0a6'),
    ),
  ),
  stoneGeneral: alive(
    statue({ ...plain, head: 'helmet', outfit: 'armour', weapon: 'halberd', size: 1.1, broad: 1.2 }, '#b5bab2'),
  ),
}
