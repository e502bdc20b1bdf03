/** Of the guild league, a day. */
export const LEAGUE_ROUNDS = 6
