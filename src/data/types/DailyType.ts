/** Daily activities with special rules. */
export const DAILYTYPE = {
  tasks: 1,
  arena: 3,
  escort: 7,
  boss: 9,
  clubTasks: 11,
  /** Training at the best place for the role's level. */
  offline: 12,
} as const
