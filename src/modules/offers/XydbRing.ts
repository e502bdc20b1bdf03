import { app } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import { XydbGoodsItem } from './XydbGoodsItem'

/** Clockwise from the upper left corner. */
const places = [
  ...[0, 1, 2, 3, 4].map((i) => ({ x: 55 + 155 * i, y: 410 })),
  ...[280, 150].map((y) => ({ x: 675, y })),
  ...[4, 3, 2, 1, 0].map((i) => ({ x: 55 + 155 * i, y: 30 })),
  ...[150, 280].map((y) => ({ x: 55, y })),
]
/** The light makes at least one full round. */
const MIN_STEPS = 15
/** A step takes this many frames less than a second: ten at 60 frames a second. */
const SPARE_FRAMES = 50

/** Prizes in a ring. A light runs around it and stops at the drawn prize. */
export class XydbRing extends NxNode {
  private readonly cells
  private lit = -1
  private drawn = -1
  private steps = 0
  private frames = 0
  private onStop: (() => void) | undefined

  constructor(prizes: readonly (readonly number[])[]) {
    super()
    this.cells = prizes.slice(0, places.length).map((prize, i) => {
      const cell = this.addChild(new XydbGoodsItem(prize))
      cell.setPosition(places[i]?.x ?? 0, places[i]?.y ?? 0)
      return cell
    })
  }

  get isTurning() {
    return this.onStop !== undefined
  }
  /** Runs until the light reaches the cell that `stopAt` names. */
  turn(onStop: () => void) {
    // Forget a late result of a draw that the player did not watch to the end.
    this.drawn = -1
    this.onStop = onStop
    this.everyFrame(this.onFrame)
  }
  stopAt(cell: number) {
    this.drawn = cell
  }

  private onFrame(_seconds: number, frames: number) {
    const between = Math.max(1, app.ticker.framesPerSecond - SPARE_FRAMES)
    for (this.frames += frames; this.frames >= between && this.isTurning; this.frames -= between) this.step()
  }
  private step() {
    this.steps++
    this.cells[this.lit]?.setSelected(false)
    this.lit = (this.lit + 1) % places.length
    this.cells[this.lit]?.setSelected(true)
    if (this.lit === this.drawn && this.steps >= MIN_STEPS) this.stop()
  }
  private stop() {
    app.ticker.removeFrameCallback(this.onFrame, this)
    this.drawn = -1
    this.steps = 0
    const { onStop } = this
    this.onStop = undefined
    onStop?.()
  }
}
