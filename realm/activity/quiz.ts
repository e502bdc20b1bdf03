import { SECOND } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  QuizChoicesAnswer,
  QuizGainsAnswer,
  QuizNoticeAnswer,
  QuizQuestionAnswer,
  QuizRequest,
  QuizResultAnswer,
} from '../../src/net/activity/sceneActivityMessages'
import { secondsOfDay } from '../daily/days'
import { neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { isToday } from './schedule'

// Values of the request that are no answer
const COME = 0
const LEAVE = 1

// Seconds: before the first question, and the ends of a question's rounds
const READY = 30
const [FIRST_ROUND, SECOND_ROUND, QUESTION] = [20, 35, 40] as const
/** For the most popular answer, and for any other. */
const [MOST, SOME] = [10, 2]
/** For each point and level. */
const COPPER = 20

/** A round of a question; before the first, question 0. */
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

/** The quiz at noon. The answer that most players give is the best one. */
export function quiz(realm: Realm) {
  const { activityTimeTemplateList, answerTemplateList } = realm.templates
  const questions = answerTemplateList.recordsInOrder
  const contestants = new Map<Role, Contestant>()
  const readers = new Set<Role>()
  let phase: Phase | undefined

  realm.every(SECOND, () => {
    const before = phase
    phase = currentPhase()
    if (phase && phase.num === before?.num && phase.round === before.round) return
    if (phase && !before) contestants.clear()
    if (phase?.round === 1) begin()
    if (phase?.round === 3) score()
    if (phase) for (const player of audience()) tell(player)
    else if (before) for (const player of audience()) player.send(QuizResultAnswer, { text: resultOf(player) })
  })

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
  const question = () => questions[(phase?.num ?? 0) - 1]
  const answers = () => (question()?.answerIdArr ?? []).map(Number)

  function contestantOf(role: Role) {
    const known = contestants.get(role) ?? { firstChoice: 0, secondChoice: 0, score: 0, exp: 0, copper: 0 }
    contestants.set(role, known)
    return known
  }
  const answerOf = ({ firstChoice, secondChoice }: Contestant) => secondChoice || firstChoice
  const votesFor = (answerId: number) =>
    [...contestants.values()].filter((contestant) => answerOf(contestant) === answerId).length

  /** The neighbours answer at once. */
  function begin() {
    for (const contestant of contestants.values()) Object.assign(contestant, { firstChoice: 0, secondChoice: 0 })
    for (const { role } of neighboursOf(realm)) contestantOf(role).firstChoice = realm.pick(answers()) ?? 0
  }
  function score() {
    const most = Math.max(...answers().map(votesFor))
    for (const player of audience()) {
      const { role } = player
      const contestant = contestantOf(role)
      if (!answerOf(contestant)) continue
      const points = votesFor(answerOf(contestant)) === most ? MOST : SOME
      const gain = points * role.level * COPPER
      contestant.score += points
      contestant.exp += gain
      contestant.copper += gain
      gainExp(player, gain)
      earn(player, MONEYTYPE.tongBi, gain)
      player.send(QuizGainsAnswer, contestant)
    }
  }
  const resultOf = ({ role }: Player) => `本次答题共获得${contestantOf(role).score}积分`

  function tell(player: Player) {
    if (!phase) return
    const own = contestantOf(player.role)
    const answerNumList = answers().map((answerId) => ({
      answerId,
      count: votesFor(answerId),
      isChosen: answerOf(own) === answerId,
    }))
    const totalNum = answerNumList.reduce((sum, { count }) => sum + count, 0)
    const questionId = question()?.questionId ?? 0
    player.send(QuizQuestionAnswer, { ...phase, questionId, totalNum, answerNumList })
    player.send(QuizChoicesAnswer, own)
  }

  realm.on(QuizRequest, (player, { value }) => {
    const { role } = player
    if (value === LEAVE) readers.delete(role)
    else if (value !== COME) choose(player, value)
    else {
      readers.add(role)
      tell(player)
      player.send(QuizGainsAnswer, contestantOf(role))
    }
  })
  function choose(player: Player, answerId: number) {
    const own = contestantOf(player.role)
    const choice = phase?.round === 1 ? 'firstChoice' : 'secondChoice'
    if (!phase || phase.round > 2 || own[choice] || !answers().includes(answerId)) return
    own[choice] = answerId
    player.send(QuizChoicesAnswer, own)
    for (const other of audience()) {
      if (other !== player) other.send(QuizNoticeAnswer, { kind: 0, answerId, name: player.role.roleName })
    }
  }
}
