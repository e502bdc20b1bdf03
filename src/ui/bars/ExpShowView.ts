import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { DisplayProxy } from '../display/DisplayProxy'
import type { LoadingBar } from '../display/LoadingBar'
import type { NxImageView } from '../display/NxImageView'
import { NxNode } from '../display/NxNode'
import type { NxRichText } from '../text/NxRichText'
import { CaptionMode, captionOf, percentOf } from './caption'

const HEIGHT = 19
const FONT_SIZE = 18
/** In percent per tick. */
const SWEEP = 10

/** A level and the experience gathered for the next one. */
interface Growth {
  level: number
  value: number
}

/** A bar with the experience gathered for the next level. It sweeps through gained levels and can preview a gain. */
export class ExpShowView extends NxNode {
  private readonly ground = this.addChild(app.uiFactory.newNxImageView())
  private readonly fill = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_expBack1.png'), 2)
  private readonly caption = this.addChild(app.uiFactory.newNxLabel(FONT_SIZE), 3)
  /** A longer bar behind the fill. */
  private preview: LoadingBar | undefined
  private previewText: NxRichText | undefined
  private headEffect: DisplayProxy | undefined
  private value = 0
  private maximum = 0
  /** The final percentage, and the one that is drawn during a sweep. */
  private percent = 0
  private shownPercent = 0
  /** How often the sweep still has to pass the end. */
  private laps = 0

  constructor(
    private readonly barWidth: number,
    private readonly barHeight = HEIGHT,
    private readonly captionMode: CaptionMode = CaptionMode.valueAndMaximum,
  ) {
    super()
    this.ground.setFrame('barNew/ui_expBack4.png')
    this.fit(this.ground)
    this.fit(this.fill)
    this.fill.setPercent(0)
    this.caption.setColor(COLORTYPE.white)
    this.caption.enableOutline()
    this.caption.setPosition(barWidth / 2, 0)
  }
  private fit(part: NxImageView) {
    part.setScale9Enabled(true)
    part.setAnchorPoint(0, 0.5)
    part.setContentSize(this.barWidth, this.barHeight)
  }

  setNum(value: number, maximum: number) {
    this.take(value, maximum)
    this.setProgressPercent(percentOf(value, maximum))
  }
  /** Moves the bar without changing value and maximum. */
  setProgressPercent(percent: number) {
    this.stopSweep()
    this.percent = Math.min(Math.max(percent, 0), 100)
    this.draw(this.percent)
    this.placeHead()
  }

  /** Sweeps from one growth to another, passing the end of the bar once per gained level. */
  setTween(from: Growth, to: Growth, maximum: number) {
    this.stopSweep()
    this.take(to.value, maximum)
    this.percent = Math.min(percentOf(to.value, maximum), 100)
    this.laps = Math.max(0, to.level - from.level)
    this.draw(Math.min(percentOf(from.value, maximum), 100))
    this.placeHead()
    this.everyFrame(this.sweep)
  }
  private sweep(_seconds: number, frames: number) {
    const end = this.laps > 0 ? 100 : this.percent
    this.draw(Math.min(this.shownPercent + SWEEP * frames, end))
    if (this.shownPercent < end) return
    if (this.laps <= 0) return this.stopSweep()
    this.laps--
    this.shownPercent = 0
  }
  private stopSweep() {
    app.ticker.removeFrameCallback(this.sweep, this)
  }

  private take(value: number, maximum: number) {
    this.value = value
    this.maximum = maximum
    this.showPreview(false)
  }
  private draw(percent: number) {
    this.shownPercent = percent
    this.fill.setPercent(percent)
    const { caption, captionMode: mode, value, maximum } = this
    // At the highest level, the value may exceed the maximum.
    const isOver = mode === CaptionMode.valueAndMaximum && value > maximum
    caption.setString(isOver ? `${value}/${maximum}` : captionOf(mode, percent, value, maximum))
  }

  /** Puts a glow at the end of the fill. */
  private placeHead() {
    if (!this.percent) {
      this.headEffect?.dispose()
      this.headEffect = undefined
      return
    }
    const position = { x: (this.barWidth * this.percent) / 100, y: 0 }
    if (this.headEffect) return this.headEffect.move(position.x, position.y)
    const options = { position, container: this, depth: 2, disposeOnEnd: false }
    this.headEffect = app.effectFactory.attachEffect(FIGURETYPE.STRIP_HEAD, options)
  }

  // Preview

  /** Previews how far a gain would move the bar. 0 removes the preview. */
  setPreviewNum(added: number) {
    this.showPreview(added > 0)
    this.preview?.setPercent(this.percent + percentOf(added, this.maximum))
    const parts = [
      [`${this.value}`, COLORTYPE.white],
      [`+${added}`, COLORTYPE.yellow],
      [`/${this.maximum}`, COLORTYPE.white],
    ] as const
    for (const [text, color] of parts) this.previewText?.pushBackElement(0, color, 255, text, '', FONT_SIZE)
  }
  private showPreview(shown: boolean) {
    this.previewText?.dispose()
    this.previewText = undefined
    this.caption.setVisible(!shown)
    this.preview?.setVisible(shown)
    if (!shown) return
    this.preview ??= this.newPreview()
    this.previewText = this.addChild(app.uiFactory.newRichText(), 3)
    this.previewText.setPosition(this.barWidth / 2, 0)
  }
  private newPreview() {
    const preview = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_expBack1.png'), 1)
    preview.setOpacity(130)
    this.fit(preview)
    return preview
  }

  // Part of the agreed interface, not called yet

  setFontColor(color: number) {
    this.caption.setColor(color)
  }
}
