import { beforeEach, expect, test, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { FrameTicker } from '../../core/FrameTicker'
import { ServerTimeInfo } from '../../core/ServerTimeInfo'
import { SoundManager } from '../../core/SoundManager'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { EVENTTYPE } from '../types/EventType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'
import { GUIDECLICKTYPE } from '../types/GuideClickType'
import { AlertRemindKeys } from './AlertRemindKeys'
import { GuideDelayInfo } from './GuideDelayInfo'
import { SettingInfo } from './SettingInfo'

const { PLAYMUSIC, MUSIC_VALUE, SHOWMONSTER, SHOWTITLE, AUTOANGERSKILL, AUTOSELL, POWERSAVING } = GAMESETTINGTYPE

let platform: HeadlessPlatform
let player: SelfPlayerInfo
let ticker: FrameTicker
let eventBus: EventDispatcher
let titleShown: boolean
const sendTongzhiSetting = vi.fn()
const doTriggerById = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  platform = createHeadlessPlatform()
  setPlatform(platform)
  player = Object.assign(new SelfPlayerInfo(), { roleId: 77, level: 39 })
  ticker = new FrameTicker()
  eventBus = new EventDispatcher()
  const serverTime = new ServerTimeInfo()
  setGameData({ eventTypes: EVENTTYPE, serverTime, selfPlayerInfo: player } as unknown as GameData)
  setApp({
    eventBus,
    ticker,
    soundManager: new SoundManager(),
    layerManager: { titleLayer: { setVisible: (visible: boolean) => (titleShown = visible) } },
    selfDataMessageSender: { sendTongzhiSetting },
    triggerDispatcher: { doTriggerById },
  } as unknown as AppContext)
  serverTime.start()
})

function pass(milliseconds: number) {
  platform.clock.advance(milliseconds)
  // The server's clock advances once per frame, after callbacks that were added later. So it takes two frames.
  ticker.tick(1 / 60)
  ticker.tick(1 / 60)
}

function startSettings() {
  const settings = new SettingInfo()
  settings.init()
  return settings
}

test('a new device plays soft music and shows everything', () => {
  const settings = startSettings()
  expect([PLAYMUSIC, MUSIC_VALUE, SHOWMONSTER, AUTOSELL, POWERSAVING].map((key) => settings.getSetByType(key))).toEqual(
    [true, 30, true, false, 300],
  )
  expect(GAMESETTINGTYPE.TONGZHITYPES.map((key) => settings.getSetByType(key as 1))).toEqual([
    false,
    true,
    false,
    true,
    true,
    true,
  ])
  expect(platform.audio).toMatchObject({ musicVolume: 0.3, effectsVolume: 0.5 })
})

test('settings of the device take effect at once and are kept for the next start', () => {
  const monstersChanged = vi.fn()
  eventBus.addEventListener(EVENTTYPE.setting_showMonstersUpdate, monstersChanged, {})
  const settings = startSettings()
  settings.setSetByType(SHOWMONSTER, false)
  settings.setSetByType(SHOWTITLE, false)
  settings.setSetByType(MUSIC_VALUE, 80)
  settings.setSetByType(PLAYMUSIC, false)
  expect(monstersChanged).toHaveBeenCalledOnce()
  expect(platform.audio).toMatchObject({ musicVolume: 0, effectsVolume: 0 })

  titleShown = true
  const later = startSettings()
  expect(later.getSetByType(SHOWMONSTER)).toBe(false)
  expect(titleShown).toBe(false)
  expect(platform.audio.musicVolume).toBe(0)
  later.setSetByType(PLAYMUSIC, true)
  expect(platform.audio.musicVolume).toBe(0.8)
  later.setSetByType(MUSIC_VALUE, 0)
  expect(startSettings().getSetByType(MUSIC_VALUE)).toBe(0)
})

test('switches of the server are sent to it and not stored on the device', () => {
  const settings = startSettings()
  settings.setSetByType(GAMESETTINGTYPE.AUTOSMELT, false)
  expect(sendTongzhiSetting).toHaveBeenCalledExactlyOnceWith(101, false)
  expect(startSettings().getSetByType(GAMESETTINGTYPE.AUTOSMELT)).toBe(true)
  settings.updateSetting([{ key: 5, value: false }])
  expect([4, 5, 101].map((key) => settings.getSetByType(key as 5))).toEqual([true, false, false])
})

test('resetting keeps the settings of the device and clears those of the server', () => {
  const settings = startSettings()
  settings.setSetByType(AUTOSELL, true)
  settings.updateSetting([{ key: 1, value: true }])
  settings.initSettingStr('a,1')
  settings.serviceUpdate([{ kind: 1, isDisplay: true, serviceNumber: '800' }])
  settings.zhiZunServiceUpdate([{ oneCondition: 1, twoCondition: 2, serviceNumber: '801' }])
  settings.resetData()
  expect([1, AUTOSELL].map((key) => settings.getSetByType(key as 1))).toEqual([false, true])
  const { clientSettings, serviceInfo, zhiZunServiceInfo } = settings
  expect([clientSettings.size, serviceInfo, zhiZunServiceInfo]).toEqual([0, undefined, undefined])
})

test('the level switches the rage skill on, until the player chooses himself', () => {
  const settings = startSettings()
  const isOnAt = (level: number) => {
    player.level = level
    player.announce(EVENTTYPE.playerInfo_levelUpdate)
    return settings.getSetByType(AUTOANGERSKILL)
  }
  player.notifySelfInfoUpdate()
  expect([isOnAt(39), isOnAt(40)]).toEqual([false, true])
  settings.setSetByType(AUTOANGERSKILL, false)
  player.notifySelfInfoUpdate()
  expect(isOnAt(41)).toBe(false)
})

test('customer service exists only while it has a contact', () => {
  const settings = new SettingInfo()
  const changed = vi.fn()
  eventBus.addEventListener(EVENTTYPE.setting_serviceUpdate, changed, {})
  settings.serviceUpdate([
    { kind: 3, isDisplay: true, serviceNumber: '800' },
    { kind: 9, isDisplay: true, serviceNumber: '?' },
  ])
  expect(settings.serviceInfo).toEqual({ qq: { isDisplay: true, serviceNumber: '800' } })
  settings.serviceUpdate([])
  expect(settings.serviceInfo).toBeUndefined()
  expect(changed).toHaveBeenCalledTimes(2)
})

test('a silenced question returns the next day, and for another role', () => {
  const keys = new AlertRemindKeys()
  const hour = 3_600_000
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(true)
  keys.saveRemindTime(keys.MIJINGSPENT)
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(false)
  player.roleId = 78
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(true)
  player.roleId = 77
  // It is noon.
  pass(11 * hour)
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(false)
  pass(hour)
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(true)

  keys.saveRemindTime(keys.MIJINGSPENT)
  keys.clearRemindTime(keys.MIJINGSPENT)
  expect(keys.isRemindDue(keys.MIJINGSPENT)).toBe(true)
})

test('guide steps run once, after their delay or when their panel reports', () => {
  const guide = new GuideDelayInfo()
  guide.addGuide(GUIDECLICKTYPE.DELAY_TIME, [2, 501])
  guide.addGuide(GUIDECLICKTYPE.DELAY_TIME, [0, 502])
  guide.addGuide(GUIDECLICKTYPE.DELAY_PANEL, [99999, 503])
  guide.addGuide(GUIDECLICKTYPE.DELAY_PANEL, [99999, 504])
  pass(999)
  expect(doTriggerById).not.toHaveBeenCalled()
  pass(1)
  pass(1000)
  guide.handlerPanelGuide(99998)
  guide.handlerPanelGuide(99999)
  guide.handlerPanelGuide(99999)
  pass(5000)
  expect(doTriggerById.mock.calls).toEqual([[502], [501], [504]])
})
