import { gameData } from '../../../../core/app'
import { CONTEST_AWARDS } from '../../../club/ClubActivityInfo'
import { AchieveTemplateInfo } from '../../../tables/AchieveTemplateInfo'
import { EquipTemplateInfo } from '../../../tables/EquipTemplateInfo'
import { FashionStarInfo } from '../../../tables/FashionStarInfo'
import { ItemTemplateInfo } from '../../../tables/ItemTemplateInfo'
import { fill, fillList, row } from '../../../tables/templateFile'
import { CATEGORYTYPE } from '../../../types/CategoryType'

/** An item that pays for nearly everything in these tables. */
export const MATERIAL = 500
export const CLOTHES = 31
export const WEAPON = 32
export const GEM = 33
export const PATTERN = 34
export const ACHIEVEMENT = 1
export const CLOAK_FOOD = 176001
export const SHEATH_FOOD = 177001
export const PARTNER_FOOD = 601
export const DUNGEON = 60001
export const WORDS = 9
export const FIRST_REWARD = 2
export const TOTAL_REWARD = 1
export const DAILY_REWARD = 3
export const DAYS_REWARD = 5
const WEDNESDAY = 3
const PRICE = [[MATERIAL, 1]]

/** Fills the tables with one example of everything that red dots depend on. */
export function fillTables() {
  const { templates } = gameData
  const item = (templateId: number, category = 1400, quality = 2) =>
    row(ItemTemplateInfo, { templateId, category, quality, effectParams: [1, 0, 0, 0, 0, 0, 0, 0] })
  const equipment = (templateId: number, category: number) =>
    row(EquipTemplateInfo, {
      ...{ templateId, category, quality: 5, strengthMaxLv: 9, smelterExp: 1 },
      effectParams: [5, 0, 0, 0, 0, 0, 0, 0],
    })
  fillList(templates.itemTemplateList, [
    ...[MATERIAL, CLOAK_FOOD, SHEATH_FOOD].map((id) => item(id)),
    item(PARTNER_FOOD, CATEGORYTYPE.PARTNER_DEVELOP),
    item(GEM, CATEGORYTYPE.STONELIFE),
    item(PATTERN, 3100),
    equipment(CLOTHES, CATEGORYTYPE.YIFU),
    equipment(WEAPON, CATEGORYTYPE.WUQI),
  ])
  fillList(templates.achieveTemplateList, [row(AchieveTemplateInfo, { id: ACHIEVEMENT, type: [[1, 1]] })])
  fill(templates.strengthTemplateList, [{ strengthLevel: 0, needMoney: 10 }])
  const { YIFU } = CATEGORYTYPE
  fill(templates.stoneSlotTemplateList, [
    { category: YIFU, stoneCategory: CATEGORYTYPE.STONELIFE, slotStages: { 1: 5 }, needVipLv: 9 },
  ])
  fill(templates.suitEquipTemplateList, [{ type: 1, category: YIFU, stage: 5, career: 1, itemList: PRICE }])
  fill(templates.cuiLianTemplateList, [{ level: 0, needExp: 10 }, { level: 1 }])

  const stars = { 1: row(FashionStarInfo, { level: 1, requiredItems: PRICE }) }
  const looks = [1, 2, 3, 4, 5, 7, 10].map((type) => ({ templateId: type, type, careerSexType: 1, stars }))
  fill(templates.fashionTemplateList, looks)
  fill(
    templates.fashionUpTemplateList,
    looks.map(({ templateId }) => ({ templateId, level: 0, upgradeItems: PRICE })),
  )
  fill(
    templates.fashionClosetTemplateList,
    [1, 7].map((type) => ({ type, level: 1, exp: 100 })),
  )
  fill(templates.horseTemplateList, [{ stage: 1, level: 1, upgradeCost: [MATERIAL, 1] }])
  fill(templates.horseNeidanTemplateList, [
    { templateId: MATERIAL, type: 3, numLimit: 1 },
    { templateId: MATERIAL, type: 10, numLimit: 1 },
  ])
  fill(templates.partnerTemplateList, [{ level: 1 }])
  fill(templates.sheathTemplateList, [
    { type: 1, level: 0 },
    { type: 2, level: 2 },
  ])

  fill(templates.touxianTemplateList, [{ id: 1, condition: [100, MATERIAL, 1] }])
  fill(templates.titleTemplateList, [{ id: 1, toolId: MATERIAL }])
  fill(templates.petTemplateList, [{ id: 1, itemList: PRICE }])
  fill(templates.xiulianTemplateList, [
    { id: 1, stage: 1 },
    { id: 1, stage: 2, cost: [MATERIAL, 3] },
  ])
  const _zsNeedItem = { 1: { propId: MATERIAL, needCount: 1 } }
  fill(templates.juexueTemplateList, [{ _groupId: 1, moveId: 4, _maxLv: 2, _zsNeedItem }])

  fill(templates.clubLevelTemplateList, [{ level: 2, needWealth: 50 }])
  fill(templates.gongfaTemplateList, [{ level: 1, cost: 30 }])
  fill(
    templates.activityRankAwardTemplateList,
    [1, 2].map((condition) => ({ type: CONTEST_AWARDS, condition, itemList: PRICE })),
  )
  fill(templates.dailyTemplateList, [
    { dailyId: 1, type: 1, count: 2 },
    { dailyId: 2, type: 1, count: 1, dup_id: DUNGEON },
  ])
  fill(templates.copyTemplateList, [{ id: DUNGEON, freeCount: 1 }])
  fill(templates.activityTimeTemplateList, [
    { activityType: 1, startTime: 43_200, endTime: 46_800, day: [WEDNESDAY], showInDaily: true },
  ])
  fill(templates.composeTemplateList, [{ id: WORDS, type: 999, needItems: PRICE }])
  fill(templates.costTemplateList, [{ id: 182, costValues: [0, 50], value2: -1 }])
  const running = { endDay: 99, endTime: 2 ** 31 - 1, count: 1 }
  fill(templates.openActivityTemplateList, [
    { ...running, id: TOTAL_REWARD, kind: 2, type: 6, conditions: [[100]] },
    { ...running, id: FIRST_REWARD },
    { ...running, id: DAILY_REWARD, kind: 55, conditions: [[0, 400, 60]] },
    { ...running, id: DAILY_REWARD + 1, kind: 55, conditions: [[0, 400, 300]] },
    { ...running, id: DAYS_REWARD, kind: 56, conditions: [[2, 60]] },
  ])
  templates.openActivityTemplateList.rebuildList()
}
