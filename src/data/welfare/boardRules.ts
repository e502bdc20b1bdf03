// The secret realm. Shared by its window, the practice server and the script that builds its table

/** Kinds of squares. */
export const Square = { items: 1, scrolls: 2, onward: 3 } as const
/** This many squares forward means to the end of the board, however far that is. */
export const TO_THE_END = 4

/** Per board. */
export const FREE_THROWS = 3
/** In ingots. */
export const THROW_PRICE = 25
export const RESET_PRICE = 50
export const RESETS_A_DAY = 2
