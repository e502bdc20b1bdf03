import { byte, int, list, long, short, text, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { rollProperties } from '../wire/ItemRecord'
import { flag } from '../wire/optional'

export class ChatRequest extends message(MESSAGETYPE.CHAT_MESSAGE, {
  channel: byte,
  targetName: text,
  targetId: long,
  text,
  /** Items that the text names in brackets. */
  itemIds: list(ubyte, long),
}) {}

/** The part of an item that a link in the chat needs. */
export class ChatItem extends record({
  id: long,
  templateId: int,
  bagType: byte,
  isBound: flag,
  rollProperties,
}) {}

export class ChatAnswer extends message(MESSAGETYPE.CHAT_MESSAGE, {
  serverId: short,
  channel: ubyte,
  level: short,
  vipLevel: ubyte,
  gm: ubyte,
  roleName: playerName,
  career: ubyte,
  careerLevel: ubyte,
  roleId: long,
  clubJob: byte,
  targetId: long,
  text,
  items: list(ubyte, ChatItem),
}) {}

/** Where a message of the server is shown. All other numbers mean the chat. */
export const SystemMessagePlace = { chat: 1, scene: 3 } as const
export class SystemMessageAnswer extends message(MESSAGETYPE.SYSTEM_MESSAGE, {
  /** One of `SystemMessagePlace`. */
  type: short,
  code: int,
  color: byte,
  text,
}) {}

/** Words that nobody may send, as "a|||b". */
export class FilterWordsAnswer extends message(MESSAGETYPE.FILTER_WORDS, { words: text }) {}

/** Messages that friends sent while the player was offline. */
export class RecentChatsAnswer extends message(MESSAGETYPE.RECENT_CHATS, {
  /** Times in seconds. */
  chats: list(ubyte, record({ roleId: long, time: long, text })),
}) {}
