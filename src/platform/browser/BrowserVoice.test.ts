import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BrowserVoice } from './BrowserVoice'

const pause = vi.fn()
const ended = vi.fn()
let voice: BrowserVoice
let page: EventTarget & { hidden: boolean }

beforeEach(async () => {
  vi.resetAllMocks()
  class EndlessAudio {
    play = () => Promise.resolve()
    pause = pause
  }
  page = Object.assign(new EventTarget(), { hidden: false })
  vi.stubGlobal('document', page)
  vi.stubGlobal('Audio', EndlessAudio)
  vi.stubGlobal('fetch', async () => new Response('♪'))
  voice = new BrowserVoice()
  await new Promise<boolean>((done) => voice.download('/8_1', '8_1', done))
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

it('stops a voice message that never ends', async () => {
  vi.useFakeTimers()
  voice.play('8_1', ended)
  await vi.advanceTimersByTimeAsync(14_000)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  expect([ended.mock.calls.length, pause.mock.calls.length]).toEqual([1, 1])
})

it('a hidden page plays no voice messages', async () => {
  voice.play('8_1', ended)
  page.hidden = true
  page.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(() => ended).toHaveBeenCalledOnce()
  expect(pause).toHaveBeenCalledOnce()
  voice.play('8_1', ended)
  expect(ended).toHaveBeenCalledTimes(2)
})

it('a voice message is kept without its text if the browser refuses to transcribe it', async () => {
  class Recorder {
    ondataavailable = (_event: { data: Blob }) => {}
    start() {}
    stop() {
      this.ondataavailable({ data: new Blob(['♪']) })
    }
  }
  class RefusingRecognizer {
    onerror = () => {}
    start() {
      queueMicrotask(() => this.onerror())
    }
    stop() {}
  }
  vi.stubGlobal('MediaRecorder', Recorder)
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia: async () => ({ getTracks: () => [] }) } })
  vi.stubGlobal('window', { webkitSpeechRecognition: RefusingRecognizer })
  voice.record('8_2', true)
  await new Promise((done) => setTimeout(done))
  expect(await new Promise((done) => voice.stop(done))).toBe('')
})
