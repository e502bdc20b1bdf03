/** Id in the cost table of the minimum level of players who can get a friend request. */
export const LEVEL_LIMIT = 137
