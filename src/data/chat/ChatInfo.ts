import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { CHANNELTYPE } from '../types/ChannelType'
import { COLORTYPE } from '../types/ColorType'
import { ChatRecord, timeOfDay } from './ChatRecord'
import { ChatVoices } from './ChatVoices'
import { playerText } from './links'

const { world, club, team, laba, privateChat, system, clubActivityNotice } = CHANNELTYPE
const { tabChannelList, tabChannelGroups } = CHANNELTYPE

/** What was said lately: on each tab of the chat, and with each private partner. */
export class ChatInfo extends ChatVoices {
  /** The most lines that a tab or a private talk keeps. */
  readonly maxCount = 40
  /** By the channel of the tab; oldest first, as the private ones. */
  readonly itemList = new Map(tabChannelList.map((channel) => [channel, [] as ChatRecord[]]))
  /** Lines of channels without a tab. */
  private readonly otherLines: ChatRecord[] = []
  /** By the role id of the other player. */
  readonly privateLists = new Map<number, ChatRecord[]>()
  /** Items named in the line that is being typed, by their ids. */
  inputItemList: number[] = []
  // Whether voice lines are played at once: of the world, the guild, the team
  isAutoVoice1 = true
  isAutoVoice2 = true
  isAutoVoice3 = true
  // Lines that came while the chat showed another tab; the main screen counts them
  clubNoReadCount = 0
  teamNoReadCount = 0

  // Lines

  addChatRecord(record: ChatRecord) {
    if (record.sender.roleId) record.message = playerText(record.message)
    if (!record.message) return record.dispose()
    if (record.itemList.length) record.indexList = record.itemList.map((item) => gameData.clickInfo.addEntry(item))
    if (record.channel === privateChat) this.filePrivate(record)
    else this.filePublic(record)
    this.announce(gameData.eventTypes.chat_recordAdd, record)
  }

  private filePrivate(record: ChatRecord) {
    const isReceived = record.targetId === gameData.selfPlayerInfo.roleId
    const partner = isReceived ? record.sender.roleId : record.targetId
    const lines = this.privateLists.get(partner) ?? []
    this.privateLists.set(partner, lines)
    this.append(lines, record)
    record.unread = isReceived
  }

  private filePublic(record: ChatRecord) {
    const { channel, sender, targetId } = record
    if (channel === team && !sender.roleId) record.textColor = COLORTYPE.white
    const tab = tabChannelList[tabChannelGroups.findIndex((group) => group.includes(channel))]
    this.append(tab === undefined ? this.otherLines : this.getChannelList(tab), record)
    if (channel === laba) app.tipManager.floatMessages.showHornTip(record)
    if (this.isHeardAtOnce(channel) && targetId !== gameData.selfPlayerInfo.roleId) this.playVoice(record)
  }
  private isHeardAtOnce(channel: number) {
    if (channel === world) return this.isAutoVoice1
    return channel === club ? this.isAutoVoice2 : channel === team && this.isAutoVoice3
  }

  private append(lines: ChatRecord[], record: ChatRecord) {
    lines.push(record)
    const oldest = lines.length > this.maxCount ? lines.shift() : undefined
    if (oldest) this.drop(oldest)
  }
  private drop(record: ChatRecord) {
    this.removeFromVoiceQueue(record)
    record.dispose()
  }

  /** Also floats over the scene, unless the player has silenced that. */
  addSystemMessage(message: string, color?: number) {
    if (gameData.floatSystemMessages) say(message, color)
    this.addChatRecord(new ChatRecord({ channel: system, message }))
  }
  addActivityItem(message: string) {
    this.addChatRecord(new ChatRecord({ channel: clubActivityNotice, message, textType: 1, isActivity: true }))
  }

  /** What friends said while the player was away; times in seconds. */
  loadRecentChats(chats: readonly { roleId: number; time: number; text: string }[]) {
    const targetId = gameData.selfPlayerInfo.roleId
    for (const { roleId, time, text } of chats.toSorted((one, other) => one.time - other.time)) {
      const friend = gameData.friendInfo.getFriendItemById(roleId)
      if (!friend) continue
      const record = new ChatRecord({ channel: privateChat, targetId, message: text, time: timeOfDay(time) })
      const { serverId, level, name, career, careerLv } = friend
      Object.assign(record.sender, { roleId, serverId, level, roleName: name, career, careerLevel: careerLv })
      this.addChatRecord(record)
    }
  }

  getChannelList(tabChannel: number) {
    return this.itemList.get(tabChannel) ?? []
  }
  getPrivateChatList(roleId: number) {
    return this.privateLists.get(roleId)
  }
  getPrivateUnreadCount(roleId: number) {
    return this.getPrivateChatList(roleId)?.filter(({ unread }) => unread).length ?? 0
  }
  getTotalUnreadCount() {
    return [...this.privateLists.keys()].reduce((sum, roleId) => sum + this.getPrivateUnreadCount(roleId), 0)
  }

  // Speaking

  /** A refusal is shown as a line of the channel. */
  checkCanSendChat(channel: number) {
    const refusal = this.refuseChat(channel)
    if (!refusal) return true
    const look = { textColor: COLORTYPE.red, textType: 1, isShowChannelIcon: false }
    this.addChatRecord(new ChatRecord({ channel, message: refusal, ...look }))
    return false
  }
  private refuseChat(channel: number) {
    const level = CHANNELTYPE.getSelfSeeLevel(channel) ?? 0
    if (gameData.selfPlayerInfo.level < level) return app.languagePack.getText('chatPanel.sendTip3', level)
    const elapsed = gameData.serverTime.getServerTimeSec() - (this.lastSendTimes.get(channel) ?? 0)
    const pause = (CHANNELTYPE.getChatCD(channel) ?? 0) - elapsed
    return pause > 0 ? app.languagePack.getText('chatPanel.sendTip5', pause) : undefined
  }

  /** What was said stays for the role that comes back. */
  resetData() {
    this.endFanyiVioce()
    this.voiceQueue.length = 0
    this.inputItemList = []
  }
  /** Keeps the voice line that is playing, and the player's choices. */
  forgetRole() {
    this.clearVoiceFiles()
    for (const lines of [...this.itemList.values(), ...this.privateLists.values(), this.otherLines]) {
      for (const record of lines.splice(0)) this.drop(record)
    }
    this.privateLists.clear()
    this.lastSendTimes.clear()
    this.clubNoReadCount = 0
    this.teamNoReadCount = 0
  }
}
