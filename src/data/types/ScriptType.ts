/** Extra scripts of monster templates. */
export const SCRIPTTYPE = {
  /** The remains of a dead boss. The second number is the id of the boss. */
  monster_is_dead_boss: 1,
} as const
