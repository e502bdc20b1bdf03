import { beforeEach, expect, test } from 'vitest'
import type { AppContext } from '../app/AppContext'
import type { GameData } from '../app/GameData'
import { createHeadlessPlatform, type HeadlessPlatform } from '../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../platform/Platform'
import { app, setApp, setGameData } from './app'
import { FrameTicker } from './FrameTicker'
import { ResourcePaths } from './ResourcePaths'
import { SoundManager } from './SoundManager'

let platform: HeadlessPlatform
let sounds: SoundManager
/** Completes all pending loads, or fails them with this error. */
let arrive: (error?: string) => void

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  const waiting: ((error?: string) => void)[] = []
  const loadSound = (path: string, callback: (entry: { error: string | undefined }) => void) =>
    waiting.push((error) => {
      if (!error) platform.audio.load(path)
      callback({ error })
    })
  arrive = (error) => {
    for (const callback of waiting.splice(0)) callback(error)
  }
  const templates = { mapTemplateList: { getMapTemplate: (id: number) => (id === 9000 ? { music: 1002 } : undefined) } }
  setGameData({ templates, currentMapId: 9000 } as unknown as GameData)
  const ticker = new FrameTicker()
  setApp({ ticker, resourcePaths: new ResourcePaths(), loadManager: { loadSound } } as unknown as AppContext)
  sounds = new SoundManager()
})

test('skips effects while muted or less than 100 ms after the last one', () => {
  sounds.playSound(2004)
  platform.clock.advance(99)
  sounds.playSound(2001)
  platform.clock.advance(1)
  sounds.playSound(2003)
  sounds.setEffectsMuted(true)
  platform.clock.advance(200)
  sounds.playSound(2006)
  arrive()
  expect(platform.audio.played).toEqual(['res/music/2004.mp3', 'res/music/2003.mp3'])
  expect(platform.audio.effectsVolume).toBe(0)
})

test('the last of the effects that wait is played after 100 ms', () => {
  sounds.playSound(2001)
  sounds.playSound(2006, { waits: true })
  sounds.playSound(2105, { waits: true })
  const played = [99, 1].map((milliseconds) => {
    platform.clock.advance(milliseconds)
    app.ticker.tick(0.1)
    arrive()
    return [...platform.audio.played]
  })
  expect(played).toEqual([['res/music/2001.mp3'], ['res/music/2001.mp3', 'res/music/2105.mp3']])
})

test('a loop that is stopped while its file loads never plays', () => {
  sounds.playSound(2013, { loop: true })
  sounds.stopSoundById(2013)
  arrive()
  expect(platform.audio.looping.size).toBe(0)

  platform.clock.advance(100)
  sounds.playSound(2013, { loop: true })
  arrive()
  expect(platform.audio.looping.size).toBe(1)
  sounds.stopSoundById(2013)
  expect(platform.audio.looping.size).toBe(0)
})

test('a loop that is requested again while its file loads can be stopped', () => {
  sounds.playSound(2013, { loop: true })
  platform.clock.advance(100)
  sounds.playSound(2013, { loop: true })
  arrive()
  sounds.stopSoundById(2013)
  expect(platform.audio.looping.size).toBe(0)
})

test('plays the music that was requested last', () => {
  sounds.playMusic(1006)
  sounds.playMapMusic()
  arrive()
  expect(platform.audio.music).toBe('res/music/1002.mp3')
  sounds.playMusic(0)
  expect(platform.audio.music).toBeUndefined()
})

test('playing the same music again retries a failed load', () => {
  sounds.playMusic(1006)
  arrive('No connection')
  sounds.playMusic(1006)
  arrive()
  expect(platform.audio.music).toBe('res/music/1006.mp3')
})

test('unmuting applies the volume that was set meanwhile', () => {
  const volumes = () => [platform.audio.musicVolume, platform.audio.effectsVolume]
  sounds.setMusicMuted(true)
  sounds.setEffectsMuted(true)
  sounds.setMusicVolume(0.3)
  sounds.setEffectsVolume(0.6)
  expect(volumes()).toEqual([0, 0])
  sounds.setMusicMuted(false)
  sounds.setEffectsMuted(false)
  expect(volumes()).toEqual([0.3, 0.6])
})
