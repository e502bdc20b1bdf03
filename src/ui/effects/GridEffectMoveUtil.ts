import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import { CELL_SIZE } from '../grids/BaseGrid'

const CELL_CENTER: Point = { x: CELL_SIZE / 2, y: CELL_SIZE / 2 }
const SPARKLE_DEPTH = 22

interface RevealOptions {
  offset?: Point
  onEnd?: () => void
}

/** Reveals a row of cells one by one, each with a sparkle. All windows share one instance. */
export class GridEffectMoveUtil {
  private cells: readonly EngineNode[] = []
  private offset = CELL_CENTER
  /** Number of revealed cells. */
  private revealed = 0
  private delay = 0
  private onEnd: (() => void) | undefined

  /**
   * Starts revealing cells. Cells of another window that are being revealed are shown at once. `offset` is the position
   * of the sparkle in a cell. `onEnd` is called once, however the effect ends.
   */
  start(cells: readonly EngineNode[], { offset = CELL_CENTER, onEnd }: RevealOptions = {}) {
    if (!cells.length) return
    this.finish()
    this.cells = cells
    this.offset = offset
    this.onEnd = onEnd
    this.setGridListVisible(false)
    app.ticker.addFrameCallback(this.tick, this)
  }
  private setGridListVisible(visible: boolean) {
    for (const cell of this.cells) cell.setVisible(visible)
  }

  private tick(_seconds: number, frames: number) {
    this.delay -= frames
    if (this.delay > 0) return
    this.delay = app.ticker.frames10
    const cell = this.cells[this.revealed++]
    if (cell) return this.reveal(cell)
    this.finish()
  }
  private reveal(cell: EngineNode) {
    const options = { position: this.offset, container: cell, depth: SPARKLE_DEPTH }
    app.effectFactory.attachEffect(FIGURETYPE.GRID_GET_GOODS_EFFECT, options)
    cell.setVisible(true)
  }

  private finish() {
    this.setGridListVisible(true)
    this.stop(this.cells)
  }

  /**
   * Stops revealing these cells, unless others are being revealed by now. Hidden cells stay hidden, because their
   * window closes or shows others.
   */
  stop(cells: readonly EngineNode[]) {
    if (cells !== this.cells) return
    app.ticker.removeFrameCallback(this.tick, this)
    this.cells = []
    this.revealed = 0
    this.delay = 0
    const { onEnd } = this
    this.onEnd = undefined
    onEnd?.()
  }
}
