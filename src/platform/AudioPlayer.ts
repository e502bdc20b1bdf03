/**
 * Plays sound files that are loaded. Volumes go from 0 (silent) to 1 and take effect at once. This class is for devices
 * without sound; hosts with sound replace it.
 */
export class AudioPlayer {
  /** Makes a sound file playable under its path. */
  load(_path: string, _bytes: Uint8Array) {}
  release(_path: string) {}

  /** Loops the music and replaces any other. */
  playMusic(_path: string) {}
  stopMusic() {}
  /** Returns an id for `stopEffect`. */
  playEffect(_path: string, _loop: boolean) {
    return 0
  }
  stopEffect(_id: number) {}
  stopAllEffects() {}
  setMusicVolume(_volume: number) {}
  setEffectsVolume(_volume: number) {}
}
