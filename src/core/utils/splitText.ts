import type { Point } from '../../platform/engine/EngineNode'

/*
 * Tables and server messages store lists as text. Fields that do not start with a number become NaN, which equals no id
 * and exceeds no limit.
 */

const toInt = (field: string) => Number.parseInt(field, 10)

export function strSplitToList(text = '', separator = ',') {
  return text ? text.split(separator) : []
}

/** Without a separator, returns only the number at the start of the text. */
export function strSplitToInts(text = '', separator?: string) {
  return (separator === undefined && text ? [text] : strSplitToList(text, separator)).map(toInt)
}

export function strSplitToArrays(text = '', rowSeparator = '|', fieldSeparator = ',') {
  return strSplitToList(text, rowSeparator).map((row) => row.split(fieldSeparator))
}

export function strSplitToIntArrays(text = '', rowSeparator = '|', fieldSeparator = ',') {
  return strSplitToArrays(text, rowSeparator, fieldSeparator).map((row) => row.map(toInt))
}

/** An empty text gives the single point 0, 0. */
export function strSplitToPoints(text = ''): Point[] {
  return strSplitToIntArrays(text || '0,0').map(([x = 0, y = 0]) => ({ x, y }))
}
