// The hunts: the same for their window, for the practice server and for the builder of their table

/** What a request for equipment asks for. */
export const HuntOrder = { ownFinds: 0, draw: 1 } as const

/** The row of the cost table with the tokens for so many draws at once, the fewest first. */
export const equipmentDraws = [
  { count: 1, costId: 219 },
  { count: 10, costId: 220 },
  { count: 50, costId: 221 },
] as const
export const patternDraws = [
  { count: 1, costId: 222 },
  { count: 10, costId: 223 },
] as const

/** Rank awards of this type show what the hunt for equipment can bring. */
export const SHOWCASE = 202

/** Finds that are told of. */
export const MOST_RECORDS = 30
