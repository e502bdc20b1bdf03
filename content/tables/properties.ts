import { PropertyTemplateInfo } from '../../src/data/tables/PropertyTemplateInfo'
import { rows } from './rows'

// The attributes that other tables use
export const [life, defence, attack, hit, dodge, pierce, critical, tough, recoil] = [
  1, 2, 3, 4, 5, 6, 7, 8, 29,
] as const

type Property = [id: number, name: string, power: number, lowestBest?: number, highestBest?: number]

/** The first number is the battle power of a point, in hundredths. Then come the best values of re-rolls. */
const numbers: Property[] = [
  [life, '生命', 50, 800, 4000],
  [defence, '防御', 900, 40, 200],
  [attack, '攻击', 1000, 40, 200],
  [hit, '命中', 800, 30, 150],
  [dodge, '闪避', 800, 30, 150],
  [pierce, '破甲', 900, 30, 150],
  [critical, '暴击', 900, 30, 150],
  [tough, '坚韧', 900, 30, 150],
  // As much as at level 100
  [36, '每级攻击', 100_000],
  [37, '每级生命', 5000],
]
/**
 * Attributes in hundredths of a percent. Their battle power is what they add to 6000 attack, which roles of level 90
 * have.
 */
const shares: Property[] = [
  [9, '生命加成', 500, 100, 500],
  [10, '攻击加成', 600, 100, 500],
  [11, '伤害加深', 500],
  [12, '伤害减免', 500],
  [13, '防御加成', 210, 100, 500],
  [14, '暴击几率', 350],
  [15, '暴击伤害', 100],
  [16, '格挡几率', 250],
  [17, '命中几率', 500],
  [18, '闪避几率', 500],
  [19, '破甲加成', 90],
  [20, '坚韧加成', 90],
  [23, '吸血', 500],
  [28, '护体真气', 500],
  [recoil, '反震', 500],
  [30, '回春', 500],
  [31, '先机', 50],
  [48, '绝杀', 150],
  [101, '时装生命加成', 100],
  [102, '时装防御加成', 100],
  [103, '时装攻击加成', 100],
  [113, '背饰攻击加成', 100],
  [114, '背饰命中加成', 100],
  [117, '背饰暴击加成', 100],
]

const toRow =
  (percentage: number) =>
  ([id, name, power, lowest = 0, highest = 0]: Property) => ({
    id,
    name,
    _fightParam: power,
    percentage,
    xiLianBestNumLst: [lowest, highest],
    scoreParam: power,
  })
export const properties = rows(PropertyTemplateInfo, [...numbers.map(toRow(0)), ...shares.map(toRow(1))])

const powers = new Map(properties.map(({ id, scoreParam }) => [id, scoreParam]))
/** Returns the battle power of attributes, as windows calculate it. */
export const powerOf = (values: readonly { id: number; value: number }[]) =>
  values.reduce((sum, { id, value }) => sum + Math.floor((value * (powers.get(id) ?? 0)) / 100), 0)
