import { app } from '../../core/app'
import type { TweenStep } from './TweenStep'

/** Runs steps one after the other, one frame per tick. */
export class TweenSequence {
  private steps: TweenStep[] = []
  private index = 0
  private onComplete: (() => void) | undefined
  private onStepEnd: (() => void) | undefined

  bindCallback(onComplete: () => void, onStepEnd?: () => void) {
    this.onComplete = onComplete
    this.onStepEnd = onStepEnd
  }
  /** Replaces the steps and stops the running one. */
  setViewData(steps: readonly TweenStep[]) {
    this.stop()
    this.steps = [...steps]
  }

  /** Starts with the first step. Without steps, no callback is called. */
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

  // Part of the agreed interface, not called yet

  addEntry(step: TweenStep) {
    this.steps.push(step)
  }
}
