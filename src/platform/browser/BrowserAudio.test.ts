import { afterEach, expect, it, vi } from 'vitest'
import { BrowserAudio } from './BrowserAudio'

afterEach(() => vi.unstubAllGlobals())

it('a page that reloads logs no error about its sound', async () => {
  class ClosingContext {
    createGain = () => ({ connect: () => {} })
    suspend = () => Promise.reject(new Error('Navigated away from page'))
  }
  const page = Object.assign(new EventTarget(), { hidden: true })
  vi.stubGlobal('AudioContext', ClosingContext)
  vi.stubGlobal('document', page)
  vi.stubGlobal('addEventListener', () => {})
  const log = vi.fn()
  process.once('unhandledRejection', log)
  new BrowserAudio()
  page.dispatchEvent(new Event('visibilitychange'))
  await new Promise((done) => setTimeout(done))
  process.off('unhandledRejection', log)
  expect(log).not.toHaveBeenCalled()
})
