/** How dark the screen gets under a panel: the opacity of the board that catches the touches beside it. */
export const MODEVALUETYPE = {
  /** No board; the next panel below is asked. */
  none: -1,
  zero: 0,
  default: 200,
  black: 255,
} as const
