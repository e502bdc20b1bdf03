import type { AudioPlayer } from '../AudioPlayer'

/**
 * Plays sounds through Web Audio. Browsers allow no sound before the player touches the page: until then, music waits
 * and single effects are skipped. A hidden page is silent.
 */
export class BrowserAudio implements AudioPlayer {
  private readonly context = new AudioContext()
  private readonly musicVolume = this.makeVolume()
  private readonly effectsVolume = this.makeVolume()
  private readonly files = new Map<string, Uint8Array>()
  /** Decoded effects. Music is not cached, because each minute takes twenty megabytes. */
  private readonly sounds = new Map<string, Decoding>()
  private readonly effects = new Map<number, Voice>()
  private music: Voice | undefined
  private lastId = 0

  constructor() {
    const wake = () => {
      if (!document.hidden && this.context.state !== 'running') this.context.resume().catch(() => {})
    }
    for (const touch of ['pointerup', 'touchend', 'keydown']) addEventListener(touch, wake)
    document.addEventListener('visibilitychange', () => {
      // Firefox rejects this when the page reloads.
      if (document.hidden) this.context.suspend().catch(() => {})
      else wake()
    })
  }

  private makeVolume() {
    const volume = this.context.createGain()
    volume.connect(this.context.destination)
    return volume
  }

  load(path: string, bytes: Uint8Array) {
    this.release(path)
    this.files.set(path, bytes)
  }
  release(path: string) {
    this.files.delete(path)
    this.sounds.delete(path)
  }

  /** Resolves to `undefined` if the file is missing or damaged. */
  private async decode(path: string) {
    // Decoding makes the buffer unusable, so it gets a copy.
    const bytes = this.files.get(path)?.slice()
    try {
      return bytes && (await this.context.decodeAudioData(bytes.buffer))
    } catch (error) {
      console.warn(`Sound ${path}:`, error)
      return undefined
    }
  }

  playMusic(path: string) {
    this.stopMusic()
    this.music = new Voice(this.decode(path), true, this.musicVolume)
  }
  stopMusic() {
    this.music?.stop()
    this.music = undefined
  }

  playEffect(path: string, loop: boolean) {
    const id = ++this.lastId
    if (!loop && this.context.state !== 'running') return id
    const sound = this.sounds.get(path) ?? this.decode(path)
    this.sounds.set(path, sound)
    this.effects.set(id, new Voice(sound, loop, this.effectsVolume, () => this.effects.delete(id)))
    return id
  }
  stopEffect(id: number) {
    this.effects.get(id)?.stop()
    this.effects.delete(id)
  }
  stopAllEffects() {
    for (const id of [...this.effects.keys()]) this.stopEffect(id)
  }

  setMusicVolume(volume: number) {
    this.musicVolume.gain.value = volume
  }
  setEffectsVolume(volume: number) {
    this.effectsVolume.gain.value = volume
  }
}

type Decoding = Promise<AudioBuffer | undefined>

/** Seconds. Stopped sounds fade out, because a sudden end clicks. */
const FADE = 0.1
/** The volume above which a sound can be heard. */
const AUDIBLE = 0.001

/** A sound that starts to play once it is decoded. */
class Voice {
  private source: AudioBufferSourceNode | undefined
  private readonly fade: GainNode
  private isStopped = false

  constructor(
    sound: Decoding,
    private readonly loop: boolean,
    volume: GainNode,
    private readonly ended?: () => void,
  ) {
    this.fade = new GainNode(volume.context)
    this.fade.connect(volume)
    void sound.then((buffer) => (buffer && !this.isStopped ? this.start(buffer) : this.ended?.()))
  }

  private start(buffer: AudioBuffer) {
    this.source = new AudioBufferSourceNode(this.fade.context, { buffer, loop: this.loop })
    this.source.onended = () => this.ended?.()
    this.source.connect(this.fade)
    // Skip the silence with which MP3 files begin, because it would delay the click of a button.
    const first = buffer.getChannelData(0).findIndex((sample) => Math.abs(sample) > AUDIBLE)
    this.source.start(0, Math.max(0, first) / buffer.sampleRate)
  }
  stop() {
    this.isStopped = true
    const { currentTime, state } = this.fade.context
    this.fade.gain.setTargetAtTime(0, currentTime, FADE / 5)
    // A hidden page is paused: what ends there must not be heard when the player returns.
    this.source?.stop(state === 'running' ? currentTime + FADE : 0)
  }
}
