// Shared by the windows and the practice server

/** Limits for the price of an offer, in ingots. */
export const LOWEST_PRICE = 2
export const HIGHEST_PRICE = 99_999

/** Returns the seller's tax, in percent of the price. */
export const taxPercent = (vipLevel: number) => (vipLevel > 0 ? 10 : 20)

/** Minimum VIP level for setting a password. */
export const PASSWORD_VIP = 4
/** Whether an offer has a password. */
export const PasswordKind = { with: 1, without: 2 } as const

/** The player's role in a trade. */
export const TradePart = { bought: 1, sold: 2 } as const
/** Whether an answer adds to the found goods or replaces them. */
export const FoundMode = { added: 0, replaced: 1 } as const
