import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import {
  LeagueFightersAnswer,
  LeagueFightersRequest,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueRoundRequest,
} from '../../src/net/war/warMessages'
import { visitOf } from '../copy/Visit'
import type { Realm } from '../Realm'
import { LeagueVisit } from './LeagueVisit'
import { leagueOf } from './leagueOf'
import { rankLeague } from './rankLeague'

const LIST_LENGTH = 50

/** Answers the requests of the guild league's windows. */
export function league(realm: Realm) {
  realm.on(LeagueRoundRequest, ({ role }) => {
    const visit = visitOf(role)
    if (visit instanceof LeagueVisit) visit.sendState()
  })
  // All types of ranking are the same, because there is only one server.
  realm.on(LeagueRankingRequest, (player, { type }) => {
    const clubs = rankLeague(realm).map(({ club, score }) => ({ clubID: club.clubId, name: club.name, score }))
    player.send(LeagueRankingAnswer, { type, clubs: clubs.slice(0, LIST_LENGTH) })
  })
  realm.on(LeagueFightersRequest, (player) => {
    const { role } = player
    const fighters = [...realm.roles.values()]
      .filter((role) => leagueOf(role).score > 0)
      .sort((a, b) => leagueOf(b).score - leagueOf(a).score)
    const rows = fighters.slice(0, LIST_LENGTH).map((fighter, i) => {
      const { roleName: name, touXian, career, careerLevel } = fighter
      return { rank: i + 1, name, touXian, career, careerLevel, score: leagueOf(fighter).score }
    })
    const rank = rows.findIndex((_, i) => fighters[i] === role) + 1 || UNLISTED
    player.send(LeagueFightersAnswer, { rows, self: { rank, score: leagueOf(role).score } })
  })
}
