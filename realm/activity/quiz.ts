import { sumOf } from '../../src/core/utils/lists'
import { MS } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  QuizChoicesAnswer,
  QuizGainsAnswer,
  QuizNews,
  QuizNoticeAnswer,
  QuizPresence,
  QuizQuestionAnswer,
  QuizRequest,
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
import { isToday } from './schedule'

// In seconds: the wait before the first question, then the ends of the three rounds of a question. The last round ends
// with the activity.
const READY = 60
const [FIRST_ROUND, SECOND_ROUND, QUESTION] = [20, 35, 42] as const
/** Seconds between two answers by neighbours. */
const PACE = 2
/** Points for the most popular answer and for any other answer. */
const [MOST, SOME] = [10, 2]
/** Copper for each point and level. */
const COPPER = 20

/** A round of a question. `num` is 0 before the first question. */
interface Phase {
  num: number
  round: number
  /** Seconds left. */
  time: number
}
interface Contestant {
  firstChoice: number
  secondChoice: number
  score: number
  exp: number
  copper: number
}

/** The quiz at noon. The answer with the most votes wins. */
export function quiz(realm: Realm) {
  const { activityTimeTemplateList, answerTemplateList } = realm.templates
  const questions = answerTemplateList.recordsInOrder
  const contestants = new Map<Role, Contestant>()
  /** Roles that receive the quiz's messages. Neighbours always take part. */
  const readers = new Set(neighboursOf(realm).map(({ role }) => role))
  let phase: Phase | undefined

  realm.every(MS.second, () => {
    const before = phase
    phase = currentPhase()
    if (phase && phase.num === before?.num && phase.round === before.round) {
      if (phase.time % PACE === 0) letNeighbourAnswer()
      return
    }
    if (phase && !before) contestants.clear()
    if (phase?.round === 1) {
      for (const contestant of contestants.values()) Object.assign(contestant, { firstChoice: 0, secondChoice: 0 })
    }
    if (phase?.round === 3) score()
    if (phase) for (const player of audience()) tell(player)
    else if (before) end()
  })

  function end() {
    for (const player of audience()) player.send(QuizResultAnswer, { text: resultOf(player) })
    for (const [role, { score }] of contestants) {
      if (score && !neighbourOf(role)) payParticipant(role, TIMINGACTIVITYTPYE.QUESTION)
    }
  }
  function currentPhase(): Phase | undefined {
    const activity = activityTimeTemplateList.getInfo(TIMINGACTIVITYTPYE.QUESTION)
    const age = activity && isToday(realm, activity) ? secondsOfDay(realm) - activity.startTime : -1
    if (age < 0) return undefined
    if (age < READY) return { num: 0, round: 0, time: READY - age }
    const num = Math.floor((age - READY) / QUESTION) + 1
    const second = (age - READY) % QUESTION
    const ends = [FIRST_ROUND, SECOND_ROUND, QUESTION]
    const round = ends.findIndex((end) => second < end)
    return num > questions.length ? undefined : { num, round: round + 1, time: (ends[round] ?? 0) - second }
  }
  const audience = () => [...readers].flatMap((role) => role.player ?? [])
  const question = () => questionsOfDay(realm, questions)[(phase?.num ?? 0) - 1]
  const answers = () => (question()?.answerIdArr ?? []).map(Number)

  function contestantOf(role: Role) {
    const known = contestants.get(role) ?? { firstChoice: 0, secondChoice: 0, score: 0, exp: 0, copper: 0 }
    contestants.set(role, known)
    return known
  }
  const answerOf = ({ firstChoice, secondChoice }: Contestant) => secondChoice || firstChoice
  const votesFor = (answerId: number) =>
    [...contestants.values()].filter((contestant) => answerOf(contestant) === answerId).length

  function letNeighbourAnswer() {
    const next = realm.pick(neighboursOf(realm).filter(({ role }) => !contestantOf(role)[choiceNow()]))
    if (!next) return
    const last = answerOf(contestantOf(next.role))
    choose(next.role, realm.pick(answers().filter((answerId) => answerId !== last)) ?? 0)
  }
  function score() {
    const most = Math.max(...answers().map(votesFor))
    for (const role of readers) {
      const contestant = contestantOf(role)
      if (!answerOf(contestant)) continue
      const points = votesFor(answerOf(contestant)) === most ? MOST : SOME
      const gain = points * role.level * COPPER
      contestant.score += points
      if (neighbourOf(role)) continue
      contestant.exp += gain
      contestant.copper += gain
      payWhenBack(role, (player) => {
        gainExp(player, gain)
        earn(player, MONEYTYPE.tongBi, gain)
        player.send(QuizGainsAnswer, contestant)
      })
    }
  }
  function resultOf({ role }: Player) {
    const { score } = contestantOf(role)
    const better = [...contestants.values()].filter((other) => other.score > score)
    return `本次答题共获得${score}积分，名列第${better.length + 1}`
  }

  function tell(player: Player) {
    if (!phase) return
    const own = contestantOf(player.role)
    const answerNumList = answers().map((answerId) => ({
      answerId,
      count: votesFor(answerId),
      isChosen: answerOf(own) === answerId,
    }))
    const totalNum = sumOf(answerNumList, ({ count }) => count)
    const questionId = question()?.questionId ?? 0
    player.send(QuizQuestionAnswer, { ...phase, questionId, totalNum, answerNumList })
    player.send(QuizChoicesAnswer, own)
  }

  realm.on(QuizRequest, (player, { value }) => {
    const { role } = player
    if (value === QuizPresence.leave) readers.delete(role)
    else if (value !== QuizPresence.come) choose(role, value)
    else {
      readers.add(role)
      tell(player)
      player.send(QuizGainsAnswer, contestantOf(role))
    }
  })
  const choiceNow = () => (phase?.round === 1 ? 'firstChoice' : 'secondChoice')
  function choose(role: Role, answerId: number) {
    const own = contestantOf(role)
    if (!phase || phase.round > 2 || own[choiceNow()] || !answers().includes(answerId)) return
    const kind = newsOf(own, answerId)
    own[choiceNow()] = answerId
    if (role.player) countForToday(role.player, TIMINGACTIVITYTPYE.QUESTION)
    role.player?.send(QuizChoicesAnswer, own)
    for (const other of audience()) {
      if (other.role !== role) other.send(QuizNoticeAnswer, { kind, answerId, name: role.roleName })
    }
  }
  /**
   * From the second round on the votes are known, so unpopular choices and changes of mind are reported to the others.
   */
  function newsOf({ firstChoice }: Contestant, answerId: number) {
    const votes = answers().map(votesFor)
    if (phase?.round === 1) return QuizNews.chosen
    if (votesFor(answerId) === Math.min(...votes)) return QuizNews.leastPopular
    return votesFor(firstChoice) === Math.max(...votes) ? QuizNews.gaveUpMostPopular : QuizNews.chosen
  }
}
