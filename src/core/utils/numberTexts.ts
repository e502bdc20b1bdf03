import { app } from '../app'

const WAN = 10_000
const YI = 100_000_000

/** Cuts off further decimals without rounding: 3.149 with two decimals is 3.14. */
export function formatDot(value: number, decimals: number) {
  const text = String(value)
  const point = text.indexOf('.')
  if (point < 0) return value
  // The text of smaller numbers ends in an exponent, which must not be cut off.
  return Math.abs(value) < 1e-6 ? 0 : Number(text.slice(0, point + 1 + decimals))
}

/** 9999, 1.23万, 4.5亿 */
export function getDotValue(value: number, decimals = 2) {
  if (value < WAN) return String(value)
  return value < YI ? `${formatDot(value / WAN, decimals)}万` : `${formatDot(value / YI, decimals)}亿`
}

/** 10000, 1.0001万. Keeps all decimals. */
export function getWholeValue(value: number) {
  if (value > YI) return `${value / YI}亿`
  return value > WAN ? `${value / WAN}万` : String(value)
}

/** 9999, 1万, 4亿 */
export function getIntWithUnit(value: number) {
  if (value < WAN) return String(value)
  return value < YI ? `${Math.floor(value / WAN)}万` : `${Math.floor(value / YI)}亿`
}

/** 9999, 1万. With a precision of 1 also 1.2万. */
export function formatNumToWan(value: number, precision = 0) {
  if (value < WAN) return String(value)
  const thousands = precision === 1 ? Math.floor(value / 1000) % 10 : 0
  return app.languagePack.getText('common.gridTips1', Math.floor(value / WAN) + (thousands ? `.${thousands}` : ''))
}

/** Formats hundredths of a percent, rounded up to one decimal: 1234 is 12.4%. */
export function parsePercent(rate: number) {
  return `${(Math.ceil(rate / 10) / 10).toFixed(1)}%`
}

/** The spaces that pad a number to `digits` + 1 characters. Part of the agreed interface, not called yet. */
export function getPadSpaces(value: number, digits: number) {
  let spaces = ''
  for (let i = digits; i > 0 && value < 10 ** i; i--) spaces += ' '
  return spaces
}
