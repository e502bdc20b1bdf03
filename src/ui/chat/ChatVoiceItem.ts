import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { readVoiceLine } from '../../data/chat/voiceLine'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'
import { isOwn } from './chatTexts'

const TEXT_WIDTH = 235
const WIDTH = 284
const LINE_HEIGHT = 37
/** Ticks for which the speaker shows the same waves. */
const WAVE_TICKS = 20
const WAVES = 3

/** What somebody has spoken: how long it is, what was understood, and a tap to hear it. */
export class ChatVoiceItem extends NxNode {
  private readonly voice
  private readonly speaker = this.keep(app.uiFactory.newNxSprite())
  private readonly playArea = this.keep(app.uiFactory.newNxSprite())
  /** The upload has failed: the next tap tries it again. */
  private failedMark: NxSprite | undefined
  private ticks = 0

  constructor(private readonly record: ChatRecord) {
    super()
    this.voice = readVoiceLine(record.message)
    const { text = '', seconds = 0, isUploaded = false } = this.voice ?? {}
    const isSelf = isOwn(record)
    const bottom = 5 + (text ? this.showTranslation(text, isSelf) + 4 : 0)
    const middle = bottom + LINE_HEIGHT / 2
    this.setContentSize(WIDTH, bottom + LINE_HEIGHT + 5)

    const frame = isSelf ? 'boardNew/ui_chatTxtBg2.png' : 'boardNew/ui_chartTxtBg.png'
    const bubble = this.keep(app.uiFactory.newBoard(frame, this.width, this.height))
    bubble.setAnchorPoint(0, 0)
    this.addChild(bubble, -1)

    this.showWaves(WAVES)
    this.speaker.setPosition(isSelf ? WIDTH - 30 : 30, middle)
    if (isSelf) this.speaker.setScale(-1)
    this.addChild(this.speaker)

    // The size of its picture, which may come later
    this.playArea.setContentSize(215, LINE_HEIGHT)
    this.playArea.loadOutPic('chat/ui_chatIcon.png')
    this.playArea.setPosition(isSelf ? WIDTH - 162 : 162, middle)
    this.playArea.addListener(this, this.onTap, { moveLimit: true })
    this.addChild(this.playArea)
    const duration = this.keep(app.uiFactory.newNxLabel())
    duration.setColor(COLORTYPE.brown)
    duration.setString(`${seconds}秒`)
    duration.setPosition(this.playArea.x, middle)
    this.addChild(duration)

    if (isSelf && !isUploaded) {
      this.failedMark = app.uiFactory.newNxSprite()
      this.failedMark.setFrame('iconNew/ui_numTipIcon.png')
      this.failedMark.setPosition(-18, middle)
      this.addChild(this.failedMark)
    }
    gameData.chatInfo.addEventListener(gameData.eventTypes.voicePlayCompleteHandler, this.onPlayed, this)
  }

  /** Tells how high it is. */
  private showTranslation(text: string, isSelf: boolean) {
    const label = this.keep(app.uiFactory.newNxLabel(22, false, [TEXT_WIDTH, 0]))
    label.setString(text)
    label.setAnchorPoint(0, 0)
    label.setPosition(isSelf ? 16 : 21, 5)
    this.addChild(label)
    return label.height
  }

  private onTap() {
    if (!this.failedMark) {
      gameData.chatInfo.playVoice(this.record)
      return this.startWaves()
    }
    this.playArea.setTouchEnabled(false)
    gameData.chatInfo.resendVoiceMessage(this.record, (success) => {
      if (this.released) return
      this.playArea.setTouchEnabled(true)
      if (!success) return
      this.failedMark?.dispose()
      this.failedMark = undefined
    })
  }

  // The speaker sends waves until the voice has ended

  private startWaves() {
    this.ticks = 0
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  private onFrame() {
    if (++this.ticks % WAVE_TICKS === 0) this.showWaves(((this.ticks / WAVE_TICKS - 1) % WAVES) + 1)
  }
  private onPlayed({ data }: GameEvent<string>) {
    if (data !== this.voice?.file) return
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.showWaves(WAVES)
  }
  private showWaves(count: number) {
    this.speaker.setFrame(`iconNew/ui_chatVoiceIcon${count}.png`)
  }

  override dispose() {
    app.ticker.removeFrameCallback(this.onFrame, this)
    gameData.chatInfo.removeEventListener(gameData.eventTypes.voicePlayCompleteHandler, this.onPlayed, this)
    this.failedMark?.dispose()
    super.dispose()
  }
}
