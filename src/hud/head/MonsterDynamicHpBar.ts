import { app } from '../../core/app'
import { LoadingBar } from '../../ui/display/LoadingBar'

/** Frames in which the bar catches up with a hit, however hard it was. */
const STEPS = 120

/** The paler bar behind a boss's hit points. It shows the damage of a hit, and drains layer by layer. */
export class MonsterDynamicHpBar extends LoadingBar {
  private isTick = false
  // In percent of a layer: the current value, the final value, and the change per frame
  private tickHp = 0
  private minHp = 0
  private tickSpeed = 0
  /** Whole layers that still have to drain. */
  private reduceHpCount = 0
  /** Layers that the boss has lost so far. */
  private lostCount = 0

  /** `hpBar` covers this bar. It is hidden until its own layer begins. */
  constructor(
    private readonly hpBar: LoadingBar,
    private readonly frameOf: (layer: number) => string,
  ) {
    super()
  }

  /**
   * Drains from one percentage to another, `reduceHpCount` layers further down. Extends a drain that is still running.
   */
  startDynamicHp(preHp: number, curHp: number, reduceHpCount: number, lostCount: number) {
    if (!this.isTick) {
      this.tickHp = preHp
      this.reduceHpCount = 0
    }
    this.isTick = true
    this.minHp = curHp
    this.reduceHpCount += reduceHpCount
    this.lostCount = lostCount
    this.tickSpeed = (this.reduceHpCount * 100 + this.tickHp - curHp) / STEPS
    this.hpBar.setVisible(this.reduceHpCount <= 0)
    this.showLayer()
    this.everyFrame(this.dynamicHpTick)
  }
  stopDynamicHp() {
    app.ticker.removeFrameCallback(this.dynamicHpTick, this)
    this.isTick = false
    this.hpBar.setVisible(true)
  }

  private dynamicHpTick(_seconds: number, frames: number) {
    this.tickHp -= this.tickSpeed * frames
    if (this.tickHp > this.minHp) {
      this.setPercent(this.tickHp)
      // The value rises when the boss has recovered a layer.
      if (this.tickHp >= 100) this.stopDynamicHp()
    } else if (this.reduceHpCount > 0) {
      this.reduceHpCount--
      this.tickHp = 100
      this.setPercent(100)
      this.showLayer()
      this.hpBar.setVisible(true)
    } else {
      this.setPercent(this.minHp)
      this.stopDynamicHp()
    }
  }

  private showLayer() {
    this.setFrame(this.frameOf(Math.max(0, this.lostCount - this.reduceHpCount)))
  }
}
