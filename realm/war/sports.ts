import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import {
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsLifeAnswer,
  SportsMatchRequest,
  SportsOpponentAnswer,
  SportsRankingAnswer,
  SportsRankingRequest,
  SportsScoresAnswer,
  SportsScoresRequest,
} from '../../src/net/war/warMessages'
import { visitOf } from '../copy/copies'
import { keepForToday } from '../daily/days'
import { anyNeighbour, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Milliseconds until there is an opponent, and of a fight. */
const MATCHING = 2000
const FIGHTING = 5000
const FIGHTS_A_DAY = 10
const PRIZE = 10
const SEEK = 1
// Rows that the windows show
const [LEADERS, ON_BOARD, IN_RANKING] = [3, 4, 50]

const standingOf = keepForRoles((role) => ({
  score: neighbourOf(role) ? role.level : 0,
  streak: 0,
  stopSeeking: () => {},
  isFighting: false,
}))
const todayOf = keepForToday(() => ({ fights: 0 }))
const lifeOf = ({ attributes: [, life = 0] }: Role) => life
/** What it brings to beat somebody. */
const worthOf = (role: Role) => PRIZE * (1 + standingOf(role).streak)

/** The sports battle: whoever beats somebody with a long streak gains most. */
export function sports(realm: Realm) {
  const rank = () =>
    [...realm.roles.values()]
      .map((role) => ({ role, score: standingOf(role).score }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .map(({ role, score }, i) => {
        const { roleName: name, career, careerLevel, touXian } = role
        return { role, rank: i + 1, name, career, careerLevel, touXian, score }
      })
  const ownPlaceOf = (role: Role, shown: number) => {
    const place = rank().findIndex((one) => one.role === role) + 1
    const selfRank = place >= 1 && place <= shown ? place : UNLISTED
    return { selfRank, selfScore: standingOf(role).score }
  }

  realm.on(SportsLeadersRequest, (player) => player.send(SportsLeadersAnswer, { leaders: rank().slice(0, LEADERS) }))
  realm.on(SportsRankingRequest, (player) => {
    player.send(SportsRankingAnswer, { rows: rank().slice(0, IN_RANKING), ...ownPlaceOf(player.role, IN_RANKING) })
  })
  realm.on(SportsScoresRequest, tellBoards)
  function tellBoards(player: Player) {
    const best = [...realm.roles.values()].sort((a, b) => worthOf(b) - worthOf(a)).slice(0, LEADERS)
    player.send(SportsScoresAnswer, { rows: rank().slice(0, ON_BOARD), ...ownPlaceOf(player.role, ON_BOARD) })
    player.send(SportsKillsAnswer, {
      rows: best.map((role) => {
        return { killStreak: standingOf(role).streak, name: role.roleName, score: worthOf(role), roleId: role.roleId }
      }),
      challenges: todayOf(player.role).fights,
    })
  }

  realm.on(SportsMatchRequest, (player, { type }) => {
    const standing = standingOf(player.role)
    standing.stopSeeking()
    if (type === SEEK) standing.stopSeeking = realm.after(MATCHING, () => fight(player, anyNeighbour(realm)?.role))
  })
  realm.on(SportsChallengeRequest, (player, { roleId }) => fight(player, realm.roles.get(roleId)))

  /** Only on the field, one at a time, and not more often than allowed. */
  function fight(player: Player, opponent: Role | undefined) {
    const { role } = player
    const today = todayOf(role)
    const standing = standingOf(role)
    standing.stopSeeking()
    const isFree = visitOf(role)?.copy.id === COPYTYPE.WARSPORTS_ID && !standing.isFighting
    if (!opponent || opponent === role || !isFree || today.fights >= FIGHTS_A_DAY) return tellBoards(player)
    standing.isFighting = true
    today.fights++
    const sex = CAREERSEXTYPE.getSexValue(opponent.career)
    player.send(SportsOpponentAnswer, { value: 0, name: opponent.roleName, level: opponent.level, sex })
    const [hp, otherHp] = [lifeOf(role), lifeOf(opponent)]
    player.send(SportsLifeAnswer, { hp, totalHp: hp, otherHp, otherTotalHp: otherHp })
    realm.after(FIGHTING, () => end(player, opponent))
  }
  function end(player: Player, opponent: Role) {
    const isWin = realm.random() < 0.5
    const [winner, loser] = isWin ? [player.role, opponent] : [opponent, player.role]
    standingOf(winner).score += worthOf(loser)
    standingOf(winner).streak++
    standingOf(loser).streak = 0
    standingOf(player.role).isFighting = false
    tellBoards(player)
  }
}
