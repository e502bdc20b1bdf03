import { droppedPieces } from '../../src/data/items/droppedPieces'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import type { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { canUse } from '../bag/Bag'
import type { Role } from '../Role'

/** The chances that a monster drops copper, the item of its kind, and a piece of equipment. */
const COPPER = 0.5
const TROPHY = 0.3
const PIECE = 0.06
/** Copper for each level of the monster. */
const COPPER_PER_LEVEL = 40
/** Pieces of equipment from a boss. */
const TREASURE = 3

/** Returns the items that a monster drops for a role. */
export function lootOf(role: Role, monster: MonsterTemplateInfo) {
  const { realm, career } = role
  const isLord = monster.isBoss()
  const { itemTemplateList, dropBagTemplateList } = realm.templates
  const copper = { templateId: itemTemplateList.copperItemId, count: monster.level * COPPER_PER_LEVEL }
  const purse = isLord || realm.random() < COPPER ? [copper] : []
  const trophies = dropBagTemplateList.getLstBySex(monster.id, career)
  const trophy = trophies.length && realm.random() < TROPHY ? trophies : []
  const pieces = isLord ? TREASURE : Number(realm.random() < PIECE)
  return [
    ...purse,
    ...trophy,
    ...(pieces ? realm.draw(piecesFor(realm.templates, career, monster.level, isLord), pieces) : []),
  ]
}

/** Returns the equipment that monsters of this level drop for a career. */
export function piecesFor({ itemTemplateList }: TemplateRegistry, career: number, level: number, isLord: boolean) {
  const worn = [...itemTemplateList.records.values()].filter(
    (item) =>
      item instanceof EquipTemplateInfo &&
      canUse({ career, level }, item) &&
      CATEGORYTYPE.personEquipList.includes(item.category),
  )
  return droppedPieces(worn, isLord).map(({ templateId }) => ({ templateId, count: 1 }))
}
