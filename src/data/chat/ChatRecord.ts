import { gameData } from '../../core/app'
import { disposes } from '../../core/disposes'
import { platform } from '../../platform/Platform'
import type { ItemInfo } from '../items/ItemInfo'
import { RoleBaseData } from '../player/RoleBaseData'

/** A line of the chat. */
export class ChatRecord {
  /** Lines without a role id come from the game itself. */
  sender = new RoleBaseData()
  channel = 0
  /** In public lines, this is the sender's own id. */
  targetId = 0
  /** Contains markup, unless `textType` is 1. Voice lines have their own format: see `voiceLine.ts`. */
  message = ''
  time = timeOfDay()
  /** When an own line was sent, in milliseconds of the device's clock. */
  sentAt = Number.NEGATIVE_INFINITY
  /** Whether this is a private line that the player has not seen. */
  unread = false
  /** The sender's post in the guild. */
  clubJob = 0
  /** Items that the text names in brackets. */
  itemList: readonly ItemInfo[] = []
  /** Ids of these items in `clickInfo`. */
  indexList: readonly number[] = []
  /** 0 = markup, 1 = plain text. */
  textType = 0
  textColor: number | undefined
  /** Whether the line belongs to a guild activity. */
  isActivity = false
  /** Whether the voice file is on this device. */
  isVoiceLoaded = false
  /** Whether the player has tapped the voice. Others play by themselves. */
  isVoiceWanted = false
  isShowChannelIcon = true

  constructor(values?: Partial<ChatRecord>) {
    Object.assign(this, values)
  }

  /** Creates a line of the own player, because the server sends a line only to the other players. */
  static own(values: Partial<ChatRecord>) {
    const sender = new RoleBaseData()
    const { serverId, roleId, roleName, level, career, careerLevel, vipLevel, gm, clubJob } = gameData.selfPlayerInfo
    const known = { serverId, roleId, roleName, level, career, vipLevel, gm }
    Object.assign(sender, known, { careerLevel: Math.max(0, careerLevel) })
    return new ChatRecord({ sender, targetId: roleId, clubJob, sentAt: platform.clock.elapsed(), ...values })
  }

  setUnread(unread: boolean) {
    if (unread === this.unread) return
    this.unread = unread
    if (!unread) gameData.friendInfo.announce(gameData.eventTypes.friendPrivateChatUpdate)
  }

  /** Removes the links. A list may still display the line after this. */
  dispose() {
    gameData.clickInfo.removeInfo(...this.indexList)
    disposes(...this.itemList)
    this.indexList = []
    this.itemList = []
  }
}

/** Formats the time of day on the server as hh:mm:ss. Takes an instant in seconds, by default now. */
export function timeOfDay(seconds?: number) {
  const { serverTime } = gameData
  return serverTime.formatTimeHMS(serverTime.getSecondsOfDay(seconds))
}
