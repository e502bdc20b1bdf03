import { app } from '../../core/app'
import { NxNode } from '../display/NxNode'
import { blockTaps } from '../display/onPress'
import { newScreenBoard } from '../panels/LayerManager'

const ABOVE_ALL = 2000

/** Covers everything and takes all touches during a cutscene. The panel is reused. */
export abstract class MoviceScenePanel extends NxNode {
  private frames = 0
  private end = 0

  constructor(frame: string) {
    super()
    const board = this.addChild(newScreenBoard())
    board.setFrame(frame)
    blockTaps(board)
  }

  protected open() {
    app.layerManager.topLayer.addChild(this, ABOVE_ALL)
  }
  /** Hides the panel after this time, which counts from when it was first shown. */
  protected endAfter(milliseconds: number) {
    this.end = (milliseconds * app.ticker.framesPerSecond) / 1000
    this.everyFrame(this.count)
  }
  private count(_seconds: number, frames: number) {
    this.frames += frames
    if (this.frames >= this.end) this.hide()
  }
  hide() {
    this.frames = 0
    app.ticker.removeFrameCallback(this.count, this)
    this.removeFromParent()
  }
}
