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

/** Where lines stand: between two friends, in the tabs of the chat, in the strip of the main screen. */
export const ChatRow = { friend: 0, panel: 1, strip: 2 } as const
export type ChatRow = (typeof ChatRow)[keyof typeof ChatRow]

const HEAD_TOP = 89
/** Where what is said lies, from the side of the head. */
const CONTENT = { left: 90, right: 104, top: 52 }
const WRAP_WIDTH = 290
/** Between the bubble's edge and its text; the tail, on the side of the head, takes its share. */
const MARGIN = { tail: 20, side: 12, top: 5 }

/** One line of the chat, as a row of a list: it reaches up from its origin by `getCurrentY`, and down from there. */
export class ChatItemView extends NxNode {
  private currentY = 0
  private rowHeight = 0
  /** Of a row that is nothing but text: where its lines begin, down from its upper edge. */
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
  /** The room that the row takes in its list. */
  getHeight() {
    return this.rowHeight
  }

  /** Hangs from its upper left corner. */
  private addText(text: string, width: number) {
    const { textColor, textType } = this.chatItem
    const isStrip = this.chatType === ChatRow.strip
    const usual = isStrip ? COLORTYPE.grayBrown : COLORTYPE.system
    const color = legibleColor(textColor ?? usual, usual)
    const label = app.uiFactory.newRichLabel(width, '', color, isStrip ? 18 : 22, !isStrip)
    label.setString(text, textType === 0)
    label.setNodeContentSize()
    label.setAnchorPoint(0, 1)
    return this.addChild(label, 10)
  }
  /** A row that is nothing but its text. */
  private fitText(label: RichLabel) {
    this.lineTops = label.lineTops
    this.currentY = label.height
    this.rowHeight = label.height
    label.setPosition(0, label.height)
  }

  // What the game says

  private showNotice() {
    const { message, textType } = this.chatItem
    const text = textType === 0 ? channelPicture(this.chatItem) + message : message
    this.fitText(this.addText(text, this.chatViewWidth - 15))
  }

  // What a player says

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

  // All in one line, a tap on which opens the chat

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
