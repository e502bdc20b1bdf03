import { app } from '../../core/app'
import type { ActionTemplateInfo } from '../../data/tables/ActionTemplateInfo'

/** The owner of a player. Its methods may start another action, or dispose of the player. */
interface Actor {
  showFrame(action: ActionTemplateInfo, index: number): void
  onActionEnd(action: ActionTemplateInfo): void
  onActionLoop(action: ActionTemplateInfo): void
  onHoldEnd(action: ActionTemplateInfo): void
}

/** Steps through the frames of an action. */
export class FigureFramePlayer {
  frameIndex = 0
  isTicking = false
  private action: ActionTemplateInfo | undefined
  private hasEnded = false
  /** Frames for which no other action can start. */
  private holdLeft = 0
  /** The picture on the screen. `undefined` if it has to be drawn again. */
  private shown: number | undefined

  constructor(private readonly actor: Actor) {}

  get currentAction() {
    return this.action
  }

  canStart(action: ActionTemplateInfo) {
    if (!this.action) return true
    if (action !== this.action) return this.holdLeft <= 0
    return this.hasEnded && !action.stopAtLast
  }
  /** Call this when the action that is already running is requested again. Ignores other actions. */
  extendHold(action: ActionTemplateInfo) {
    if (action === this.action && !this.hasEnded && action.holdFrames > 0) this.holdLeft = action.holdFrames
  }
  start(action: ActionTemplateInfo, index = 0) {
    this.action = action
    this.frameIndex = index
    this.hasEnded = false
    this.holdLeft = action.holdFrames
    this.shown = undefined
    this.resume()
  }

  resume() {
    this.isTicking = true
    app.ticker.addFrameCallback(this.tick, this)
  }
  pause() {
    this.isTicking = false
    app.ticker.removeFrameCallback(this.tick, this)
  }
  /** Stops and forgets the action. */
  stop() {
    this.action = undefined
    this.holdLeft = 0
    this.pause()
  }

  private tick(_seconds: number, frames: number) {
    const { action } = this
    if (!action) return
    const isOver = this.checkEnd(action, frames)
    if (this.action !== action) return
    if (!isOver) {
      this.show()
      this.frameIndex += frames
    } else if (!this.hasEnded) {
      this.hasEnded = true
      this.actor.onActionEnd(action)
    }
  }
  /** Returns whether the action is over. Restarts it if it is a loop, and counts its hold time down. */
  private checkEnd(action: ActionTemplateInfo, frames: number) {
    const isLast = this.frameIndex >= action.totalFrames
    if (isLast && action.isLoop) {
      this.frameIndex = 0
      this.actor.onActionLoop(action)
    }
    if (action.holdFrames <= 0 || this.action !== action) return isLast && !action.isLoop
    this.holdLeft -= frames
    // The last picture stays during the hold time, because no other action could start.
    const isHoldOver = this.holdLeft <= 0
    if (isHoldOver) this.actor.onHoldEnd(action)
    return isHoldOver
  }

  /** Draws only if the picture has changed. */
  private show() {
    const { action } = this
    if (action && action.frames[this.indexIn(action)] !== this.shown) this.redraw()
  }
  private indexIn(action: ActionTemplateInfo) {
    return Math.min(this.frameIndex, action.totalFrames - 1)
  }
  /** Call this when something else has changed that the picture depends on. */
  redraw() {
    const { action } = this
    if (!action) return
    const index = this.indexIn(action)
    this.shown = action.frames[index]
    this.actor.showFrame(action, index)
  }
}
