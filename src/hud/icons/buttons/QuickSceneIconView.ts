import { app } from '../../../core/app'
import { BaseIconView } from '../BaseIconView'

/** Height in points, length in seconds. */
const JUMP = { height: 36, length: 1.2, times: 3 }

/** A button that exists only while something waits for the player. */
export class QuickSceneIconView extends BaseIconView {
  protected override readonly reach = { x: 33, y: 33 }
  private jumpLeft = 0

  /** Jumps several times, lower each time, to catch the player's eye. */
  jump() {
    if (!this.jumpLeft) this.ties.everyFrame(this.rise)
    this.jumpLeft = 1
  }
  private rise(seconds: number) {
    // Wait while a talk hides the button.
    if (!this.isShown) return
    this.jumpLeft = Math.max(0, this.jumpLeft - seconds / JUMP.length)
    this.setOffset(0, JUMP.height * this.jumpLeft * Math.abs(Math.sin(Math.PI * JUMP.times * this.jumpLeft)))
    if (!this.jumpLeft) app.ticker.removeFrameCallback(this.rise, this)
  }
}
