import { app } from '../../core/app'

/** Runs once, so many frames after it was asked for. Many causes in a row cost one check. */
export class DelayedCheck {
  private frames = 0

  constructor(private readonly run: () => void) {}

  get isPending() {
    return this.frames > 0
  }
  /** The wait begins anew when one is pending. */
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
