import { app } from '../../core/app'
import type { EngineNode } from '../../platform/engine/EngineNode'

/** In degrees, one value per frame. */
const swing = [0, 3, 6, 9, 6, 3, 0, -3, -6, -9, -6, -3]
const SWINGS = 3

/** Makes a node wiggle, three swings at a time. Part of the agreed interface, not called yet. */
export class ShakeNodeEffect {
  private frame = 0

  constructor(
    private readonly node: EngineNode,
    /** Frames of rest between two bursts. */
    private readonly pause = 0,
  ) {}

  start() {
    this.frame = 0
    app.ticker.addFrameCallback(this.onFrame, this)
  }
  /** Stops without resetting the rotation. */
  stop() {
    app.ticker.removeFrameCallback(this.onFrame, this)
  }

  private onFrame() {
    if (++this.frame > SWINGS * swing.length + this.pause) this.frame = 0
    else if (this.frame >= this.pause) this.node.setRotation(swing[(this.frame - this.pause) % swing.length] ?? 0)
  }

  dispose() {
    this.stop()
  }
}
