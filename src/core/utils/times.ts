/** Milliseconds. */
export const SECOND = 1000
// Seconds
export const HOUR = 3600
export const DAY = 24 * HOUR
