import { bag } from './drops'
import { type GoodName, item } from './goods'
import type { Place } from './places'
import { idsByName } from './rows'

/** A thing that can be gathered. */
export interface Find<Name extends string = string> {
  id: number
  name: Name
  /** Shown above the progress bar. */
  bar: string
  creature: string
  place: Place
  at: readonly [column: number, row: number]
  gives?: GoodName
  minLevel?: number
  /** 1 = once for each player. */
  collectOnce?: number
}
// biome-ignore format: a table
export const finds = [
  { id: 800001, name: '止血草', bar: '采集中', creature: 'herb', place: 'bamboo', at: [13, 16], gives: '止血草' },
  { id: 800002, name: '竹荪', bar: '采集中', creature: 'veilMushroom', place: 'bamboo', at: [20, 24], gives: '竹荪' },
  { id: 800005, name: '竹笋', bar: '挖掘中', creature: 'bambooShoot', place: 'bamboo', at: [30, 15], gives: '竹笋' },
  { id: 800006, name: '莲花', bar: '采摘中', creature: 'lotus', place: 'creek', at: [18, 32], gives: '莲花' },
  { id: 800003, name: '寒铁矿', bar: '开采中', creature: 'ore', place: 'stronghold', at: [10, 10], gives: '寒铁矿', minLevel: 10 },
  { id: 800004, name: '镖局木箱', bar: '搜寻中', creature: 'chest', place: 'stronghold', at: [27, 9] },
  { id: 800012, name: '盟主剑台', bar: '占领中', creature: 'swordAltar', place: 'duel', at: [15, 8] },
  { id: 800013, name: '状元红', bar: '畅饮中', creature: 'wineJar', place: 'academy', at: [15, 14], collectOnce: 1 },
] as const satisfies readonly Find[]
export type FindName = (typeof finds)[number]['name']
/** Returns the id of a find. */
export const find = idsByName<FindName>(finds)

for (const { id, gives } of finds as readonly Find[]) if (gives) bag(id, [[item(gives)]])
