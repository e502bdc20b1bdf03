// Signing in: the same for its page and for the practice server

export const WEEK = 7
/** Stands among the days for the gift of the full week. */
export const FULL_WEEK = 8
/** Row of the cost table: ingots for a missed day. */
export const MISSED_DAY = 213
