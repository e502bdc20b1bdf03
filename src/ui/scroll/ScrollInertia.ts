import { app } from '../../core/app'
import type { ScrollContainer } from './ScrollContainer'

/** Moves a list on after the finger has left it. Each list needs its own instance. */
export abstract class ScrollInertia {
  protected list: ScrollContainer | undefined
  private running = false

  attach(list: ScrollContainer) {
    this.list = list
  }

  /**
   * Called when the finger is lifted, with its speed in points per second and the length of the drag. Both are positive
   * towards the end of the list.
   */
  abstract release(speed: number, distance: number): void
  /** Moves the list for one frame. Returns false at the end. */
  protected abstract step(list: ScrollContainer, seconds: number, frames: number): boolean

  protected run() {
    this.running = true
    app.ticker.addFrameCallback(this.tick, this)
  }
  private tick(seconds: number, frames: number) {
    if (!this.list || !this.step(this.list, seconds, frames)) this.stop()
  }

  dispose() {
    this.stop()
  }
  /** Returns true if the list was moving. */
  stop() {
    if (!this.running) return false
    this.running = false
    app.ticker.removeFrameCallback(this.tick, this)
    return true
  }
}
