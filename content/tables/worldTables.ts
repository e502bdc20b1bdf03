import type { AnyKind, WrittenOf } from '../../src/core/kinds'
import { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { FigureTemplateInfo } from '../../src/data/tables/FigureTemplateInfo'
import type { TemplateList } from '../../src/data/tables/TemplateList'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { table } from '../../src/data/tables/templateFile'
import * as activities from './activities'
import * as advancement from './advancement'
import { checkNumbers } from './checkNumbers'
import { costRows } from './costs'
import { drops } from './drops'
import * as dungeons from './dungeons'
import { equipment } from './equipment'
import * as festivities from './festivities'
import { actionRows, figures } from './figures'
import * as forging from './forging'
import { goods } from './goods'
import * as honours from './honours'
import * as levels from './levels'
import * as looks from './looks'
import * as martial from './martial'
import * as monsters from './monsters'
import * as people from './people'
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

/** The rows of the practice world, by what a player would call them. */
export const world = {
  drops: rows(DropBagTemplateInfo, drops),
  goods: [...goods, ...looks.lookGoods, ...skills.skillBooks, ...honours.titleGoods],
  equipment,
  figures: rows(FigureTemplateInfo, figures),
}

const t = new TemplateRegistry()
function from<K extends AnyKind>(type: number, templates: TemplateList<K>, list: readonly WrittenOf<K>[]) {
  checkNumbers(templates.constructor.name, templates.record, list)
  return table(type, templates.record, list)
}

/** In the order of the file: a table comes after those that its readers look things up in. */
export const worldTables = () => [
  from(6, t.itemTemplateList, world.goods),
  from(7, t.itemTemplateList, world.equipment),
  from(0, t.dropBagTemplateList, world.drops),
  from(19, t.costTemplateList, costRows),
  from(88, t.propertyTemplateList, properties),
  from(9, t.mapTemplateList, places.mapRows),
  from(10, t.gateTemplateList, places.gates),
  from(16, t.mapEffectTemplateList, places.mapEffects),
  from(61, t.jumpPointTemplateList, places.jumps),
  from(114, t.mapMonsterTemplateList, monsters.mapMonsters),
  from(3, t.monsterTemplateList, monsters.monsters),
  from(34, t.bossTemplateList, monsters.bosses),
  from(2, t.npcTemplateList, people.npcs),
  from(13, t.collectTemplateList, people.collects),
  from(96, t.taskTemplateList, tasks),
  from(14, t.skillTemplateList, skills.skills),
  from(12, t.buffTemplateList, skills.buffs),
  from(11, t.buffEffectTemplateList, skills.buffEffects),
  from(50, t.figureTemplateList, world.figures),
  from(60, t.actionTemplateList, actionRows),
  from(20, t.fashionTemplateList, looks.fashions),
  from(106, t.fashionUpTemplateList, looks.fashionStars),
  from(111, t.fashionClosetTemplateList, looks.closetLevels),
  from(41, t.playerLevelTemplateList, levels.playerLevels),
  from(83, t.openLevelTemplateList, levels.openLevels),
  from(119, t.funPreOpenTemplateList, screen.functionPreviews),
  from(116, t.triggersTemplateList, screen.triggerRows),
  from(113, t.hungupTemplateList, levels.hangUps),
  from(56, t.levelItemsTemplateList, levels.levelGoods),
  from(68, t.levelPropertyTemplateList, levels.levelProperties),
  from(26, t.cuiLianTemplateList, forging.weaponLevels),
  from(29, t.strengthTemplateList, forging.strengthening),
  from(35, t.sixSlotPropertyTemplateList, forging.trainingSlots),
  from(37, t.stoneTemplateList, forging.gemLevels),
  from(38, t.stoneSlotTemplateList, forging.gemPlaces),
  from(89, t.levelAddTemplateList, forging.totalBonuses),
  from(90, t.xiLianOpenLvTemplateList, forging.rollPlaces),
  from(91, t.xiLianTemplateList, forging.rollCosts),
  from(92, t.suitEquipTemplateList, forging.suitPieces),
  from(93, t.suitLevelTemplateList, forging.suitBonuses),
  from(22, t.advanceTemplateList, advancement.advancement),
  from(101, t.nimbusTemplateList, advancement.nimbusStages),
  from(102, t.horseTemplateList, advancement.mountLevels),
  from(103, t.horseNeidanTemplateList, advancement.pills),
  from(104, t.horseStrengthenTemplateList, advancement.beastStrengthening),
  from(105, t.partnerTemplateList, advancement.partnerLevels),
  from(107, t.partnerBreakTemplateList, advancement.breakthroughs),
  from(110, t.sheathTemplateList, advancement.growingLooks),
  from(112, t.petTemplateList, advancement.petRows),
  from(65, t.shengQiTemplateList, martial.artifacts),
  from(94, t.juexueTemplateList, martial.moves),
  from(95, t.xiulianTemplateList, martial.cultivation),
  from(97, t.longWenExpTemplateList, martial.patternCosts),
  from(98, t.longWenAttrTemplateList, martial.patternValues),
  from(99, t.longWenExchangeTemplateList, martial.patternOffers),
  from(121, t.longWenCollectTemplateList, martial.patternTiers),
  from(18, t.titleTemplateList, honours.titles),
  from(72, t.touxianTemplateList, honours.ranks),
  from(115, t.achieveTemplateList, honours.achievements),
  from(8, t.payTemplateList, trade.products),
  from(46, t.payTemplateList, trade.payOffers),
  from(24, t.shopTemplateList, trade.shopRows),
  from(33, t.vipTemplateList, trade.vipLevels),
  from(79, t.giftPackTemplateList, trade.giftPacks),
  from(82, t.marketTypeTemplateList, trade.marketCategories),
  from(118, t.composeTemplateList, recipes),
  from(15, t.copyTemplateList, dungeons.copies),
  from(81, t.miJingTemplateList, dungeons.squares),
  from(67, t.questionTemplateList, dungeons.questions),
  from(109, t.answerTemplateList, dungeons.answers),
  from(120, t.clubQuestionTemplateList, dungeons.guildQuestions),
  from(64, t.clubLevelTemplateList, dungeons.guildLevels),
  from(100, t.gongfaTemplateList, dungeons.guildSkills),
  from(31, t.dailyTemplateList, activities.dailies),
  from(32, t.activityTimeTemplateList, activities.schedule),
  from(39, t.activityRewardTemplateList, activities.rewards),
  from(40, t.activityRankAwardTemplateList, activities.rankAwardRows),
  from(42, t.sevenDayTemplateList, activities.week),
  from(43, t.resCoverTemplateList, activities.recoveries),
  from(47, t.openActivityTemplateList, festivities.openActivities),
  from(55, t.itemGroupTemplateList, festivities.itemGroups),
  from(59, t.weeklyEventTemplateList, festivities.weeklyEvents),
  from(78, t.openDayTargetTemplateList, festivities.dayTargets),
  from(80, t.timedActivityTemplateList, festivities.exchanges),
  from(117, t.openCloudBuyTemplateList, festivities.cloudBuys),
  from(123, t.openYBPlanTemplateList, festivities.investments),
  from(108, t.iconTemplateList, screen.icons),
  from(52, t.newlyGuideEffTemplateList, screen.guideEffects),
  from(53, t.guideEffectGroupTemplateList, screen.guideSteps),
  from(84, t.kuoZhanTemplateList, screen.packs),
  from(122, t.playerNoticeTemplateList, screen.noticeRows),
  from(54, t.typeLevelPropertyTemplateList, stored.typeLevels),
  from(57, t.rankedPropertyTemplateList, stored.rankedProperties),
  from(63, t.typePropertyTemplateList, stored.typeProperties),
  from(69, t.rankRewardTemplateList, stored.rankRewards),
  ...wordTables,
]
