import {
  SportsChallengeRequest,
  SportsLeadersRequest,
  SportsMatch,
  SportsMatchRequest,
  SportsRankingRequest,
  SportsScoresRequest,
} from '../../src/net/war/warMessages'
import type { Realm } from '../Realm'
import { SportsBattle } from './SportsBattle'

/** Answers the requests of the sports battle's windows. */
export function sports(realm: Realm) {
  const battle = new SportsBattle(realm)
  const { ranking } = battle

  realm.on(SportsLeadersRequest, (player) => ranking.sendLeaders(player))
  realm.on(SportsRankingRequest, (player) => ranking.sendRanking(player))
  realm.on(SportsScoresRequest, (player) => ranking.sendBoards(player))

  realm.on(SportsMatchRequest, (player, { type }) => {
    if (type === SportsMatch.start) battle.seek(player)
    else battle.stopSeeking(player.role)
  })
  realm.on(SportsChallengeRequest, (player, { roleId }) => battle.challenge(player, realm.roles.get(roleId)))
  realm.onEnter((player) => player.onLeave(() => battle.stopSeeking(player.role)))
}
