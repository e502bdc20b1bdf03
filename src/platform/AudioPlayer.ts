/**
 * Plays files that were loaded before. Volumes run from 0, which is silent, to 1; a change is heard at once. This one is
 * that of a device without sound; each host replaces it if it can.
 */
export class AudioPlayer {
  /** Takes a sound file in, under its path. */
  load(_path: string, _bytes: Uint8Array) {}
  release(_path: string) {}

  /** One at a time, in a loop; another one replaces it. */
  playMusic(_path: string) {}
  stopMusic() {}
  /** A number by which the sound can be stopped. */
  playEffect(_path: string, _loop: boolean) {
    return 0
  }
  stopEffect(_id: number) {}
  stopAllEffects() {}
  setMusicVolume(_volume: number) {}
  setEffectsVolume(_volume: number) {}
}
