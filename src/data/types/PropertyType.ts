import { gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { CATEGORYTYPE } from './CategoryType'

type Properties = readonly PropertyValueInfo[]
type Values = readonly Pick<PropertyValueInfo, 'id' | 'value'>[]

/** The parts of an item that its attributes depend on. */
interface Equipment {
  qhLevel: number
  template?: { category: number } | undefined
}
interface GemSlot {
  stoneLevel: number
  stoneTemplate?: { propertyList: Properties } | undefined
}

const starProperties = [9, 10, 13, 28, 29, 30, 31]
const starPropertiesII = [14, 15, 16, 19, 23, 48]
const partnerStarProperties = [1, 3, 9, 10, 17, 18]
const ATTACK_PER_LEVEL = 36
const LIFE_PER_LEVEL = 37

/** Attributes: their names, their battle power and their scores. */
export const PROPERTYTYPE = {
  getPropertyName: (id: number | string) => templateOf(id)?.name ?? `数据库要导入编号${id}`,
  /** Not rounded, because callers add up several values. */
  getBattlePower: (id: number, value: number) => (value * (ratedTemplateOf(id)?._fightParam ?? 0)) / 100,
  getTotalPower(properties: Values) {
    return properties.reduce((sum, { id, value }) => sum + this.getBattlePower(id, value), 0)
  },
  isPercentProperty: (id: number) => !!ratedTemplateOf(id)?.percentage,

  // Rolled attributes that count as stars

  isStarProperty: (id: number) => starProperties.includes(id),
  /** Whether it counts as a star of the higher grade. */
  isStarPropertyII: (id: number) => starPropertiesII.includes(id),
  isPartnerStarProperty: (id: number) => partnerStarProperties.includes(id),
  /** Whether it is shown as a plain number even when it is rolled. */
  isSpecilProperty: (id: number) => id === ATTACK_PER_LEVEL || id === LIFE_PER_LEVEL,

  /** Returns the sum of the base attributes and of strengthening. The records are copies. */
  getEquipPropertys(item: Equipment, base: Properties) {
    const sum = base.map((property) => property.getClone())
    for (const added of strengthening(item)) {
      const same = sum.find(({ id }) => id === added.id)
      if (same) same.value += added.value
      else sum.push(added.getClone())
    }
    return sum
  },

  // Scores

  getOnePropertyScore: (id: number, value: number) => Math.floor((value * (templateOf(id)?.scoreParam ?? 0)) / 100),
  getTotalScore(properties: Values) {
    return properties.reduce((sum, { id, value }) => sum + this.getOnePropertyScore(id, value), 0)
  },
  getEquipBaseScore(base: Properties, rolled: Properties) {
    return this.getTotalScore([...base, ...rolled])
  },
  /** Returns the score including everything that forging adds. */
  getEquipGenerScore(
    item: Equipment,
    base: Properties,
    rolled: Properties,
    reRolled: Properties = [],
    refined: Properties = [],
    gemSlots: readonly GemSlot[] = [],
  ) {
    const strengthened = CATEGORYTYPE.isEquipCategory(item.template?.category ?? 0) ? strengthening(item) : []
    const gems = gemSlots.flatMap(({ stoneLevel, stoneTemplate }) =>
      stoneLevel > 0 ? (stoneTemplate?.propertyList.slice(0, 1) ?? []) : [],
    )
    return this.getEquipBaseScore(base, [...rolled, ...strengthened, ...reRolled, ...refined, ...gems])
  },
} as const

const templateOf = (id: number | string) => gameData.templates.propertyTemplateList.getProperty(Number(id))

function ratedTemplateOf(id: number) {
  const template = templateOf(id)
  if (!template) reportOnce('+++++找不到该属性的战斗力系数+++++', id)
  return template
}

/** Returns the attributes from strengthening. Mounts and partners have their own tables. */
function strengthening({ qhLevel, template }: Equipment): Properties {
  const { strengthTemplateList, horseStrengthenTemplateList } = gameData.templates
  const category = template?.category ?? 0
  const level = CATEGORYTYPE.isHorseEquip(category)
    ? horseStrengthenTemplateList.getHorseTempInfo(qhLevel)
    : CATEGORYTYPE.isPartnerEquip(category)
      ? horseStrengthenTemplateList.getPartnerTempInfo(qhLevel)
      : strengthTemplateList.getInfo(qhLevel)
  return level?.getPropertyByCategoryId(category) ?? []
}
