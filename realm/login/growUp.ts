import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { bagOf } from '../bag/bagOf'
import { starLines } from '../bag/stars'
import { sendMail } from '../mail/sendMail'
import type { Role } from '../Role'

/** Opens every window and each of its tabs. */
const LEVEL = 300
const COUNT = 20
/** For all that the bag begins with, and what comes out of it. */
const CELLS = 150
/** Boxes, a title, and something for every window that takes items. */
const goods = [
  100_101, 270_003, 110_011, 140_001, 141_601, 180_001, 200_001, 240_001, 240_101, 240_203, 240_401, 250_101,
]
/** The item that brings a look has this number more. */
const TOKENS = 200_000
const [PIECES, STAGE, QUALITY, MOST_STARS] = [5, 5, 5, 3]
/** So many of the first piece can be made into a better one. */
const RECIPE = 5

/** Some of what lies in every bag: the role's own, and those for mounts and partners. */
const gifts = [200_001, 240_101, CATEGORYTYPE.HORSE_CLAW * 1000 + 3, CATEGORYTYPE.PARTNER_MOE * 1000 + 3]

/** Makes a new role one that has played for long, with a bag to try everything. */
export function growUp(role: Role) {
  const { itemTemplateList, fashionTemplateList, playerLevelTemplateList } = role.realm.templates
  const isOwn = (career: number) => !career || career === role.career
  role.level = LEVEL
  role.exp = playerLevelTemplateList.records.get(LEVEL)?.totalExp ?? 0
  role.careerLevel = 1
  role.warehouseCapacity = CELLS

  const bag = bagOf(role)
  const looks = [...fashionTemplateList.records.values()].filter(({ careerSexType }) => isOwn(careerSexType))
  for (const templateId of [...goods, ...looks.map((look) => look.templateId + TOKENS)]) bag.give(templateId, COUNT)

  const equipment = [...itemTemplateList.records.values()].filter(
    (template): template is EquipTemplateInfo =>
      template instanceof EquipTemplateInfo &&
      CATEGORYTYPE.isEquipCategory(template.category) &&
      isOwn(template.career) &&
      template.quality === QUALITY &&
      template.effectParams[0] === STAGE,
  )
  for (const [i, template] of equipment.slice(0, PIECES).entries()) {
    const rollProperties = starLines(template, 1 + (i % MOST_STARS))
    for (let count = i ? 1 : RECIPE; count > 0; count--) {
      bag.put(template.templateId, { bagType: BAGTYPE.main, rollProperties })
    }
  }

  const items = gifts.map((templateId) => ({ templateId, count: 1 }))
  const money = { coins: 10_000, ingots: 100, boundIngots: 100 }
  sendMail(role, { title: '久别重逢', content: '少侠别来无恙！一点心意，请收下。', items, ...money })
}
