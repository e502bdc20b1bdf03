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

/** As much of an item as a link needs. */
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

/** Where a line of the server shows. The chat has more numbers. */
export const SystemMessagePlace = { chat: 1, scene: 3 } as const
export class SystemMessageAnswer extends message(MESSAGETYPE.SYSTEM_MESSAGE, {
  /** One of `SystemMessagePlace`. */
  type: short,
  code: int,
  color: byte,
  text,
}) {}

/** "a|||b": words that nobody may send. */
export class FilterWordsAnswer extends message(MESSAGETYPE.FILTER_WORDS, { words: text }) {}

/** What friends said while the player was away. */
export class RecentChatsAnswer extends message(MESSAGETYPE.RECENT_CHATS, {
  /** Times in seconds. */
  chats: list(ubyte, record({ roleId: long, time: long, text })),
}) {}
