// The lucky draw. Shared by its window, the practice server and the script that builds its table

/** Kinds of requests. */
export const LuckyDrawOrder = { state: 0, draw: 1, claim: 2 } as const

/** Prices in ingots, for one or several draws at once. */
export const drawOrders = [
  { draws: 1, price: 30 },
  { draws: 10, price: 270 },
] as const

// Types in the table of rank awards
export const DRAW_BOXES = 200
export const DRAW_PRIZES = 201

/** The icon that counts down to the end of the draw. */
export const DRAW_ICON = 40
