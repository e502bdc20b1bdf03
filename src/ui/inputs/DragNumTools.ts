import { app } from '../../core/app'
import { LEVELTYPE } from '../../data/types/LevelType'
import { SlideProgressBar } from '../bars/SlideProgressBar'
import { NxNode } from '../display/NxNode'
import { widenTouch } from '../display/onPress'
import type { dragNumTools } from './DragNumTools.layout'

const BAR_HEIGHT = 24
/** How far above and below the bar a thumb still hits it. */
const TOUCH_MARGIN = 17
/** Seconds after which a held button counts faster and faster. */
const SPEED_UP_AFTER = 5

interface DragNumOptions {
  /** Whether to show minus, plus and the number. True by default. */
  showButtons?: boolean
  /** The length of the bar. */
  width?: number
  /** If true, high levels are shown as peak levels. */
  asLevel?: boolean
}
interface DragNumRange {
  /** The value of the full bar. */
  total: number
  lowest?: number
  highest?: number
  start?: number
}

/** Chooses a whole number on a bar, whose left end is the origin. */
export class DragNumTools extends NxNode<typeof dragNumTools> {
  private readonly bar: SlideProgressBar
  private readonly options: Required<DragNumOptions>
  private total = 0
  private lowest = 0
  private highest = 0
  private value = 0
  private heldButton: 1 | -1 = 1
  private heldFrames = 0
  private onChoose: ((value: number) => void) | undefined

  constructor({ showButtons = true, width = 264, asLevel = false }: DragNumOptions = {}) {
    super('dragNumTools.ExportJson')
    this.options = { showButtons, width, asLevel }
    const strip = this.addChild(new NxNode())
    strip.setContentSize(width, BAR_HEIGHT)
    strip.setPosition(0, -BAR_HEIGHT / 2)
    strip.extendTouchArea(0, -TOUCH_MARGIN, 0, 2 * TOUCH_MARGIN)
    strip.addListener(this, (_strip, _phase, x, y) => {
      this.slideTo((strip.toLocal(x, y).x / width) * 100)
      this.choose()
    })
    this.bar = this.addChild(new SlideProgressBar(width, { ground: 5, fill: 6, knob: false }))
    this.bar.setSlideCallBack(
      (percent) => this.slideTo(percent),
      () => this.choose(),
    )
    const minus = this.getChildByName('btnSub')
    const plus = this.getChildByName('btnAdd')
    plus.setPositionX(width - minus.x)
    this.prepareButton(minus, -1)
    this.prepareButton(plus, 1)
  }

  /** A `start` outside the range becomes `total`. */
  setData({ total, lowest = 1, highest = total, start = total }: DragNumRange) {
    this.total = total
    this.lowest = lowest
    this.highest = highest
    this.setPercent(start < lowest || start > highest ? total : start)
  }
  /** Despite the name, takes the number and not its percentage. */
  setPercent(value: number) {
    this.take(value)
    const { first, total } = this
    this.bar.setPercent(total > first ? ((this.value - first) / (total - first)) * 100 : 0)
  }
  getNum() {
    return this.value
  }
  /** `onChoose` is called when the player releases the thumb or taps the bar, but not for minus and plus. */
  bindCallback(onChoose: (value: number) => void) {
    this.onChoose = onChoose
  }

  /** The value of the left end of the bar. */
  private get first() {
    return Math.min(1, this.lowest)
  }

  private take(value: number) {
    this.value = Math.floor(Math.max(this.lowest, Math.min(value, this.highest)))
    if (this.options.showButtons) {
      this.bar.setSlideCount(this.options.asLevel ? LEVELTYPE.getLevel(this.value) : this.value)
    }
  }

  // Thumb and bar

  /** Leaves the thumb under the finger, even if that is between two numbers. */
  private slideTo(percent: number) {
    this.take(this.first + Math.round((percent / 100) * (this.total - this.first)))
  }
  private choose() {
    this.setPercent(this.value)
    this.onChoose?.(this.value)
  }

  // Minus and plus

  private prepareButton(button: NxNode, step: 1 | -1) {
    button.setVisible(this.options.showButtons)
    widenTouch(button)
    button.addListener(this, () => this.setPercent(this.value + step), {
      onBegan: () => {
        this.heldButton = step
        this.heldFrames = 0
        this.everyFrame(this.hold)
      },
      onEnded: () => app.ticker.removeFrameCallback(this.hold, this),
    })
  }
  private hold(_seconds: number, frames: number) {
    const { frames30, framesPerSecond } = app.ticker
    this.heldFrames += frames
    if (this.heldFrames < frames30) return
    const step = this.heldFrames < SPEED_UP_AFTER * framesPerSecond ? 1 : (1 + this.heldFrames) / 3
    this.setPercent(this.value + this.heldButton * step)
  }
}
