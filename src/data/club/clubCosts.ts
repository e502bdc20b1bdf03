// Rows of the cost table

/** For a new guild: in ingots, or in copper. */
export const FOUNDING_COST = 176
/** For a new notice: how many a day are free, and the price of another one. */
export const NOTICE_COST = 148
