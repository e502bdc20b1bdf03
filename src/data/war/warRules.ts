import { COPYTYPE } from '../types/CopyType'
// The same for windows and for the practice server

/** Sports battles of a day that bring experience and chivalry. Whoever fights on does it for the score alone. */
export const PAID_FIGHTS = 10
/** Battles of two against two. */
export const PAIR_BATTLES_A_DAY = 5
/** What they fight for, and the score that wins at once: a point for each second that somebody holds it. */
export const ALTAR = 800012
export const WINNING_SCORE = 100
/** Of the sword pavilion. */
export const TOP_LAYER = 5
/** The type of the pavilion's awards for bravery. */
export const BRAVERY_AWARDS = COPYTYPE.WARJIANGE_ID * 100 + 1
/** Whose guilds a ranking of the league holds. */
export const LeagueRanking = { ownServer: 0, allServers: 1 } as const
