import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'

/** Points for a won round. */
export const ROUND_SCORE = 100
/** For each round that a neighbour is said to have won. */
const LEVELS_PER_ROUND = 50

/** What a role has achieved in the guild league today. */
export const leagueOf = keepForToday((role) => {
  // Neighbours who had no guild could not take part, so they bring no points into a player's guild.
  const isVeteran = neighbourOf(role)?.person.club !== undefined
  const score = isVeteran ? ROUND_SCORE * Math.floor(role.level / LEVELS_PER_ROUND) : 0
  /** The parts of `score`, by the id of the guild for which they were won. */
  const clubScores = new Map([[role.club.clubId, score]])
  return { rounds: 0, wins: 0, streak: 0, longestStreak: 0, kills: 0, score, clubScores, bangGong: 0, exp: 0 }
})
