import { arc, fire, line, storm, stroke, wind } from '../../effects/ink'
import { bang } from '../../effects/sparks'
import { color } from '../../palette'
import { brush, cast, dot, each, move, rod, shape, times, turned, twice } from '../../picture'
import { good } from '../goods/drawnGoods'
import { ball, crease, gem, gleam, gold, part, shaded, silk } from '../goods/kit'
import { blazes, puffs } from '../martial/spirits'
import { boot, heart, star } from '../signs/things'
import { beast, type Talents } from './medal'

const { vermilion } = color
const vine = '#5f9f3f'

/** Three cuts through the air. */
const scratches = each([-17, 0, 17], (x, i) =>
  shape(
    `M${x + 15} ${-33 + 3 * i}Q${x + 10} 4 ${x - 15} ${30 + 3 * i}Q${x - 5} 0 ${x + 15} ${-33 + 3 * i}z`,
    '#ffffff',
    '#a8281c',
    3,
  ),
)
const pad = silk('#c9804a')
const paw = () =>
  each([-19, -7, 7, 19], (x, i) => {
    const y = i % 3 ? -13 : -4
    return part(`M${x - 4} ${y - 6}L${x - 2} ${y - 21}Q${x + 5} ${y - 14} ${x + 5} ${y - 6}z`, gold, 1.9)
  }) +
  each([-19, -7, 7, 19], (x, i) => ball(x, i % 3 ? -11 : -2, 7.5, pad)) +
  part('M0-3Q13-3 19 11Q25 27 10 27Q0 23-10 27Q-25 27-19 11Q-13-3 0-3z', pad) +
  gleam('M-11 11Q-8 4-2 3', 2.6)

/** Winds up around what stands upright. */
const coils = each([19, 3, -13], (y, i) => {
  const leaf = i % 2 ? `M-24 ${y + 6}q-12-2-9-13q10 1 9 13z` : `M21 ${y - 6}q1-12 13-13q1 12-13 13z`
  return rod(`M-24 ${y + 6}Q-4 ${y + 13} 21 ${y - 6}`, vine, 6) + shape(leaf, '#a9e06a', '#2f6a2f', 2.2)
})
export const rooted = () => move(-4, 0, boot(), 0.86) + move(0, 0, coils, 0.95)
const thorn = (x: number, side: number) => move(x, 0, shape('M-6-3L5-19L7-3z', '#f6e6b4', '#3a4a1c', 2), 1, side)
const briar = each([-24, 14], (x) => thorn(x, 1) + thorn(x + 5, -1)) + rod('M-38 0H38', vine, 7) + gleam('M-34-2H30', 2)
const thorns = () =>
  turned(42, briar) +
  turned(-42, briar) +
  times(5, (i) => turned(i * 72, ball(0, -7, 6.5, silk(vermilion), 1.9))) +
  ball(0, 0, 4.6, gold, 1.9)

/** Stars around the head of a dizzy person. */
export const dizzy = () =>
  stroke(arc(22, 20, 660, 0.62, 0, 5), 9, storm, { dry: 0.1, press: 2.6 }) +
  brush('M0 6Q6 1 9 6Q9 14-2 14Q-15 12-13 3Q-8-7 6-6Q21-4 21 7', '#ffffff', 4.4) +
  move(-21, -10, turned(-14, star()), 0.36) +
  move(1, -20, star(), 0.46) +
  move(23, -9, turned(14, star()), 0.36)
const shock = () => bang(0, 2, 34, fire) + dizzy()

const plate = silk('#7f9a4a')
const hide = () =>
  part('M0-33Q32-30 32 0Q30 30 0 33Q-30 30-32 0Q-32-30 0-33z', plate) +
  shaded('M20-25Q32-14 31 1Q28 29 0 32Q22 14 20-25z', plate) +
  part('M-11-17H11L19 0L11 17H-11L-19 0z', silk('#b9c96a'), 2) +
  crease('M-11-17L-17-27M11-17L17-27M-19 0H-31M19 0H31M-11 17L-17 27M11 17L17 27', plate, 3.4) +
  gleam('M-26-9Q-23-19-14-25M-8-11H4', 3)
const eye = () =>
  `<g ${cast('#6fe6dc')}>${blazes(0.2, -15, 24, 56, 15, 24, 56, 0, 29, 66)}</g>` +
  part('M-27 8Q0-18 27 8Q0 31-27 8z', { base: '#2a5f7a', fill: '#f4ffff' }) +
  ball(0, 7, 11, gem('#2f9fb0')) +
  dot(0, 7, 4.4, '#123a4a') +
  dot(-4, 3, 3, '#ffffff')
const swift = () =>
  each([-14, 2, 18], (y, i) => stroke(line(-40, y + 4, 6 - i * 3, y, 3), 11, wind, { dry: 0.5 })) +
  move(4, 8, beast('rabbit', 0.8)) +
  puffs(wind, -14, 31, 8, 0, 33, 10, 15, 31, 9)
const guard = () => good(900, 1.05) + move(0, 1, heart(vermilion, '')(), 0.56)
const hearts = () =>
  move(-10, -5, turned(-14, heart('#f0a93c', '')()), 0.72) + move(11, 7, turned(12, heart(vermilion, '')()), 0.72)
const rage = () =>
  blazes(0, -25, 22, 52, 25, 22, 52, -9, 10, 54, 9, 10, 54) +
  move(0, 6, beast('bear', 0.88)) +
  twice(brush('M5-3L14-8', '#b3261e', 3.4))

/** Skills that partners learn from books. */
export const beastTalents: Talents = {
  1: () => move(-3, 5, paw(), 0.95) + scratches,
  2: rage,
  3: hide,
  4: thorns,
  5: rooted,
  6: shock,
  7: swift,
  8: eye,
  9: guard,
  10: hearts,
}
