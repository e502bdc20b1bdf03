import { app, gameData } from '../../core/app'
import { strSplitToArrays } from '../../core/utils/splitText'
import { platform } from '../../platform/Platform'
import { GAMESETTINGTYPE } from '../types/GameSettingType'

const { PLAYMUSIC, MUSIC_VALUE, SOUND_VALUE, SHOWOTHERPLAYER, SHOWMONSTER, SHOWEFFECT, SHOWTITLE } = GAMESETTINGTYPE
const { SKILLSHAKE, POWERSAVING, AUTOSELL, AUTOANGERSKILL, AUTOSMELT } = GAMESETTINGTYPE
const { TONGZHITYPE1, TONGZHITYPE2, TONGZHITYPE3, TONGZHITYPE4, TONGZHITYPE5 } = GAMESETTINGTYPE

// Defaults until the device, the server or the player changes them
const soundDefaults = { [PLAYMUSIC]: true, [MUSIC_VALUE]: 30, [SOUND_VALUE]: 50 }
const sceneDefaults = {
  [SHOWOTHERPLAYER]: true,
  [SHOWMONSTER]: true,
  [SHOWEFFECT]: true,
  [SHOWTITLE]: true,
  [SKILLSHAKE]: true,
  [POWERSAVING]: 300,
  [AUTOSELL]: false,
}
const serverDefaults = {
  [TONGZHITYPE1]: false,
  [TONGZHITYPE2]: true,
  [TONGZHITYPE3]: false,
  [TONGZHITYPE4]: true,
  [TONGZHITYPE5]: true,
  [AUTOSMELT]: true,
}
const defaults = { ...soundDefaults, ...sceneDefaults, ...serverDefaults, [AUTOANGERSKILL]: false }

type SettingValues = typeof defaults
type SettingKey = keyof SettingValues
type ServerKey = keyof typeof serverDefaults

/** From this level on, auto-fight uses the rage skill, unless the player has switched that off. */
const ANGER_SKILL_LEVEL = 40

interface ServiceContact {
  isDisplay: boolean
  serviceNumber: string
}
const contactNames = { 1: 'tel', 2: 'wechat', 3: 'qq' } as const

interface ZhiZunService {
  /** The total recharge that unlocks the service. */
  oneCondition: number
  /** The total recharge that reveals the number of the service. */
  twoCondition: number
  serviceNumber: string
}

/** The player's settings. Most are stored on the device. Some switches are stored on the server, which uses them. */
export class SettingInfo {
  private readonly values = { ...defaults }
  /** Settings that the server only stores for the client. */
  readonly clientSettings = new Map<string, string>()
  serviceInfo: { tel?: ServiceContact; wechat?: ServiceContact; qq?: ServiceContact } | undefined
  zhiZunServiceInfo: ZhiZunService | undefined

  init() {
    this.readStore(soundDefaults)
    this.readStore(sceneDefaults)
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfo, this)
  }

  getSetByType<K extends SettingKey>(key: K): SettingValues[K] {
    return this.values[key]
  }

  setSetByType<K extends SettingKey>(key: K, value: SettingValues[K]) {
    this.values[key] = value
    if (key in serverDefaults) return app.selfDataMessageSender.sendTongzhiSetting(key as ServerKey, Boolean(value))
    this.apply(key)
    const { setting_showOtherPlayersUpdate, setting_showMonstersUpdate } = gameData.eventTypes
    if (key === SHOWOTHERPLAYER) app.eventBus.announce(setting_showOtherPlayersUpdate)
    if (key === SHOWMONSTER) app.eventBus.announce(setting_showMonstersUpdate)
    platform.store.writeKV(String(key), String(value))
  }

  /** Restores the default volumes if both are 0, because otherwise unmuting would have no effect. */
  makeAudible() {
    if (this.values[MUSIC_VALUE] || this.values[SOUND_VALUE]) return
    this.setSetByType(MUSIC_VALUE, soundDefaults[MUSIC_VALUE])
    this.setSetByType(SOUND_VALUE, soundDefaults[SOUND_VALUE])
  }

  private readStore(group: Partial<SettingValues>) {
    for (const [key, defaultValue] of Object.entries(group)) {
      Object.assign(this.values, { [key]: parseStored(platform.store.readKV(key), defaultValue) })
      this.apply(key as SettingKey)
    }
  }

  /** Passes a setting on to the part of the client that it affects. */
  private apply(key: SettingKey) {
    const { values } = this
    switch (key) {
      case PLAYMUSIC:
        app.soundManager.setMusicMuted(!values[PLAYMUSIC])
        return app.soundManager.setEffectsMuted(!values[PLAYMUSIC])
      case MUSIC_VALUE:
        return app.soundManager.setMusicVolume(values[MUSIC_VALUE] / 100)
      case SOUND_VALUE:
        return app.soundManager.setEffectsVolume(values[SOUND_VALUE] / 100)
      case SHOWTITLE:
        return app.layerManager.titleLayer.setVisible(values[SHOWTITLE])
      case SKILLSHAKE:
        GAMESETTINGTYPE.skillShake = values[SKILLSHAKE]
    }
  }

  private onSelfInfo() {
    this.readStore(sceneDefaults)
    gameData.selfPlayerInfo.addEventListener(gameData.eventTypes.playerInfo_levelUpdate, this.followLevel, this)
    this.followLevel()
  }
  /** The level decides until the player has made a choice. */
  private followLevel() {
    this.readStore({ [AUTOANGERSKILL]: gameData.selfPlayerInfo.level >= ANGER_SKILL_LEVEL })
  }

  // From the server

  updateSetting(switches: readonly { key: number; value: boolean }[]) {
    for (const { key, value } of switches) if (key in serverDefaults) this.values[key as ServerKey] = value
  }

  /** Without contacts there is no customer service. */
  serviceUpdate(contacts: readonly (ServiceContact & { kind: number })[]) {
    this.serviceInfo = contacts.length ? {} : undefined
    for (const { kind, isDisplay, serviceNumber } of contacts) {
      const name = contactNames[kind as keyof typeof contactNames]
      if (name && this.serviceInfo) this.serviceInfo[name] = { isDisplay, serviceNumber }
    }
    app.eventBus.announce(gameData.eventTypes.setting_serviceUpdate)
  }
  /** Uses only the first service. */
  zhiZunServiceUpdate([service]: readonly ZhiZunService[]) {
    this.zhiZunServiceInfo = service
    app.eventBus.announce(gameData.eventTypes.setting_zhiZunServiceUpdate)
  }

  /** Parses "key,value|key,value". */
  initSettingStr(text: string) {
    this.clientSettings.clear()
    for (const [key = '', value = ''] of strSplitToArrays(text)) this.clientSettings.set(key, value)
  }

  /** Keeps the settings of the device, because all roles share them. */
  resetData() {
    Object.assign(this.values, serverDefaults)
    this.clientSettings.clear()
    this.serviceInfo = undefined
    this.zhiZunServiceInfo = undefined
  }
}

/** Returns the default for a missing or invalid value. */
function parseStored(stored: string, defaultValue: number | boolean) {
  if (typeof defaultValue === 'number') return /^\d+$/.test(stored) ? Number(stored) : defaultValue
  return stored ? stored === 'true' : defaultValue
}
