/** In the cost table: the lowest level of somebody who may be asked to be a friend. */
export const LEVEL_LIMIT = 137
