import type { AudioPlayer } from '../AudioPlayer'

/** Plays nothing and tells what would be heard. */
export class HeadlessAudio implements AudioPlayer {
  readonly loaded = new Set<string>()
  /** Path of what loops now. */
  music: string | undefined
  /** Every effect that was started, in order. */
  readonly played: string[] = []
  /** Paths of the effects that loop, by their numbers. */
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
