import { MS } from '../../src/core/utils/times'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  ClubGuessAnswer,
  ClubGuessRequest,
  ClubQuestionAnswer,
  ClubQuestionRequest,
  ClubQuizGainAnswer,
  ClubQuizResultAnswer,
} from '../../src/net/club/clubGoodsMessages'
import { questionsOfDay } from '../activity/questionsOfDay'
import { isOn } from '../activity/schedule'
import { speak } from '../chat/chat'
import { dayOf, keepForToday } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { neighbourOf } from '../neighbours/neighbours'
import { gainExp } from '../player/experience'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, contribute } from './Club'
import { EarnedPacket, earnHongbao } from './hongbaos'

const QUESTIONS = 10
/** Tells the client that there are no more questions. */
const NONE = 0
/** Milliseconds after which a neighbour answers if nobody else has. */
const PONDERING = 40_000

/** Each guild has its own quiz, but a role earns rewards from only one a day. */
const todayOf = keepForToday(() => ({ hasPacket: false, right: 0, exp: 0, contribution: 0 }))

interface Quiz {
  /** The day of this quiz. There is one a day. */
  readonly day: number
  questionCount: number
  /** Correct answers by role. */
  readonly right: Map<Role, number>
  isOver: boolean
}

/** Members of a guild answer questions together. The first correct answer leads to the next question. */
export function banquet(realm: Realm) {
  const quizzes = new Map<Club, Quiz>()
  const questions = [...realm.templates.clubQuestionTemplateList.records.values()]
  const questionOf = ({ questionCount }: Quiz) =>
    questionsOfDay(realm, questions)[(questionCount - 1) % questions.length]
  const isNow = () => isOn(realm, TIMINGACTIVITYTPYE.CLUB_QUESTION)

  realm.on(ClubQuestionRequest, (player) => {
    const { role } = player
    const club = clubOf(role)
    const known = club && quizzes.get(club)
    const quiz = club && isNow() && known?.day !== dayOf(realm) ? begin(club) : known
    // A client without an answer would keep asking, so always reply.
    const questionId = (quiz && !quiz.isOver && questionOf(quiz)?.id) || NONE
    player.send(ClubQuestionAnswer, { questionCount: quiz?.questionCount ?? 1, questionId })
    if (quiz) tellGains(role)
  })
  const tellGains = (role: Role) => role.player?.send(ClubQuizGainAnswer, todayOf(role))
  function begin(club: Club) {
    const quiz = { day: dayOf(realm), questionCount: 1, right: new Map(), isOver: false }
    quizzes.set(club, quiz)
    ponder(club, quiz)
    return quiz
  }

  realm.on(ClubGuessRequest, ({ role }, { guess }) => {
    const club = clubOf(role)
    const quiz = club && quizzes.get(club)
    if (quiz && !quiz.isOver && guess.trim() === questionOf(quiz)?.answer) solve(club, quiz, role)
  })
  function ponder(club: Club, quiz: Quiz) {
    const { questionCount } = quiz
    realm.after(PONDERING, () => {
      const neighbour = realm.pick(club.members.filter(neighbourOf))
      const text = questionOf(quiz)?.answer
      if (!neighbour || !text || quiz.isOver || quiz.questionCount !== questionCount) return
      speak(neighbour, { channel: CHANNELTYPE.club, text })
      solve(club, quiz, neighbour)
    })
  }
  function solve(club: Club, quiz: Quiz, role: Role) {
    quiz.right.set(role, (quiz.right.get(role) ?? 0) + 1)
    quiz.questionCount++
    club.send(ClubGuessAnswer, { name: role.roleName })
    if (role.player) countForToday(role.player, TIMINGACTIVITYTPYE.CLUB_QUESTION)
    if (++todayOf(role).right <= QUESTIONS) award(role)
    tellGains(role)
    const { questionCount } = quiz
    const isLast = questionCount > QUESTIONS
    club.send(ClubQuestionAnswer, { questionCount, questionId: isLast ? NONE : (questionOf(quiz)?.id ?? NONE) })
    if (isLast) end(club, quiz)
    else ponder(club, quiz)
  }

  function award(role: Role) {
    const row = realm.templates.playerLevelTemplateList.getInfo(role.level)
    const today = todayOf(role)
    const { clubAnswerAwardExp: exp = 0, clubAnswerAwardBanggong: contribution = 0 } = row ?? {}
    today.exp += exp
    today.contribution += contribution
    if (role.player) gainExp(role.player, exp)
    contribute(role, contribution)
  }

  function end(club: Club, quiz: Quiz) {
    quiz.isOver = true
    const best = [...quiz.right].sort(([, a], [, b]) => b - a).slice(0, 3)
    for (const [role] of best) {
      if (clubOf(role) !== club || neighbourOf(role) || todayOf(role).hasPacket) continue
      todayOf(role).hasPacket = true
      earnHongbao(role, EarnedPacket.quiz)
    }
    club.send(ClubQuizResultAnswer, { best: best.map(([{ roleName: name }], i) => ({ place: i + 1, name })) })
  }
  realm.every(MS.second, () => {
    if (isNow()) return
    for (const [club, quiz] of quizzes) if (!quiz.isOver) end(club, quiz)
  })
}
