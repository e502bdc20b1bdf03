import { kind, text } from '../../core/kinds'
import {
  strSplitToArrays,
  strSplitToIntArrays,
  strSplitToInts,
  strSplitToList,
  strSplitToPoints,
} from '../../core/utils/splitText'
import type { Point } from '../../platform/engine/EngineNode'
import { strSpiltToProperty, strSplitToItemInfos3, strSplitToPropertyValues } from '../items/splitItems'

/*
 * Tables store most lists in text fields. These kinds split such a text into a list, and join the list to the same text
 * again.
 */

type Rows = readonly (readonly (number | string)[])[]

export const joinRows = (rows: Rows, rowSeparator = '|', fieldSeparator = ',') =>
  rows.map((row) => row.join(fieldSeparator)).join(rowSeparator)

/** A text field with a function that parses the text and one that writes it. */
export const textOf = <T, W = T>(split: (source: string) => T, join: (value: W) => string) =>
  kind<T, W>(
    text.least,
    (from) => split(text.read(from)),
    (to, value) => text.write(to, join(value)),
  )

/** "12": one whole number. An empty text is 0. */
export const intText = textOf(
  (source) => Number.parseInt(source, 10) || 0,
  (value: number) => String(value),
)
/** "1,2,3" */
export const ints = textOf(
  (source) => strSplitToInts(source, ','),
  (values: readonly number[]) => values.join(),
)
/** "1,2|3,4" */
export const intRows = textOf(strSplitToIntArrays, (rows: readonly (readonly number[])[]) => joinRows(rows))
/** "1,10|2,20": pairs of key and value. */
export const intMap = textOf(
  (source): Record<number, number> => Object.fromEntries(strSplitToIntArrays(source)),
  (values: Readonly<Record<number, number>>) => joinRows(Object.entries(values)),
)
/** "a,b" */
export const texts = textsBy(',')
/** "a,b|c,d" */
export const textRows = textOf(strSplitToArrays, (rows: readonly (readonly string[])[]) => joinRows(rows))
/** "x,y|x,y". An empty text is a single point at 0, 0. */
export const points = textOf(strSplitToPoints, (values: readonly Point[]) => joinRows(values.map(({ x, y }) => [x, y])))

export function textsBy(separator: string) {
  return textOf(
    (source) => strSplitToList(source, separator),
    (values: readonly string[]) => values.join(separator),
  )
}

/** A text for players. The file stores line breaks as "\n". */
export const lines = textOf(
  (source) => source.replaceAll('\\n', '\n'),
  (value: string) => value.replaceAll('\n', '\\n'),
)

export interface WrittenProperty {
  id: number
  value: number
  maxValue?: number
}
export const joinProperties = (values: readonly WrittenProperty[]) =>
  joinRows(values.map(({ id, value, maxValue }) => (maxValue ? [id, value, maxValue] : [id, value])))

/** "id,value,maximum|…". Entries without a value are dropped. */
export const propertyValues = textOf(strSplitToPropertyValues, joinProperties)
/** Like `propertyValues`, but entries without a value are kept with 0. */
export const propertyEntries = textOf(strSpiltToProperty, joinProperties)

export interface WrittenItem {
  templateId: number
  count: number
  qhLevel?: number
  equipStage?: number
  quality?: number
  starCount?: number
  isEquipFakeRollProperty?: boolean
}
export const joinItems = (items: readonly WrittenItem[]) =>
  joinRows(
    items.map((item) => [
      item.templateId,
      item.count,
      item.qhLevel ?? 0,
      item.equipStage ?? 0,
      item.quality ?? 0,
      item.starCount ?? 0,
      item.isEquipFakeRollProperty ? 1 : 0,
    ]),
  )
/** Items with their templates. The item tables must come earlier in the file. */
export const itemInfos = textOf(strSplitToItemInfos3, joinItems)
