import type { AnyKind, WrittenOf } from '../../src/core/kinds'
import { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { FigureTemplateInfo } from '../../src/data/tables/FigureTemplateInfo'
import type { TemplateList } from '../../src/data/tables/TemplateList'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { table } from '../../src/data/tables/templateFile'
import * as advancement from './advancement'
import { costRows } from './costs'
import { drops } from './drops'
import { equipment } from './equipment'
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
import { rows } from './rows'
import * as skills from './skills'
import { tasks } from './tasks'

/** The rows of the practice world, by what a player would call them. */
export const world = {
  drops: rows(DropBagTemplateInfo, drops),
  goods: [...goods, ...looks.lookGoods, ...skills.skillBooks, ...honours.titleGoods],
  equipment,
  figures: rows(FigureTemplateInfo, figures),
}

const t = new TemplateRegistry()
const from = <K extends AnyKind>(type: number, { record }: TemplateList<K>, list: readonly WrittenOf<K>[]) =>
  table(type, record, list)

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
  from(119, t.funPreOpenTemplateList, levels.functionPreviews),
  from(116, t.triggersTemplateList, levels.triggerRows),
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
]
