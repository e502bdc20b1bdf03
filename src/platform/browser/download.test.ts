import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { download } from './download'
import { request } from './request'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

type Answer = (body: ReadableStreamDefaultController<Uint8Array>) => void
/** Simulates a server that sends its response in chunks. */
function serve(answer: Answer, headers: Record<string, string> = {}, status = 200) {
  vi.stubGlobal('fetch', async (_url: string, { signal }: { signal: AbortSignal }) => {
    const start: Answer = (body) => {
      signal.addEventListener('abort', () => body.error(signal.reason))
      answer(body)
    }
    return new Response(new ReadableStream({ start }), { headers, status })
  })
}

test('downloads a complete file and reports the progress', async () => {
  serve(
    (body) => {
      body.enqueue(new Uint8Array([1, 2]))
      body.enqueue(new Uint8Array([3]))
      body.close()
    },
    { 'content-length': '3' },
  )
  const progress = vi.fn()
  expect(await download('/a', progress)).toEqual(new Uint8Array([1, 2, 3]))
  expect(progress.mock.calls).toEqual([
    [2, 3],
    [3, 3],
  ])
})

test.each([
  { name: 'a missing file', status: 404, type: 'image/png' },
  { name: 'an HTML page instead of the file', status: 200, type: 'text/html; charset=utf-8' },
])('rejects $name at once', async ({ status, type }) => {
  serve((body) => body.enqueue(new Uint8Array(1)), { 'content-type': type }, status)
  await expect(download('/a')).rejects.toThrow('no such file')
})

test('finds a new file even if the browser has kept an earlier error for it', async () => {
  vi.stubGlobal('fetch', async (_url: string, { cache }: RequestInit) =>
    cache === 'reload' ? new Response('there') : new Response('', { status: 404 }),
  )
  expect(new TextDecoder().decode(await download('/a'))).toBe('there')
})

test.each([
  { name: 'breaks off', answer: (body) => body.error(new Error('Lost')), error: 'Lost' },
  { name: 'falls silent', answer: (body) => body.enqueue(new Uint8Array(1)), error: 'No more data' },
  { name: 'ends with a server error', answer: (body) => body.close(), status: 503, error: 'Server error' },
] satisfies { name: string; answer: Answer; status?: number; error: string }[])(
  'waits a moment before it reports a connection that $name',
  async ({ answer, status, error }) => {
    serve(answer, {}, status)
    const ended = expect(download('/a')).rejects.toThrow(error)
    await vi.advanceTimersByTimeAsync(30_000)
    await ended
  },
)

test('requests that wait behind a large file on a slow network are not given up', async () => {
  let slow: ReadableStreamDefaultController<Uint8Array> | undefined
  serve((body) => {
    slow = body
  })
  const file = download('/slow')
  vi.stubGlobal('fetch', async (_url: string, { signal }: { signal: AbortSignal }) => {
    await file
    signal.throwIfAborted()
    return new Response('there')
  })
  const waiting = Promise.all([request('/a'), download('/b')])
  for (let i = 0; i < 5; i++) {
    await vi.advanceTimersByTimeAsync(8000)
    slow?.enqueue(new Uint8Array(1))
  }
  slow?.close()
  expect(await waiting).toEqual([{ status: 200, text: 'there' }, new TextEncoder().encode('there')])
})

test('a request fails if there is no response', async () => {
  serve(() => {})
  const ended = expect(request('/a')).rejects.toThrow('No more data')
  await vi.advanceTimersByTimeAsync(10_000)
  await ended
})
