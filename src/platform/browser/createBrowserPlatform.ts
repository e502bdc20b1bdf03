import { AudioPlayer } from '../AudioPlayer'
import { pointsOf, roomOnPage, scaleOf } from '../engine/room'
import type { Platform } from '../Platform'
import { BrowserAudio } from './BrowserAudio'
import { BrowserFiles } from './BrowserFiles'
import { BrowserShell } from './BrowserShell'
import { BrowserSocket } from './BrowserSocket'
import { BrowserStore } from './BrowserStore'
import { BrowserTextInput } from './BrowserTextInput'
import { download } from './download'
import { GrowingFont } from './GrowingFont'
import { request } from './request'

/**
 * Creates the platform for a web page. When this resolves, texts can be measured and files can be loaded. Requests
 * `firstFiles` meanwhile.
 */
export async function createBrowserPlatform(
  contentAddress = './',
  firstFiles: readonly string[] = [],
): Promise<Platform> {
  const store = new BrowserStore()
  const files = await BrowserFiles.open(contentAddress, store, isHighResolution)
  // The page has loaded this font already, so it must not wait for the others.
  files.fetchEarly(['res/fonts/start.woff2', ...firstFiles])
  const font = new GrowingFont(files)
  await font.grow('start')
  return {
    clock: { elapsed: () => performance.now(), now: () => Date.now() },
    random: () => Math.random(),
    files,
    growFont: (part, text) => font.grow(part, text),
    store,
    audio: openAudio(),
    shell: new BrowserShell(),
    textInput: new BrowserTextInput(),
    openSocket: (ip, port, listener) => new BrowserSocket(ip, port, listener),
    request,
    download,
    decodePicture: (bytes) => createImageBitmap(new Blob([bytes as Uint8Array<ArrayBuffer>])),
  }
}

/** Whether a point of the scene covers clearly more than one pixel, and the browser can show the larger pictures. */
function isHighResolution() {
  const room = roomOnPage()
  return scaleOf(pointsOf(room), room) * devicePixelRatio > 1.25 && showsLargePictures()
}

/** Pixels. The largest width and height of high-resolution pictures. */
const LARGEST_PICTURE = 4096
let canShowLargest: boolean | undefined

/** Browsers that hide what device they run on may only show pictures of up to 2048 pixels. Larger ones are black. */
function showsLargePictures() {
  if (canShowLargest === undefined) {
    const graphics = document.createElement('canvas').getContext('webgl2')
    canShowLargest = !!graphics && graphics.getParameter(graphics.MAX_TEXTURE_SIZE) >= LARGEST_PICTURE
  }
  return canShowLargest
}

function openAudio() {
  try {
    return new BrowserAudio()
  } catch (error) {
    console.warn('Sound is not available:', error)
    return new AudioPlayer()
  }
}
