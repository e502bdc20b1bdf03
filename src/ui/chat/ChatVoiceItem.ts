import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { readVoiceLine } from '../../data/chat/voiceLine'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../display/NxLabel'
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
  private readonly bubble = app.uiFactory.newNxImageView()
  private readonly speaker = app.uiFactory.newNxSprite()
  private readonly playArea = app.uiFactory.newNxSprite()
  private readonly duration = app.uiFactory.newNxLabel()
  private readonly translation: NxLabel | undefined
  /** The upload has failed: the next tap tries it again. */
  private failedMark: NxSprite | undefined
  private ticks = 0

  constructor(private readonly record: ChatRecord) {
    super()
    this.voice = readVoiceLine(record.message)
    const isSelf = isOwn(record)
    this.translation = this.voice?.text ? this.newTranslation(this.voice.text, isSelf) : undefined
    const bottom = 5 + (this.translation ? this.translation.height + 4 : 0)
    const middle = bottom + LINE_HEIGHT / 2
    this.setContentSize(WIDTH, bottom + LINE_HEIGHT + 5)

    this.bubble.setFrame(isSelf ? 'boardNew/ui_chatTxtBg2.png' : 'boardNew/ui_chartTxtBg.png')
    this.bubble.setScale9Enabled(true)
    this.bubble.setAnchorPoint(0, 0)
    this.bubble.setContentSize(this.width, this.height)
    this.addChild(this.bubble)

    this.showWaves(WAVES)
    this.speaker.setPosition(isSelf ? WIDTH - 22 : 30, middle)
    if (isSelf) this.speaker.setScale(-1)
    this.addChild(this.speaker)

    // The size of its picture, which may come later
    this.playArea.setContentSize(215, LINE_HEIGHT)
    this.playArea.loadOutPic('chat/ui_chatIcon.png')
    this.playArea.setPosition(isSelf ? 125 : 162, middle)
    this.playArea.addListener(this, this.onTap, { moveLimit: true })
    this.addChild(this.playArea)
    this.duration.setColor(COLORTYPE.brown)
    this.duration.setString(`${this.voice?.seconds ?? 0}秒`)
    this.duration.setPosition(this.playArea.x, middle)
    this.addChild(this.duration)

    if (isSelf && !this.voice?.isUploaded) {
      this.failedMark = app.uiFactory.newNxSprite()
      this.failedMark.setFrame('iconNew/ui_numTipIcon.png')
      this.failedMark.setPosition(isSelf ? -18 : WIDTH + 18, middle)
      this.addChild(this.failedMark)
    }
    gameData.chatInfo.addEventListener(gameData.eventTypes.voicePlayCompleteHandler, this.onPlayed, this)
  }

  private newTranslation(text: string, isSelf: boolean) {
    const label = app.uiFactory.newNxLabel(22, false, [TEXT_WIDTH, 0])
    label.setString(text)
    label.setAnchorPoint(0, 0)
    label.setPosition(isSelf ? 16 : 21, 5)
    this.addChild(label, 1)
    return label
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
    const { bubble, speaker, playArea, duration, translation, failedMark } = this
    for (const part of [bubble, speaker, playArea, duration, translation, failedMark]) part?.dispose()
    super.dispose()
  }
}
