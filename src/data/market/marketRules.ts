// The same for windows and for the practice server

/** Ingots that sellers may ask for. */
export const LOWEST_PRICE = 2
export const HIGHEST_PRICE = 99_999
