import type { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { DropBagTemplateList } from '../../src/data/tables/DropBagTemplateList'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { bound, copper, experience, merit } from './currencies'
import { careers, equipId } from './equipment'
import { patternId } from './goods'
import { grown, type Row, upTo } from './rows'

type Drop = Row<typeof DropBagTemplateInfo>
/** Filled by every table that gives something away. */
export const drops: Drop[] = []
export type Gift = readonly [templateId: number, count?: number, career?: number]

/** Fills a drop bag, and returns its id for the row that gives it away. What is for one career can have known lines. */
export function bag(bagId: number, gifts: readonly Gift[], fakeRoll?: Drop['fakeRoll']) {
  if (drops.some((drop) => drop.bagId === bagId)) throw new Error(`There are two drop bags ${bagId}`)
  for (const [templateId, count = 1, dropCareer = 0] of gifts) {
    drops.push({ bagId, templateId, count, isBound: true, dropCareer, ...(dropCareer && fakeRoll && { fakeRoll }) })
  }
  return bagId
}
let nextBag = 830_000
/** The same for a bag whose id nobody else has to know. */
export const aBag = (...gifts: Gift[]) => bag(nextBag++, gifts)
/** A piece of equipment as each career can wear it. */
export const forEachCareer = (category: number, stage: number, quality: number): Gift[] =>
  careers.map((career) => [equipId({ category, stage, quality, career }), 1, career])

// Boxes and packs, whose items name them

bag(100_101, [
  [copper, 50_000],
  [bound, 500],
  [200_001, 20],
  [186_003, 10],
  [140_100, 5],
  [200_101, 5],
  [210_001, 20],
])
bag(181_201, [...forEachCareer(10, 2, 4), [bound, 68], [copper, 200_000]])
for (const box of upTo(5, 0))
  bag(100_026 + box, [
    [210_001, 2 + box],
    [copper, 10_000 * (box + 1)],
    [240_101, 1 + box],
  ])
/** Nobody has to hope: the weapon in the chest for the first purchase has these two stars. */
const twoStars = {
  fakeType: 10,
  fakeStar: 2,
  isDropItemFakeRollProperty: true,
  isEquipFakeRollProperty: true,
  fakePropertyLst: grown({ 9: 400, 13: 400 }, 1),
}
bag(270_001, [[140_100, 3], ...forEachCareer(10, 3, 5), [364_101], [bound, 500]], twoStars)
bag(270_002, [
  [250_003, 5],
  [251_003, 5],
  [bound, 300],
])
bag(270_011, [
  [210_002, 2],
  [210_001, 10],
])
bag(270_012, [
  [177_003, 2],
  [176_003, 2],
])
bag(270_013, [
  [240_203, 3],
  [240_401, 5],
])
bag(270_014, [
  [181_001, 5],
  [181_100, 1],
])
bag(270_021, [
  [221_002, 2],
  [190_001, 10],
])
bag(270_022, [
  [250_002, 2],
  [251_002, 2],
])
bag(270_023, [
  [175_002, 3],
  [140_147, 1],
])
bag(270_003, [
  [copper, 5000],
  [200_001, 3],
  [240_401, 2],
])

// What code asks for by number

bag(TASKTYPE.DAILYTASK_REWARDID, [
  [bound, 50],
  [210_001, 5],
  [copper, 50_000],
])
bag(TASKTYPE.CLUBTASK_REWARDID, [
  [merit, 200],
  [210_001, 5],
])
bag(new DropBagTemplateList().clubZBWinnerPowerDropId, [
  [merit, 1000],
  [bound, 500],
  [362_131, 1, 1],
  [362_132, 1, 2],
  [362_133, 1, 3],
])
bag(TASKTYPE.LONGWENDROP_ID, [
  ...upTo(7, 0).map((i): Gift => [patternId(i, 4)]),
  ...upTo(7, 0)
    .slice(0, 6)
    .map((i): Gift => [patternId(i, 5)]),
  ...upTo(2, 0).map((i): Gift => [patternId(i, 6)]),
])

// What is gathered, and what beasts carry: by their own numbers

bag(800_001, [[220_201]])
bag(800_002, [[220_202]])
bag(800_003, [[220_203]])
bag(800_005, [[220_208]])
bag(800_006, [[220_207]])
for (const wolf of [200_101, 200_401, 200_502]) bag(wolf, [[220_204]])

// Gifts for reaching a level

for (const step of upTo(12))
  bag(300_100 + step, [
    [bound, 50 * step],
    [copper, 20_000 * step],
    [experience, 10_000 * step],
  ])
