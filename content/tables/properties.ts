import { PropertyTemplateInfo } from '../../src/data/tables/PropertyTemplateInfo'
import { rows } from './rows'

// The attributes that other tables use
export const life = 1
export const defence = 2
export const attack = 3
export const hit = 4
export const dodge = 5
export const pierce = 6
export const critical = 7
export const tough = 8
export const attackPerLevel = 36
export const lifePerLevel = 37
// In hundredths of a percent
export const lifeShare = 9
export const attackShare = 10
export const defenceShare = 13
export const harder = 11
export const softer = 12
export const criticalChance = 14
export const criticalDamage = 15
export const drain = 23
export const ward = 28
export const recoil = 29
export const regrowth = 30

interface Property {
  id: number
  name: string
  /** The battle power of a point, in hundredths. */
  power: number
  /** The best values of re-rolls, for the lowest and the highest piece. */
  best?: [lowest: number, highest: number]
}

const numbers: Property[] = [
  { id: life, name: '生命', power: 50, best: [800, 4000] },
  { id: defence, name: '防御', power: 900, best: [40, 200] },
  { id: attack, name: '攻击', power: 1000, best: [40, 200] },
  { id: hit, name: '命中', power: 800, best: [30, 150] },
  { id: dodge, name: '闪避', power: 800, best: [30, 150] },
  { id: pierce, name: '破甲', power: 900, best: [30, 150] },
  { id: critical, name: '暴击', power: 900, best: [30, 150] },
  { id: tough, name: '坚韧', power: 900, best: [30, 150] },
  // As much as at level 100
  { id: attackPerLevel, name: '每级攻击', power: 100_000 },
  { id: lifePerLevel, name: '每级生命', power: 5000 },
]
/**
 * Attributes in hundredths of a percent. Their battle power is what they add to 6000 attack, which roles of level 90
 * have.
 */
const shares: Property[] = [
  { id: lifeShare, name: '生命加成', power: 500, best: [100, 500] },
  { id: attackShare, name: '攻击加成', power: 600, best: [100, 500] },
  { id: harder, name: '伤害加深', power: 500 },
  { id: softer, name: '伤害减免', power: 500 },
  { id: defenceShare, name: '防御加成', power: 210, best: [100, 500] },
  { id: criticalChance, name: '暴击几率', power: 350 },
  { id: criticalDamage, name: '暴击伤害', power: 100 },
  { id: 16, name: '格挡几率', power: 250 },
  { id: 17, name: '命中几率', power: 500 },
  { id: 18, name: '闪避几率', power: 500 },
  { id: 19, name: '破甲加成', power: 90 },
  { id: 20, name: '坚韧加成', power: 90 },
  { id: drain, name: '吸血', power: 500 },
  { id: ward, name: '护体真气', power: 500 },
  { id: recoil, name: '反震', power: 500 },
  { id: regrowth, name: '回春', power: 500 },
  { id: 31, name: '先机', power: 50 },
  { id: 48, name: '绝杀', power: 150 },
  { id: 101, name: '时装生命加成', power: 100 },
  { id: 102, name: '时装防御加成', power: 100 },
  { id: 103, name: '时装攻击加成', power: 100 },
  { id: 113, name: '背饰攻击加成', power: 100 },
  { id: 114, name: '背饰命中加成', power: 100 },
  { id: 117, name: '背饰暴击加成', power: 100 },
]

const toRow =
  (percentage: number) =>
  ({ id, name, power, best = [0, 0] }: Property) => ({
    id,
    name,
    _fightParam: power,
    percentage,
    xiLianBestNumLst: best,
    scoreParam: power,
  })
export const properties = rows(PropertyTemplateInfo, [...numbers.map(toRow(0)), ...shares.map(toRow(1))])

const powers = new Map(properties.map(({ id, scoreParam }) => [id, scoreParam]))
/** Returns the battle power of attributes, as windows calculate it. */
export const powerOf = (values: readonly { id: number; value: number }[]) =>
  values.reduce((sum, { id, value }) => sum + Math.floor((value * (powers.get(id) ?? 0)) / 100), 0)
