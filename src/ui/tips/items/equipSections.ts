import { gameData } from '../../../core/app'
import type { PropertyValueInfo } from '../../../data/items/PropertyValueInfo'
import type { StageOpenInfo } from '../../../data/items/StageOpenInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { PROPERTYTYPE } from '../../../data/types/PropertyType'
import { gainText, propertyText } from '../propertyTexts'
import type { EquipFacts } from './EquipFacts'

/** Lines under a heading, in the markup of rich texts. */
interface TipSection {
  title: string
  lines: readonly string[]
  /** A second column with the same number of lines. */
  beside?: { x: number; lines: readonly string[] }
  gemSlots?: readonly StageOpenInfo[]
}

const { greenStr, orangeStr, purpleStr, blueStr, lightGray } = COLORTYPE
const colored = (color: string, text: string) => `[${color}]${text}[-]`

/** Returns the sections for everything that a piece of equipment gives, from top to bottom. */
export function equipSections(facts: EquipFacts): TipSection[] {
  const { item, reRolled, gemSlots } = facts
  const isPreview = item.isXiLianMaxShow
  const sections = [
    baseSection(facts),
    !isPreview && uniqueSection(facts),
    !isPreview && rolledSection(facts),
    greenSection('洗练属性', reRolled),
    gemSlots && { title: '宝石属性', lines: [], gemSlots },
    greenSection('精炼属性', item.jiLianProperty),
    suitSection(facts),
  ]
  return sections.filter((section) => !!section)
}

function baseSection({ item, base }: EquipFacts): TipSection {
  const strengthened = item.qhLevel > 0 ? item.getEquipPropertys() : base
  const gains = base.map(({ value }, i) => (strengthened[i]?.value ?? value) - value)
  const lines = gains.map((gain) => (gain ? colored(greenStr, `+${gain}（强化）`) : ''))
  return { title: '基础属性', lines: base.map(propertyText), beside: { x: 150, lines } }
}

function uniqueSection({ item, template, isSelf }: EquipFacts) {
  return template.hasJueBan && { title: '绝版效果', lines: [item.getJueBan(isSelf)] }
}

function greenSection(title: string, properties: readonly PropertyValueInfo[]) {
  return properties.length > 0 && { title, lines: properties.map((property) => colored(greenStr, gainText(property))) }
}

/** Lines that a piece can still roll are marked as recommended. */
function rolledSection({ item, template, rolled }: EquipFacts) {
  if (!rolled.length) return undefined
  const { isDropItemFakeRollProperty, isEquipFakeRollProperty, isRollPropertyFromSystem } = item
  const isOpen = template.needShowTuiJian && !isDropItemFakeRollProperty && !isRollPropertyFromSystem
  const isGraded = isEquipFakeRollProperty && !isDropItemFakeRollProperty
  const lines = rolled.map((line) => {
    const color = isGraded && line.colorLevel > 0 ? COLORTYPE.getColorStrByQualityII(line.colorLevel) : colorOf(line.id)
    return colored(color, (isOpen ? '[推荐]' : '') + rolledText(line))
  })
  return { title: isOpen ? `传奇属性(随机生成${template.effectParams[2]}条传奇属性)` : '传奇属性', lines }
}
function colorOf(propertyId: number) {
  if (PROPERTYTYPE.isStarPropertyII(propertyId)) return orangeStr
  return PROPERTYTYPE.isStarProperty(propertyId) ? purpleStr : blueStr
}
/** Returns the text of a rolled line. If it has a maximum, the value is shown as a percentage of that. */
function rolledText(line: PropertyValueInfo) {
  if (line.maxValue <= 0 || PROPERTYTYPE.isSpecilProperty(line.id)) return gainText(line)
  return `${PROPERTYTYPE.getPropertyName(line.id)}+${line.getPercent()}%`
}

/** Returns the bonuses for wearing several pieces of a suit. Those that are not reached yet are gray. */
function suitSection({ item, template, owner, isSelf }: EquipFacts): TipSection | undefined {
  const { category, effectParams } = template
  if (!CATEGORYTYPE.hasSuitInfo(category)) return undefined
  const { templates, bagInfo, lookInfo } = gameData
  const [grade = 0] = effectParams
  const level = item.suitLv || 1
  const suit = templates.suitEquipTemplateList.getInfo(level, category, grade, owner?.career ?? 0)
  const pieces = isSelf ? undefined : lookInfo.bodyEquips
  const worn = bagInfo.getSuitTotalLvByType(category, level, grade, pieces)
  if (!suit || !worn) return undefined
  const tiers = templates.suitLevelTemplateList.getLstByType(CATEGORYTYPE.getSuitType(category), level, grade)
  const rows = tiers.flatMap(({ minimum, propertyLst }) => {
    const color = worn >= minimum ? greenStr : `0x${lightGray.toString(16)}`
    return propertyLst.map((property, i) => [
      i ? '' : colored(color, `${minimum}件`),
      colored(color, gainText(property)),
    ])
  })
  return {
    title: `${suit.suitName} ${worn}/${tiers.at(-1)?.maximum ?? 0}`,
    lines: rows.map(([pieces = '']) => pieces),
    beside: { x: 56, lines: rows.map(([, gain = '']) => gain) },
  }
}
