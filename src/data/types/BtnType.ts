/** The styles of `NxImageSelectButton`. Only `TAB0` looks different from the others. */
export const BTNTYPE = {
  BTN0: 0,
  BTN1: 1,
  TAB0: 100,
  TAB1: 101,
} as const
