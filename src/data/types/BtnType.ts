/** Looks of `NxImageSelectButton`; only `TAB0` has one of its own. */
export const BTNTYPE = {
  BTN0: 0,
  BTN1: 1,
  TAB0: 100,
  TAB1: 101,
} as const
