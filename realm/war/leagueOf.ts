import { sumOf } from '../../src/core/utils/lists'
import type { Club } from '../club/Club'
import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'

/** Points for a won round. */
export const ROUND_SCORE = 100
/** For each round that a neighbour is said to have won. */
const LEVELS_PER_ROUND = 50

/** What a role has achieved in the guild league today. */
export const leagueOf = keepForToday((role) => {
  const score = earlierScoreOf(role)
  return { rounds: 0, wins: 0, streak: 0, longestStreak: 0, kills: 0, score, bangGong: 0, exp: 0 }
})
/** What a guild has achieved today. It keeps the points of members who leave it. */
export const clubLeagueOf = keepForToday((club: Club) => ({ score: sumOf(club.members, earlierScoreOf) }))

/** Returns the points with which a neighbour begins the day. Those who had no guild could not take part. */
function earlierScoreOf(role: Role) {
  const isVeteran = neighbourOf(role)?.person.club !== undefined
  return isVeteran ? ROUND_SCORE * Math.floor(role.level / LEVELS_PER_ROUND) : 0
}
