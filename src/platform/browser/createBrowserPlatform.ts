import fontFile from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'
import { AudioPlayer } from '../AudioPlayer'
import { tryAgain } from '../downloads/tryAgain'
import { pointsOf, roomOnPage, scaleOf } from '../engine/room'
import { fontName } from '../engine/textMetrics'
import type { DownloadProgress, Platform } from '../Platform'
import { BrowserAudio } from './BrowserAudio'
import { BrowserFiles } from './BrowserFiles'
import { BrowserShell } from './BrowserShell'
import { BrowserSocket } from './BrowserSocket'
import { BrowserStore } from './BrowserStore'
import { BrowserTextInput } from './BrowserTextInput'
import { download } from './download'
import { request } from './request'

/**
 * What the client stands on in a page. Once it is there, texts can be measured and files be asked for. The progress is that
 * of the font, which takes longer than everything else.
 */
export async function createBrowserPlatform(contentAddress = './', progress?: DownloadProgress): Promise<Platform> {
  const store = new BrowserStore()
  const [files] = await Promise.all([BrowserFiles.open(contentAddress, store, isDense), loadFont(progress)])
  return {
    clock: { elapsed: () => performance.now(), now: () => Date.now() },
    random: () => Math.random(),
    files,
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

/** Whether a point of the scene covers clearly more than one pixel. */
function isDense() {
  const room = roomOnPage()
  return scaleOf(pointsOf(room), room) * devicePixelRatio > 1.25
}

function openAudio() {
  try {
    return new BrowserAudio()
  } catch (error) {
    console.warn('There is no sound:', error)
    return new AudioPlayer()
  }
}

async function loadFont(progress?: DownloadProgress) {
  try {
    const bytes = await tryAgain(() => download(fontFile, progress))
    document.fonts.add(await new FontFace(fontName, bytes).load())
  } catch (error) {
    console.warn('The font is missing:', error)
  }
}
