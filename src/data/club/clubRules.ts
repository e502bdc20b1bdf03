// Shared by the windows and the practice server

export const LONGEST_NOTICE = 100

/** Cups of wine that each member may drink at the guild's quiz, and the contribution for each cup. */
export const CUPS = 1
export const CUP_CONTRIBUTION = 1000
