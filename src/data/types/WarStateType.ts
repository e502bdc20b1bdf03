/** Whom a fighter may attack; other values name camps. */
export const WARSTATETYPE = {
  /** No players. */
  PEACE: 0,
  /** Nobody, and nobody may attack the fighter. */
  PROTECT: -1,
  /** Everybody. */
  ALL: -2,
} as const
