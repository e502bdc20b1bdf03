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
 * Tables keep most lists in text fields. These kinds give such a field its lists and write them back as the same text.
 */

type Rows = readonly (readonly (number | string)[])[]

export const joinRows = (rows: Rows, rowSeparator = '|', fieldSeparator = ',') =>
  rows.map((row) => row.join(fieldSeparator)).join(rowSeparator)

/** A text field whose value is split from the text, and joined to it. */
export const textOf = <T, W = T>(split: (source: string) => T, join: (value: W) => string) =>
  kind<T, W>(
    text.least,
    (from) => split(text.read(from)),
    (to, value) => text.write(to, join(value)),
  )

/** "12": one whole number; an empty text is 0. */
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
/** "1,10|2,20": numbers by a number. */
export const intMap = textOf(
  (source): Record<number, number> => Object.fromEntries(strSplitToIntArrays(source)),
  (values: Readonly<Record<number, number>>) => joinRows(Object.entries(values)),
)
/** "a,b" */
export const texts = textsBy(',')
/** "a,b|c,d" */
export const textRows = textOf(strSplitToArrays, (rows: readonly (readonly string[])[]) => joinRows(rows))
/** "x,y|x,y"; an empty text is the one point 0, 0. */
export const points = textOf(strSplitToPoints, (values: readonly Point[]) => joinRows(values.map(({ x, y }) => [x, y])))

export function textsBy(separator: string) {
  return textOf(
    (source) => strSplitToList(source, separator),
    (values: readonly string[]) => values.join(separator),
  )
}

/** A text for the player, whose line breaks the file writes as a backslash and an n. */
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

/** "id,value,maximum|…"; what has no value is left out. */
export const propertyValues = textOf(strSplitToPropertyValues, joinProperties)
/** The same, but what has no value is kept with 0. */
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
/** Items to show, with their templates; so the item tables come earlier in the file. */
export const itemInfos = textOf(strSplitToItemInfos3, joinItems)
