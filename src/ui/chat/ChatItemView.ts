import { app, gameData } from '../../core/app'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { playerText } from '../../data/chat/links'
import { COLORTYPE } from '../../data/types/ColorType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import type { RichLabel } from '../text/RichLabel'
import { ChatSpeakerView } from './ChatSpeakerView'
import { ChatVoiceItem } from './ChatVoiceItem'
import { channelPicture, isOwn, isVoice, jobName, linkedMessage, pictureLink } from './chatTexts'

/** The place of a line: a private chat, a tab of the chat panel, or the strip on the main screen. */
export const ChatRow = { friend: 0, panel: 1, strip: 2 } as const
export type ChatRow = (typeof ChatRow)[keyof typeof ChatRow]

const HEAD_TOP = 89
/** Position of the message, from the side of the head. */
const CONTENT = { left: 90, right: 104, top: 52 }
const WRAP_WIDTH = 290
/** Margins between the edge of the bubble and its text. `tail` is on the side of the head. */
const MARGIN = { tail: 20, side: 12, top: 5 }

/** One chat message as a row of a list. It extends `getCurrentY` above its origin, and the rest of its height below. */
export class ChatItemView extends NxNode {
  private currentY = 0
  private rowHeight = 0
  /** For rows with nothing but text: the distance of each line from the upper edge. */
  lineTops: readonly number[] = []

  constructor(
    readonly chatItem: ChatRecord,
    private readonly chatType: ChatRow,
    /** The width of the list. */
    private readonly chatViewWidth: number,
  ) {
    super()
    if (chatType === ChatRow.strip) this.showLine()
    else if (chatItem.sender.roleId) this.showSpeech()
    else this.showNotice()
  }

  getCurrentY() {
    return this.currentY
  }
  /** The height of the row in its list. */
  getHeight() {
    return this.rowHeight
  }

  /** Adds a text whose origin is its upper left corner. */
  private addText(text: string, width: number) {
    const { textColor, textType } = this.chatItem
    const isStrip = this.chatType === ChatRow.strip
    const defaultColor = isStrip ? COLORTYPE.grayBrown : COLORTYPE.system
    const color = legibleColor(textColor ?? defaultColor, defaultColor)
    const label = app.uiFactory.newRichLabel(width, '', color, isStrip ? 18 : 22, !isStrip)
    label.setString(text, textType === 0)
    label.setNodeContentSize()
    label.setAnchorPoint(0, 1)
    return this.addChild(label, 10)
  }
  /** Fits the row to its text. */
  private fitText(label: RichLabel) {
    this.lineTops = label.lineTops
    this.currentY = label.height
    this.rowHeight = label.height
    label.setPosition(0, label.height)
  }

  // Messages of the game

  private showNotice() {
    const { message, textType } = this.chatItem
    const text = textType === 0 ? channelPicture(this.chatItem) + message : message
    this.fitText(this.addText(text, this.chatViewWidth - 15))
  }

  // Messages of players

  private showSpeech() {
    this.addChild(new ChatSpeakerView(this.chatItem, this.chatType === ChatRow.panel, this.chatViewWidth))
    const content = this.addChild(isVoice(this.chatItem) ? new ChatVoiceItem(this.chatItem) : this.newBubble())
    const x = isOwn(this.chatItem) ? this.chatViewWidth - CONTENT.right - content.width : CONTENT.left
    content.setPosition(x, CONTENT.top - content.height)
    this.currentY = HEAD_TOP
    this.rowHeight = HEAD_TOP + Math.max(0, content.height - CONTENT.top)
  }
  private newBubble() {
    const isSelf = isOwn(this.chatItem)
    const label = this.addText(linkedMessage(this.chatItem), WRAP_WIDTH)
    const bubble = app.uiFactory.newBoard(
      isSelf ? 'boardNew/ui_chatTxtBg2.png' : 'boardNew/ui_chartTxtBg.png',
      label.width + MARGIN.tail + MARGIN.side,
      label.height + 2 * MARGIN.top,
    )
    bubble.setAnchorPoint(0, 0)
    label.setPosition(isSelf ? MARGIN.side : MARGIN.tail, bubble.height - MARGIN.top)
    bubble.addChild(label, 10)
    return bubble
  }

  // Short messages on one line. A tap opens the chat.

  private showLine() {
    const { chatItem, chatViewWidth: width } = this
    this.fitText(this.addText(chatItem.textType === 0 ? this.lineText() : chatItem.message, width))
    this.setContentSize(width, this.rowHeight)
    const open = () => {
      app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
      app.eventBus.announce(gameData.eventTypes.common_showChatPanel, chatItem.channel)
    }
    this.addListener(this, open, { moveLimit: true })
  }
  private lineText() {
    const { chatItem } = this
    const { vipLevel, roleName, roleId } = chatItem.sender
    const vip = vipLevel > 0 ? `${pictureLink(ICONPATHTYPE.getVipIcon(vipLevel))} ` : ''
    const speaker = `${vip}[${COLORTYPE.greenStr}]${jobName(chatItem)}${playerText(roleName)}: [-]`
    const message = isVoice(chatItem) ? '发来一条语音信息' : linkedMessage(chatItem)
    return channelPicture(chatItem) + (roleId ? speaker : '') + message
  }
}
