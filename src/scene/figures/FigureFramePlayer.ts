import { app } from '../../core/app'
import type { ActionTemplateInfo } from '../../data/tables/ActionTemplateInfo'

/** Whose actions are played. It may start another action in any of the calls, or end the player. */
interface Actor {
  showFrame(action: ActionTemplateInfo, index: number): void
  onActionEnd(action: ActionTemplateInfo): void
  onActionLoop(action: ActionTemplateInfo): void
  onHoldEnd(action: ActionTemplateInfo): void
}

/** Steps through the pictures of an action. */
export class FigureFramePlayer {
  frameIndex = 0
  isTicking = false
  private action: ActionTemplateInfo | undefined
  private hasEnded = false
  /** For so long no other action takes its place. */
  private holdLeft = 0
  /** The picture that shows; none when it must be shown anew. */
  private shown: number | undefined

  constructor(private readonly actor: Actor) {}

  get currentAction() {
    return this.action
  }

  /** Asked for again before its end, an action only holds its place for longer. */
  canStart(action: ActionTemplateInfo) {
    if (!this.action) return true
    if (action !== this.action) return this.holdLeft <= 0
    if (this.hasEnded) return !action.stopAtLast
    if (action.holdFrames > 0) this.holdLeft = action.holdFrames
    return false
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
  /** Forgets the action. */
  stop() {
    this.action = undefined
    this.holdLeft = 0
    this.pause()
  }

  private tick(_seconds: number, frames: number) {
    const { action } = this
    if (!action) return
    const isOver = this.hasReachedEnd(action, frames)
    if (this.action !== action) return
    if (!isOver) {
      this.show()
      this.frameIndex += frames
    } else if (!this.hasEnded) {
      this.hasEnded = true
      this.actor.onActionEnd(action)
    }
  }
  private hasReachedEnd(action: ActionTemplateInfo, frames: number) {
    const isLast = this.frameIndex >= action.totalFrames
    if (isLast && action.isLoop) {
      this.frameIndex = 0
      this.actor.onActionLoop(action)
    }
    if (action.holdFrames <= 0 || this.action !== action) return isLast && !action.isLoop
    this.holdLeft -= frames
    // Until then its last picture stays: whatever is to follow could not begin.
    const isHoldOver = this.holdLeft <= 0
    if (isHoldOver) this.actor.onHoldEnd(action)
    return isHoldOver
  }

  /** What shows is left alone until the picture changes. */
  private show() {
    const { action } = this
    if (action && action.frames[this.indexIn(action)] !== this.shown) this.showAnew()
  }
  private indexIn(action: ActionTemplateInfo) {
    return Math.min(this.frameIndex, action.totalFrames - 1)
  }
  /** After something else has changed on which the picture depends. */
  showAnew() {
    const { action } = this
    if (!action) return
    const index = this.indexIn(action)
    this.shown = action.frames[index]
    this.actor.showFrame(action, index)
  }
}
