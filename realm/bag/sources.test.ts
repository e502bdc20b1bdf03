import { expect, it } from 'vitest'
import { CONTEST_AWARDS, CONTEST_DAILY_AWARD } from '../../src/data/club/ClubActivityInfo'
import { DRAW_BOXES, DRAW_PRIZES } from '../../src/data/counters/luckyDrawRules'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { SHOWCASE } from '../../src/data/vip/huntRules'
import { BRAVERY_AWARDS } from '../../src/data/war/warRules'
import { WelfareInfo } from '../../src/data/welfare/WelfareInfo'
import { piecesFor } from '../scene/loot'
import { practiceTables } from '../testing/practiceTables'
import { RankedTitle, titleItem } from '../title/rankedTitles'

type Rows = readonly (readonly number[])[]
const idsOf = (rows: Rows) => rows.map(([id = 0]) => id)
const templates = practiceTables()
const { costTemplateList, copyTemplateList, monsterTemplateList, activityRankAwardTemplateList } = templates

/** Items and drop bags in the tables. */
const fromRows = [
  ...[...templates.shopTemplateList.records.values()].map(({ templateId }) => templateId),
  ...[...templates.taskTemplateList.records.values()].flatMap(({ awards, dropBagId }) => [
    dropBagId,
    ...awards.map(({ templateId }) => templateId),
  ]),
  ...[...templates.composeTemplateList.records.values()].flatMap(({ results }) =>
    results.map(({ templateId }) => templateId),
  ),
  ...[...copyTemplateList.records.values()].flatMap(({ missions }) =>
    missions.flatMap(({ rewardItems, special1 }) => [
      ...rewardItems.map(({ templateId }) => templateId),
      ...special1.split('|').map(Number),
    ]),
  ),
  ...[...templates.bossTemplateList.records.values()].flatMap(({ dropItems }) =>
    dropItems.map(({ templateId }) => templateId),
  ),
  ...[...templates.collectTemplateList.records.keys(), ...monsterTemplateList.records.keys()],
  ...[...templates.sevenDayTemplateList.getList().values()].flatMap(({ awards, loginAwards }) => {
    const gift = idsOf(awards)[0] ?? 0
    const signed = activityRankAwardTemplateList.getEntriesByType(gift) ?? []
    return [...idsOf(loginAwards), ...signed.flatMap(({ itemList }) => idsOf(itemList))]
  }),
  ...[...templates.timedActivityTemplateList.records.values()].flatMap(({ exchangeItems }) => idsOf(exchangeItems)),
  ...templates.openActivityTemplateList.recordsInOrder.flatMap(({ awards }) => idsOf(awards)),
  ...templates.openCloudBuyTemplateList.recordsInOrder.flatMap(({ baseAward, grandAward }) => [baseAward, grandAward]),
  ...[...templates.achieveTemplateList.byId.values()].flatMap(({ item_list }) => idsOf(item_list)),
  ...[...templates.vipTemplateList.records.values()].flatMap(({ awards }) => idsOf(awards)),
  ...templates.miJingTemplateList.itemList.flatMap(({ values }) => idsOf(values)),
  ...[
    CONTEST_AWARDS,
    CONTEST_DAILY_AWARD,
    DRAW_BOXES,
    DRAW_PRIZES,
    SHOWCASE,
    BRAVERY_AWARDS,
    COPYTYPE.WARSPORTS_ID,
    COPYTYPE.WAR2v2_ID,
  ].flatMap((type) =>
    (activityRankAwardTemplateList.getEntriesByType(type) ?? []).flatMap(({ itemList }) => idsOf(itemList)),
  ),
  ...new WelfareInfo().welfareLevelTempIds.map((id) => costTemplateList.getValue(id)),
]

/** Items that the code refers to by id or finds by its own rules. */
const levels = [...monsterTemplateList.records.values()].map((monster) => [monster.level, monster.isBoss()] as const)
const { power, contest, recharge, sports, pavilion } = RankedTitle
const fromServer = [
  ...[TASKTYPE.DAILYTASK_REWARDID, TASKTYPE.CLUBTASK_REWARDID, TASKTYPE.LONGWENDROP_ID, TASKTYPE.LONGWENSHI_ID],
  templates.dropBagTemplateList.clubZBWinnerPowerDropId,
  ...[power, contest, recharge, ...sports, pavilion].map((title) => titleItem(title).templateId),
  // The first equipment of roles
  ...[...templates.itemTemplateList.records.values()].flatMap(({ category, quality, templateId }) =>
    CATEGORYTYPE.isEquipCategory(category) && quality === 2 ? templateId : [],
  ),
  // Words of a server's first days
  ...(templates.composeTemplateList.getCollectWordType() ?? []).flatMap(({ needItems }) => idsOf(needItems)),
  ...[1, 2, 3].flatMap((career) =>
    levels.flatMap(([level, isLord]) =>
      piecesFor(templates, career, level, isLord).map(({ templateId }) => templateId),
    ),
  ),
]

const { records } = templates.itemTemplateList
/** Everything that players can obtain, also from boxes. */
const given = new Set<number>()
for (const id of [...fromRows, ...fromServer]) give(id)
function give(id: number) {
  if (given.has(id)) return
  given.add(id)
  const item = records.get(id)
  for (const { templateId } of templates.dropBagTemplateList.getLst(id) ?? []) give(templateId)
  if (item?.canuse) give(item.effectParams[1] ?? 0)
  // The box gives any pattern.
  if (item?.category !== CATEGORYTYPE.LONGWENBOX) return
  for (const { category, templateId } of records.values()) {
    if (templates.longWenAttrTemplateList.getAttrInfo(1, category)) give(templateId)
  }
}

it('every item that names a source can really be obtained', () => {
  const missing = [...records.values()].filter(({ templateId, sourceText }) => sourceText && !given.has(templateId))
  expect(missing.map(({ name }) => name)).toEqual([
    // Sold by the operator.
    '元宝',
    // Pets are summoned; these items only provide their pictures.
    ...['小黄', '赤狐', '玉兔', '滚滚'].map((pet) => `${pet}·幻化`),
    // There are no weddings here.
    ...['同心戒', '定情玉佩'],
  ])
  const titles = [...templates.titleTemplateList.records.values()].filter(({ toolId }) => !given.has(toolId))
  expect(titles.map(({ name }) => name)).toEqual([])
})

it('dragon patterns name the tower and the hunt as their source only if they are found there', () => {
  const { COPY_LONG_WEN } = COPYTYPE
  const inTower = copyTemplateList.getItem(COPY_LONG_WEN)?.missions.flatMap(({ special1 }) => special1.split('|'))
  const inHunt = templates.dropBagTemplateList.getLst(TASKTYPE.LONGWENDROP_ID) ?? []
  const found = [...(inTower ?? []).map(Number), ...inHunt.map(({ templateId }) => templateId)]
  const named = [...records.values()].filter(
    ({ category, sourceText }) =>
      templates.longWenAttrTemplateList.getAttrInfo(1, category) && sourceText === '万象塔、龙纹寻宝',
  )
  const kindsOf = (categories: readonly (number | undefined)[]) => [...new Set(categories)].filter(Boolean).sort()
  expect(kindsOf(named.map(({ category }) => category))).toEqual(
    kindsOf(found.map((templateId) => records.get(templateId)?.category)),
  )
})

it('nothing gives or sells equipment of mounts, because no window uses it', () => {
  const traded = templates.marketTypeTemplateList
    .getRecordList()
    .flatMap(({ subTypes }) => subTypes.flatMap(({ tagType }) => tagType.split(',').map(Number)))
  const categories = [...traded, ...[...given].map((id) => records.get(id)?.category ?? 0)]
  expect(categories.filter((category) => CATEGORYTYPE.isHorseBag(category))).toEqual([])
})
