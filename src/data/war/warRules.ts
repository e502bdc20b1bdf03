import { COPYTYPE } from '../types/CopyType'
// Shared by the windows and the practice server

/** Sports battles a day that bring experience and chivalry. Further battles only count for the score. */
export const PAID_FIGHTS = 10
/** Battles of two against two. */
export const PAIR_BATTLES_A_DAY = 5
/** The altar in battles of two against two. Holding it brings a point per second, and this score wins at once. */
export const ALTAR = 800012
export const WINNING_SCORE = 100
/** Highest layer of the sword pavilion. */
export const TOP_LAYER = 5
/** Type of the pavilion's awards for bravery. */
export const BRAVERY_AWARDS = COPYTYPE.WARJIANGE_ID * 100 + 1
/** The two rankings of the league. */
export const LeagueRanking = { ownServer: 0, allServers: 1 } as const
