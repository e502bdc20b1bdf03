import { MS } from '../../src/core/utils/times'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { ClubGuessRequest, ClubQuestionAnswer, ClubQuestionRequest } from '../../src/net/club/clubGoodsMessages'
import { isOn } from '../activity/schedule'
import { dayOf } from '../daily/days'
import type { Realm } from '../Realm'
import { type Club, clubOf } from './Club'
import { ClubQuiz, sendGains } from './ClubQuiz'

/** In the evening, the members of each guild answer questions together. */
export function banquet(realm: Realm) {
  /** The latest quiz of each guild. */
  const quizzes = new Map<Club, ClubQuiz>()
  const isNow = () => isOn(realm, TIMINGACTIVITYTPYE.CLUB_QUESTION)

  realm.on(ClubQuestionRequest, (player) => {
    const club = clubOf(player.role)
    // The first member who asks starts the quiz of the day.
    if (club && isNow() && quizzes.get(club)?.day !== dayOf(realm)) quizzes.set(club, new ClubQuiz(club))
    const quiz = club && quizzes.get(club)
    // A client without an answer would keep asking, so always reply.
    player.send(ClubQuestionAnswer, quiz?.state ?? { questionCount: 1, questionId: 0 })
    if (quiz) sendGains(player.role)
  })
  realm.on(ClubGuessRequest, ({ role }, { guess }) => {
    const club = clubOf(role)
    if (club) quizzes.get(club)?.guess(role, guess)
  })
  realm.every(MS.second, () => {
    if (!isNow()) for (const quiz of quizzes.values()) quiz.end()
  })
}
