// The secret realm: the same for its window, for the practice server and for the builder of its table

/** What lies on a square. */
export const Square = { items: 1, scrolls: 2, onward: 3 } as const
/** So many squares onward lead to the end, however far that is. */
export const TO_THE_END = 4

/** On each board. */
export const FREE_THROWS = 3
/** Ingots. */
export const THROW_PRICE = 25
export const RESET_PRICE = 50
export const RESETS_A_DAY = 2
