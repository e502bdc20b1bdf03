import { platform } from '../platform/Platform'
import { after } from './after'
import { app, gameData } from './app'

/** Milliseconds. Effects that follow the last one sooner are skipped, or wait. */
const MIN_GAP = 100

interface SoundOptions {
  loop?: boolean
  /** If true, ends all other effects and plays at once. */
  stopOthers?: boolean
  /** If true, an effect that comes too soon waits instead of being skipped. Of several, only the last is played. */
  waits?: boolean
}

/** Plays music and sound effects by id. Played files stay loaded. */
export class SoundManager {
  private musicId = 0
  private musicVolume = 1
  private effectsVolume = 1
  private musicMuted = false
  private effectsMuted = false
  private lastEffectAt = Number.NEGATIVE_INFINITY
  private cancelWaiting = () => {}
  /** Looping effects by sound id. `undefined` while the file is still loading. */
  private readonly loops = new Map<number, number | undefined>()

  playSound(id: number, options: SoundOptions = {}) {
    const { loop = false, stopOthers = false, waits = false } = options
    if (!id || this.effectsMuted || !this.effectsVolume) return
    const now = platform.clock.elapsed()
    const wait = stopOthers ? 0 : this.lastEffectAt + MIN_GAP - now
    if (wait > 0) {
      if (!waits) return
      // Two melodies at once do not sound well.
      this.cancelWaiting()
      this.cancelWaiting = after(wait, () => this.playSound(id, options))
      return
    }
    this.lastEffectAt = now
    if (stopOthers) {
      platform.audio.stopAllEffects()
      this.loops.clear()
    }
    if (loop) {
      this.stopSoundById(id)
      this.loops.set(id, undefined)
    }
    const path = app.resourcePaths.getSoundPath(id)
    app.loadManager.loadSound(
      path,
      () => {
        if (!loop) return platform.audio.playEffect(path, false)
        if (!this.loops.has(id)) return
        // The loop may have been requested twice while its file was loading.
        this.stopSoundById(id)
        this.loops.set(id, platform.audio.playEffect(path, true))
      },
      this,
    )
  }

  /** Stops a looping effect. */
  stopSoundById(id: number) {
    const handle = this.loops.get(id)
    this.loops.delete(id)
    if (handle !== undefined) platform.audio.stopEffect(handle)
  }

  /** Loops the music with this id; 0 = silence. Music that is already playing continues, unless `force` restarts it. */
  playMusic(id: number, force = false) {
    if (id === this.musicId && !force) return
    this.musicId = id
    if (!id) return platform.audio.stopMusic()
    const path = app.resourcePaths.getSoundPath(id)
    const arrived = ({ error }: { error: string | undefined }) => {
      if (id !== this.musicId) return
      // Forget the failed music, so that the next request for it loads it again.
      if (error) this.playMusic(0)
      else platform.audio.playMusic(path)
    }
    app.loadManager.loadSound(path, arrived, this)
  }
  playMapMusic() {
    this.playMusic(gameData.templates.mapTemplateList.getMapTemplate(gameData.currentMapId)?.music ?? 0)
  }

  /** From 0 (silent) to 1. */
  setMusicVolume(volume: number) {
    this.musicVolume = volume
    platform.audio.setMusicVolume(this.musicMuted ? 0 : volume)
  }
  setEffectsVolume(volume: number) {
    this.effectsVolume = volume
    platform.audio.setEffectsVolume(this.effectsMuted ? 0 : volume)
  }
  setMusicMuted(muted: boolean) {
    this.musicMuted = muted
    this.setMusicVolume(this.musicVolume)
  }
  setEffectsMuted(muted: boolean) {
    this.effectsMuted = muted
    this.setEffectsVolume(this.effectsVolume)
  }
}
