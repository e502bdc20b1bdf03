import { clubsByPower } from '../club/Club'
import type { Realm } from '../Realm'

/** Returns the guilds, best first. */
export const rankLeague = (realm: Realm) =>
  clubsByPower(realm)
    .map((club) => ({ club, score: club.leagueScore }))
    .sort((a, b) => b.score - a.score)
