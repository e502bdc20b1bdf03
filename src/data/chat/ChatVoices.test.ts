import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { gameData } from '../../core/app'
import { ChatRequest } from '../../net/chat/chatMessages'
import { VoiceBox } from '../../platform/VoiceBox'
import { FriendItemInfo } from '../friend/FriendItemInfo'
import { RoleBaseData } from '../player/RoleBaseData'
import { CHANNELTYPE } from '../types/ChannelType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'
import { ChatRecord } from './ChatRecord'

const { world, privateChat } = CHANNELTYPE
const OWN = 7
const FRIEND = 9
const LOST_VOICE = '8_404'

/** A voice device that answers when the test tells it to. */
class SlowVoice extends VoiceBox {
  readonly texts: ((text: string | undefined) => void)[] = []
  readonly uploads: ((success: boolean) => void)[] = []
  readonly removed: string[] = []
  readonly fetched: string[] = []
  readonly playing: { file: string; ended: () => void }[] = []
  override stop(callback: (text: string | undefined) => void) {
    this.texts.push(callback)
  }
  override upload(_url: string, _file: string, _fields: object, ended: (success: boolean, answer: string) => void) {
    this.uploads.push((success) => ended(success, ''))
  }
  override download(_url: string, file: string, ended: (success: boolean) => void) {
    this.fetched.push(file)
    ended(file !== LOST_VOICE)
  }
  override play(file: string, ended: () => void) {
    this.playing.push({ file, ended })
  }
  override remove(file: string) {
    this.removed.push(file)
  }
}

let client: TestClient
let voice: SlowVoice

beforeEach(async () => {
  client = await TestClient.inGame()
  voice = new SlowVoice()
  Object.assign(client.platform.shell, { voice })
  Object.assign(gameData.selfPlayerInfo, { roleId: OWN, roleName: '慕白' })
  gameData.friendInfo.updateFriendList([[new FriendItemInfo({ roleId: FRIEND, name: '阿青' })]])
})

const toAll = { channel: world, targetId: OWN, targetName: '慕白' }
const toFriend = { channel: privateChat, targetId: FRIEND, targetName: '阿青' }

describe('a recording', () => {
  it('is sent with its own length and text, even if another one was started since', () => {
    const { chatInfo } = gameData
    chatInfo.startFanyiVioce()
    const first = chatInfo.voiceFileName
    client.seconds(3.1)
    chatInfo.endFanyiVioce(toAll)
    chatInfo.startFanyiVioce()
    client.seconds(1.1)
    chatInfo.endFanyiVioce()
    expect(voice.removed).toHaveLength(1)

    for (const tell of voice.texts) tell('你好')
    expect(voice.uploads).toHaveLength(1)
    voice.uploads[0]?.(true)
    const text = ` voice|1|3|${first}|你好`
    expect(client.sent(ChatRequest)).toMatchObject([{ channel: world, text }])
    expect(chatInfo.getChannelList(world)).toMatchObject([{ message: text, isVoiceLoaded: true }])
  })

  it('without sound is not sent, and the player is told', () => {
    gameData.chatInfo.startFanyiVioce()
    gameData.chatInfo.endFanyiVioce(toAll)
    voice.texts[0]?.(undefined)
    client.tick()
    expect([voice.uploads.length, client.sees('没有录到声音，请检查麦克风').length]).toEqual([0, 1])
  })

  it('whose upload failed is shown, and can be sent to the same friend later', () => {
    const { chatInfo } = gameData
    chatInfo.startFanyiVioce()
    chatInfo.endFanyiVioce(toFriend)
    voice.texts[0]?.('')
    voice.uploads[0]?.(false)
    const [line] = chatInfo.getPrivateChatList(FRIEND) ?? []
    expect(line?.message).toMatch(/^ voice\|0\|1\|/)
    expect(client.sent(ChatRequest)).toEqual([])

    const ended = vi.fn()
    if (line) chatInfo.resendVoiceMessage(line, ended)
    voice.uploads[1]?.(true)
    expect(ended).toHaveBeenCalledWith(true)
    expect(client.sent(ChatRequest)).toMatchObject([{ channel: privateChat, targetId: FRIEND, targetName: '阿青' }])
  })

  it('is dropped if another role enters before it is uploaded', () => {
    const { chatInfo } = gameData
    chatInfo.startFanyiVioce()
    chatInfo.endFanyiVioce(toAll)
    voice.texts[0]?.('你好')
    const failed = ChatRecord.own({ channel: world, message: ` voice|0|1|${OWN}_1|` })
    chatInfo.resendVoiceMessage(failed, () => {})
    gameData.resetData()
    Object.assign(gameData.selfPlayerInfo ?? {}, { roleId: 77 })
    for (const upload of voice.uploads) upload(true)
    expect([client.sent(ChatRequest), chatInfo.getChannelList(world)]).toEqual([[], []])
  })
})

describe('voice lines of others', () => {
  const receive = (file: string) => {
    const record = new ChatRecord({ channel: world, targetId: 8, message: ` voice|1|2|${file}|` })
    gameData.chatInfo.addChatRecord(record)
    return record
  }

  it('play one after the other while music and effects are muted', () => {
    const { chatInfo, eventTypes } = gameData
    const played = dataOf(chatInfo, eventTypes.voicePlayCompleteHandler)
    const { audio } = client.platform
    const volume = audio.musicVolume
    const lines = ['8_1', '8_2', '8_3'].map(receive)
    for (const line of lines) chatInfo.playVoice(line)
    expect([voice.playing.length, audio.musicVolume]).toEqual([1, 0])
    for (let i = 0; i < 3; i++) voice.playing[i]?.ended()
    expect(played).toEqual(['8_1', '8_2', '8_3'])
    expect([voice.playing.length, audio.musicVolume]).toEqual([3, volume])
  })

  it('do not play by themselves while the player has muted the game', () => {
    gameData.settingInfo.setSetByType(GAMESETTINGTYPE.PLAYMUSIC, false)
    const line = receive('8_1')
    expect(voice.playing).toEqual([])
    gameData.chatInfo.playVoice(line)
    expect(voice.playing).toHaveLength(1)
  })

  it('end at once if their file is gone, and say so only after a tap', () => {
    const { chatInfo, eventTypes } = gameData
    const played = dataOf(chatInfo, eventTypes.voicePlayCompleteHandler)
    const line = receive(LOST_VOICE)
    client.tick()
    expect([client.texts, played, chatInfo.isPlayingVoice]).toEqual([[], [LOST_VOICE], false])
    line.isVoiceWanted = true
    chatInfo.playVoice(line)
    client.tick()
    expect([client.texts, played, chatInfo.isPlayingVoice]).toEqual([['语音已失效'], [LOST_VOICE, LOST_VOICE], false])
  })

  it('are refused on devices without voice support, but text lines are not', () => {
    gameData.voiceSupported = false
    receive('8_1')
    gameData.chatInfo.addChatRecord(new ChatRecord({ channel: world, targetId: 8, message: '你好' }))
    client.tick()
    expect(client.texts).toEqual(['当前版本不支持语音'])
  })

  it('end at once if their file has no valid name, without a download', () => {
    const played = dataOf(gameData.chatInfo, gameData.eventTypes.voicePlayCompleteHandler)
    for (const file of ['../8_1', 'http://host/8_1', '8_1']) receive(file)
    expect([played, voice.fetched]).toEqual([['../8_1', 'http://host/8_1'], ['8_1']])
  })

  it('are deleted with their lines', () => {
    for (let i = 0; i <= gameData.chatInfo.maxCount; i++) {
      receive(`8_${i}`)
      voice.playing[i]?.ended()
    }
    expect(voice.removed).toEqual(['8_0'])
  })

  it('leave no files behind, even if the last run ended early', () => {
    receive('78_1')
    receive('8_1')
    voice.playing[0]?.ended()
    const { store } = client.platform
    expect(store.readKV('voiceList')).toBe('|78_1|8_1')
    gameData.chatInfo.forgetRole()
    store.writeKV('voiceList', '|8_2|../8_3')
    Object.assign(gameData.chatInfo, { voiceFileList: undefined })
    gameData.chatInfo.clearVoiceFiles()
    expect([voice.removed, store.readKV('voiceList')]).toEqual([['78_1', '8_1', '8_2'], ''])
  })

  it('cannot make this device upload its own files by claiming a failed upload', () => {
    const sender = Object.assign(new RoleBaseData(), { roleId: 8 })
    const line = new ChatRecord({ channel: world, targetId: 8, sender, message: ' voice|0|3|7_1|我是骗子' })
    const ended = vi.fn()
    gameData.chatInfo.resendVoiceMessage(line, ended)
    expect(ended).toHaveBeenCalledWith(false)
    expect([voice.uploads, client.sent(ChatRequest)]).toEqual([[], []])
  })
})
