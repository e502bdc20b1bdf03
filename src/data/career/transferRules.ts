/** Ingots that lead to the next career level at once: the same for its window and for the practice server. */
export const TRANSFER_PRICE = 1000
