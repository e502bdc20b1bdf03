import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { widenTouch } from '../display/onPress'
import { type ProgressBarOptions, ProgressBarView } from './ProgressBarView'

/** Sum of the margins on both sides of the text in the bubble. */
const BUBBLE_MARGIN = 26

/** A slider: a bar that the player sets with a thumb, with a text of the owner in a bubble above it. */
export class SlideProgressBar extends ProgressBarView {
  private readonly thumb = this.addChild(app.uiFactory.newNxSprite(), 5)
  private readonly bubble = this.addChild(app.uiFactory.newNxSprite(), 5)
  private readonly countLabel = this.addChild(app.uiFactory.newNxLabel(18), 21)
  private onSlide: ((percent: number) => void) | undefined
  private onRelease: (() => void) | undefined

  constructor(barWidth: number, options?: ProgressBarOptions) {
    super(barWidth, options)
    this.thumb.setFrame('btnNew/ui_btn59.png')
    widenTouch(this.thumb)
    this.bubble.setFrame('boardNew/ui_board52.png')
    this.countLabel.setColor(COLORTYPE.white)
    this.bubble.setVisible(false)
    this.thumb.addListener(this, undefined, {
      onMoved: (_thumb, _phase, x, y) => this.slideTo(this.toLocal(x, y).x),
      onEnded: () => this.onRelease?.(),
    })
    this.placeThumb(0)
  }

  /** `onSlide` receives the exact percentage on every move of the finger. */
  setSlideCallBack(onSlide: (percent: number) => void, onRelease?: () => void) {
    this.onSlide = onSlide
    this.onRelease = onRelease
  }
  /** Sets the text of the bubble. "" hides the bubble. */
  setSlideCount(text: string | number) {
    this.countLabel.setString(text)
    this.bubble.setVisible(text !== '')
    this.bubble.setScaleX(Math.max(1, (this.countLabel.width + BUBBLE_MARGIN) / this.bubble.width))
  }

  private slideTo(x: number) {
    const percent = (Math.min(Math.max(x, 0), this.barWidth) / this.barWidth) * 100
    this.onSlide?.(percent)
    this.setProgressPercent(percent)
  }
  override setProgressPercent(percent: number) {
    super.setProgressPercent(percent)
    this.placeThumb(percent)
  }

  /** Keeps the thumb on the bar at both ends. */
  private placeThumb(percent: number) {
    const margin = this.thumb.width / 2 - 2
    const x = Math.min(Math.max((this.barWidth * percent) / 100, 0), this.barWidth)
    const place = x === 0 ? margin : x === this.barWidth ? x - margin : x
    this.thumb.setPosition(place, 0)
    this.bubble.setPosition(place, 43)
    this.countLabel.setPosition(place, 47)
  }
}
