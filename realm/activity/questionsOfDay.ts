import { dayOf } from '../daily/days'
import type { Realm } from '../Realm'

/** By how many questions the first one moves on each day. */
const STEP = 7

/** Returns the questions in today's order, so that a quiz does not begin with the same ones every day. */
export function questionsOfDay<T>(realm: Realm, questions: readonly T[]) {
  const first = (dayOf(realm) * STEP) % questions.length
  return [...questions.slice(first), ...questions.slice(0, first)]
}
