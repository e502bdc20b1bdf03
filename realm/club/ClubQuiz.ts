import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  ClubGuessAnswer,
  ClubQuestionAnswer,
  ClubQuizGainAnswer,
  ClubQuizResultAnswer,
} from '../../src/net/club/clubGoodsMessages'
import { questionsOfDay } from '../activity/questionsOfDay'
import { speak } from '../chat/chat'
import { inform } from '../chat/notices'
import { dayOf, keepForToday } from '../daily/days'
import { countForToday } from '../daily/liveness'
import { neighbourOf } from '../neighbours/neighbours'
import { gainExp } from '../player/experience'
import type { Role } from '../Role'
import { type Club, clubOf, contribute } from './Club'
import { EarnedPacket, earnHongbao } from './hongbaos'

const QUESTIONS_PER_DAY = 10
/** Tells the client that there are no more questions. */
const NO_QUESTION = 0
/** Milliseconds after which a neighbour answers if nobody else has. */
const NEIGHBOUR_ANSWER_DELAY = 40_000
/**
 * Milliseconds for which the player who has solved a question leaves the next one to the other players. Otherwise
 * somebody who knows all answers could take the whole quiz.
 */
const HEAD_START = 10_000

/** Each guild has its own quiz, but a role earns rewards from only one a day. */
const todayOf = keepForToday(() => ({ hasPacket: false, right: 0, exp: 0, contribution: 0 }))

/** The quiz of a guild on one day. The first correct answer leads to the next question. */
export class ClubQuiz {
  readonly day
  private questionCount = 1
  /** Correct answers by role. */
  private readonly right = new Map<Role, number>()
  private isTimeOver = false
  private lastSolver: Role | undefined
  /** In milliseconds: when the last solver can answer again. */
  private headStartEnds = 0

  constructor(private readonly club: Club) {
    this.day = dayOf(club.realm)
    this.letNeighbourAnswer()
  }

  /** The current question, or `undefined` after the end. */
  private get question() {
    const { realm } = this.club
    const isOver = this.isTimeOver || this.questionCount > QUESTIONS_PER_DAY
    const questions = questionsOfDay(realm, [...realm.templates.clubQuestionTemplateList.records.values()])
    return isOver ? undefined : questions[(this.questionCount - 1) % questions.length]
  }
  /** The number and the id of the current question, as clients receive them. */
  get state() {
    return { questionCount: this.questionCount, questionId: this.question?.id ?? NO_QUESTION }
  }

  /** An answer that comes too early counts later, unless another player gives it first. */
  guess(role: Role, text: string) {
    const { club, question, lastSolver, headStartEnds } = this
    if (text.trim() !== question?.answer) return
    const wait = role === lastSolver ? headStartEnds - club.realm.now() : 0
    const hasRivals = club.members.some((other) => other.player && other !== role)
    if (wait <= 0 || !hasRivals) return this.solve(role)
    if (role.player) inform(role.player, '答对了！刚答过一题，先让一让同门')
    club.realm.after(wait, () => this.guess(role, text))
  }
  private letNeighbourAnswer() {
    const { club, questionCount } = this
    club.realm.after(NEIGHBOUR_ANSWER_DELAY, () => {
      const neighbour = club.realm.pick(club.members.filter(neighbourOf))
      const text = this.question?.answer
      if (!neighbour || !text || this.questionCount !== questionCount) return
      speak(neighbour, { channel: CHANNELTYPE.club, text })
      this.solve(neighbour)
    })
  }
  private solve(role: Role) {
    this.right.set(role, (this.right.get(role) ?? 0) + 1)
    this.questionCount++
    this.lastSolver = role
    this.headStartEnds = this.club.realm.now() + HEAD_START
    this.club.send(ClubGuessAnswer, { name: role.roleName })
    reward(role)
    this.club.send(ClubQuestionAnswer, this.state)
    if (this.question) this.letNeighbourAnswer()
    else this.sendBest()
  }

  /** Call this when time is over. */
  end() {
    if (!this.question) return
    this.isTimeOver = true
    this.sendBest()
  }
  /** The best players get a red packet to hand out, once a day. */
  private sendBest() {
    const best = [...this.right].sort(([, a], [, b]) => b - a).slice(0, 3)
    for (const [role] of best) {
      if (clubOf(role) !== this.club || neighbourOf(role) || todayOf(role).hasPacket) continue
      todayOf(role).hasPacket = true
      earnHongbao(role, EarnedPacket.quiz)
    }
    this.club.send(ClubQuizResultAnswer, { best: best.map(([{ roleName: name }], i) => ({ place: i + 1, name })) })
  }
}

/** Rewards a correct answer. */
function reward(role: Role) {
  const today = todayOf(role)
  const row = role.realm.templates.playerLevelTemplateList.getInfo(role.level)
  const { clubAnswerAwardExp: exp = 0, clubAnswerAwardBanggong: contribution = 0 } = row ?? {}
  if (role.player) countForToday(role.player, TIMINGACTIVITYTPYE.CLUB_QUESTION)
  if (++today.right <= QUESTIONS_PER_DAY) {
    today.exp += exp
    today.contribution += contribution
    if (role.player) gainExp(role.player, exp)
    contribute(role, contribution)
  }
  sendGains(role)
}
export const sendGains = (role: Role) => role.player?.send(ClubQuizGainAnswer, todayOf(role))
