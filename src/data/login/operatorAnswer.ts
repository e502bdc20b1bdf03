import { after } from '../../core/after'
import { gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { NoSuchFile } from '../../platform/downloads/NoSuchFile'
import { platform } from '../../platform/Platform'

/** In milliseconds. Together with `READING`, as long as the player sees that the game is waiting. */
const LONGEST_WAIT = 9000
/** Extra time for an answer that arrived while the page was too busy to read it. */
const READING = MS.second

/** JSON from outside. Any value can be missing or have another type. */
export type Answer = Readonly<Record<string, unknown>>

export const isAnswer = (value: unknown): value is Answer =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')
/** Integers arrive as numbers or as texts. Returns 0 for anything else. */
export const intOf = (value: unknown) => Number.parseInt(textOf(value), 10) || 0

/**
 * Requests an address, on the operator's host unless the URL is absolute. Resolves to `undefined` for an empty answer.
 * Rejects if the answer is not a JSON object.
 */
export function askOperator(url: string): Promise<Answer | undefined> {
  const address = url.startsWith('/') ? gameData.gameConfig.host + url : url
  return new Promise((done, fail) => {
    const lost = () => fail(new Error('The operator does not respond'))
    let giveUp = after(LONGEST_WAIT, () => {
      giveUp = after(READING, lost)
    })
    platform
      .request(address)
      .then(({ status, text }) => {
        // Some servers send an HTML page instead of an error.
        if (status === 404 || text.startsWith('<'))
          throw new NoSuchFile(`${address} is no address of the game server. config.json names its host`)
        if (status !== 200) throw new Error(`The operator answered ${status}`)
        const answer: unknown = text ? JSON.parse(text) : undefined
        if (answer !== undefined && !isAnswer(answer)) throw new Error('The answer of the operator is not an object')
        done(answer)
      })
      .catch(fail)
      .finally(() => giveUp())
  })
}
