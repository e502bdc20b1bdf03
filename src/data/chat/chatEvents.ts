import type { ShopItemTemplateInfo } from '../tables/ShopItemTemplateInfo'
import type { ChatRecord } from './ChatRecord'

declare module '../types/EventType' {
  interface EventData {
    chat_recordAdd: ChatRecord
    /** The file that was played. */
    voicePlayCompleteHandler: string
    /** The number of unread lines has changed. */
    clubChannelUpdate: undefined
    /** The number of unread lines has changed. */
    teamChannelUpdate: undefined
    /** Id of an item to link in the line being typed. */
    chatBagItemClick: number
    /** The channel to open. `undefined` = world. */
    common_showChatPanel: number | undefined
    common_hideChatPanel: undefined
    /** The loudspeaker that the player needs to buy. */
    common_showNumberPanel2: ShopItemTemplateInfo
  }
}
