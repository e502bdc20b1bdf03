import type { AnyKind, WrittenOf } from '../../src/core/kinds'
import { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { FigureTemplateInfo } from '../../src/data/tables/FigureTemplateInfo'
import type { TemplateList } from '../../src/data/tables/TemplateList'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { table } from '../../src/data/tables/templateFile'
import * as activities from './activities'
import * as advancement from './advancement'
import * as buffs from './buffs'
import { checkNumbers } from './checkNumbers'
import { costRows } from './costs'
import { drops, sizeOf } from './drops'
import * as dungeons from './dungeons'
import { equipment } from './equipment'
import * as festivities from './festivities'
import { actionRows, figures } from './figures'
import * as forging from './forging'
import { goods } from './goods'
import * as guides from './guides'
import * as honours from './honours'
import * as inhabitants from './inhabitants'
import * as levels from './levels'
import * as looks from './looks'
import * as martial from './martial'
import * as monsters from './monsters'
import * as places from './places'
import { properties } from './properties'
import { recipes } from './recipes'
import { rows } from './rows'
import * as screen from './screen'
import * as skills from './skills'
import * as stored from './stored'
import { tasks } from './tasks'
import * as trade from './trade'
import { wordTables } from './words'

/** Sorts rows that several files add, so that the order of imports does not change the built file. */
const sorted = <T>(list: readonly T[], idOf: (row: T) => number | undefined) =>
  list.toSorted((a, b) => (idOf(a) ?? 0) - (idOf(b) ?? 0))

/** Adds the number of things to boxes, for which the bag needs room. The second parameter is the drop bag. */
const filled = (good: (typeof goods)[number]) => {
  const { templateId, effectParams } = good
  return effectParams[1] === templateId ? { ...good, effectParams: effectParams.with(0, sizeOf(templateId)) } : good
}

/** All rows of the practice world, by what players would call them. */
export const world = {
  drops: rows(
    DropBagTemplateInfo,
    sorted(drops, ({ bagId }) => bagId),
  ),
  goods: [...goods.map(filled), ...looks.lookGoods, ...skills.skillBooks, ...honours.titleGoods],
  equipment,
  figures: rows(
    FigureTemplateInfo,
    sorted(figures, ({ id }) => id),
  ),
}

const t = new TemplateRegistry()
/** Returns the tables of a list. Some lists are read from two tables with the same kind of rows. */
function tablesOf<K extends AnyKind>(templates: TemplateList<K>, ...lists: (readonly WrittenOf<K>[])[]) {
  return t.getTypes(templates).flatMap((type, i) => {
    const list = lists[i]
    if (!list) return []
    checkNumbers(templates.constructor.name, templates.record, list)
    return table(type, templates.record, list)
  })
}

/** In the order of the file: tables come before those that need them while loading. */
export const worldTables = () => [
  ...tablesOf(t.itemTemplateList, world.goods, world.equipment),
  ...tablesOf(t.dropBagTemplateList, world.drops),
  ...tablesOf(t.costTemplateList, costRows),
  ...tablesOf(t.propertyTemplateList, properties),
  ...tablesOf(t.mapTemplateList, places.mapRows),
  ...tablesOf(t.gateTemplateList, places.gates),
  ...tablesOf(t.mapEffectTemplateList, places.mapEffects),
  ...tablesOf(t.jumpPointTemplateList, places.jumps),
  ...tablesOf(t.mapMonsterTemplateList, monsters.mapMonsters),
  ...tablesOf(t.monsterTemplateList, monsters.monsters),
  ...tablesOf(t.bossTemplateList, monsters.bosses),
  ...tablesOf(t.npcTemplateList, inhabitants.npcs),
  ...tablesOf(t.collectTemplateList, inhabitants.collects),
  ...tablesOf(t.taskTemplateList, tasks),
  ...tablesOf(t.skillTemplateList, skills.skills),
  ...tablesOf(t.buffTemplateList, buffs.buffs),
  ...tablesOf(t.buffEffectTemplateList, buffs.buffEffects),
  ...tablesOf(t.figureTemplateList, world.figures),
  ...tablesOf(t.actionTemplateList, actionRows),
  ...tablesOf(t.fashionTemplateList, looks.fashions),
  ...tablesOf(t.fashionUpTemplateList, looks.fashionStars),
  ...tablesOf(t.fashionClosetTemplateList, looks.closetLevels),
  ...tablesOf(t.playerLevelTemplateList, levels.playerLevels),
  ...tablesOf(t.openLevelTemplateList, levels.openLevels),
  ...tablesOf(t.funPreOpenTemplateList, screen.functionPreviews),
  ...tablesOf(t.triggersTemplateList, screen.triggerRows),
  ...tablesOf(t.hungupTemplateList, levels.hangUps),
  ...tablesOf(t.levelItemsTemplateList, levels.levelGoods),
  ...tablesOf(t.levelPropertyTemplateList, levels.levelProperties),
  ...tablesOf(t.cuiLianTemplateList, forging.weaponLevels),
  ...tablesOf(t.strengthTemplateList, forging.strengthening),
  ...tablesOf(t.sixSlotPropertyTemplateList, forging.trainingSlots),
  ...tablesOf(t.stoneTemplateList, forging.gemLevels),
  ...tablesOf(t.stoneSlotTemplateList, forging.gemPlaces),
  ...tablesOf(t.levelAddTemplateList, forging.totalBonuses),
  ...tablesOf(t.xiLianOpenLvTemplateList, forging.rollPlaces),
  ...tablesOf(t.xiLianTemplateList, forging.rollCosts),
  ...tablesOf(t.suitEquipTemplateList, forging.suitPieces),
  ...tablesOf(t.suitLevelTemplateList, forging.suitBonuses),
  ...tablesOf(t.advanceTemplateList, advancement.advancement),
  ...tablesOf(t.nimbusTemplateList, advancement.nimbusStages),
  ...tablesOf(t.horseTemplateList, advancement.mountLevels),
  ...tablesOf(t.horseNeidanTemplateList, advancement.pills),
  ...tablesOf(t.horseStrengthenTemplateList, advancement.beastStrengthening),
  ...tablesOf(t.partnerTemplateList, advancement.partnerLevels),
  ...tablesOf(t.partnerBreakTemplateList, advancement.breakthroughs),
  ...tablesOf(t.sheathTemplateList, advancement.growingLooks),
  ...tablesOf(t.petTemplateList, advancement.petRows),
  ...tablesOf(t.shengQiTemplateList, martial.artifacts),
  ...tablesOf(t.juexueTemplateList, martial.moves),
  ...tablesOf(t.xiulianTemplateList, martial.cultivation),
  ...tablesOf(t.longWenExpTemplateList, martial.patternCosts),
  ...tablesOf(t.longWenAttrTemplateList, martial.patternValues),
  ...tablesOf(t.longWenExchangeTemplateList, martial.patternOffers),
  ...tablesOf(t.longWenCollectTemplateList, martial.patternTiers),
  ...tablesOf(t.titleTemplateList, honours.titles),
  ...tablesOf(t.touxianTemplateList, honours.ranks),
  ...tablesOf(t.achieveTemplateList, honours.achievements),
  ...tablesOf(t.payTemplateList, trade.products, trade.payOffers),
  ...tablesOf(t.shopTemplateList, trade.shopRows),
  ...tablesOf(t.vipTemplateList, trade.vipLevels),
  ...tablesOf(t.giftPackTemplateList, trade.giftPacks),
  ...tablesOf(t.marketTypeTemplateList, trade.marketCategories),
  ...tablesOf(t.composeTemplateList, recipes),
  ...tablesOf(t.copyTemplateList, dungeons.copies),
  ...tablesOf(t.miJingTemplateList, dungeons.squares),
  ...tablesOf(t.questionTemplateList, dungeons.questions),
  ...tablesOf(t.answerTemplateList, dungeons.answers),
  ...tablesOf(t.clubQuestionTemplateList, dungeons.guildQuestions),
  ...tablesOf(t.clubLevelTemplateList, dungeons.guildLevels),
  ...tablesOf(t.gongfaTemplateList, dungeons.guildSkills),
  ...tablesOf(t.dailyTemplateList, activities.dailies),
  ...tablesOf(t.activityTimeTemplateList, activities.schedule),
  ...tablesOf(t.activityRewardTemplateList, activities.rewards),
  ...tablesOf(t.activityRankAwardTemplateList, activities.rankAwardRows),
  ...tablesOf(t.sevenDayTemplateList, activities.week),
  ...tablesOf(t.resCoverTemplateList, activities.recoveries),
  ...tablesOf(t.openActivityTemplateList, festivities.openActivities),
  ...tablesOf(t.itemGroupTemplateList, festivities.itemGroups),
  ...tablesOf(t.weeklyEventTemplateList, festivities.weeklyEvents),
  ...tablesOf(t.openDayTargetTemplateList, festivities.dayTargets),
  ...tablesOf(t.timedActivityTemplateList, festivities.exchanges),
  ...tablesOf(t.openCloudBuyTemplateList, festivities.cloudBuys),
  ...tablesOf(t.openYBPlanTemplateList, festivities.investments),
  ...tablesOf(t.iconTemplateList, screen.icons),
  ...tablesOf(t.newlyGuideEffTemplateList, guides.guideEffects),
  ...tablesOf(t.guideEffectGroupTemplateList, guides.guideSteps),
  ...tablesOf(t.kuoZhanTemplateList, screen.packs),
  ...tablesOf(t.playerNoticeTemplateList, screen.noticeRows),
  ...tablesOf(t.typeLevelPropertyTemplateList, stored.typeLevels),
  ...tablesOf(t.rankedPropertyTemplateList, stored.rankedProperties),
  ...tablesOf(t.typePropertyTemplateList, stored.typeProperties),
  ...tablesOf(t.rankRewardTemplateList, stored.rankRewards),
  ...wordTables,
]
