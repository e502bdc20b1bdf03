/** What the main screen is for: it decides which icons show. */
export const MainView = {
  /** Before the first map. */
  none: -1,
  /** Out in the world. */
  field: 1,
  /** A fight between two players. */
  personalFight: 2,
  /** A dungeon, or the land of a boss. */
  dungeon: 3,
  /** Nothing shows there, not even windows. */
  arena: 4,
} as const
export type MainView = (typeof MainView)[keyof typeof MainView]
