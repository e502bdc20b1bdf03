import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { CHANNELTYPE } from '../types/ChannelType'
import { COLORTYPE } from '../types/ColorType'
import { GAMESETTINGTYPE } from '../types/GameSettingType'
import { ChatRecord, timeOfDay } from './ChatRecord'
import { ChatVoices } from './ChatVoices'
import { playerText } from './links'

const { world, club, team, laba, privateChat, system, clubActivityNotice } = CHANNELTYPE
const { tabChannelList, tabChannelGroups } = CHANNELTYPE

/** The recent lines of each chat tab and of each private partner. */
export class ChatInfo extends ChatVoices {
  /** Maximum number of lines in a tab or a private chat. */
  readonly maxCount = 40
  /** Lines by the channel of their tab. Like the private lines, the oldest come first. */
  readonly itemList = new Map(tabChannelList.map((channel) => [channel, [] as ChatRecord[]]))
  /** Lines of channels without a tab. */
  private readonly otherLines: ChatRecord[] = []
  /** By the other player's role id. */
  readonly privateLists = new Map<number, ChatRecord[]>()
  /** Ids of the items that are linked in the line being typed. */
  inputItemList: number[] = []
  // Whether voice lines play automatically, in the channels of the world, the guild and the team
  isAutoVoice1 = true
  isAutoVoice2 = true
  isAutoVoice3 = true
  // Lines that arrived while the chat showed another tab. The main screen shows these numbers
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
    const partnerId = isReceived ? record.sender.roleId : record.targetId
    const lines = this.privateLists.get(partnerId) ?? []
    this.privateLists.set(partnerId, lines)
    this.append(lines, record)
    record.unread = isReceived
  }

  private filePublic(record: ChatRecord) {
    const { channel, sender, targetId } = record
    if (channel === team && !sender.roleId) record.textColor = COLORTYPE.white
    const tab = tabChannelList[tabChannelGroups.findIndex((group) => group.includes(channel))]
    this.append(tab === undefined ? this.otherLines : this.getChannelList(tab), record)
    // Warnings for the player have no icon.
    if (channel === laba && record.isShowChannelIcon) app.tipManager.floatMessages.showHornTip(record)
    if (this.playsAutomatically(channel) && targetId !== gameData.selfPlayerInfo.roleId) this.playVoice(record)
  }
  private playsAutomatically(channel: number) {
    if (!gameData.settingInfo.getSetByType(GAMESETTINGTYPE.PLAYMUSIC)) return false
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
    this.deleteVoice(record)
    record.dispose()
  }

  /** Adds a system line. It also floats over the scene, unless the player has turned that off. */
  addSystemMessage(message: string, color?: number) {
    if (gameData.floatSystemMessages) say(message, color)
    this.addChatRecord(new ChatRecord({ channel: system, message }))
  }
  addActivityItem(message: string) {
    this.addChatRecord(new ChatRecord({ channel: clubActivityNotice, message, textType: 1, isActivity: true }))
  }

  /** Adds lines that friends sent while the player was away. Times are in seconds. */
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

  // Sending

  /** Whether the player may send a line now. If not, the reason is shown in the channel. */
  checkCanSendChat(channel: number) {
    const refusal = this.refuseChat(channel)
    if (refusal) this.addWarning(refusal, { channel })
    return !refusal
  }
  private addWarning(message: string, place: Partial<ChatRecord>) {
    const look = { textColor: COLORTYPE.red, textType: 1, isShowChannelIcon: false }
    this.addChatRecord(new ChatRecord({ message, ...place, ...look }))
  }
  private refuseChat(channel: number) {
    const level = CHANNELTYPE.getSelfSeeLevel(channel) ?? 0
    if (gameData.selfPlayerInfo.level < level) return app.languagePack.getText('chatPanel.sendTip3', level)
    const elapsed = gameData.serverTime.getServerTimeSec() - (this.lastSendTimes.get(channel) ?? 0)
    const pause = (CHANNELTYPE.getChatCD(channel) ?? 0) - elapsed
    return pause > 0 ? app.languagePack.getText('chatPanel.sendTip5', pause) : undefined
  }

  /** Adds a warning below own lines to which no message from the server has followed. They may be lost. */
  private warnAboutLastLines() {
    const { lastMessageAt } = app.messageManager
    for (const lines of [...this.itemList.values(), ...this.privateLists.values()]) {
      const last = lines.filter(({ sentAt }) => sentAt > lastMessageAt)
      for (const line of last) line.sentAt = Number.NEGATIVE_INFINITY
      const [line] = last
      if (line) this.addWarning('连接中断，刚才的发言可能没有送达', { channel: line.channel, targetId: line.targetId })
    }
  }
  /** Keeps the lines, so that a role still has them after a reconnect. */
  resetData() {
    this.warnAboutLastLines()
    this.endFanyiVioce()
    this.voiceQueue.length = 0
    this.inputItemList = []
  }
  /** Keeps the voice line that is playing and the player's settings. */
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
