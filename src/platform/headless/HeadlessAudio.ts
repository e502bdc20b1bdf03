import type { AudioPlayer } from '../AudioPlayer'

/** Plays nothing, but records what players would hear. */
export class HeadlessAudio implements AudioPlayer {
  readonly loaded = new Set<string>()
  /** The path of the current music. */
  music: string | undefined
  /** The paths of all effects so far, in order. */
  readonly played: string[] = []
  /** The paths of the looping effects by id. */
  readonly looping = new Map<number, string>()
  musicVolume = 1
  effectsVolume = 1

  load(path: string) {
    this.loaded.add(path)
  }
  release(path: string) {
    this.loaded.delete(path)
  }

  playMusic(path: string) {
    this.music = this.loaded.has(path) ? path : undefined
  }
  stopMusic() {
    this.music = undefined
  }

  playEffect(path: string, loop: boolean) {
    if (!this.loaded.has(path)) return 0
    const id = this.played.push(path)
    if (loop) this.looping.set(id, path)
    return id
  }
  stopEffect(id: number) {
    this.looping.delete(id)
  }
  stopAllEffects() {
    this.looping.clear()
  }

  setMusicVolume(volume: number) {
    this.musicVolume = volume
  }
  setEffectsVolume(volume: number) {
    this.effectsVolume = volume
  }
}
