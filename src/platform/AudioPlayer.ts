/** Plays files that were loaded before. Volumes run from 0, which is silent, to 1; a change is heard at once. */
export interface AudioPlayer {
  /** Takes a sound file in, under its path. */
  load(path: string, bytes: Uint8Array): void
  release(path: string): void

  /** One at a time, in a loop; another one replaces it. */
  playMusic(path: string): void
  stopMusic(): void
  /** A number by which the sound can be stopped. */
  playEffect(path: string, loop: boolean): number
  stopEffect(id: number): void
  stopAllEffects(): void
  setMusicVolume(volume: number): void
  setEffectsVolume(volume: number): void
}
