import type { DownloadProgress } from '../Platform'

/** Milliseconds without a byte, after which a connection counts as broken. */
const LONGEST_SILENCE = 20_000
/** A lost connection is often back after a moment; who tries again at once then finds it there. */
const PAUSE_AFTER_BREAK = 1000

class NoSuchFile extends Error {}

export async function download(url: string, progress: DownloadProgress = () => {}) {
  const silence = new Silence()
  try {
    return await read(url, progress, silence)
  } catch (error) {
    if (!(error instanceof NoSuchFile)) await new Promise((done) => setTimeout(done, PAUSE_AFTER_BREAK))
    throw error
  } finally {
    silence.end()
  }
}

async function read(url: string, progress: DownloadProgress, silence: Silence) {
  const { ok, status, headers, body } = await fetch(url, { signal: silence.signal })
  // Some servers answer with a page of their own instead of an error.
  if (!ok || !body || headers.get('content-type')?.startsWith('text/html')) {
    await body?.cancel()
    throw new NoSuchFile(`The server has no such file (${status})`)
  }
  const total = Number(headers.get('content-length'))
  const parts: Uint8Array<ArrayBuffer>[] = []
  let received = 0
  const reader = body.getReader()
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    silence.interrupt()
    parts.push(part.value)
    received += part.value.length
    progress(received, total)
  }
  return new Uint8Array(await new Blob(parts).arrayBuffer())
}

/** Breaks a connection off when it says nothing for too long. */
class Silence {
  private readonly breaking = new AbortController()
  private timer = this.begin()

  get signal() {
    return this.breaking.signal
  }
  private begin() {
    return setTimeout(() => this.breaking.abort(new Error('Nothing arrives any more')), LONGEST_SILENCE)
  }
  interrupt() {
    this.end()
    this.timer = this.begin()
  }
  end() {
    clearTimeout(this.timer)
  }
}
