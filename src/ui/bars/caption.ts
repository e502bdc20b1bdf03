/** The text on a bar. */
export const CaptionMode = { none: 0, percent: 1, value: 2, valueAndMaximum: 3 } as const
export type CaptionMode = (typeof CaptionMode)[keyof typeof CaptionMode]

/** Returns 0 if there is no maximum. */
export const percentOf = (value: number, maximum: number) => (maximum > 0 ? (value / maximum) * 100 : 0)

/**
 * Returns the text of a bar that shows `percent`. Close to `value` that is the exact value, free of rounding; otherwise
 * it is the share of the maximum that the bar shows. With `valueAndMaximum` and no maximum there is no text.
 */
export function captionOf(mode: CaptionMode, percent: number, value: number, maximum: number) {
  if (mode === CaptionMode.none) return ''
  if (mode === CaptionMode.percent) return `${Math.floor(percent)}%`
  if (mode === CaptionMode.valueAndMaximum && !maximum) return ''
  const part = Math.floor((percent * maximum) / 100)
  const shown = Math.abs(value - part) < maximum * 0.02 ? value : part
  return mode === CaptionMode.value ? String(shown) : `${shown}/${maximum}`
}
