import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { BasePanel } from '../panels/BasePanel'

const HURRY = 10

/** A time that runs out, beside the map. It stays at 00:00 until its owner disposes of it or starts it anew. */
export class CountDownTools extends BasePanel {
  override maskOpacity = MODEVALUETYPE.none
  private readonly background = this.keep(app.uiFactory.newBoard('barNew/ui_bar4.png', 252, 36))
  private readonly caption = this.keep(app.uiFactory.newNxLabel(20))
  private readonly time = this.keep(app.uiFactory.newNxLabel(20))
  private seconds = 0
  private frames = 0
  private onEnd: (() => void) | undefined

  constructor() {
    super()
    this.caption.setPosition(30, 0)
    this.caption.setColor(COLORTYPE.grayBrown)
    for (const part of [this.background, this.caption, this.time]) {
      part.setAnchorPoint(0, 0.5)
      this.addChild(part)
    }
  }

  setData(caption: string, seconds: number) {
    this.seconds = seconds
    this.frames = 0
    this.caption.setString(caption)
    this.time.setPosition(this.caption.x + this.caption.width + 5, 0)
    this.showTime()
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  /** Told when the time is over. */
  setHandler(onEnd: () => void) {
    this.onEnd = onEnd
  }

  private showTime() {
    this.time.setColor(this.seconds <= HURRY ? COLORTYPE.red : COLORTYPE.green2)
    this.time.setString(gameData.serverTime.minutesToHourMinStr(Math.max(0, this.seconds)))
  }

  private onFrame(_seconds: number, frames: number) {
    this.frames += frames
    if (this.frames <= app.ticker.framesPerSecond) return
    this.frames = 0
    this.seconds--
    this.showTime()
    if (this.seconds > 0) return
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.onEnd?.()
  }

  override dispose() {
    app.ticker.removeFrameCallback(this.onFrame, this)
    super.dispose()
  }
}
