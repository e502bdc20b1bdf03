/** The kind of place that the main screen is for. It decides which icons are shown. */
export const MainView = {
  /** Before the first map. */
  none: -1,
  /** Out in the world. */
  field: 1,
  /** A fight between two players. */
  personalFight: 2,
  /** A dungeon, or the map of a boss. */
  dungeon: 3,
  /** Shows nothing, not even windows. */
  arena: 4,
} as const
export type MainView = (typeof MainView)[keyof typeof MainView]
