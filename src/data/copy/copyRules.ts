import { MONEYTYPE } from '../types/MoneyType'

// Shared by the windows and the practice server

/** For a dungeon that is finished quickly. */
export const MAX_STARS = 3

/** Percent. The share of its awards that the trial gives, by the number of lost stars. */
export const TRIAL_SHARES = [140, 100, 70, 50] as const

/** This many free entries a day mean that there is no limit. */
export const UNLIMITED = 999
/** Missions in a chapter of the dragon-pattern dungeon. */
export const STAGES_OF_CHAPTER = 8
/** The base of the monster ids in the refining dungeon, to which a spirit's color (1 to 4) is added. */
export const SPIRITS = 711001

/** The item that pays for a sweep. */
export const SWEEP_TICKET = 185007
export const SWEEP_PRICE = 3

// Inspirations make the own role stronger until it leaves the experience dungeon

export const MAX_INSPIRATIONS = 10
/** Additional damage for each inspiration, in percent. */
export const INSPIRATION_GAIN = 10
/**
 * Means of payment, in the order in which requests number them: id in the cost table, kind of money, and maximum
 * number.
 */
export const inspirationPayments = [
  { cost: 30, money: MONEYTYPE.tongBi, most: 5 },
  { cost: 31, money: MONEYTYPE.bybFirst, most: MAX_INSPIRATIONS },
] as const
