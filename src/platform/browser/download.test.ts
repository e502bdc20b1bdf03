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
/** A server whose answer comes in pieces. */
function serve(answer: Answer, headers: Record<string, string> = {}, status = 200) {
  vi.stubGlobal('fetch', async (_url: string, { signal }: { signal: AbortSignal }) => {
    const start: Answer = (body) => {
      signal.addEventListener('abort', () => body.error(signal.reason))
      answer(body)
    }
    return new Response(new ReadableStream({ start }), { headers, status })
  })
}

test('a file arrives whole, and tells how far it is', async () => {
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
  { name: 'a page in its place', status: 200, type: 'text/html; charset=utf-8' },
])('$name is refused at once', async ({ status, type }) => {
  serve((body) => body.enqueue(new Uint8Array(1)), { 'content-type': type }, status)
  await expect(download('/a')).rejects.toThrow('no such file')
})

test.each([
  { name: 'breaks off', answer: (body) => body.error(new Error('Lost')), error: 'Lost' },
  { name: 'falls silent', answer: (body) => body.enqueue(new Uint8Array(1)), error: 'Nothing arrives' },
  { name: 'ends in a server in trouble', answer: (body) => body.close(), status: 503, error: 'trouble' },
] satisfies { name: string; answer: Answer; status?: number; error: string }[])(
  'a connection that $name is told after a pause',
  async ({ answer, status, error }) => {
    serve(answer, {}, status)
    const ended = expect(download('/a')).rejects.toThrow(error)
    await vi.advanceTimersByTimeAsync(30_000)
    await ended
  },
)

test('a question that gets no answer fails', async () => {
  serve(() => {})
  const ended = expect(request('/a')).rejects.toThrow('Nothing arrives')
  await vi.advanceTimersByTimeAsync(10_000)
  await ended
})
