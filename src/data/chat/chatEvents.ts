import type { ShopItemTemplateInfo } from '../tables/ShopItemTemplateInfo'
import type { ChatRecord } from './ChatRecord'

declare module '../types/EventType' {
  interface EventData {
    chat_recordAdd: ChatRecord
    /** The file that was played. */
    voicePlayCompleteHandler: string
    /** Unread lines were counted anew. */
    clubChannelUpdate: undefined
    /** Unread lines were counted anew. */
    teamChannelUpdate: undefined
    /** The id of an item that is linked into a line. */
    chatBagItemClick: number
    /** The channel; the world without one. */
    common_showChatPanel: number | undefined
    common_hideChatPanel: undefined
    /** The loudspeaker that the player lacks. */
    common_showNumberPanel2: ShopItemTemplateInfo
  }
}
