/** Whom a role can attack. Other values are the numbers of camps. */
export const WARSTATETYPE = {
  /** No players. */
  PEACE: 0,
  /** Nobody. The role cannot be attacked either. */
  PROTECT: -1,
  /** Everybody. */
  ALL: -2,
} as const
