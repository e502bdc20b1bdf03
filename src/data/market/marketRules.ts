// The same for windows and for the practice server

/** Ingots that sellers may ask for. */
export const LOWEST_PRICE = 2
export const HIGHEST_PRICE = 99_999

/** Percent of the price that a seller pays. */
export const taxPercent = (vipLevel: number) => (vipLevel > 0 ? 10 : 20)

/** The VIP level from which on sellers can set a password. */
export const PASSWORD_VIP = 4
/** How a listing tells whether it has one. */
export const PasswordKind = { with: 1, without: 2 } as const

/** The player's part in a trade. */
export const TradePart = { bought: 1, sold: 2 } as const
/** What the goods of an answer do with those that were found before. */
export const FoundMode = { added: 0, replaced: 1 } as const
