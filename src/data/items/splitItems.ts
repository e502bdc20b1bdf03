import { strSplitToIntArrays } from '../../core/utils/splitText'
import { ItemInfo } from './ItemInfo'
import { PropertyValueInfo } from './PropertyValueInfo'

/** Takes pairs of an attribute and its value. A third number is the highest value. */
export function parseIntsToProperties(rows: readonly (readonly number[])[]) {
  return rows.map(([id, value, maxValue]) => new PropertyValueInfo(id, value, maxValue))
}

/** Parses "id,value,maximum|…". Attributes without a value get 0. */
export function strSpiltToProperty(text?: string) {
  return parseIntsToProperties(strSplitToIntArrays(text))
}

/** Parses the same format, but leaves out attributes without a value. */
export function strSplitToPropertyValues(text?: string) {
  return parseIntsToProperties(strSplitToIntArrays(text).filter((row) => row.length > 1))
}

/**
 * Parses "template,count,strengthening level,stage,quality,stars,1 for displayed rolls|…". Only the template is
 * required.
 */
export function strSplitToItemInfos3(text?: string) {
  return strSplitToIntArrays(text).map(
    ([templateId = 0, count = 0, qhLevel = 0, equipStage = 0, quality = 0, starCount = 0, fakeRoll]) => {
      const isEquipFakeRollProperty = fakeRoll === 1
      return ItemInfo.of(templateId, { count, qhLevel, equipStage, quality, starCount, isEquipFakeRollProperty })
    },
  )
}
