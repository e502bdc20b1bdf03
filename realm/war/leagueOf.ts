import { sumOf } from '../../src/core/utils/lists'
import { clubsByPower } from '../club/Club'
import { keepForToday } from '../daily/days'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'

/** What a role has achieved in the guild league today. */
export const leagueOf = keepForToday((role) => {
  const score = neighbourOf(role) ? role.level * 10 : 0
  return { rounds: 0, wins: 0, streak: 0, longestStreak: 0, kills: 0, score, bangGong: 0, exp: 0 }
})

/** Returns the guilds, best first. */
export const rankLeague = (realm: Realm) =>
  clubsByPower(realm)
    .map((club) => ({ club, score: sumOf(club.members, (member) => leagueOf(member).score) }))
    .sort((a, b) => b.score - a.score)
