import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { ChatRecord } from '../../data/chat/ChatRecord'
import type { ChatTarget } from '../../data/chat/ChatVoices'
import { readVoiceLine } from '../../data/chat/voiceLine'
import { ItemInfo } from '../../data/items/ItemInfo'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import {
  ChatAnswer,
  type ChatItem,
  ChatRequest,
  FilterWordsAnswer,
  RecentChatsAnswer,
  SystemMessageAnswer,
  SystemMessagePlace,
} from './chatMessages'

const inChat: readonly number[] = [1, 2, 5, 7, 10]

export const chatRequests = {
  /** Sends a chat message. Public ones include the items that are named in the input. */
  sendChatMessage(text: string, { channel, targetId, targetName }: ChatTarget) {
    const { chatInfo } = gameData
    const isTyped = channel !== CHANNELTYPE.privateChat && !readVoiceLine(text)
    const itemIds = isTyped ? chatInfo.inputItemList : []
    app.messageManager.request(ChatRequest, { channel, targetName, targetId, text, itemIds })
    if (isTyped) chatInfo.inputItemList = []
  },
}

export function handleChatAnswers() {
  const { messageManager } = app
  messageManager.handle(ChatAnswer, onChat)
  messageManager.handle(SystemMessageAnswer, ({ type, text }) => {
    if (type === SystemMessagePlace.scene) say(text)
    if (!inChat.includes(type)) return
    gameData.chatInfo.addChatRecord(new ChatRecord({ channel: CHANNELTYPE.systemQuiet, message: text }))
  })
  messageManager.handle(RecentChatsAnswer, ({ chats }) => gameData.chatInfo.loadRecentChats(chats))
  messageManager.handle(FilterWordsAnswer, ({ words }) => gameData.wordFilter.setServerWords(words))
}

/** Skips the player's own messages, because they are shown as soon as they are sent. */
function onChat({ channel, clubJob, targetId, text, items, ...sender }: ChatAnswer) {
  if (sender.roleId === gameData.selfPlayerInfo.roleId) return
  const record = new ChatRecord({ channel, clubJob, targetId, message: text, itemList: items.map(readItem) })
  Object.assign(record.sender, sender)
  gameData.chatInfo.addChatRecord(record)
}

function readItem({ id, templateId, bagType, isBound, rollProperties }: ChatItem) {
  return app.dataParser.setItemRollProperty(ItemInfo.of(templateId, { id, bagType, isBound }), rollProperties)
}
