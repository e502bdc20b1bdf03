import type { Platform } from '../Platform'
import { FakeDownload } from './FakeDownload'
import { FakeRequest } from './FakeRequest'
import { FakeSocket } from './FakeSocket'
import { HeadlessAudio } from './HeadlessAudio'
import { HeadlessClock } from './HeadlessClock'
import { HeadlessFiles } from './HeadlessFiles'
import { HeadlessShell } from './HeadlessShell'
import { HeadlessStore } from './HeadlessStore'
import { HeadlessTextInput } from './HeadlessTextInput'
import { pictureSize } from './pictureSize'

/** The platform for tests in Node.js. Tests advance the clock, play the servers and see all requests. */
export interface HeadlessPlatform extends Platform {
  readonly clock: HeadlessClock
  readonly files: HeadlessFiles
  readonly store: HeadlessStore
  readonly audio: HeadlessAudio
  readonly shell: HeadlessShell
  readonly textInput: HeadlessTextInput
  /** All connections that the client has tried, the newest last. */
  readonly sockets: readonly FakeSocket[]
  /** All HTTP requests, the newest last. */
  readonly requests: readonly FakeRequest[]
  /** All downloads, the newest last. */
  readonly downloads: readonly FakeDownload[]
}

/** The same seed gives the same random numbers. */
export function createHeadlessPlatform({ seed = 1, content = 'dist/content' } = {}): HeadlessPlatform {
  const sockets: FakeSocket[] = []
  const requests: FakeRequest[] = []
  const downloads: FakeDownload[] = []
  return {
    clock: new HeadlessClock(),
    random: randomNumbers(seed),
    files: new HeadlessFiles(content),
    // The whole font is available from the start.
    growFont: async () => false,
    store: new HeadlessStore(),
    audio: new HeadlessAudio(),
    shell: new HeadlessShell(),
    textInput: new HeadlessTextInput(),
    sockets,
    openSocket(ip, port, listener) {
      const socket = new FakeSocket(ip, port, listener)
      sockets.push(socket)
      return socket
    },
    requests,
    request(url, options) {
      const request = new FakeRequest(url, options)
      requests.push(request)
      return request.answered
    },
    downloads,
    download(url, progress) {
      const download = new FakeDownload(url, progress)
      downloads.push(download)
      return download.ended
    },
    decodePicture: async (bytes) => pictureSize(bytes),
  }
}

function randomNumbers(seed: number) {
  let state = seed
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}
