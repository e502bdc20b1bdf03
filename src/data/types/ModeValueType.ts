/** The opacity of the overlay under a panel, which darkens the screen and catches touches beside the panel. */
export const MODEVALUETYPE = {
  /** No overlay. The next panel below decides. */
  none: -1,
  zero: 0,
  default: 200,
  black: 255,
} as const
