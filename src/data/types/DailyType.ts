/** Things to do every day that differ from the others. */
export const DAILYTYPE = {
  tasks: 1,
  arena: 3,
  escort: 7,
  boss: 9,
  clubTasks: 11,
  /** Training where the role's level fights best. */
  offline: 12,
} as const
