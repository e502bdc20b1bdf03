import type { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { DropBagTemplateList } from '../../src/data/tables/DropBagTemplateList'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { bound, copper, experience, merit } from './currencies'
import { careers, equipId } from './equipment'
import { type ByGood, type GoodName, item, patternId, perGood } from './goods'
import { tokensOf } from './looks'
import { defenceShare, lifeShare } from './properties'
import { grown, type Row, upTo } from './rows'

type Drop = Row<typeof DropBagTemplateInfo>
/** Filled by all tables that give items away. */
export const drops: Drop[] = []
export type Gift = readonly [templateId: number, count?: number, career?: number]

/** Fills a drop bag and returns its id. `fakeRoll` sets the attributes of items for a single career. */
export function bag(bagId: number, gifts: readonly Gift[], fakeRoll?: Drop['fakeRoll']) {
  if (drops.some((drop) => drop.bagId === bagId)) throw new Error(`There are two drop bags ${bagId}`)
  for (const [templateId, count = 1, dropCareer = 0] of gifts) {
    drops.push({ bagId, templateId, count, isBound: true, dropCareer, ...(dropCareer && fakeRoll && { fakeRoll }) })
  }
  return bagId
}
/** Returns how many different things a role finds in a drop bag. */
export const sizeOf = (bag: number) =>
  drops.filter(({ bagId, dropCareer = 0 }) => bagId === bag && (!dropCareer || dropCareer === careers[0])).length
let nextBag = 830_000
/** Fills a drop bag whose id nobody else needs to know. */
export const aBag = (...gifts: Gift[]) => bag(nextBag++, gifts)
/** A piece of equipment in a version for each career. */
export const forEachCareer = (category: number, stage: number, quality: number): Gift[] =>
  careers.map((career) => [equipId({ category, stage, quality, career }), 1, career])

// Boxes and packs, by their names

const some = (contents: ByGood<number>): readonly Gift[] => perGood(contents)
const box = (name: GoodName, contents: ByGood<number>) => bag(item(name), some(contents))

box('江湖行囊', {
  铜币: 50_000,
  绑定元宝: 500,
  小还丹: 20,
  小飞鞋: 10,
  破境金丹: 5,
  一倍经验药水: 5,
  洗炼石: 20,
})
bag(item('新秀礼盒'), [...forEachCareer(10, 2, 4), ...some({ 绑定元宝: 68, 铜币: 200_000 })])
box('一重剑匣', { 洗炼石: 2, 铜币: 10_000, 晋升令牌: 1 })
box('二重剑匣', { 洗炼石: 3, 铜币: 20_000, 晋升令牌: 2 })
box('三重剑匣', { 洗炼石: 4, 铜币: 30_000, 晋升令牌: 3 })
box('四重剑匣', { 洗炼石: 5, 铜币: 40_000, 晋升令牌: 4 })
box('五重剑匣', { 洗炼石: 6, 铜币: 50_000, 晋升令牌: 5 })
box('六重剑匣', { 洗炼石: 7, 铜币: 60_000, 晋升令牌: 6 })
/** The weapon from the chest for the first purchase always has these two stars. */
const twoStars = {
  fakeType: 10,
  fakeStar: 2,
  isDropItemFakeRollProperty: true,
  isEquipFakeRollProperty: true,
  fakePropertyLst: grown({ [lifeShare]: 400, [defenceShare]: 400 }, 1),
}
bag(
  item('首充豪礼'),
  [...some({ 破境金丹: 3 }), ...forEachCareer(10, 3, 5), ...tokensOf('踏焰驹'), ...some({ 绑定元宝: 500 })],
  twoStars,
)
box('七日宝箱', { '3级红宝石': 5, '3级绿宝石': 5, 绑定元宝: 300 })
box('锁灵石匣', { 锁灵石: 2, 洗炼石: 10 })
box('玉髓匣', { 万年玉髓: 2, 天孙锦: 2 })
box('残页匣', { 绝学残页: 3, 锻造精铁: 5 })
box('令牌匣', { 装备寻宝令: 5, 龙纹寻宝令: 1 })
box('合欢魔铃', { 百果盘: 2, 驯兽草: 10 })
box('彼岸灵花', { '2级红宝石': 2, '2级绿宝石': 2 })
box('九仪神鼎', { 中级熔炼丹: 3, 六十级经验丹: 1 })
box('物资木箱', { 铜币: 5000, 小还丹: 3, 锻造精铁: 2 })

// Drop bags that code knows by their ids

bag(TASKTYPE.DAILYTASK_REWARDID, [
  [bound, 50],
  [item('洗炼石'), 5],
  [copper, 50_000],
])
bag(TASKTYPE.CLUBTASK_REWARDID, [
  [merit, 200],
  [item('洗炼石'), 5],
])
bag(new DropBagTemplateList().clubZBWinnerPowerDropId, [[merit, 1000], [bound, 500], ...tokensOf('踏浪披风')])
bag(TASKTYPE.LONGWENDROP_ID, [
  ...upTo(7, 0).map((i): Gift => [patternId(i, 4)]),
  ...upTo(7, 0)
    .slice(0, 6)
    .map((i): Gift => [patternId(i, 5)]),
  ...upTo(2, 0).map((i): Gift => [patternId(i, 6)]),
])

/** Gifts for reaching a level, every ten levels. */
export const levelGifts = upTo(12).map((step) =>
  bag(300_100 + step, [
    [bound, 50 * step],
    [copper, 20_000 * step],
    [experience, 10_000 * step],
  ]),
)
