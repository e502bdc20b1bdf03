import { after } from '../../core/after'
import { gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'

/** Milliseconds; together as long as the player is shown that he waits. */
const LONGEST_WAIT = 9000
/** For an answer that came while the page was too busy to read it. */
const READING = MS.second

/** JSON from outside: everything in it may be missing or of another kind. */
export type Answer = Readonly<Record<string, unknown>>

export const isAnswer = (value: unknown): value is Answer =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')
/** Whole numbers come as numbers or as texts; 0 for anything else. */
export const intOf = (value: unknown) => Number.parseInt(textOf(value), 10) || 0

/**
 * What the operator says at an address, on his host unless it is a whole one; undefined when he says nothing. Rejects for
 * everything that is no JSON object.
 */
export function askOperator(url: string): Promise<Answer | undefined> {
  const address = url.startsWith('/') ? gameData.gameConfig.host + url : url
  return new Promise((done, fail) => {
    const lost = () => fail(new Error('The operator does not answer'))
    let giveUp = after(LONGEST_WAIT, () => {
      giveUp = after(READING, lost)
    })
    platform
      .request(address)
      .then(({ status, text }) => {
        if (status !== 200) throw new Error(`The operator answered ${status}`)
        const answer: unknown = text ? JSON.parse(text) : undefined
        if (answer !== undefined && !isAnswer(answer)) throw new Error('The operator answered no object')
        done(answer)
      })
      .catch(fail)
      .finally(() => giveUp())
  })
}
