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
/** Qualities: normal monsters drop from PLAIN to COMMON, bosses up to FINE. */
const [PLAIN, COMMON, FINE] = [3, 4, 5]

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

/**
 * Returns the equipment of the best stage for this level: the lowest quality for normal monsters, the highest for
 * bosses.
 */
export function piecesFor({ itemTemplateList }: TemplateRegistry, career: number, level: number, isLord: boolean) {
  const worn = [...itemTemplateList.records.values()].filter(
    (item) =>
      item instanceof EquipTemplateInfo &&
      item.quality <= (isLord ? FINE : COMMON) &&
      canUse({ career, level }, item) &&
      CATEGORYTYPE.personEquipList.includes(item.category),
  )
  const best = Math.max(...worn.map(({ useLevel }) => useLevel))
  const fit = worn.filter(({ useLevel }) => useLevel === best)
  const qualities = fit.map(({ quality }) => quality)
  const quality = isLord ? Math.max(...qualities) : Math.max(PLAIN, Math.min(...qualities))
  return fit.flatMap((item) => (item.quality === quality ? { templateId: item.templateId, count: 1 } : []))
}
