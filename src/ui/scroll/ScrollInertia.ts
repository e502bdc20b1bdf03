import { app } from '../../core/app'
import type { ScrollContainer } from './ScrollContainer'

/** What carries a list on after the finger has left it. Each list has its own. */
export abstract class ScrollInertia {
  protected list: ScrollContainer | undefined
  private running = false

  attach(list: ScrollContainer) {
    this.list = list
  }

  /** The finger is off: its speed in points a second and how far it went, both towards the end of the list. */
  abstract release(speed: number, distance: number): void
  /** One frame of the way; false at its end. */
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
  /** True if there was something to stop. */
  stop() {
    if (!this.running) return false
    this.running = false
    app.ticker.removeFrameCallback(this.tick, this)
    return true
  }
}
