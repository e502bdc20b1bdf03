import { app, gameData } from '../../core/app'
import { strSplitToArrays } from '../../core/utils/splitText'
import { platform } from '../../platform/Platform'
import { GAMESETTINGTYPE } from '../types/GameSettingType'

const { PLAYMUSIC, MUSIC_VALUE, SOUND_VALUE, SHOWOTHERPLAYER, SHOWMONSTER, SHOWEFFECT, SHOWTITLE } = GAMESETTINGTYPE
const { SKILLSHAKE, POWERSAVING, AUTOSELL, AUTOANGERSKILL, AUTOSMELT } = GAMESETTINGTYPE
const { TONGZHITYPE1, TONGZHITYPE2, TONGZHITYPE3, TONGZHITYPE4, TONGZHITYPE5 } = GAMESETTINGTYPE

// What counts until the device, the server or the player says otherwise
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

/** From this level on auto-fight uses the rage skill. */
const ANGER_SKILL_LEVEL = 40

interface ServiceContact {
  isDisplay: boolean
  serviceNumber: string
}
const contactNames = { 1: 'tel', 2: 'wechat', 3: 'qq' } as const

interface ZhiZunService {
  /** Recharge totals from which the service is offered, and from which its number is told. */
  oneCondition: number
  twoCondition: number
  serviceNumber: string
}

/** The player's settings. Most stay on the device; a few switches live on the server, which acts on them. */
export class SettingInfo {
  private readonly values = { ...defaults }
  /** What the server keeps for the client without knowing it. */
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

  /** Where both volumes are 0, nobody would notice that the silence is over. */
  makeAudible() {
    if (this.values[MUSIC_VALUE] || this.values[SOUND_VALUE]) return
    this.setSetByType(MUSIC_VALUE, soundDefaults[MUSIC_VALUE])
    this.setSetByType(SOUND_VALUE, soundDefaults[SOUND_VALUE])
  }

  private readStore(group: Partial<SettingValues>) {
    for (const [key, usual] of Object.entries(group)) {
      Object.assign(this.values, { [key]: parseStored(platform.store.readKV(key), usual) })
      this.apply(key as SettingKey)
    }
  }

  /** Hands the setting to the part of the client that it is about. */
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
  /** Each new level decides anew; the player's own choice lasts until then. */
  private followLevel() {
    this.values[AUTOANGERSKILL] = gameData.selfPlayerInfo.level >= ANGER_SKILL_LEVEL
  }

  // From the server

  updateSetting(switches: readonly { key: number; value: boolean }[]) {
    for (const { key, value } of switches) if (key in serverDefaults) this.values[key as ServerKey] = value
  }

  /** Without contacts there is no service. */
  serviceUpdate(contacts: readonly (ServiceContact & { kind: number })[]) {
    this.serviceInfo = contacts.length ? {} : undefined
    for (const { kind, isDisplay, serviceNumber } of contacts) {
      const name = contactNames[kind as keyof typeof contactNames]
      if (name && this.serviceInfo) this.serviceInfo[name] = { isDisplay, serviceNumber }
    }
    app.eventBus.announce(gameData.eventTypes.setting_serviceUpdate)
  }
  /** Only the first counts. */
  zhiZunServiceUpdate([service]: readonly ZhiZunService[]) {
    this.zhiZunServiceInfo = service
    app.eventBus.announce(gameData.eventTypes.setting_zhiZunServiceUpdate)
  }

  /** "key,value|key,value" */
  initSettingStr(text: string) {
    this.clientSettings.clear()
    for (const [key = '', value = ''] of strSplitToArrays(text)) this.clientSettings.set(key, value)
  }

  /** What the device keeps holds for every role. */
  resetData() {
    Object.assign(this.values, serverDefaults)
    this.clientSettings.clear()
    this.serviceInfo = undefined
    this.zhiZunServiceInfo = undefined
  }
}

/** A setting that is not stored takes its usual value. */
function parseStored(stored: string, usual: number | boolean) {
  if (typeof usual === 'number') return /^\d+$/.test(stored) ? Number(stored) : usual
  return stored ? stored === 'true' : usual
}
