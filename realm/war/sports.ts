import { SECONDS } from '../../src/core/utils/times'
import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import { PAID_FIGHTS } from '../../src/data/war/warRules'
import {
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsLifeAnswer,
  SportsMatch,
  SportsMatchRequest,
  SportsOpponentAnswer,
  SportsRankingAnswer,
  SportsRankingRequest,
  SportsScoresAnswer,
  SportsScoresRequest,
} from '../../src/net/war/warMessages'
import { refuse } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { everyDay, keepForToday } from '../daily/days'
import { isBlocked } from '../friend/friends'
import { isPestering, TOO_SOON } from '../friend/pestering'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { payWhenBack } from '../player/payWhenBack'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { Fame, honour, titleItem } from '../title/honour'
import { Duel } from './Duel'
import { payVictory, tellResult } from './results'
import { bring, rivalsOf } from './rivals'
import { SportsVisit } from './SportsVisit'

/** Milliseconds: until an opponent is found, and from the end of a fight until both return to the camp. */
const MATCHING = 2000
const RETURN = 3000
const PRIZE = 10
/** Extra points for each earlier victory in a row, and the most victories that count. */
const [MOMENTUM, MOST_MOMENTUM] = [2, 10]
// Rows in the windows
const [LEADERS, ON_BOARD, IN_RANKING] = [3, 4, 50]

const standingOf = keepForRoles((role) => ({
  score: neighbourOf(role) ? role.level : 0,
  streak: 0,
  isFighting: false,
}))
const todayOf = keepForToday(() => ({ fights: 0, hasFought: false }))
/** Returns the points for beating this role. */
const worthOf = (role: Role) => PRIZE * (1 + standingOf(role).streak)

/** The sports battle. Victories in a row give more and more points, and ending another player's row gives the most. */
export function sports(realm: Realm) {
  /** Players who are looking for an opponent, with a function that stops the search. */
  const seekers = new Map<Role, () => void>()

  const rank = () =>
    [...realm.roles.values()]
      .map((role) => ({ role, score: standingOf(role).score }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .map(({ role, score }, i) => {
        const { roleName: name, career, careerLevel, touXian } = role
        return { role, rank: i + 1, name, career, careerLevel, touXian, score }
      })
  const { activityRankAwardTemplateList, activityTimeTemplateList, dropBagTemplateList } = realm.templates
  /** Mails the rewards for the final places to everyone who has fought today. */
  const payPlaces = () => {
    const awards = activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WARSPORTS_ID) ?? []
    for (const { role, rank: place } of rank()) {
      const award = awards.find(({ condition }) => condition >= place)
      if (!award || !todayOf(role).hasFought) continue
      const items = dropBagTemplateList.getLstBySex(award.dropBagId, role.career)
      const titles = Fame.sports.slice(place - 1, place).map(titleItem)
      honour(role, '武林争锋', `少侠位列武林争锋第${place}名，请收下奖励。`, [...items, ...titles])
    }
  }
  const { endTime = 0 } = activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.WAR_SPORT) ?? {}
  everyDay(realm, payPlaces, endTime / SECONDS.hour)

  /** Players without points are ranked below all others. */
  const ownPlaceOf = (role: Role, shown: number) => {
    const ranking = rank()
    const place = ranking.findIndex((one) => one.role === role) + 1 || ranking.length + 1
    const selfRank = place <= shown ? place : UNLISTED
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
    const { role } = player
    stopSeeking(role)
    if (type === SportsMatch.start) seek(player)
  })
  /** Keeps looking until there is an opponent. The player sees that the search continues. */
  function seek(player: Player) {
    const { role } = player
    const meet = () => {
      const opponent = [...seekers.keys()].find((one) => one !== role) ?? rivalsOf(role)[0]
      if (opponent) fight(player, opponent)
      else seek(player)
    }
    seekers.set(role, realm.after(MATCHING, meet))
  }
  realm.onEnter((player) => player.onLeave(() => stopSeeking(player.role)))
  function stopSeeking(role: Role) {
    seekers.get(role)?.()
    seekers.delete(role)
  }
  realm.on(SportsChallengeRequest, (player, { roleId }) => fight(player, realm.roles.get(roleId)))

  /** Starts a duel. Players must be in the camp and not fighting. */
  function fight(player: Player, opponent: Role | undefined) {
    const { role } = player
    stopSeeking(role)
    const visit = visitOf(role)
    const isReady = visit instanceof SportsVisit && !standingOf(role).isFighting
    if (!isReady || !opponent || opponent === role) return tellBoards(player)
    if (neighbourOf(opponent) && !visitOf(opponent)) bring(visit, opponent, role, 1)
    const isThere = visitOf(opponent) instanceof SportsVisit && isPresent(opponent)
    if (!isThere || standingOf(opponent).isFighting) {
      refuse(player, isThere ? '对方正在比武' : '对方不在场')
      return tellBoards(player)
    }
    // Players who are looking for an opponent accept any challenge. A blocked challenger gets the usual message.
    const isUnwelcome = () => isBlocked(opponent, role) || isPestering(role, opponent, 'duel')
    if (!seekers.has(opponent) && isUnwelcome()) return refuse(player, TOO_SOON)
    stopSeeking(opponent)
    for (const one of [role, opponent]) {
      todayOf(one).fights++
      standingOf(one).isFighting = true
    }
    new Duel(visit.copy.mapId, [role, opponent], end)
    introduce(role, opponent)
    introduce(opponent, role)
  }
  function introduce(role: Role, other: Role) {
    const { hp, maxHp: totalHp } = sceneRoleOf(role)
    const { hp: otherHp, maxHp: otherTotalHp } = sceneRoleOf(other)
    const { roleName: name, level, career } = other
    role.player?.send(SportsOpponentAnswer, { value: 0, name, level, sex: CAREERSEXTYPE.getSexValue(career) })
    role.player?.send(SportsLifeAnswer, { hp, totalHp, otherHp, otherTotalHp })
  }

  function end(winner: Role, loser: Role) {
    const score = worthOf(loser) + MOMENTUM * Math.min(standingOf(winner).streak, MOST_MOMENTUM)
    standingOf(winner).score += score
    standingOf(winner).streak++
    standingOf(loser).streak = 0
    for (const role of [winner, loser]) todayOf(role).hasFought = true
    tellEnd(winner, loser, score)
    tellEnd(loser, winner)
    realm.after(RETURN, () => {
      for (const role of [winner, loser]) {
        const visit = visitOf(role)
        standingOf(role).isFighting = false
        if (visit instanceof SportsVisit) visit.comeBack(role)
      }
    })
  }
  /** Shows the result. Only the winner has a score. */
  function tellEnd(role: Role, { roleName: otherName }: Role, value1 = 0) {
    if (neighbourOf(role)) return
    const value4 = todayOf(role).fights
    const isPaid = value1 > 0 && value4 <= PAID_FIGHTS
    payWhenBack(role, (player) => {
      const { exp: value2, chivalry: value3 } = isPaid ? payVictory(player) : { exp: 0, chivalry: 0 }
      tellResult(player, COPYTYPE.WARSPORTS_ID, value1 > 0, { value1, value2, value3, value4, otherName })
      tellBoards(player)
    })
  }
}
