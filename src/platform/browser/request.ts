import type { HttpAnswer, HttpOptions } from '../Platform'
import { Silence } from './Silence'

/** Milliseconds; somebody waits for the answer, who has to go on without it. */
const LONGEST_WAIT = 10_000

export async function request(url: string, options?: HttpOptions): Promise<HttpAnswer> {
  const silence = new Silence(LONGEST_WAIT)
  try {
    // Browsers keep what does not say how long it holds, such as the file with the newest version.
    const answer = await fetch(url, { cache: 'no-cache', signal: silence.signal, ...options })
    return { status: answer.status, text: await answer.text() }
  } finally {
    silence.end()
  }
}
