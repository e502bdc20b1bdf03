// Ids in the cost table

/** Price of a new guild, in ingots or in copper. */
export const FOUNDING_COST = 176
/** Free changes of the notice per day, and the price of another change. */
export const NOTICE_COST = 148
