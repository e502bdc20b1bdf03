import { MS } from '../../src/core/utils/times'
import { QuizPresence, QuizRequest } from '../../src/net/activity/sceneActivityMessages'
import type { Realm } from '../Realm'
import { VoteQuiz } from './VoteQuiz'

/** The quiz at noon. */
export function quiz(realm: Realm) {
  const quiz = new VoteQuiz(realm)
  realm.every(MS.second, () => quiz.proceed())
  realm.on(QuizRequest, (player, { value }) => {
    if (value === QuizPresence.come) quiz.come(player)
    else if (value === QuizPresence.leave) quiz.leave(player.role)
    else quiz.choose(player.role, value)
  })
}
