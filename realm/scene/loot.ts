import { droppedPieces } from '../../src/data/items/droppedPieces'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import type { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { canUse } from '../bag/Bag'
import type { Role } from '../Role'

/** The chance that a monster drops copper. */
const COPPER_CHANCE = 0.5
/** The chance that a monster drops the item of its kind. */
const TROPHY_CHANCE = 0.3
/** The chance that a monster drops a piece of equipment. */
const PIECE_CHANCE = 0.06
/** Copper for each level of the monster. */
const COPPER_PER_LEVEL = 40
/** Pieces of equipment from a boss. */
const BOSS_PIECES = 3

/** Returns the items that a monster drops for a role. */
export function lootOf(role: Role, monster: MonsterTemplateInfo) {
  const { realm, career } = role
  const isBoss = monster.isBoss()
  const { itemTemplateList, dropBagTemplateList } = realm.templates
  const copper = { templateId: itemTemplateList.copperItemId, count: monster.level * COPPER_PER_LEVEL }
  const purse = isBoss || realm.random() < COPPER_CHANCE ? [copper] : []
  const trophies = dropBagTemplateList.getLstBySex(monster.id, career)
  const trophy = trophies.length && realm.random() < TROPHY_CHANCE ? trophies : []
  const pieces = isBoss ? BOSS_PIECES : Number(realm.random() < PIECE_CHANCE)
  return [
    ...purse,
    ...trophy,
    ...(pieces ? realm.draw(piecesFor(realm.templates, career, monster.level, isBoss), pieces) : []),
  ]
}

/** Returns the equipment that monsters of this level drop for a career. */
export function piecesFor({ itemTemplateList }: TemplateRegistry, career: number, level: number, isBoss: boolean) {
  const worn = [...itemTemplateList.records.values()].filter(
    (item) =>
      item instanceof EquipTemplateInfo &&
      canUse({ career, level }, item) &&
      CATEGORYTYPE.personEquipList.includes(item.category),
  )
  return droppedPieces(worn, isBoss).map(({ templateId }) => ({ templateId, count: 1 }))
}
