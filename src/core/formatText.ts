type Value = string | number

/**
 * Puts the values, given one by one or as one list, in the places {0}, {1} … Everything else in braces stays, and so does
 * what a value itself says.
 */
export function format(text: string, ...values: readonly Value[] | readonly [readonly Value[]]) {
  const all = Array.isArray(values[0]) ? values[0] : values
  return text.replace(/\{(\d+)\}/g, (place, index) => String(all[index] ?? place))
}
