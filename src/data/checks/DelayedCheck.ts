import { app } from '../../core/app'

/** A check that runs once, some frames after it was requested. Many requests in a row cause a single run. */
export class DelayedCheck {
  private frames = 0

  constructor(private readonly run: () => void) {}

  get isPending() {
    return this.frames > 0
  }
  /** Restarts the wait if the check is already pending. */
  start(frames: number) {
    this.frames = frames
    app.ticker.addFrameCallback(this.tick, this)
  }
  cancel() {
    this.frames = 0
    app.ticker.removeFrameCallback(this.tick, this)
  }

  private tick(_seconds: number, frames: number) {
    this.frames -= frames
    if (this.frames > 0) return
    this.cancel()
    this.run()
  }
}
