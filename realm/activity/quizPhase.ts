/** Seconds before the first question. */
const READY = 60
/** Seconds until each of the three rounds of a question ends. */
const roundEnds = [20, 35, 42] as const
/** Seconds. A question ends with its last round. */
const [, , QUESTION] = roundEnds

/** A round of a question. `num` is 0 before the first question. */
export interface QuizPhase {
  num: number
  round: number
  /** Seconds left. */
  time: number
}

/** Returns the phase at this second of the quiz, or `undefined` before its start and after the last question. */
export function quizPhaseAt(second: number, questionCount: number): QuizPhase | undefined {
  if (second < 0) return undefined
  if (second < READY) return { num: 0, round: 0, time: READY - second }
  const num = Math.floor((second - READY) / QUESTION) + 1
  if (num > questionCount) return undefined
  const passed = (second - READY) % QUESTION
  const round = roundEnds.findIndex((end) => passed < end)
  return { num, round: round + 1, time: (roundEnds[round] ?? 0) - passed }
}
