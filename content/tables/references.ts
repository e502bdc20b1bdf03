import { TICKET } from '../../src/data/tables/CopyMissionTemplateInfo'
import { HIDDEN } from '../../src/data/tables/NpcTemplateInfo'
import type { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import { Square } from '../../src/data/welfare/boardRules'
import { creatures } from '../art/creatures/creatures'
import * as activities from './activities'
import * as advancement from './advancement'
import * as buffs from './buffs'
import { costRows } from './costs'
import * as dungeons from './dungeons'
import * as festivities from './festivities'
import { actionRows, sheets } from './figures'
import * as forging from './forging'
import * as guides from './guides'
import * as honours from './honours'
import * as inhabitants from './inhabitants'
import * as looks from './looks'
import * as martial from './martial'
import * as monsters from './monsters'
import * as places from './places'
import { properties } from './properties'
import { recipes } from './recipes'
import * as screen from './screen'
import * as skills from './skills'
import { tasks } from './tasks'
import { texts } from './texts'
import * as trade from './trade'
import { world } from './worldTables'

type Id = number | string | undefined
const items = [...world.goods, ...world.equipment]
const id = (row: { id: Id }) => row.id
const templateId = (row: { templateId: Id }) => row.templateId

/** All ids that table rows can refer to. */
const things = {
  item: () => items.map(templateId),
  'drop bag': () => world.drops.map(({ bagId }) => bagId),
  'rank award': () => activities.rankAwardRows.map(({ type }) => type),
  property: () => properties.map(id),
  map: () => places.mapRows.map(({ mapId }) => mapId),
  monster: () => monsters.monsters.map(id),
  npc: () => inhabitants.npcs.map(templateId),
  find: () => inhabitants.collects.map(id),
  dungeon: () => dungeons.copies.map(id),
  task: () => tasks.map(id),
  skill: () => skills.skills.map(templateId),
  buff: () => buffs.buffs.map(templateId),
  'buff effect': () => buffs.buffEffects.map(id),
  figure: () => world.figures.map(id),
  action: () => actionRows.map(id),
  fashion: () => looks.fashions.map(templateId),
  title: () => honours.titles.map(id),
  trigger: () => screen.triggerRows.map(id),
  'guide effect': () => guides.guideEffects.map(id),
  text: () => [...texts.keys()],
  drawing: () => Object.keys(creatures),
}
type Thing = keyof typeof things

/** Lists the references in a table's rows. 0 and "" refer to nothing. */
const asks = <T>(
  name: string,
  list: readonly T[],
  idOf: (row: T) => Id,
  wants: { [K in Thing]?: (row: T) => readonly Id[] },
) => ({
  name,
  *wishes(): Iterable<[row: Id, thing: Thing, wanted: Id]> {
    for (const row of list) {
      for (const [thing, wanted] of Object.entries(wants)) {
        for (const id of wanted(row)) yield [idOf(row), thing as Thing, id]
      }
    }
  },
})

const firsts = (rows: readonly (readonly number[])[]) => rows.map(([first]) => first)
const itemsIn = (list: readonly { templateId: number }[]) => list.map(templateId)
// Rewards are either items with their counts, or a single drop bag.
const isBag = (awards: readonly (readonly number[])[]) => awards[0]?.length === 1
const itemsOf = (awards: readonly (readonly number[])[]) => (isBag(awards) ? [] : firsts(awards))
const bagOf = (awards: readonly (readonly number[])[]) => (isBag(awards) ? firsts(awards) : [])

const { walk, func, ...events } = TRIGGEREVENTTYPE
/** Returns the places or people that triggers lead to. */
const targets = (event: number, triggers: readonly Partial<TriggerInfo>[]) =>
  triggers.flatMap(({ type, eventType, params }) =>
    (type === walk || type === func) && eventType === event ? [params?.[0]] : [],
  )
const taskTriggers = (task: (typeof tasks)[number]) => [
  ...task.acceptTriggers,
  ...task.progressTriggers,
  ...task.completeTriggers,
  ...task.submitTriggers,
]
const skillOf = (levelCode: number) => Math.floor(levelCode / 100)
const POINTS_SHOP = 6
/**
 * Rows of the cost table whose second number is an item. In a few others, the first number is an item or a drop bag.
 */
const costItems = new Set([58, 59, 60, 61, 62, 166, 167, 168])
const SKILL_LOCK = 77
const isLevelGift = (cost: number) => cost >= 182 && cost <= 193

const references = [
  asks('item', items, templateId, {
    text: (row) => [row.descriptionKey],
    figure: (row) => [row.dropEffectId],
    buff: (row) => (row.category === CATEGORYTYPE.EXP_DRUG ? row.effectParams.slice(0, 1) : []),
  }),
  asks('equipment', world.equipment, templateId, { property: (row) => row.baseProperties.map(id) }),
  asks('drop', world.drops, ({ bagId }) => bagId, { item: (row) => [row.templateId] }),
  asks('cost', costRows, id, {
    item: (row) =>
      [costItems.has(row.id) && row.value2, row.id === SKILL_LOCK && row.value].map((wanted) => wanted || 0),
    'drop bag': (row) => (isLevelGift(row.id) ? [row.value] : []),
  }),

  // Places and their inhabitants
  asks('gate', places.gates, id, { map: (row) => [row.mapId, row.targetMapId] }),
  asks('jump', places.jumps, id, { map: (row) => [row.mapId] }),
  asks('map effect', places.mapEffects, id, { map: (row) => [row.mapId], figure: (row) => [row.effectId] }),
  asks('monster', monsters.monsters, id, {
    map: (row) => [row.homeMapId],
    figure: (row) => [row.figureId, row.bornEffectId],
  }),
  asks('map monster', monsters.mapMonsters, ({ mapId }) => mapId, {
    map: (row) => [row.mapId],
    monster: (row) => [row.monsterId],
  }),
  asks('boss', monsters.bosses, ({ bossID }) => bossID, {
    monster: (row) => [row.bossID],
    map: (row) => [row.mapID],
    item: (row) => itemsIn(row.dropItems),
  }),
  asks('npc', inhabitants.npcs, templateId, {
    map: (row) => [row.mapId],
    figure: (row) => [row.figureId],
    text: (row) => [row.chatKey],
    task: (row) => [row.hideCode === HIDDEN ? 0 : row.hideCode],
  }),
  asks('find', inhabitants.collects, id, {
    map: (row) => [row.mapId],
    figure: (row) => [row.res],
    task: (row) => [row.hideCode],
  }),
  asks('dungeon', dungeons.copies, id, {
    map: (row) => [row.mapId],
    text: (row) => [row.descriptionKey],
    item: (row) =>
      row.missions.flatMap((mission) => [
        ...itemsIn(mission.awards.rewardItems),
        ...mission.conditionLst.map(([type, value]) => (type === TICKET ? value : 0)),
        ...[mission.awards.special0, mission.awards.special1].flatMap((patterns) => patterns.split('|')),
      ]),
  }),
  asks('square', dungeons.squares, id, { item: (row) => (row.type === Square.onward ? [] : firsts(row.values)) }),
  asks('answer', dungeons.answers, ({ questionId }) => questionId, {
    text: (row) => [row.questionId, ...row.answerIdArr],
  }),

  // Tasks and skills
  asks('task', tasks, id, {
    npc: (row) => [row.acceptNpcId, row.submitNpcId, ...targets(events.walkToNpc, taskTriggers(row))],
    monster: (row) => targets(events.walkToMonster, taskTriggers(row)),
    find: (row) => targets(events.walkToCollect, taskTriggers(row)),
    dungeon: (row) => targets(events.enterCopy, taskTriggers(row)),
    item: (row) => itemsIn(row.awards),
    task: (row) => [...row.preTaskIds, ...row.nextTaskIds],
    text: (row) => [row.acceptTalkKey, row.submitTalkKey],
  }),
  asks('skill', skills.skills, templateId, {
    text: (row) => [`skillDes${row.templateId}`],
    // A single number is experience.
    item: (row) => row.levels.flatMap(({ costItems }) => firsts(costItems.filter(({ length }) => length > 1))),
  }),
  asks('buff', buffs.buffs, templateId, { 'buff effect': (row) => [row.buffEffectId] }),
  asks('buff effect', buffs.buffEffects, id, { figure: (row) => [row.type === buffs.SCALES ? 0 : row.effect] }),
  asks('move', martial.moves, (row) => `${row._groupId}/${row.moveId}`, {
    skill: (row) => [row._skillGroupId],
    item: (row) => Object.values(row._zsNeedItem).map(({ propId }) => propId),
  }),
  asks('manual', martial.cultivation, id, { item: (row) => [row.cost[0]], skill: (row) => row.activeSkillIds }),
  asks('artifact', martial.artifacts, ({ type }) => type, { skill: (row) => row.careerSkillCodes.map(skillOf) }),
  asks('pattern offer', martial.patternOffers, id, { item: (row) => [row.itemTemplateId] }),
  asks('pattern tier', martial.patternTiers, ({ type }) => type, { item: (row) => [row.templateId] }),

  // Looks
  asks('picture of', Object.entries(sheets), ([name]) => name, {
    drawing: ([, drawing]) => ('creature' in drawing ? [drawing.creature] : []),
  }),
  asks('figure', world.figures, id, {
    action: (row) => row.actionRows.map(([, action]) => action),
    figure: (row) => [row.substituteFigureId, row._adtFigureId],
  }),
  asks('fashion', looks.fashions, templateId, {
    item: (row) => [row.icon, ...Object.values(row.stars).flatMap((star) => firsts(star.requiredItems))],
    figure: (row) => [row.figureId],
  }),
  asks('fashion star', looks.fashionStars, templateId, {
    fashion: (row) => [row.templateId],
    item: (row) => firsts(row.upgradeItems),
  }),
  asks('title', honours.titles, id, { item: (row) => [row.toolId] }),
  asks('rank', honours.ranks, id, { item: (row) => [row.condition[1]] }),
  asks('achievement', honours.achievements, id, {
    item: (row) => firsts(row.item_list),
    title: (row) => [row.title_id],
    'drop bag': (row) => firsts(row.icon_list),
  }),

  // Things that grow
  asks('mount level', advancement.mountLevels, ({ stage, level }) => `${stage}/${level}`, {
    item: (row) => [row.upgradeCost[0]],
    fashion: (row) => [row.changeStyle],
  }),
  asks('pill', advancement.pills, templateId, { item: (row) => [row.templateId] }),
  asks('pet', advancement.petRows, id, {
    item: (row) => firsts(row.itemList),
    fashion: (row) => [row.style_bin],
    figure: (row) => [row.figureId],
    buff: (row) => [row.buffId],
  }),
  asks('gem', forging.gemLevels, ({ itemTemplateId }) => itemTemplateId, { item: (row) => [row.itemTemplateId] }),
  asks('suit piece', forging.suitPieces, ({ suitName }) => suitName, { item: (row) => firsts(row.itemList) }),

  // Shops and gifts
  asks('offer', trade.shopRows, id, {
    item: (row) => [row.templateId],
    'drop bag': (row) => (row.shopType === POINTS_SHOP ? [row.templateId] : []),
  }),
  asks('product', trade.payOffers, id, { item: (row) => firsts(row.awardItems) }),
  asks('gift pack', trade.giftPacks, id, { item: (row) => firsts(row.awards) }),
  asks('VIP level', trade.vipLevels, ({ level }) => level, {
    item: (row) => firsts(row.awards),
    dungeon: (row) => firsts(row.privileges),
  }),
  asks('market category', trade.marketCategories, ({ title }) => title, {
    item: (row) => row.subTypes.map(({ iconItemId }) => iconItemId),
  }),
  asks('recipe', recipes, id, {
    item: (row) => [...itemsIn(row.results), ...firsts(row.needItems), ...firsts(row.needEquips)],
  }),
  asks('daily', activities.dailies, ({ dailyId }) => dailyId, { dungeon: (row) => [row.dup_id] }),
  asks('event', activities.schedule, ({ name }) => name, { item: (row) => row.awardItems.map(([item]) => item) }),
  asks('activity award', activities.rewards, id, { item: (row) => [...firsts(row.awards), ...firsts(row.vipAwards)] }),
  asks('rank award', activities.rankAwardRows, ({ type }) => type, {
    item: (row) => itemsOf(row.itemList),
    'drop bag': (row) => bagOf(row.itemList),
  }),
  asks('day', activities.week, ({ day }) => day, {
    'rank award': (row) => firsts(row.awards),
    'drop bag': (row) => firsts(row.loginAwards),
  }),
  asks('activity', festivities.openActivities, id, {
    item: (row) => itemsOf(row.awards),
    'drop bag': (row) => bagOf(row.awards),
  }),
  asks('target', festivities.dayTargets, id, { item: (row) => firsts(row.awards) }),
  asks('exchange', festivities.exchanges, id, {
    item: (row) => [...firsts(row.materialIds), ...firsts(row.exchangeItems)],
  }),
  asks('cloud buy', festivities.cloudBuys, ({ day }) => day, { 'drop bag': (row) => [row.baseAward, row.grandAward] }),

  asks('preview', screen.functionPreviews, id, { trigger: (row) => [row.openTriggerId] }),
  asks('guide step', guides.guideSteps, id, {
    trigger: (row) => [row.clickTriggerId],
    'guide effect': (row) => row.effectIds,
  }),
  asks('guide effect', guides.guideEffects, id, { figure: (row) => [row.effectId] }),
  asks('pack', screen.packs, ({ level }) => level, { map: (row) => row.mapNumbers }),
]

/** Returns all references to rows that do not exist. */
export function findFaults() {
  const known = new Map(Object.entries(things).map(([thing, list]) => [thing, new Set(list().map(String))]))
  return references.flatMap(({ name, wishes }) =>
    [...wishes()]
      .filter(([, thing, wanted]) => wanted && !known.get(thing)?.has(`${wanted}`))
      .map(([row, thing, wanted]) => `${name} ${row} wants ${thing} ${wanted}, which does not exist`),
  )
}
