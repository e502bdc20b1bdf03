import { app } from '../../core/app'
import { platform } from '../../platform/Platform'
import type { NxLabel } from '../display/NxLabel'

/** The label shows the target for this long before the roll is over. */
const REST_TIME = 500

/** Makes a label count from one number to another. Times are milliseconds. */
export class RollIntRender {
  private hasCallBack = false
  private step = 0
  private playTime = 0
  private startTime = 0

  constructor(
    private readonly label: NxLabel,
    private targetNum: number,
    private startNum = 0,
    /** Called once, when the first roll ends or is cancelled. */
    private readonly callback?: () => void,
    private readonly maxTime = 2000,
    private readonly minStep = 1,
    private readonly interval = 50,
  ) {}

  renderPlay() {
    const way = this.targetNum - this.startNum
    const least = Math.abs(this.minStep)
    const step = (way * this.interval) / this.maxTime
    this.step = way >= 0 ? Math.max(step, least) : Math.min(step, -least)
    this.playTime = (Math.abs(way / this.step) + 2) * this.interval + REST_TIME
    this.startTime = platform.clock.elapsed()
    app.ticker.addFrameCallback(this.tick, this)
  }

  private tick() {
    const elapsed = platform.clock.elapsed() - this.startTime
    if (elapsed >= this.playTime) return this.stop()
    const value = this.startNum + (elapsed / this.interval) * this.step
    const arrived = this.step > 0 ? value >= this.targetNum : value <= this.targetNum
    this.label.setString(Math.trunc(arrived ? this.targetNum : value))
  }

  private stop() {
    app.ticker.removeFrameCallback(this.tick, this)
    this.label.setString(this.targetNum)
    if (this.hasCallBack) return
    this.hasCallBack = true
    this.callback?.()
  }

  dispose() {
    app.ticker.removeFrameCallback(this.tick, this)
    if (this.hasCallBack) return
    this.hasCallBack = true
    this.callback?.()
  }

  // Part of the agreed interface, not called yet

  /** Counts from the visible number to `target`. */
  playTo(target: number) {
    this.startNum = Number.parseInt(this.label.getString(), 10) || 0
    this.targetNum = target
    this.renderPlay()
  }
}
