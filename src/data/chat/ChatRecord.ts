import { gameData } from '../../core/app'
import { disposes } from '../../core/disposes'
import type { ItemInfo } from '../items/ItemInfo'
import { RoleBaseData } from '../player/RoleBaseData'

/** One line of the chat. */
export class ChatRecord {
  /** Without a role id, the game itself speaks. */
  sender = new RoleBaseData()
  channel = 0
  /** Public lines carry the sender's own id. */
  targetId = 0
  /** With markup, unless `textType` says otherwise; voice lines have a form of their own. */
  message = ''
  time = timeOfDay()
  /** A private line that the player has not seen. */
  unread = false
  /** The sender's guild post. */
  clubJob = 0
  /** Named in the text in brackets. */
  itemList: readonly ItemInfo[] = []
  /** Entries of `clickInfo`. */
  indexList: readonly number[] = []
  /** 0 markup, 1 plain text. */
  textType = 0
  textColor: number | undefined
  /** The line belongs to a guild activity. */
  isActivity = false
  /** The voice file is on this device. */
  isVoiceLoaded = false
  isShowChannelIcon = true

  constructor(values?: Partial<ChatRecord>) {
    Object.assign(this, values)
  }

  /** What the own player says. The server tells only the others. */
  static own(values: Partial<ChatRecord>) {
    const sender = new RoleBaseData()
    const { serverId, roleId, roleName, level, career, careerLevel, vipLevel, gm, clubJob } = gameData.selfPlayerInfo
    const known = { serverId, roleId, roleName, level, career, vipLevel, gm }
    Object.assign(sender, known, { careerLevel: Math.max(0, careerLevel) })
    return new ChatRecord({ sender, targetId: roleId, clubJob, ...values })
  }

  setUnread(unread: boolean) {
    if (unread === this.unread) return
    this.unread = unread
    if (!unread) gameData.friendInfo.announce(gameData.eventTypes.friendPrivateChatUpdate)
  }

  /** A list may still draw the line; its links no longer work. */
  dispose() {
    gameData.clickInfo.removeInfo(...this.indexList)
    disposes(...this.itemList)
    this.indexList = []
    this.itemList = []
  }
}

/** hh:mm:ss of the server's day, of an instant in seconds. */
export function timeOfDay(seconds?: number) {
  const { serverTime } = gameData
  return serverTime.formatTimeHMS(serverTime.getSecondsOfDay(seconds))
}
