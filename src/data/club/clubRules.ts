// Shared by the windows and the practice server

export const LONGEST_NOTICE = 100

/** Cups of wine that each member may drink at the guild's quiz. */
export const CUPS = 1
/** The contribution for each cup. */
export const CUP_CONTRIBUTION = 1000
