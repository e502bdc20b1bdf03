import { line, stroke, water, wind } from '../../effects/ink'
import { written } from '../../lettering'
import { color } from '../../palette'
import { brush, cast, dot, move, place, rim, shape, times, turned, twice, wash } from '../../picture'
import { good } from '../goods/drawnGoods'
import { bolt, cloud } from '../goods/emblems'
import { ball, gleam, gold, part, shaded, silk } from '../goods/kit'
import { blazes, palm, puffs } from '../martial/spirits'
import { demon, drum, skull, sword } from '../signs/fighting'
import { fellow } from '../signs/living'
import { coin } from '../signs/riches'
import { crack, heart, rise, tripod } from '../signs/things'
import { skillPictures } from '../skills'
import { dizzy, rooted } from './beasts'
import { beast, type Talents } from './medal'

const { vermilion } = color
const tinted = (paint: string, drawing: string) => `<g ${cast(paint)}>${drawing}</g>`

/** Shows an additional effect of a state at the lower right. */
const gift = (drawing: string) => dot(20, 19, 15, '#fff6dc', rim('#4a2a24', 3)) + move(20, 19, drawing, 0.4)
const experience = good(140100)
const pet = (name: Parameters<typeof beast>[0], size: number, brought: string) =>
  move(-4, -1, beast(name, size)) + gift(brought)
/** States that pets cause. */
export const petStates: Talents = {
  12: () => pet('fox', 0.86, coin(0, 0, 30)),
  34: () => pet('hound', 0.86, experience),
  38: () => pet('panda', 0.86, turned(45, sword())),
  39: () => pet('rabbit', 0.76, heart(vermilion, '')()),
}

const more = (count: string, paint: string) => () =>
  move(0, -3, experience, 1.12) + dot(0, 8, 21, paint, rim('#fff6dc', 3)) + wash(written(0, 8, count, 38), '#ffffff')
const tide = () => stroke(line(-40, 24, 42, 16, 12), 30, water, { dry: 0.1, press: 2 }) + move(0, -5, rise(), 0.8)
/** More experience. */
export const lessons: Talents = {
  5: tide,
  10: more('三', '#b3261e'),
  23: more('一', '#1f6a5f'),
  35: more('二', '#5f2f8f'),
}

/** The picture on the skill's button. */
const skill = (id: string) => () => {
  const [, draw] = skillPictures.find(([number]) => number === id) ?? []
  return draw ? place(draw(), -39, -39) : ''
}
const unbreakable = () =>
  times(10, (i) => turned(i * 36, shape('M-5-22L0-38L5-22z', '#fff3c0', '#b9802c', 1.6))) +
  part('M0-27Q12-20 25-21Q27 14 0 30Q-27 14-25-21Q-12-20 0-27z', gold, 3) +
  shaded('M0-26Q12-19 24-20Q26 13 0 29z', gold, 0.25) +
  wash(written(0, -1, '金', 29), '#7a3a14') +
  gleam('M-19-13Q-19 0-14 8', 3)
/** Helpful states. */
export const boons: Talents = {
  3: skill('6003'),
  13: () => good(200005, 1.04),
  19: skill('6002'),
  22: skill('6001'),
  24: () => move(0, 0, tripod(), 0.84),
  32: unbreakable,
  36: () => move(0, 2, drum(), 0.9),
}

const snow =
  times(6, (i) => turned(i * 60, brush('M0 0V-30M-9-26L0-17L9-26M-7-14L0-8L7-14', '#17508a', 9))) +
  times(6, (i) => turned(i * 60, brush('M0 0V-30M-9-26L0-17L9-26M-7-14L0-8L7-14', '#f4fdff', 4.6)))
const asleep = () =>
  ball(0, -4, 26, gold, 3) +
  brush('M-17-5Q-11 2-5-5M5-5Q11 2 17-5M-4 8Q0 11 4 8', '#5a3014', 4) +
  gleam('M-19-14Q-15-22-7-25', 3) +
  cloud(-13, 24, 1.15) +
  cloud(16, 26, 1)
const venom = silk('#6fae3a')
const poisoned = () =>
  part('M0-35Q6-20 17-8Q29 5 24 18Q17 33 0 33T-24 18Q-29 5-17-8Q-6-20 0-35z', venom, 3) +
  move(0, 9, skull(), 0.56) +
  gleam('M-18 4Q-17-3-11-9', 3)
const numb = () => move(0, 6, palm, 0.92) + bolt(-22, -14, 1.1, -14) + bolt(23, -8, 1.1, 12)
/** Harmful states. */
export const banes: Talents = {
  7: heart('#a39b90', crack),
  9: () => move(0, 2, dizzy(), 1.1),
  14: poisoned,
  15: () => move(0, 6, tinted('#d8281e', palm), 0.95),
  16: () => blazes(0, -22, 14, 50, 22, 14, 50, 0, 6, 44) + move(0, 4, demon(), 0.86),
  17: rooted,
  18: asleep,
  20: () => snow,
  29: numb,
}

const shadow = (paint: string, opacity = 1) =>
  `<g opacity="${opacity}">${tinted(paint, move(0, 2, fellow(0, 0, '#8a8a8a'), 1.25))}</g>`
/** States that hide a role from others. */
export const veils: Talents = {
  31: () => shadow('#f4fbff', 0.7) + puffs(wind, -24, 22, 12, -8, 27, 12, 10, 27, 12, 26, 22, 11),
  33: () => move(-9, 0, shadow('#3a2f5a', 0.4)) + shadow('#2a2144') + twice(brush('M3-2L9-4', '#ffe27a', 4)),
}
