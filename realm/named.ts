import type { BeastGearName } from '../content/tables/equipment'
import type { FindName } from '../content/tables/finds'
import type { GoodName } from '../content/tables/goods'
import type { TitleName } from '../content/tables/honours'
import type { MonsterName } from '../content/tables/monsters'
import type { MapName } from '../content/tables/places'
import type { PartnerSkillName } from '../content/tables/skills'
import type { Realm } from './Realm'

// Ids in the practice world, by the names that players read. Misspelt names do not compile

export type ItemName = GoodName | `称号·${TitleName}` | `${PartnerSkillName}·${number}级` | BeastGearName
type World = Pick<Realm, 'templates'>

/** Returns 0 if the content is not built. */
function idOf(rows: ReadonlyMap<number, { readonly name: string }>, name: string) {
  for (const [id, row] of rows) if (row.name === name) return id
  return 0
}
export const itemNamed = ({ templates }: World, name: ItemName) => idOf(templates.itemTemplateList.records, name)
export const monsterNamed = ({ templates }: World, name: MonsterName) =>
  idOf(templates.monsterTemplateList.records, name)
export const findNamed = ({ templates }: World, name: FindName) => idOf(templates.collectTemplateList.records, name)
export const mapNamed = ({ templates }: World, name: MapName) => idOf(templates.mapTemplateList.records, name)
