/** What a bar says: nothing, its percent, the value, or the value and its maximum. */
export const CaptionMode = { none: 0, percent: 1, value: 2, valueAndMaximum: 3 } as const
export type CaptionMode = (typeof CaptionMode)[keyof typeof CaptionMode]

/** 0 for a maximum of nothing. */
export const percentOf = (value: number, maximum: number) => (maximum > 0 ? (value / maximum) * 100 : 0)

/**
 * Near the given value that one is told, free of rounding; elsewhere what the bar shows on its way there. Where nothing
 * more can be gathered, no numbers are told.
 */
export function captionOf(mode: CaptionMode, percent: number, value: number, maximum: number) {
  if (mode === CaptionMode.none) return ''
  if (mode === CaptionMode.percent) return `${Math.floor(percent)}%`
  if (mode === CaptionMode.valueAndMaximum && !maximum) return ''
  const part = Math.floor((percent * maximum) / 100)
  const told = Math.abs(value - part) < maximum * 0.02 ? value : part
  return mode === CaptionMode.value ? String(told) : `${told}/${maximum}`
}
