/** Extra scripts of monster templates. */
export const SCRIPTTYPE = {
  /** The remains of a slain boss, which is named by the second number. */
  monster_is_dead_boss: 1,
} as const
