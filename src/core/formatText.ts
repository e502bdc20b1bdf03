type Value = string | number

/**
 * Replaces {0}, {1} … with the values, which are passed one by one or as one array. Other braces stay as they are, and
 * so do braces inside a value.
 */
export function format(text: string, ...values: readonly Value[] | readonly [readonly Value[]]) {
  const all = Array.isArray(values[0]) ? values[0] : values
  return text.replace(/\{(\d+)\}/g, (place, index) => String(all[index] ?? place))
}
