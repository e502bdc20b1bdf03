import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { bagTypeOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { starLines } from '../bag/stars'
import { copyCountOf } from '../copy/counts'
import { sendMail } from '../mail/sendMail'
import type { Role } from '../Role'
import { recallCareer } from '../task/tasks'
import { codeHintFor } from '../welfare/gifts'

/** Opens every window and all tabs. */
const LEVEL = 300
const COUNT = 20
/** Room for the first items and what comes out of them. */
const CELLS = 150
/** Boxes, a title, and items for every window that uses some. */
const goods = [
  100_101, 270_003, 110_011, 140_001, 141_601, 180_001, 200_001, 240_001, 240_101, 240_203, 240_401, 250_101,
  // Items for the furnace, better suits, gem slots, mounts and partners
  175_002, 175_003, 240_002, 250_005, 251_005, 104_702, 222_102,
  // Skill books for the partner, and the item that locks skills
  280_002, 280_003, 280_022, 280_052, 280_082, 210_002,
  // Horns, a card to rename the guild, and VIP cards that together allow red packets
  186_002, 180_002, 270_102, 270_103,
]
/** The difference between the id of a look and the id of its item. */
const TOKENS = 200_000
/** Equipment: this many pieces of one stage and quality, with up to MOST_STARS stars. */
const [PIECES, STAGE, QUALITY, MOST_STARS] = [5, 5, 5, 3]
/** Copies of the first piece, enough for a recipe that makes a better one. */
const RECIPE = 5
/** Qualities of mount and partner equipment, which is worn or used up for upgrades. */
const BEAST_QUALITIES = [3, 4]
/** The cleared storeys of the tower, which open holes for dragon patterns. */
const STOREY = 12

/** Attachments of the first letter: items for the main bag, and for the bags of mount and partner. */
const gifts = [200_001, CATEGORYTYPE.HORSE_CLAW * 1000 + 3, CATEGORYTYPE.PARTNER_MOE * 1000 + 3]

/** Makes a new role far advanced, with a bag full of things to try. */
export function growUp(role: Role) {
  const { itemTemplateList, fashionTemplateList, playerLevelTemplateList, copyTemplateList } = role.realm.templates
  const isOwn = (career: number) => !career || career === role.career
  role.level = LEVEL
  role.exp = playerLevelTemplateList.records.get(LEVEL)?.totalExp ?? 0
  role.careerLevel = 1
  recallCareer(role)
  role.warehouseCapacity = CELLS

  const bag = bagOf(role)
  const looks = [...fashionTemplateList.records.values()].filter(({ careerSexType }) => isOwn(careerSexType))
  for (const templateId of [...goods, ...looks.map((look) => look.templateId + TOKENS)]) bag.give(templateId, COUNT)

  const pieces = [...itemTemplateList.records.values()].filter((template) => template instanceof EquipTemplateInfo)
  const equipment = pieces.filter(
    ({ category, career, quality, effectParams: [stage] }) =>
      CATEGORYTYPE.isEquipCategory(category) && isOwn(career) && quality === QUALITY && stage === STAGE,
  )
  for (const [i, template] of equipment.slice(0, PIECES).entries()) {
    const rollProperties = starLines(template, 1 + (i % MOST_STARS))
    for (let count = i ? 1 : RECIPE; count > 0; count--) {
      bag.put(template.templateId, { bagType: BAGTYPE.main, rollProperties })
    }
  }

  const forBeasts = pieces.filter(
    ({ category, quality }) => !CATEGORYTYPE.isEquipCategory(category) && BEAST_QUALITIES.includes(quality),
  )
  for (const { templateId, category, fakeRolls } of forBeasts) {
    for (const line of fakeRolls[0] ?? []) bag.put(templateId, { bagType: bagTypeOf(category), rollProperties: [line] })
  }
  const tower = copyTemplateList.getItem(COPYTYPE.COPY_LONG_WEN)
  copyCountOf(role, COPYTYPE.COPY_LONG_WEN).maxMissionId = tower?.missions[STOREY - 1]?.id ?? 0

  const items = gifts.map((templateId) => ({ templateId, count: 1 }))
  const money = { coins: 10_000, ingots: 100 }
  sendMail(role, {
    title: '久别重逢',
    content: `少侠别来无恙！一点心意，请收下。${codeHintFor(role)}`,
    items,
    ...money,
  })
}
