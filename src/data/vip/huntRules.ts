// Treasure hunts. Shared by their window, the practice server and the script that builds their table

/** Kinds of requests for equipment. */
export const HuntOrder = { ownFinds: 0, draw: 1 } as const

/** Ids in the cost table of the number of tokens, by number of draws at once. Sorted by count. */
export const equipmentDraws = [
  { count: 1, costId: 219 },
  { count: 10, costId: 220 },
  { count: 50, costId: 221 },
] as const
export const patternDraws = [
  { count: 1, costId: 222 },
  { count: 10, costId: 223 },
] as const

/** Type of the rank awards that show possible finds of the hunt for equipment. */
export const SHOWCASE = 202

/** Maximum number of records in the list of finds. */
export const MAX_RECORDS = 30
