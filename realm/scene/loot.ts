import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { canUse } from '../bag/Bag'
import type { Role } from '../Role'

/** Chances that a beast leaves copper, and a piece of equipment. */
const COPPER = 0.5
const PIECE = 0.06
/** Copper for each level of the monster. */
const COPPER_PER_LEVEL = 40
/** A lord leaves so many pieces of equipment. */
const TREASURE = 3
/** The qualities of the equipment that beasts and lords carry. */
const [COMMON, FINE] = [3, 4]

/** What a monster leaves behind for a role. */
export function lootOf(role: Role, monster: MonsterTemplateInfo) {
  const { realm } = role
  const isLord = monster.isBoss()
  const copper = { templateId: realm.templates.itemTemplateList.copperItemId, count: monster.level * COPPER_PER_LEVEL }
  const purse = isLord || realm.random() < COPPER ? [copper] : []
  const pieces = isLord ? TREASURE : Number(realm.random() < PIECE)
  const fit = pieces ? piecesFor(role, monster.level, isLord ? FINE : COMMON) : []
  return [...purse, ...realm.draw(fit, pieces)]
}

/** The best that somebody of the level can wear. */
function piecesFor({ realm, career }: Role, level: number, quality: number) {
  const isFit = (item: ItemTemplateInfo) =>
    item.quality === quality && canUse({ career, level }, item) && CATEGORYTYPE.personEquipList.includes(item.category)
  const fit = [...realm.templates.itemTemplateList.records.values()].filter(isFit)
  const best = Math.max(...fit.map(({ useLevel }) => useLevel))
  return fit.filter(({ useLevel }) => useLevel === best).map(({ templateId }) => ({ templateId, count: 1 }))
}
