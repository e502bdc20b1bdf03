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

/** Opens every window and each of its tabs. */
const LEVEL = 300
const COUNT = 20
/** For all that the bag begins with, and what comes out of it. */
const CELLS = 150
/** Boxes, a title, and something for every window that takes items. */
const goods = [
  100_101, 270_003, 110_011, 140_001, 141_601, 180_001, 200_001, 240_001, 240_101, 240_203, 240_401, 250_101,
  // For the furnace, the finer suit, places for gems, and what mounts and partners wear
  175_002, 175_003, 240_002, 250_005, 251_005, 104_702, 222_102,
  // Books for the partner, and what keeps its skills
  280_002, 280_003, 280_022, 280_052, 280_082, 210_002,
  // To be heard by all, another name for the guild, and VIP cards that together let one give red packets
  186_002, 180_002, 270_102, 270_103,
]
/** The item that brings a look has this number more. */
const TOKENS = 200_000
/** Equipment: so many pieces of one stage and quality, with up to so many stars. */
const [PIECES, STAGE, QUALITY, MOST_STARS] = [5, 5, 5, 3]
/** The first piece comes so often, as many as a recipe makes into a better one. */
const RECIPE = 5
/** Mounts and partners wear these, and grow by using them up. */
const BEAST_QUALITIES = [3, 4]
/** As far as it has climbed the tower, which opens places for dragon patterns. */
const STOREY = 12

/** Some of what lies in every bag: the role's own, and those for mounts and partners. */
const gifts = [200_001, 240_101, CATEGORYTYPE.HORSE_CLAW * 1000 + 3, CATEGORYTYPE.PARTNER_MOE * 1000 + 3]

/** Makes a new role one that has played for long, with a bag to try everything. */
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
  const money = { coins: 10_000, ingots: 100, boundIngots: 100 }
  sendMail(role, {
    title: '久别重逢',
    content: `少侠别来无恙！一点心意，请收下。${codeHintFor(role)}`,
    items,
    ...money,
  })
}
