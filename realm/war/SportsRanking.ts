import { MS } from '../../src/core/utils/times'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { UNLISTED } from '../../src/data/war/WarSportsInfo'
import {
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsRankingAnswer,
  SportsScoresAnswer,
} from '../../src/net/war/warMessages'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const { WAR_SPORT } = TIMINGACTIVITYTPYE
const PRIZE = 10
/** Extra points for each earlier victory in a row. */
const MOMENTUM = 2
/** The most victories in a row that bring extra points. */
const MAX_MOMENTUM = 10
/** The most victories over the same player that bring points. Otherwise two accounts could collect any number. */
const MAX_VICTORIES = 20
// Rows in the windows
const LEADER_ROWS = 3
const SCORE_ROWS = 4
const RANKING_ROWS = 50
/** The highest count that fits into a signed byte. */
const MAX_COUNT = 127

const keepStandings = () =>
  keepForRoles(() => ({
    score: 0,
    streak: 0,
    fights: 0,
    /** Victories over each player. */
    victories: new Map<Role, number>(),
  }))

/**
 * The points of a sports battle. Victories in a row give more and more points, and ending another player's row gives
 * the most.
 */
export class SportsRanking {
  private standingOf = keepStandings()
  private begunAt = Number.NEGATIVE_INFINITY

  constructor(private readonly realm: Realm) {}

  /** Call this when a new battle begins. Until then, players see the result of the previous one. */
  clear() {
    this.standingOf = keepStandings()
    this.begunAt = this.realm.now()
  }
  /** The share of the battle that is over. 1 before the first battle. */
  private get progress() {
    const { startTime = 0, endTime = 0 } = this.realm.templates.activityTimeTemplateList.getInfo(WAR_SPORT) ?? {}
    return Math.min(1, (this.realm.now() - this.begunAt) / ((endTime - startTime) * MS.second))
  }
  /**
   * Neighbours seem to fight each other, too. By the end of the battle, these victories have given them nearly a point for
   * each level.
   */
  private scoreOf(role: Role) {
    const { score } = this.standingOf(role)
    return neighbourOf(role) ? score + PRIZE * Math.floor((role.level * this.progress) / PRIZE) : score
  }
  /** Counts a fight that begins. */
  countFight(role: Role) {
    this.standingOf(role).fights++
  }
  fightsOf(role: Role) {
    return this.standingOf(role).fights
  }
  /** Whether the role can still earn points by defeating this opponent. */
  canScore(role: Role, opponent: Role) {
    return (this.standingOf(role).victories.get(opponent) ?? 0) < MAX_VICTORIES
  }
  /** Counts a victory and returns the winner's points. */
  countVictory(winner: Role, loser: Role) {
    const standing = this.standingOf(winner)
    const points = this.worthOf(loser) + MOMENTUM * Math.min(standing.streak, MAX_MOMENTUM)
    this.standingOf(loser).streak = 0
    if (!this.canScore(winner, loser)) return 0
    if (!neighbourOf(loser)) standing.victories.set(loser, (standing.victories.get(loser) ?? 0) + 1)
    standing.score += points
    standing.streak++
    return points
  }
  /** Returns the points for beating this role. */
  private worthOf(role: Role) {
    return PRIZE * (1 + this.standingOf(role).streak)
  }

  /** Returns all roles with points, best first. */
  get rows() {
    return [...this.realm.roles.values()]
      .map((role) => ({ role, score: this.scoreOf(role) }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .map(({ role, score }, i) => {
        const { roleName: name, career, careerLevel, touXian } = role
        return { role, rank: i + 1, name, career, careerLevel, touXian, score }
      })
  }

  sendLeaders(player: Player) {
    player.send(SportsLeadersAnswer, { leaders: this.rows.slice(0, LEADER_ROWS) })
  }
  sendRanking(player: Player) {
    player.send(SportsRankingAnswer, this.listFor(player.role, this.rows.slice(0, RANKING_ROWS)))
  }
  /** Updates both boards at the edge of the screen. */
  sendBoards(...players: readonly Player[]) {
    const scores = this.rows.slice(0, SCORE_ROWS)
    const best = [...this.realm.roles.values()].sort((a, b) => this.worthOf(b) - this.worthOf(a)).slice(0, LEADER_ROWS)
    const rows = best.map((role) => {
      const killStreak = Math.min(MAX_COUNT, this.standingOf(role).streak)
      return { killStreak, name: role.roleName, score: this.worthOf(role), roleId: role.roleId }
    })
    for (const player of players) {
      player.send(SportsScoresAnswer, this.listFor(player.role, scores))
      player.send(SportsKillsAnswer, { rows, challenges: Math.min(MAX_COUNT, this.fightsOf(player.role)) })
    }
  }
  /** Adds the player's own place to rows. Players without points have none, and get no award for it. */
  private listFor(role: Role, rows: SportsRanking['rows']) {
    const selfRank = rows.find((row) => row.role === role)?.rank ?? UNLISTED
    return { rows, selfRank, selfScore: this.standingOf(role).score }
  }
}
