import { app, gameData } from '../../core/app'
import { say, sayText } from '../../core/say'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { CHANNELTYPE, MAX_LETTERS } from '../../data/types/ChannelType'

const { system, systemQuiet, laba, club } = CHANNELTYPE
/** From this VIP level on, fewer words are masked. */
const TRUSTED = 3

/** Whether the player can send this text on the channel now. If not, a message says why. */
export function canSpeak(channel: number, written: string, isVoice = false) {
  const refusal = refuse(channel, written, isVoice)
  if (refusal) say(refusal)
  return !refusal && gameData.chatInfo.checkCanSendChat(channel)
}
function refuse(channel: number, written: string, isVoice: boolean) {
  if (channel === system || channel === systemQuiet) return '当前频道不能发言'
  if (channel === laba && isVoice) return '当前频道不能发语音'
  if (!isVoice && !written.trim()) return app.languagePack.getText('chatPanel.sendTip1')
  return written.length > MAX_LETTERS ? '输入内容过多，请重新输入' : undefined
}

/**
 * Shows the message to the player at once. It is sent to others only if the player's level and all words allow it.
 * Returns false if the text is not allowed at all.
 */
export function speak(channel: number, written: string) {
  const { chatInfo, clubInfo, selfPlayerInfo, serverTime, wordFilter } = gameData
  const text = wordFilter.filterChatText(written, selfPlayerInfo.vipLevel >= TRUSTED)
  if (text === undefined) {
    sayText('chatPanel.sendTip2')
    return false
  }
  const itemList = namedItems(written).map((item) => item.getClone())
  chatInfo.lastSendTimes.set(channel, serverTime.getServerTimeSec())
  chatInfo.addChatRecord(ChatRecord.own({ channel, clubJob: clubInfo.selfJob, message: text, itemList }))
  if (selfPlayerInfo.level < (CHANNELTYPE.getAllSeeLevel(channel) ?? 0)) return true
  if (isFitForAll(text)) {
    const { roleId: targetId, roleName: targetName } = selfPlayerInfo
    app.commonMessageSender.sendChatMessage(text, { channel, targetId, targetName })
  }
  if (clubInfo.isClubQuestionAct && channel === club) app.clubMessageSender.sendAnswerClubQuestion(written)
  return true
}

/** Returns the picked items whose names are still in the text, and forgets the others. */
export function namedItems(written: string) {
  const { bagInfo, chatInfo } = gameData
  const items = chatInfo.inputItemList.flatMap((id) => bagInfo.getItemAt(id) ?? [])
  const named = items.filter((item) => written.includes(`[${item.template?.name}]`))
  chatInfo.inputItemList = named.map(({ id }) => id)
  return named
}

function isFitForAll(text: string) {
  const { wordFilter } = gameData
  return wordFilter.isDigitCountAllowed(text) && wordFilter.checkBlockedWords(text) && wordFilter.checkServerWords(text)
}
