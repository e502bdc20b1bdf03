// The lucky draw: the same for its window, for the practice server and for the builder of its table

/** What a request asks for. */
export const LuckyDrawOrder = { state: 0, draw: 1, claim: 2 } as const

/** What draws cost in ingots, once or several at a time. */
export const drawOrders = [
  { draws: 1, price: 30 },
  { draws: 10, price: 270 },
] as const

// Types of rank awards
export const DRAW_BOXES = 200
export const DRAW_PRIZES = 201

/** The icon that counts down to its end. */
export const DRAW_ICON = 40
