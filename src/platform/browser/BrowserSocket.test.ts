import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BrowserSocket } from './BrowserSocket'

const closed = vi.fn()
let page: EventTarget
let connection: { onclose?: () => void }

beforeEach(() => {
  closed.mockReset()
  page = new EventTarget()
  vi.useFakeTimers()
  vi.stubGlobal('location', { protocol: 'https:' })
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page))
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        connection = this
      }
    },
  )
  new BrowserSocket('game.example', 443, { opened: () => {}, received: () => {}, closed })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('reports a lost connection at once', () => {
  connection.onclose?.()
  expect(closed).toHaveBeenCalledOnce()
})

it('reports a connection that a reload has closed only if the page stays', () => {
  page.dispatchEvent(new Event('beforeunload'))
  connection.onclose?.()
  vi.advanceTimersByTime(4000)
  expect(closed).not.toHaveBeenCalled()
  vi.advanceTimersByTime(2000)
  expect(closed).toHaveBeenCalledOnce()
})
