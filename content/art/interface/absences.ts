import { person } from '../creatures/living'
import type { Look } from '../figures/figure'
import { around, cast, each, move, oval, type Picture } from '../picture'
import type { Drawn } from './drawn'
import { type Draw, iron, sized, wood } from './goods/kit'
import { picture } from './parts'
import { letter, properties } from './signs/papers'
import { chest } from './signs/riches'

/** The color of silhouettes that look as if cut from the window's paper. */
const PAPER = '#c9b28c'
const shadow = (x: number, y: number, reach: number) =>
  oval(x, y, reach, reach * 0.16, around('#8f6a3f70', '#8f6a3f38', '#8f6a3f00'))
const pale = (drawing: string) => `<g opacity=".8"><g ${cast(PAPER)}>${drawing}</g></g>`

const looks: Look[] = [
  { robe: '#e9eef0', trim: '#a9a9a9', sash: '#8a8a8a', head: 'tail' },
  { robe: '#c9c9c9', trim: '#8a8a8a', sash: '#6a6a6a', head: 'hat' },
  { robe: '#d9d9d9', trim: '#9a9a9a', sash: '#7a7a7a', head: 'tail' },
]
/** Silhouettes of people. The first one stands in front. */
function nobody(width: number, height: number, ...places: [x: number, size: number][]): Picture {
  const foot = height - 18
  const stands = each([...places].reverse(), ([x, size], i) => {
    const figure = person(looks[places.length - 1 - i] ?? (looks[0] as Look))('front', 'stand', 0)
    return shadow(x, foot, 60 * size) + pale(move(x - 144 * size, foot - 192 * size, figure.body, size))
  })
  return picture(width, height, stands)
}
const nothing = (width: number, height: number, sign: Draw): Picture => {
  const size = Math.min(width, height) * 0.84
  return picture(
    width,
    height,
    shadow(width / 2, height - 22, size * 0.6) + pale(move(width / 2, height - 20 - size / 2, sized(sign, size))),
  )
}

/** Pictures for empty lists, without ".png". */
export const absences: Drawn[] = [
  ['noOne', () => nobody(200, 240, [100, 1.6])],
  ['noTeamImg', () => nobody(260, 220, [130, 1.4], [62, 1.2], [198, 1.2])],
  ['noGoods', () => nothing(200, 180, () => chest(wood, iron))],
  ['noRecords', () => nothing(200, 180, properties)],
  ['ui_mailTips', () => nothing(200, 180, letter)],
]
