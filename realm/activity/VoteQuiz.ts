import { sumOf } from '../../src/core/utils/lists'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  QuizChoicesAnswer,
  QuizGainsAnswer,
  QuizNews,
  QuizNoticeAnswer,
  QuizQuestionAnswer,
  QuizResultAnswer,
} from '../../src/net/activity/sceneActivityMessages'
import { secondsOfDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { payWhenBack } from '../player/payWhenBack'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { payParticipant } from './payParticipant'
import { questionsOfDay } from './questionsOfDay'
import { type QuizPhase, quizPhaseAt } from './quizPhase'
import { isToday } from './schedule'

const { QUESTION } = TIMINGACTIVITYTPYE
/** Seconds between two answers by neighbours. */
const INTERVAL = 2
/** Points for the most popular answer. */
const POPULAR_POINTS = 10
/** Points for any other answer. */
const OTHER_POINTS = 2
/** Copper for each point and level. */
const COPPER = 20

interface Contestant {
  firstChoice: number
  secondChoice: number
  score: number
  exp: number
  copper: number
}
const newContestant = (): Contestant => ({ firstChoice: 0, secondChoice: 0, score: 0, exp: 0, copper: 0 })
const answerOf = ({ firstChoice, secondChoice }: Contestant) => secondChoice || firstChoice

/** The quiz at noon. Players can change their answer once, and the answer with the most votes wins. */
export class VoteQuiz {
  private readonly contestants = new Map<Role, Contestant>()
  /** Roles that receive the quiz's messages. Neighbours always take part. */
  private readonly readers: Set<Role>
  private phase: QuizPhase | undefined

  constructor(private readonly realm: Realm) {
    this.readers = new Set(neighboursOf(realm).map(({ role }) => role))
  }

  // Players

  come(player: Player) {
    this.readers.add(player.role)
    this.send(player)
    player.send(QuizGainsAnswer, this.contestantOf(player.role))
  }
  leave(role: Role) {
    this.readers.delete(role)
  }
  choose(role: Role, answerId: number) {
    const { phase, choice, answers } = this
    const own = this.contestantOf(role)
    if (!phase || phase.round > 2 || own[choice] || !answers.includes(answerId)) return
    const kind = this.newsOf(own, answerId)
    own[choice] = answerId
    if (role.player) countForToday(role.player, QUESTION)
    role.player?.send(QuizChoicesAnswer, own)
    for (const other of this.audience) {
      if (other.role !== role) other.send(QuizNoticeAnswer, { kind, answerId, name: role.roleName })
    }
  }
  private contestantOf(role: Role) {
    const known = this.contestants.get(role) ?? newContestant()
    this.contestants.set(role, known)
    return known
  }
  private get audience() {
    return [...this.readers].flatMap((role) => role.player ?? [])
  }
  /** The choice that can be made now. */
  private get choice() {
    return this.phase?.round === 1 ? 'firstChoice' : 'secondChoice'
  }
  private letNeighbourChoose() {
    const next = this.realm.pick(neighboursOf(this.realm).filter(({ role }) => !this.contestantOf(role)[this.choice]))
    if (!next) return
    const last = answerOf(this.contestantOf(next.role))
    this.choose(next.role, this.realm.pick(this.answers.filter((answerId) => answerId !== last)) ?? 0)
  }

  // Questions and votes

  private get questions() {
    return questionsOfDay(this.realm, this.realm.templates.answerTemplateList.recordsInOrder)
  }
  private get question() {
    return this.questions[(this.phase?.num ?? 0) - 1]
  }
  private get answers() {
    return (this.question?.answerIdArr ?? []).map(Number)
  }
  private votesFor(answerId: number) {
    return [...this.contestants.values()].filter((contestant) => answerOf(contestant) === answerId).length
  }
  /**
   * From the second round on the votes are known, so unpopular choices and changes of mind are reported to the others.
   */
  private newsOf({ firstChoice }: Contestant, answerId: number) {
    if (this.phase?.round === 1) return QuizNews.chosen
    const votes = this.answers.map((answer) => this.votesFor(answer))
    if (this.votesFor(answerId) === Math.min(...votes)) return QuizNews.leastPopular
    return this.votesFor(firstChoice) === Math.max(...votes) ? QuizNews.gaveUpMostPopular : QuizNews.chosen
  }

  // The course of the quiz

  /** Call this every second. */
  proceed() {
    const before = this.phase
    const phase = this.findPhase()
    this.phase = phase
    if (phase && phase.num === before?.num && phase.round === before.round) {
      if (phase.time % INTERVAL === 0) this.letNeighbourChoose()
      return
    }
    if (phase && !before) this.contestants.clear()
    if (phase?.round === 1) {
      for (const contestant of this.contestants.values()) Object.assign(contestant, { firstChoice: 0, secondChoice: 0 })
    }
    if (phase?.round === 3) this.score()
    if (phase) for (const player of this.audience) this.send(player)
    else if (before) this.end()
  }
  private findPhase() {
    const activity = this.realm.templates.activityTimeTemplateList.getInfo(QUESTION)
    if (!activity || !isToday(this.realm, activity)) return undefined
    return quizPhaseAt(secondsOfDay(this.realm) - activity.startTime, this.questions.length)
  }
  private score() {
    const most = Math.max(...this.answers.map((answerId) => this.votesFor(answerId)))
    for (const role of this.readers) {
      const contestant = this.contestantOf(role)
      if (!answerOf(contestant)) continue
      const points = this.votesFor(answerOf(contestant)) === most ? POPULAR_POINTS : OTHER_POINTS
      contestant.score += points
      if (!neighbourOf(role)) payPoints(role, contestant, points)
    }
  }
  private end() {
    for (const player of this.audience) player.send(QuizResultAnswer, { text: this.resultOf(player.role) })
    for (const [role, { score }] of this.contestants) {
      if (score && !neighbourOf(role)) payParticipant(role, QUESTION)
    }
  }
  private resultOf(role: Role) {
    const { score } = this.contestantOf(role)
    const better = [...this.contestants.values()].filter((other) => other.score > score)
    return `本次答题共获得${score}积分，名列第${better.length + 1}`
  }

  private send(player: Player) {
    if (!this.phase) return
    const own = this.contestantOf(player.role)
    const answerNumList = this.answers.map((answerId) => ({
      answerId,
      count: this.votesFor(answerId),
      isChosen: answerOf(own) === answerId,
    }))
    const totalNum = sumOf(answerNumList, ({ count }) => count)
    const questionId = this.question?.questionId ?? 0
    player.send(QuizQuestionAnswer, { ...this.phase, questionId, totalNum, answerNumList })
    player.send(QuizChoicesAnswer, own)
  }
}

function payPoints(role: Role, contestant: Contestant, points: number) {
  const gain = points * role.level * COPPER
  contestant.exp += gain
  contestant.copper += gain
  payWhenBack(role, (player) => {
    gainExp(player, gain)
    earn(player, MONEYTYPE.tongBi, gain)
    player.send(QuizGainsAnswer, contestant)
  })
}
