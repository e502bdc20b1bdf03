import { BAGTYPE } from '../../src/data/bag/BagType'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { bagTypeOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { starLines } from '../bag/stars'
import { copyCountOf } from '../copy/counts'
import { sendMail } from '../mail/sendMail'
import { type ItemName, itemNamed } from '../named'
import type { Role } from '../Role'
import { completeCareerTasks } from '../task/tasks'
import { codeHintFor } from '../welfare/gifts'

/** Opens every window and all tabs. */
const LEVEL = 300
/** The number of each item in the bag. */
const COUNT_OF_EACH = 20
/** Room for the first items and what comes out of them. */
const CELLS = 150
/** Boxes, a title, and items for every window that uses some. */
// biome-ignore format: a list
const goods: readonly ItemName[] = [
  '江湖行囊', '物资木箱', '称号·初出茅庐', '灵宠零嘴', '一转信物', '改名帖', '小还丹', '侠客石', '晋升令牌', '绝学残页', '锻造精铁', '一朵鲜花',
  // Items for the furnace, better suits, gem slots and partners
  '中级熔炼丹', '高级熔炼丹', '宗师石', '5级红宝石', '5级绿宝石', '大灵晶',
  // Skill books for the partner, and the item that locks skills
  '利爪·1级', '利爪·2级', '硬皮·1级', '震慑·1级', '守护·1级', '锁灵石',
  // Horns, a card to rename the guild, and VIP cards, which allow passwords on the market
  '千里传音', '帮派改名帖', '白金贵宾卡', '至尊贵宾卡',
]
// The worn equipment: all pieces have the same stage and quality, and up to MAX_STARS stars
const PIECES = 5
const STAGE = 5
const QUALITY = ItemQuality.orange
const MAX_STARS = 3
/** Copies of the first piece, enough for a recipe that makes a better one. */
const RECIPE_COPIES = 5
/** Qualities of partner equipment, which is worn or used up for upgrades. */
const PARTNER_QUALITIES = [3, 4]
/** The cleared storeys of the tower, which open holes for dragon patterns. */
const CLEARED_STOREYS = 12

/** Attachments of the first letter: items for the main bag, and for the partner's bag. */
const gifts: readonly ItemName[] = ['小还丹', '碧纹抹额']

/** Makes a new role far advanced, with a bag full of things to try. */
export function growUp(role: Role) {
  const { itemTemplateList, playerLevelTemplateList, copyTemplateList } = role.realm.templates
  const isOwn = (career: number) => !career || career === role.career
  role.level = LEVEL
  role.exp = playerLevelTemplateList.records.get(LEVEL)?.totalExp ?? 0
  role.careerLevel = 1
  completeCareerTasks(role)
  role.warehouseCapacity = CELLS

  const bag = bagOf(role)
  const looks = [...itemTemplateList.records.values()].filter(
    ({ category, career }) =>
      (category === CATEGORYTYPE.FASHION || category === CATEGORYTYPE.SHENBING) && isOwn(career),
  )
  for (const name of goods) bag.give(itemNamed(role.realm, name), COUNT_OF_EACH)
  for (const { templateId } of looks) bag.give(templateId, COUNT_OF_EACH)

  const pieces = [...itemTemplateList.records.values()].filter((template) => template instanceof EquipTemplateInfo)
  const equipment = pieces.filter(
    ({ category, career, quality, effectParams: [stage] }) =>
      CATEGORYTYPE.isEquipCategory(category) && isOwn(career) && quality === QUALITY && stage === STAGE,
  )
  for (const [i, template] of equipment.slice(0, PIECES).entries()) {
    const rollProperties = starLines(template, 1 + (i % MAX_STARS))
    for (let count = i ? 1 : RECIPE_COPIES; count > 0; count--) {
      bag.put(template.templateId, { bagType: BAGTYPE.main, rollProperties })
    }
  }

  const forPartners = pieces.filter(
    ({ category, quality }) => CATEGORYTYPE.isPartnerEquip(category) && PARTNER_QUALITIES.includes(quality),
  )
  for (const { templateId, category, fakeRolls } of forPartners) {
    for (const line of fakeRolls[0] ?? []) bag.put(templateId, { bagType: bagTypeOf(category), rollProperties: [line] })
  }
  const tower = copyTemplateList.getItem(COPYTYPE.COPY_LONG_WEN)
  copyCountOf(role, COPYTYPE.COPY_LONG_WEN).maxMissionId = tower?.missions[CLEARED_STOREYS - 1]?.id ?? 0

  const items = gifts.map((name) => ({ templateId: itemNamed(role.realm, name), count: 1 }))
  const money = { coins: 10_000, ingots: 100 }
  sendMail(role, {
    title: '久别重逢',
    content: `少侠别来无恙！一点心意，请收下。${codeHintFor(role)}`,
    items,
    ...money,
  })
}
