import { ClubInfo } from '../../src/data/club/ClubInfo'
import {
  ClubGuessAnswer,
  ClubGuessRequest,
  ClubQuestionAnswer,
  ClubQuestionRequest,
  ClubQuizGainAnswer,
  ClubQuizResultAnswer,
  GongfaAnswer,
  GongfaRequest,
  GongfaUpRequest,
} from '../../src/net/club/clubGoodsMessages'
import { dayOf } from '../daily/days'
import { gainExp } from '../player/experience'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { type Club, clubOf, contribute, standingOf } from './Club'

const QUESTIONS = 10
const PRIZE = { exp: 1000, contribution: 10 }

/** By attribute. */
const gongfaOf = keepForRoles(() => new Map<number, number>())

interface Quiz {
  /** There is one a day. */
  readonly day: number
  questionCount: number
  /** Right answers by role. */
  readonly right: Map<Role, number>
}

/** What members learn in their guild: its skills, and the answers of its quiz. */
export function lessons(realm: Realm) {
  const { gongfaTemplateList, costTemplateList, clubQuestionTemplateList } = realm.templates

  realm.on(GongfaRequest, (player) => player.send(GongfaAnswer, { levels: gongfaOf(player.role) }))
  realm.on(GongfaUpRequest, (player, { attributeId }) => {
    const { role } = player
    const levels = gongfaOf(role)
    const level = (levels.get(attributeId) ?? 0) + 1
    const cost = gongfaTemplateList.getItem(level)?.cost
    const { gongfaAttrIdList, tableAttrIdList } = new ClubInfo()
    const needed = costTemplateList.getCostInfo(tableAttrIdList[gongfaAttrIdList.indexOf(attributeId)] ?? 0)
    if (!clubOf(role) || cost === undefined || !needed || role.level < needed.value) return
    if (standingOf(role).contribution < cost) return
    levels.set(attributeId, level)
    contribute(role, -cost)
    player.send(GongfaAnswer, { levels })
  })

  // The quiz: the first who is right leads on to the next question

  const quizzes = new WeakMap<Club, Quiz>()
  const questions = [...clubQuestionTemplateList.records.values()]
  /** None once the quiz is over. */
  const questionOf = ({ questionCount }: Quiz) =>
    questionCount > QUESTIONS ? undefined : questions[(questionCount - 1) % questions.length]
  const tellQuestion = (club: Club, quiz: Quiz) => {
    const question = questionOf(quiz)
    if (question) club.send(ClubQuestionAnswer, { questionCount: quiz.questionCount, questionId: question.id })
  }
  realm.on(ClubQuestionRequest, ({ role }) => {
    const club = clubOf(role)
    if (!club) return
    const day = dayOf(realm)
    const known = quizzes.get(club)
    const quiz = known?.day === day ? known : { day, questionCount: 1, right: new Map<Role, number>() }
    quizzes.set(club, quiz)
    tellQuestion(club, quiz)
  })
  realm.on(ClubGuessRequest, ({ role }, { guess }) => {
    const club = clubOf(role)
    const quiz = club && quizzes.get(club)
    if (!quiz || guess.trim() !== questionOf(quiz)?.answer) return
    const right = (quiz.right.get(role) ?? 0) + 1
    quiz.right.set(role, right)
    quiz.questionCount++
    club.send(ClubGuessAnswer, { name: role.roleName })
    const player = role.player
    if (player) gainExp(player, PRIZE.exp)
    contribute(role, PRIZE.contribution)
    player?.send(ClubQuizGainAnswer, { exp: right * PRIZE.exp, contribution: right * PRIZE.contribution })
    tellQuestion(club, quiz)
    if (quiz.questionCount <= QUESTIONS) return
    const best = [...quiz.right].sort(([, a], [, b]) => b - a).slice(0, 3)
    club.send(ClubQuizResultAnswer, { best: best.map(([{ roleName: name }], i) => ({ place: i + 1, name })) })
  })
}
