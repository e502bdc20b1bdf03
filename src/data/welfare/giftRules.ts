// Gifts for everybody: the same for their windows and for the practice server

/** In the order in which the popup shows them. */
export const welcomeGift = [
  { templateId: 181_201, count: 1 },
  { templateId: 100_008, count: 68 },
  { templateId: 100_003, count: 200_000 },
] as const

/** Type of the rank award for having all expansion packs. */
export const EXPANSION = 24
/** Type of the activity rewards that come back for the seven-day investment. */
export const INVESTMENT = 1
