import { CuiLianTemplateInfo } from '../../src/data/tables/CuiLianTemplateInfo'
import { LevelAddTemplateInfo } from '../../src/data/tables/LevelAddTemplateInfo'
import { SixSlotPropertyTemplateInfo } from '../../src/data/tables/SixSlotPropertyTemplateInfo'
import { StoneSlotTemplateInfo } from '../../src/data/tables/StoneSlotTemplateInfo'
import { StoneTemplateInfo } from '../../src/data/tables/StoneTemplateInfo'
import { StrengthTemplateInfo } from '../../src/data/tables/StrengthTemplateInfo'
import { SuitEquipTemplateInfo } from '../../src/data/tables/SuitEquipTemplateInfo'
import { SuitLevelTemplateInfo } from '../../src/data/tables/SuitLevelTemplateInfo'
import { XiLianOpenLvTemplateInfo } from '../../src/data/tables/XiLianOpenLvTemplateInfo'
import { XiLianTemplateInfo } from '../../src/data/tables/XiLianTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { careers, FIRST_FINE_STAGE, jewellery, stages } from './equipment'
import { gemKinds, item } from './goods'
import { attack, attackShare, critical, defence, defenceShare, hit, life, lifeShare, pierce, tough } from './properties'
import { grown, rows, upTo, type Values } from './rows'
import { weaponSkills } from './skills'

const { personEquipList, SHOUZHUO, STONEATTACK, STONELIFE } = CATEGORYTYPE

/** Returns the cost of each level, and the total cost of all levels before it. */
export function steps(count: number, costOf: (level: number) => number) {
  let total = 0
  return upTo(count, 0).map((level) => {
    const before = total
    total += costOf(level)
    return { level, cost: costOf(level), before }
  })
}

// Strengthening, where a level takes several tries

export const strengthening = rows(
  StrengthTemplateInfo,
  steps(100, (level) => 100 + level * 20).map(({ level, cost, before }) => ({
    strengthLevel: level,
    needMoney: 500 + level * 100,
    jindu: Math.ceil(cost / (2 + level / 20)),
    needJindu: cost,
    needAllJinDu: before,
    propertyLst: [
      { [life]: 40, [defence]: 3 },
      { [attack]: 3, [critical]: 1 },
      { [attack]: 5, [pierce]: 1 },
    ].map((values: Values) => grown(values, level)),
  })),
)

/** Bonuses for the sum of all worn equipment, and for career levels. `LevelAddTemplateInfo` explains the types. */
const totals = [
  { type: 1, thresholds: upTo(10, 2).map((step) => step * 100), values: { [life]: 1000, [attack]: 60 } },
  { type: 2, thresholds: [8, 16, 24, 30], values: { [attack]: 80, [critical]: 20 } },
  { type: 11, thresholds: upTo(8).map((step) => step * 20), values: { [attack]: 100, [life]: 1500 } },
  { type: 12, thresholds: upTo(23), values: { [attack]: 60, [defence]: 60 } },
  { type: 13, thresholds: upTo(10).map((step) => step * 10), values: { [attack]: 80, [pierce]: 20 } },
  { type: 14, thresholds: upTo(10).map((step) => step * 30), values: { [life]: 1200, [tough]: 20 } },
  { type: 4, thresholds: upTo(3), values: { [attack]: 300, [hit]: 100, [life]: 5000, [defence]: 200 } },
]
export const totalBonuses = rows(
  LevelAddTemplateInfo,
  totals.flatMap(({ type, thresholds, values }) =>
    thresholds.map((lv_min, i) => ({
      id: type * 100 + i,
      lv_min,
      lv_max: (thresholds[i + 1] ?? 100_000) - 1,
      type,
      propertyList: grown(values, i + 1),
    })),
  ),
)

// The divine weapon

export const weaponLevels = rows(
  CuiLianTemplateInfo,
  steps(100, (level) => 100 * (level + 1)).map(({ level, cost, before }) => ({
    level,
    needExp: cost,
    totalExp: before,
    propertyList: grown({ [life]: 60, [attack]: 12, [defence]: 4, [pierce]: 4, [hit]: 4, [critical]: 3 }, level),
    skillGroupLst: weaponSkills,
  })),
)

// Gems

/** A single attribute for each kind, because sums of gems only count the first one. */
const gemValues: Record<number, Values> = { [STONEATTACK]: { [attack]: 12 }, [STONELIFE]: { [life]: 150 } }
export const gemLevels = rows(
  StoneTemplateInfo,
  gemKinds.flatMap(({ category, first }) =>
    upTo(10).map((level) => ({
      type: category,
      level,
      propertyList: grown(gemValues[category] ?? {}, level * 1.3 ** (level - 1)),
      itemTemplateId: first + level,
    })),
  ),
)
export const gemPlaces = rows(
  StoneSlotTemplateInfo,
  personEquipList.map((category) => ({
    category,
    slotStages: { 1: 1, 2: 3, 3: 5 },
    stoneCategory: category < SHOUZHUO ? STONELIFE : STONEATTACK,
    needVipLv: 4,
  })),
)

// Attributes that can be re-rolled

const places = ['靴子', '腰带', '衣服', '护肩', '头盔', '手镯', '戒指', '项链', '副手', '武器']
export const rollPlaces = rows(
  XiLianOpenLvTemplateInfo,
  places.map((name, i) => ({ category: i + 1, name, openLv: (places.length - 1 - i) * 5 })),
)
export const rollCosts = rows(
  XiLianTemplateInfo,
  personEquipList.map((category) => ({
    category,
    costs: upTo(3, 0).map((locked) => [0, 2 ** locked, 20 * 2 ** locked]),
    bestPrperty:
      category < SHOUZHUO ? [life, defence, lifeShare, defenceShare] : [attack, critical, pierce, attackShare],
    openCostMoney: 50,
  })),
)

// Suits of the better stages

const suits = [
  { type: 1, title: '侠客', quality: 5, stars: 1, stone: item('侠客石'), share: 1 },
  { type: 2, title: '宗师', quality: 6, stars: 2, stone: item('宗师石'), share: 4 },
]
const suitStages = upTo(stages.length, FIRST_FINE_STAGE)
export const suitPieces = rows(
  SuitEquipTemplateInfo,
  suits.flatMap(({ type, title, quality, stars, stone }) =>
    personEquipList
      .filter((category) => CATEGORYTYPE.hasSuitInfo(category))
      .flatMap((category) =>
        (jewellery.includes(category) ? [0] : suitStages).flatMap((stage) =>
          (stage ? careers : [0]).map((career) => ({
            type,
            category,
            stage,
            career,
            leastQualiary: quality,
            leastStart: stars,
            itemList: [[stone, 2 + Math.max(0, stage - FIRST_FINE_STAGE) * 2]],
            suitName: `${title}·${stage ? stages[stage - 1]?.matter : '玲珑'}`,
          })),
        ),
      ),
  ),
)
/**
 * The number of worn pieces for each bonus of jewellery and armour. Moving a piece to the better suit never makes a
 * player weaker.
 */
const suitTiers = [
  { suitType: 1, pieces: [1, 2, 3], stages: [0], values: { [attack]: 60, [critical]: 15 } },
  { suitType: 2, pieces: [1, 3, 5], stages: suitStages, values: { [life]: 1200, [defence]: 40 } },
]
export const suitBonuses = rows(
  SuitLevelTemplateInfo,
  suits
    .flatMap(({ type, share }) =>
      suitTiers.flatMap(({ suitType, pieces, stages, values }) =>
        stages.flatMap((stage) =>
          pieces.map((minimum, tier) => ({
            suitType,
            type,
            stage,
            minimum,
            maximum: pieces.at(-1) ?? 0,
            propertyLst: grown(values, share * (tier + 1) * (1 + Math.max(0, stage - FIRST_FINE_STAGE))),
          })),
        ),
      ),
    )
    .map((tier, i) => ({ id: i + 1, ...tier })),
)

/** The daily training, which improves six slots in turn. */
export const trainingSlots = rows(
  SixSlotPropertyTemplateInfo,
  upTo(5).map((band) => ({
    maxLevel: band * 60,
    slotValues: [attack, life, defence, hit, pierce, tough].map((id) => ({ id, value: id === life ? 60 : 4 + band })),
  })),
)
