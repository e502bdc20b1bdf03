// Signing in. Shared by its page and the practice server

export const WEEK = 7
/** Replaces the day for the gift of the full week. */
export const FULL_WEEK = 8
/** Id in the cost table of the price for a missed day, in ingots. */
export const MISSED_DAY = 213
