import { app } from '../../core/app'

/** What it needs of a figure. */
interface Actor {
  playAction(action: number): void
  /** Told whenever an action has ended. */
  setCallback(onActionEnd: () => void): void
}

/** Lets a figure do something special now and then, and its usual thing in between. Agreed on, not used yet. */
export class PeriodicActionPlayer {
  private frame = 0

  constructor(
    private readonly figure: Actor,
    baseAction: number,
    private readonly specialAction: number,
    /** The special action comes every `pause` + 2 frames. */
    private readonly pause = 0,
  ) {
    figure.setCallback(() => figure.playAction(baseAction))
  }

  /** Begins with the special action. */
  start() {
    this.frame = 0
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  stop() {
    app.ticker.removeFrameCallback(this.onFrame, this)
  }

  private onFrame() {
    if (this.frame === 0) this.figure.playAction(this.specialAction)
    this.frame = (this.frame + 1) % (this.pause + 2)
  }

  dispose() {
    this.stop()
  }
}
