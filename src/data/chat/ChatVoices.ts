import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { say } from '../../core/say'
import { arrayRemoveItem } from '../../core/utils/lists'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import { CHANNELTYPE } from '../types/ChannelType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'
import { ChatRecord, timeOfDay } from './ChatRecord'
import { isVoiceFile, readVoiceLine, type VoiceLine, writeVoiceLine } from './voiceLine'

/** The recipient of a line. Public lines name the own player. */
export interface ChatTarget {
  channel: number
  targetId: number
  targetName: string
}

const VOICE_LIST = 'voiceList'
const { MUSIC_VALUE, SOUND_VALUE } = GAMESETTINGTYPE

/**
 * Voice lines. Records, transcribes and sends the own ones. Downloads the others' and plays them one after the other.
 */
export abstract class ChatVoices extends EventDispatcher {
  /** Seconds by channel. */
  readonly lastSendTimes = new Map<number, number>()
  /** The file that is being recorded. */
  voiceFileName: string | undefined
  private recordStartTime = 0
  private playingRecord: ChatRecord | undefined
  /** Lines that wait to be played. */
  readonly voiceQueue: ChatRecord[] = []
  /**
   * Voice files on this device, like "|77_1772856000|78_1772856013". The list is stored, so that the next run can
   * delete them.
   */
  private voiceFileList: string | undefined
  /** Lines that are being uploaded again, with the callbacks for the result. */
  private readonly resends = new Map<ChatRecord, ((success: boolean) => void)[]>()

  abstract addChatRecord(record: ChatRecord): void

  // Recording

  startFanyiVioce() {
    this.recordStartTime = platform.clock.elapsed()
    this.voiceFileName = `${gameData.selfPlayerInfo.roleId}_${gameData.serverTime.getServerTimeSec()}`
    this.adjustVolumes()
    app.sdk.startFanyiVoice(this.voiceFileName)
  }
  /** Whether nothing is being recorded. */
  isVioceOver() {
    return this.voiceFileName === undefined
  }
  /** Returns whole seconds. */
  getRecordDuration() {
    return this.isVioceOver() ? 0 : Math.floor((platform.clock.elapsed() - this.recordStartTime) / MS.second)
  }

  /** Sends the recording once it is transcribed. Without a target, deletes it. */
  endFanyiVioce(target?: ChatTarget) {
    const file = this.voiceFileName
    if (!file) return
    const seconds = Math.max(1, this.getRecordDuration())
    this.voiceFileName = undefined
    this.adjustVolumes()
    app.sdk.stopFanyiVoice((text) => {
      if (!target) return
      if (text === 'false') return say('没有录到声音，请检查麦克风')
      this.sendVoiceLine(target, { isUploaded: false, seconds, file, text: decodeURIComponent(text) })
    })
    if (!target) app.sdk.deleteFile(file)
  }

  /** A line whose upload fails is only shown, so that the player can send it again. */
  private sendVoiceLine(target: ChatTarget, voice: VoiceLine) {
    const { channel, targetId } = target
    this.keepFile(voice.file)
    this.lastSendTimes.set(channel, gameData.serverTime.getServerTimeSec())
    app.sdk.uploadFile(voice.file, (isUploaded) => {
      if (!isOwnVoice(voice)) return
      const message = writeVoiceLine({ ...voice, isUploaded })
      if (channel === CHANNELTYPE.club && gameData.clubInfo.isClubQuestionAct) {
        app.clubMessageSender.sendAnswerClubQuestion(voice.text)
      }
      this.addChatRecord(ChatRecord.own({ channel, targetId, message, isVoiceLoaded: true }))
      if (isUploaded) app.commonMessageSender.sendChatMessage(message, target)
    })
  }

  isResending(record: ChatRecord) {
    return this.resends.has(record)
  }
  /**
   * Uploads a voice line again and passes the result to `ended`. If it is being uploaded already, waits for that.
   * Refuses lines of other players, because only the own files are on this device.
   */
  resendVoiceMessage(record: ChatRecord, ended: (success: boolean) => void) {
    const voice = readVoiceLine(record.message)
    if (!voice || record.sender.roleId !== gameData.selfPlayerInfo.roleId) return ended(false)
    const waiting = this.resends.get(record)
    if (waiting) return void waiting.push(ended)
    const callbacks = [ended]
    this.resends.set(record, callbacks)
    app.sdk.uploadFile(voice.file, (isUploaded) => {
      this.resends.delete(record)
      if (!isOwnVoice(voice)) return
      record.time = timeOfDay()
      if (isUploaded) {
        record.message = writeVoiceLine({ ...voice, isUploaded })
        app.commonMessageSender.sendChatMessage(record.message, targetOf(record))
      }
      for (const callback of callbacks) callback(isUploaded)
    })
  }

  // Playing

  get isPlayingVoice() {
    return this.playingRecord !== undefined
  }
  /** Plays a voice line, or queues it if another one is playing. Ignores lines without a voice. */
  playVoice(record: ChatRecord) {
    const voice = readVoiceLine(record.message)
    if (!voice) return
    if (!gameData.voiceSupported) {
      say('当前版本不支持语音')
      return this.announceEnd(voice.file)
    }
    if (!isVoiceFile(voice.file)) return this.announceEnd(voice.file)
    if (this.playingRecord) {
      if (record !== this.playingRecord && !this.voiceQueue.includes(record)) this.voiceQueue.push(record)
      return
    }
    this.playingRecord = record
    if (record.isVoiceLoaded) return this.playFile(voice.file)
    app.sdk.downloadVoice(voice.file, (success) => {
      record.isVoiceLoaded = success
      if (success) return this.playFile(voice.file)
      // Otherwise, players could fill the screens of all others with this message.
      if (record.isVoiceWanted) say('语音已失效')
      this.playNext()
      this.announceEnd(voice.file)
    })
  }
  private playFile(file: string) {
    this.adjustVolumes()
    this.keepFile(file)
    app.sdk.playVoice(file, () => {
      this.playNext()
      this.announceEnd(file)
    })
  }
  private announceEnd(file: string) {
    this.announce(gameData.eventTypes.voicePlayCompleteHandler, file)
  }
  private playNext() {
    this.playingRecord = undefined
    this.adjustVolumes()
    const next = this.voiceQueue.shift()
    if (next) this.playVoice(next)
  }
  protected removeFromVoiceQueue(record: ChatRecord) {
    arrayRemoveItem(this.voiceQueue, record)
  }

  /** Mutes the game while a voice is played or recorded. */
  private adjustVolumes() {
    const { settingInfo } = gameData
    const share = this.isPlayingVoice || !this.isVioceOver() ? 0 : 0.01
    app.soundManager.setMusicVolume(share * settingInfo.getSetByType(MUSIC_VALUE))
    app.soundManager.setEffectsVolume(share * settingInfo.getSetByType(SOUND_VALUE))
  }

  // Files

  private keepFile(file: string) {
    const files = this.voiceFileList ?? ''
    if (!files.split('|').includes(file)) this.setVoiceFileList(`${files}|${file}`)
  }
  private setVoiceFileList(files: string) {
    this.voiceFileList = files
    app.sdk.writeKV(VOICE_LIST, files)
  }
  /** Deletes the file of a line that is no longer listed. Otherwise, the voices of others could fill the device. */
  protected deleteVoice(record: ChatRecord) {
    const file = readVoiceLine(record.message)?.file
    const files = this.voiceFileList?.split('|') ?? []
    if (!file || !files.includes(file)) return
    record.isVoiceLoaded = false
    app.sdk.deleteFile(file)
    this.setVoiceFileList(files.filter((other) => other !== file).join('|'))
  }
  /** Deletes the voice files of this run, or at the start those of the last run. */
  clearVoiceFiles() {
    const files = this.voiceFileList ?? app.sdk.readKV(VOICE_LIST)
    for (const file of files.split('|').filter(isVoiceFile)) app.sdk.deleteFile(file)
    this.setVoiceFileList('')
  }
}

/** Whether this role has recorded the voice. Another role may enter during an upload. */
const isOwnVoice = ({ file }: VoiceLine) => file.startsWith(`${gameData.selfPlayerInfo.roleId}_`)

/** Returns the recipient of a line. */
function targetOf({ channel, targetId }: ChatRecord): ChatTarget {
  if (channel !== CHANNELTYPE.privateChat) {
    return { channel, targetId, targetName: gameData.selfPlayerInfo.roleName }
  }
  return { channel, targetId, targetName: gameData.friendInfo.getFriendItemById(targetId)?.name ?? '' }
}
