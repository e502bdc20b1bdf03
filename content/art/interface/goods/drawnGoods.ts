import { cast, move } from '../../picture'
import type { Drawn } from '../drawn'
import { arms } from './arms'
import { boxes } from './boxes'
import { companions } from './companions'
import { type DrawnGoods, framedGood } from './kit'
import { materials } from './materials'
import { money } from './money'
import { ornaments } from './ornaments'
import { patterns } from './patterns'
import { remedies } from './remedies'
import { tokens } from './tokens'
import { wear } from './wear'
import { writings } from './writings'

/** By the number of their picture: the category and two digits. */
export const drawnGoods: DrawnGoods = {
  ...patterns,
  ...companions,
  ...money,
  ...tokens,
  ...writings,
  ...boxes,
  ...remedies,
  ...materials,
  ...wear,
  ...arms,
  ...ornaments,
}

/** An item as it looks in the bag. */
export const good = (number: number, size = 1) => move(0, 0, drawnGoods[number]?.() ?? '', size)

/** A faint imprint of an item, for empty slots. */
export const pressed = (number: number) => () => framedGood(`<g opacity=".4" ${cast('#c9a77c')}>${good(number)}</g>`)
const forCareers = [1, 2, 3, 4, 5, 9, 10]
const forAll = [600, 700, 800, 1101, 1200]

/** Items, the small ones that fly into the bag, and empty slots; without ".png". */
export const goodPictures: Drawn[] = [
  ...Object.entries(drawnGoods).flatMap(([number, draw]): Drawn[] => [
    [`goods/${number}`, () => framedGood(draw())],
    [`sceneIcon/${number}`, () => framedGood(draw(), 52)],
  ]),
  ...forCareers.flatMap((category) =>
    [1, 2, 3].map((career): Drawn => [`equipIcon/equip${career}${category}`, pressed(category * 100 + career - 1)]),
  ),
  ...forAll.map((number): Drawn => [`equipIcon/equip0${Math.floor(number / 100)}`, pressed(number)]),
]
