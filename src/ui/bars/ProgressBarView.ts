import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../display/NxLabel'
import { NxNode } from '../display/NxNode'
import { CaptionMode, captionOf, percentOf } from './caption'

interface Ground {
  frame: string
  height: number
  /** Gap between the fill and either end. */
  inset: number
  opacity?: number
}
const defaultGround: Ground = { frame: 'barNew/ui_expBarBg.png', height: 16, inset: 1 }
const grounds: Readonly<Record<number, Ground>> = {
  3: { frame: 'barNew/ui_expBarBg.png', height: 21, inset: 3, opacity: 180 },
  4: { frame: 'barNew/ui_bar28.png', height: 18, inset: 1 },
  5: { frame: 'barNew/ui_expBack0.png', height: 24, inset: 0 },
}
const fills: Readonly<Record<number, readonly [frame: string, height: number]>> = {
  1: ['barNew/ui_expBar2.png', 12],
  2: ['barNew/ui_expBar3.png', 12],
  3: ['barNew/ui_bar27.png', 14],
  4: ['barNew/batteryBar.png', 10],
  5: ['barNew/batteryGreenBar.png', 10],
  6: ['barNew/ui_expBack1.png', 24],
}

export interface ProgressBarOptions {
  caption?: CaptionMode
  /** 1 = normal, 3 = pale, 4 = deep, 5 = thick, for the thick fill. */
  ground?: number
  /** 1 = orange, 2 = green, 3 = for the deep ground, 4 and 5 = battery, 6 = thick. */
  fill?: number
  /** Whether to show a knob at the end of the fill. True by default. */
  knob?: boolean
}

/** A progress bar in whole percent. It can run to a new value, also past its end and on from the start. */
export class ProgressBarView extends NxNode {
  private readonly ground = this.addChild(app.uiFactory.newNxImageView())
  private readonly fill = this.addChild(app.uiFactory.newLoadingBar('barNew/ui_expBar2.png'))
  private readonly knob
  private readonly captionMode: CaptionMode
  private caption: NxLabel | undefined
  private percent = 0
  private value = 0
  private maximum = 0
  private pendingSteps = 0
  private target = 0
  private onTweenEnd: (() => void) | undefined

  constructor(
    protected readonly barWidth: number,
    options: ProgressBarOptions = {},
  ) {
    super()
    const { caption = CaptionMode.none, ground: style = 1, fill = 1, knob = true } = options
    const { frame, height, inset, opacity = 255 } = grounds[style] ?? defaultGround
    this.captionMode = caption
    this.ground.setFrame(frame)
    this.ground.setScale9Enabled(true)
    this.ground.setContentSize(barWidth + 2 * inset, height)
    this.ground.setAnchorPoint(0, 0.5)
    this.ground.setOpacity(opacity)
    this.fill.setScale9Enabled(true)
    this.fill.setAnchorPoint(0, 0.5)
    this.fill.setPosition(inset, 0)
    this.setFillStyle(fill)
    this.knob = knob ? this.addChild(app.uiFactory.newNxSprite()) : undefined
    this.knob?.setFrame('barNew/ui_barSlider.png')
    if (caption) this.caption = this.newCaption(16)
    this.draw()
  }

  private newCaption(fontSize: number) {
    const label = this.addChild(app.uiFactory.newNxLabel(fontSize))
    label.setColor(COLORTYPE.white)
    label.enableOutline(undefined, 1)
    label.setPosition(this.barWidth / 2, 0)
    return label
  }
  setFillStyle(style: number) {
    const [frame, height] = fills[style] ?? fills[1] ?? ['', 0]
    this.fill.setFrame(frame)
    this.fill.setContentSize(this.barWidth, height)
  }

  // Values

  /** Sets the value and cancels a run without calling its `onEnd`. */
  setPercent(percent: number) {
    this.stopTween()
    this.setProgressPercent(percent)
  }
  /** Sets the value. A run continues from there. */
  setProgressPercent(percent: number) {
    this.percent = wholePercent(percent)
    this.draw()
  }
  /** Returns the value at the end of the run. Each remaining lap counts as 100. */
  getPercent() {
    return this.percent + this.pendingSteps
  }

  private draw() {
    this.fill.setPercent(this.percent)
    this.knob?.setPosition((this.barWidth * this.percent) / 100 - 1, 0)
    if (this.captionMode) this.caption?.setString(captionOf(this.captionMode, this.percent, this.value, this.maximum))
  }

  // Runs

  /** Moves by one percent per tick, with `laps` extra rounds. Never moves backwards: then it only calls `onEnd`. */
  tweenToPercent(percent: number, laps = 0, onEnd?: () => void) {
    this.onTweenEnd = onEnd
    const target = wholePercent(percent)
    const steps = target - this.getPercent() + laps * 100
    if (steps <= 0) return onEnd?.()
    this.pendingSteps += steps
    this.target = target
    this.everyFrame(this.step)
  }

  private step(_seconds: number, frames: number) {
    this.pendingSteps -= frames
    // A full bar is also the empty bar of the next lap, so it takes no step of its own.
    if (this.pendingSteps > 0) return this.setProgressPercent(((this.percent + frames - 1) % 100) + 1)
    const { onTweenEnd, target } = this
    this.setPercent(target)
    onTweenEnd?.()
  }
  private stopTween() {
    app.ticker.removeFrameCallback(this.step, this)
    this.pendingSteps = 0
    this.onTweenEnd = undefined
  }

  // Part of the agreed interface, not called yet

  /** Shows any text, even on a bar without a caption. */
  setCaption(text: string) {
    this.caption ??= this.newCaption(12)
    this.caption.setString(text)
  }

  setNumber(value: number, maximum: number) {
    this.value = value
    this.maximum = maximum
    this.setPercent(percentOf(value, maximum))
  }

  tweenToNumber(value: number, maximum: number, laps = 0, onEnd?: () => void) {
    this.value = value
    this.maximum = maximum
    this.tweenToPercent(percentOf(value, maximum), laps, onEnd)
  }
}

const wholePercent = (percent: number) => Math.min(Math.max(Math.floor(percent), 0), 100)
