import { formatDot } from '../../core/utils/numberTexts'
import { PROPERTYTYPE } from '../../data/types/PropertyType'

interface Property {
  id: number
  value: number
}

/** Returns a value as shown to players: 120 or 3.5% */
const valueText = ({ id, value }: Property) =>
  PROPERTYTYPE.isPercentProperty(id) ? `${formatDot(value / 100, 2)}%` : String(value)

/** 攻击+120 */
export const gainText = (property: Property) => `${PROPERTYTYPE.getPropertyName(property.id)}+${valueText(property)}`

/** 攻击：120 */
export const propertyText = (property: Property) =>
  `${PROPERTYTYPE.getPropertyName(property.id)}：${valueText(property)}`
