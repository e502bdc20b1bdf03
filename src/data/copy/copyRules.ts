import { MONEYTYPE } from '../types/MoneyType'

// The same for windows and for the practice server

/** For a dungeon that is won fast. */
export const MOST_STARS = 3

/** So many free entries a day mean that there is no limit. */
export const UNLIMITED = 999
/** Of the tower with the dragon patterns. */
export const STAGES_OF_CHAPTER = 8
/** The spirits of the baptism are numbered from here on by their colours, 1 to 4. */
export const SPIRITS = 711001

/** What pays for a sweep. */
export const SWEEP_TICKET = 185007
export const SWEEP_PRICE = 3

// Inspirations make the own role stronger for the rest of a visit to the experience dungeon

export const MOST_INSPIRATIONS = 10
/** Percent that each adds to the damage. */
export const INSPIRATION_GAIN = 10
/** What pays, as the request numbers it: the row of the cost table, the money, and how many can be had for it. */
export const inspirationPayments = [
  { cost: 30, money: MONEYTYPE.tongBi, most: 5 },
  { cost: 31, money: MONEYTYPE.bybFirst, most: MOST_INSPIRATIONS },
] as const
