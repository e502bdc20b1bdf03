import { VoiceBox, type VoiceFields } from '../VoiceBox'

/** Milliseconds. Playback is stopped after this time, because the game is muted meanwhile. Recordings are shorter. */
const LONGEST_VOICE = 15_000

/** Voice messages, which are kept until the page is closed. Other players get them from the operator's server. */
export class BrowserVoice extends VoiceBox {
  /** `undefined` while the file is being recorded or downloaded. */
  private readonly files = new Map<string, Blob | undefined>()
  private recording: { end(): void; text: Promise<string | undefined> } | undefined

  override record(file: string, withText: boolean) {
    this.stop()
    this.files.set(file, undefined)
    const { ended, end } = newEnd()
    const text = Promise.all([recordSound(ended), withText ? writeDown(ended) : '']).then(
      ([sound, said]) => {
        this.keep(file, sound)
        return said
      },
      () => undefined,
    )
    this.recording = { end, text }
  }
  override stop(callback?: (text: string | undefined) => void) {
    const { recording } = this
    this.recording = undefined
    recording?.end()
    Promise.resolve(recording?.text).then(callback)
  }

  override upload(url: string, file: string, fields: VoiceFields, ended: (success: boolean, answer: string) => void) {
    const sound = this.files.get(file)
    if (!sound) return ended(false, '')
    const form = new FormData()
    for (const [name, value] of Object.entries(fields)) form.append(name, value)
    form.append('file', sound, file)
    const answer = request(url, { method: 'POST', body: form }, (response) => response.text())
    answer.then((text) => ended(text !== undefined, text ?? ''))
  }
  override download(url: string, file: string, ended: (success: boolean) => void) {
    this.files.set(file, undefined)
    request(url, {}, (response) => response.blob()).then((sound) => {
      if (sound) this.keep(file, sound)
      ended(sound !== undefined)
    })
  }

  /** Hidden pages are silent. */
  override play(file: string, ended: () => void) {
    const sound = this.files.get(file)
    if (!sound || document.hidden) return ended()
    const url = URL.createObjectURL(sound)
    const player = new Audio(url)
    const { ended: over, end } = newEnd()
    player.onended = end
    player.onerror = end
    player.play().catch(end)
    document.addEventListener('visibilitychange', end)
    const limit = setTimeout(end, LONGEST_VOICE)
    over.then(() => {
      clearTimeout(limit)
      document.removeEventListener('visibilitychange', end)
      player.pause()
      URL.revokeObjectURL(url)
      ended()
    })
  }
  override remove(file: string) {
    this.files.delete(file)
  }

  /** Stores the sound unless the file was removed meanwhile. */
  private keep(file: string, sound: Blob) {
    if (this.files.has(file)) this.files.set(file, sound)
  }
}

/** A promise with the function that resolves it. */
function newEnd() {
  let end = () => {}
  const ended = new Promise<void>((resolve) => {
    end = resolve
  })
  return { ended, end }
}

/** Resolves to `undefined` if the server cannot be reached or refuses. */
async function request<T>(url: string, options: RequestInit, read: (response: Response) => Promise<T>) {
  try {
    const response = await fetch(url, options)
    return response.ok ? await read(response) : undefined
  } catch {
    return undefined
  }
}

/** Rejects if there is no microphone, or if the player stopped before the browser allowed the recording. */
async function recordSound(ended: Promise<void>) {
  let isOver = false
  ended.then(() => {
    isOver = true
  })
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
  try {
    if (isOver) throw new Error('Nothing was recorded')
    const recorder = new MediaRecorder(stream)
    const sound = new Promise<Blob>((deliver) => {
      recorder.ondataavailable = ({ data }) => deliver(data)
    })
    recorder.start()
    await ended
    recorder.stop()
    return await sound
  } finally {
    for (const track of stream.getTracks()) track.stop()
  }
}

/** Speech recognition, which only some browsers have. */
interface Recognizer {
  lang: string
  continuous: boolean
  onresult: (event: { results: Iterable<Iterable<{ transcript: string }>> }) => void
  onend: () => void
  onerror: () => void
  start(): void
  stop(): void
}
declare const window: Partial<Record<'SpeechRecognition' | 'webkitSpeechRecognition', new () => Recognizer>>

async function writeDown(ended: Promise<void>) {
  const SpeechRecognition = window.SpeechRecognition ?? window.webkitSpeechRecognition
  if (!SpeechRecognition) return ''
  const recognizer = new SpeechRecognition()
  const { ended: over, end } = newEnd()
  let text = ''
  recognizer.lang = 'zh-CN'
  recognizer.continuous = true
  recognizer.onresult = ({ results }) => {
    text = Array.from(results, ([best]) => best?.transcript ?? '').join('')
  }
  recognizer.onend = end
  // Some browsers report only the error, for example when the player has switched dictation off.
  recognizer.onerror = end
  recognizer.start()
  ended.then(() => recognizer.stop())
  await over
  return text
}
