import { app } from '../../core/app'
import type { TweenStep } from './TweenStep'

/** Steps that run one after the other, one frame a tick. */
export class TweenSequence {
  private steps: TweenStep[] = []
  private index = 0
  private onComplete: (() => void) | undefined
  private onStepEnd: (() => void) | undefined

  bindCallback(onComplete: () => void, onStepEnd?: () => void) {
    this.onComplete = onComplete
    this.onStepEnd = onStepEnd
  }
  /** Stops what is running. */
  setViewData(steps: readonly TweenStep[]) {
    this.stop()
    this.steps = [...steps]
  }

  /** From the first step on. Without steps nothing happens, and nobody is told. */
  startSequence() {
    if (!this.steps.length) return
    this.index = 0
    app.ticker.addFrameCallback(this.onFrame, this)
  }

  private onFrame() {
    if (!this.steps[this.index]?.run()) return
    this.index++
    const isComplete = this.index >= this.steps.length
    if (isComplete) this.stop()
    this.onStepEnd?.()
    if (isComplete) this.onComplete?.()
  }

  private stop() {
    app.ticker.removeFrameCallback(this.onFrame, this)
  }
  dispose() {
    this.stop()
    this.steps = []
  }

  // Agreed on, not used yet

  addEntry(step: TweenStep) {
    this.steps.push(step)
  }
}
