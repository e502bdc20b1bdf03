import { NoSuchFile } from '../downloads/NoSuchFile'
import type { DownloadProgress } from '../Platform'
import { IdleTimeout } from './IdleTimeout'

/** Milliseconds without any data after which a connection counts as broken. */
const LONGEST_SILENCE = 20_000
/** Milliseconds before a failure is reported. The connection is often back when the caller then tries again. */
const PAUSE_AFTER_BREAK = 1000

/** `cache` is the cache mode of `fetch`. */
export async function download(url: string, progress: DownloadProgress = () => {}, cache: RequestCache = 'default') {
  const idleTimeout = new IdleTimeout(LONGEST_SILENCE)
  try {
    // The player waits for answers of the operator, which would otherwise queue behind many files on a slow network.
    return await read(url, { cache, signal: idleTimeout.signal, priority: 'low' }, progress, idleTimeout)
  } catch (error) {
    // Browsers may have kept this answer from a time when the host had no such file yet.
    if (error instanceof NoSuchFile && cache === 'default') return download(url, progress, 'reload')
    if (!(error instanceof NoSuchFile)) await new Promise((done) => setTimeout(done, PAUSE_AFTER_BREAK))
    throw error
  } finally {
    idleTimeout.clear()
  }
}

declare global {
  /** Requests that `index.html` has made before the client arrived, by URL. */
  var early: Record<string, Promise<Response>> | undefined
}
function takeEarly(url: string) {
  const response = globalThis.early?.[url]
  delete globalThis.early?.[url]
  return response
}

async function read(url: string, options: RequestInit, progress: DownloadProgress, idleTimeout: IdleTimeout) {
  const { ok, status, headers, body } = await (takeEarly(url) ?? fetch(url, options))
  idleTimeout.answered()
  // Some servers send an HTML page instead of an error.
  if (!ok || !body || headers.get('content-type')?.startsWith('text/html')) {
    await body?.cancel()
    if (status >= 500) throw new Error(`Server error ${status}`)
    throw new NoSuchFile(`The server has no such file (${status})`)
  }
  const total = Number(headers.get('content-length'))
  const parts: Uint8Array<ArrayBuffer>[] = []
  let received = 0
  const reader = body.getReader()
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    idleTimeout.received()
    parts.push(part.value)
    received += part.value.length
    progress(received, total)
  }
  return join(parts, received)
}

/** Joins the parts of a file. A `Blob` would do so too, but with the help of another process, which takes longer. */
function join(parts: readonly Uint8Array<ArrayBuffer>[], length: number) {
  const [first] = parts
  if (first?.length === length) return first
  const whole = new Uint8Array(length)
  let end = 0
  for (const part of parts) {
    whole.set(part, end)
    end += part.length
  }
  return whole
}
