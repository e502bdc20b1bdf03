import { strSplitToIntArrays } from '../../core/utils/splitText'
import { ItemInfo } from './ItemInfo'
import { PropertyValueInfo } from './PropertyValueInfo'

/** Pairs of an attribute and its value; a third number is the highest value. */
export function parseIntsToProperties(rows: readonly (readonly number[])[]) {
  return rows.map(([id, value, maxValue]) => new PropertyValueInfo(id, value, maxValue))
}

/** "id,value,maximum|…"; what has no value is kept with 0. */
export function strSpiltToProperty(text?: string) {
  return parseIntsToProperties(strSplitToIntArrays(text))
}

/** The same, but what has no value is left out. */
export function strSplitToPropertyValues(text?: string) {
  return parseIntsToProperties(strSplitToIntArrays(text).filter((row) => row.length > 1))
}

/** "template,count,strengthening level,stage,quality,stars,1 for shown rolls|…"; all but the template may be missing. */
export function strSplitToItemInfos3(text?: string) {
  return strSplitToIntArrays(text).map(
    ([templateId = 0, count = 0, qhLevel = 0, equipStage = 0, quality = 0, starCount = 0, fakeRoll]) => {
      const isEquipFakeRollProperty = fakeRoll === 1
      return ItemInfo.of(templateId, { count, qhLevel, equipStage, quality, starCount, isEquipFakeRollProperty })
    },
  )
}
