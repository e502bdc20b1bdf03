import { BAGTYPE } from '../../src/data/bag/BagType'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { itemNamed } from '../named'
import { keepForRoles, type Role } from '../Role'
import { Bag, canUse } from './Bag'

const GEM_COUNT = 9
const HIGHEST_START_GEM = 3

export const bagOf = keepForRoles((role) => {
  const bag = new Bag(role)
  giveStart(bag, role)
  return bag
})

/**
 * Gives each role something to strengthen, inlay, re-roll, use and sell. Better equipment comes with the story, and so
 * does the first weapon of a new role.
 */
function giveStart(bag: Bag, role: Role) {
  const { itemTemplateList } = role.realm.templates
  const { flyShose, chatLaba, xilianStone } = itemTemplateList
  const templates = [...itemTemplateList.records.values()].filter((template) => canUse(role, template))

  for (const category of CATEGORYTYPE.personEquipList) {
    if (category === CATEGORYTYPE.WUQI && role.level === 1) continue
    const [plain] = templates.filter((template) => template.category === category).sort((a, b) => a.quality - b.quality)
    if (plain) bag.put(plain.templateId, { bagType: BAGTYPE.worn })
  }
  const isSmallGem = ({ category, effectParams: [level = 0] }: ItemTemplateInfo) =>
    CATEGORYTYPE.isStoneCategory(category) && level <= HIGHEST_START_GEM
  for (const { templateId } of templates.filter(isSmallGem)) bag.give(templateId, GEM_COUNT)
  bag.give(xilianStone, 50)
  bag.give(flyShose, 10)
  bag.give(chatLaba, 5)
  bag.give(itemNamed(role.realm, '试炼门票'), 3)
}
