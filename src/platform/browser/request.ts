import type { HttpAnswer, HttpOptions } from '../Platform'
import { IdleTimeout } from './IdleTimeout'

/** Milliseconds. This is short because the player is waiting for the response. */
const LONGEST_WAIT = 10_000

export async function request(url: string, options?: HttpOptions): Promise<HttpAnswer> {
  const idleTimeout = new IdleTimeout(LONGEST_WAIT)
  try {
    // Browsers cache responses without an expiry date, such as the file with the newest version number.
    const answer = await fetch(url, { cache: 'no-cache', signal: idleTimeout.signal, ...options })
    idleTimeout.answered()
    return { status: answer.status, text: await answer.text() }
  } finally {
    idleTimeout.clear()
  }
}
