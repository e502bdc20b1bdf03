import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { readVoiceLine } from '../../data/chat/voiceLine'
import { COLORTYPE } from '../../data/types/ColorType'
import { platform } from '../../platform/Platform'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import { isOwn } from './chatTexts'

const TEXT_WIDTH = 235
const WIDTH = 284
const LINE_HEIGHT = 37
/** Milliseconds for which the speaker shows the same waves. */
const WAVE_TIME = 333
const WAVES = 3

/** A voice message with its length and the recognised text. A tap plays it. */
export class ChatVoiceItem extends NxNode {
  private readonly voice
  private readonly speaker = this.addChild(app.uiFactory.newNxSprite())
  private readonly playArea = this.addChild(app.uiFactory.newNxSprite())
  /** Shown after a failed upload. The next tap retries it. */
  private failedMark: NxSprite | undefined
  private startTime = 0

  constructor(private readonly record: ChatRecord) {
    super()
    this.voice = readVoiceLine(record.message)
    const { text = '', seconds = 0, isUploaded = false } = this.voice ?? {}
    const isSelf = isOwn(record)
    const bottom = 5 + (text ? this.showTranslation(text, isSelf) + 4 : 0)
    const middle = bottom + LINE_HEIGHT / 2
    this.setContentSize(WIDTH, bottom + LINE_HEIGHT + 5)

    const frame = isSelf ? 'boardNew/ui_chatTxtBg2.png' : 'boardNew/ui_chartTxtBg.png'
    const bubble = this.addChild(app.uiFactory.newBoard(frame, this.width, this.height), -1)
    bubble.setAnchorPoint(0, 0)

    this.showWaves(WAVES)
    this.speaker.setPosition(isSelf ? WIDTH - 30 : 30, middle)
    if (isSelf) this.speaker.setScale(-1)

    // Set the size now, because the picture may load later
    this.playArea.setContentSize(215, LINE_HEIGHT)
    this.playArea.loadOutPic('chat/ui_chatIcon.png')
    this.playArea.setPosition(isSelf ? WIDTH - 162 : 162, middle)
    this.playArea.addListener(this, this.onTap, { moveLimit: true })
    const duration = this.addChild(app.uiFactory.newNxLabel())
    duration.setColor(COLORTYPE.brown)
    duration.setString(`${seconds}秒`)
    duration.setPosition(this.playArea.x, middle)

    if (isSelf && !isUploaded) {
      this.failedMark = this.addChild(app.uiFactory.newNxSprite())
      this.failedMark.setFrame('iconNew/ui_numTipIcon.png')
      this.failedMark.setPosition(-18, middle)
    }
    const { chatInfo, eventTypes } = gameData
    this.listen(chatInfo, eventTypes.voicePlayCompleteHandler, this.onPlayed)
    if (chatInfo.isResending(record)) this.resend()
  }

  /** Shows the recognised text and returns its height. */
  private showTranslation(text: string, isSelf: boolean) {
    const label = this.addChild(app.uiFactory.newNxLabel(22, false, [TEXT_WIDTH, 0]))
    label.setString(text)
    label.setAnchorPoint(0, 0)
    label.setPosition(isSelf ? 16 : 21, 5)
    return label.height
  }

  private onTap() {
    if (this.failedMark) return this.resend()
    this.startWaves()
    this.record.isVoiceWanted = true
    gameData.chatInfo.playVoice(this.record)
  }
  private resend() {
    this.playArea.setTouchEnabled(false)
    gameData.chatInfo.resendVoiceMessage(this.record, (success) => {
      if (this.released) return
      this.playArea.setTouchEnabled(true)
      if (!success) return
      this.failedMark?.dispose()
      this.failedMark = undefined
    })
  }

  // Waves while the voice plays

  private startWaves() {
    this.startTime = platform.clock.elapsed()
    this.everyFrame(this.onFrame)
  }
  private onFrame() {
    const step = Math.floor((platform.clock.elapsed() - this.startTime) / WAVE_TIME)
    this.showWaves(((step + WAVES - 1) % WAVES) + 1)
  }
  private onPlayed({ data }: EventOf<'voicePlayCompleteHandler'>) {
    if (data !== this.voice?.file) return
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.showWaves(WAVES)
  }
  private showWaves(count: number) {
    this.speaker.setFrame(`iconNew/ui_chatVoiceIcon${count}.png`)
  }
}
