import { afterEach, expect, it, vi } from 'vitest'
import { BrowserVoice } from './BrowserVoice'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('stops a voice message that never ends', async () => {
  const pause = vi.fn()
  class EndlessAudio {
    play = () => Promise.resolve()
    pause = pause
  }
  vi.stubGlobal('Audio', EndlessAudio)
  vi.stubGlobal('fetch', async () => new Response('♪'))
  const voice = new BrowserVoice()
  await new Promise<boolean>((done) => voice.download('/8_1', '8_1', done))
  vi.useFakeTimers()
  const ended = vi.fn()
  voice.play('8_1', ended)
  await vi.advanceTimersByTimeAsync(14_000)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  expect([ended.mock.calls.length, pause.mock.calls.length]).toEqual([1, 1])
})
