// Gifts for all players. Shared by their windows and the practice server

/** In the order of the popup. */
export const welcomeGift = [
  { templateId: 181_201, count: 1 },
  { templateId: 100_008, count: 68 },
  { templateId: 100_003, count: 200_000 },
] as const

/** Type of the rank award for owning all expansion packs. */
export const EXPANSION = 24
/** Type of the activity rewards for the seven-day investment. */
export const INVESTMENT = 1
