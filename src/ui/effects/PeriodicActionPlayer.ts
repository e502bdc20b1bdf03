import { app } from '../../core/app'

/** The methods of a figure that are used here. */
interface Actor {
  playAction(action: number): void
  /** Called whenever an action has ended. */
  setCallback(onActionEnd: () => void): void
}

/**
 * Lets a figure play a special action at intervals and its base action in between. Part of the agreed interface, not
 * called yet.
 */
export class PeriodicActionPlayer {
  private frame = 0

  constructor(
    private readonly figure: Actor,
    baseAction: number,
    private readonly specialAction: number,
    /** The special action is played every `pause` + 2 frames. */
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
