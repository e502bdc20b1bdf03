import { app } from '../../core/app'
import { getPointAngle } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'

/** In points per tick. */
const SPEED = 8

/** A node or a `DisplayProxy`. */
export interface Movable extends Readonly<Point> {
  /** If true, the movement ends. */
  readonly released?: boolean
  setPosition(x: number, y: number): void
}

/** Moves something in a straight line and calls back when it has arrived. */
export class IconMoveUtil {
  private readonly stepX: number
  private readonly stepY: number
  private callback: (() => void) | undefined

  constructor(
    private readonly node: Movable,
    start: Point,
    private readonly end: Readonly<Point>,
  ) {
    const angle = getPointAngle(start, end)
    this.stepX = Math.cos(angle) * SPEED
    this.stepY = Math.sin(angle) * SPEED
    node.setPosition(start.x, start.y)
  }

  setCallback(callback: () => void) {
    this.callback = callback
  }
  start() {
    app.ticker.addFrameCallback(this.tick, this)
  }

  private tick(_seconds: number, frames: number) {
    const { node, end } = this
    if (node.released) return this.dispose()
    node.setPosition(approach(node.x, end.x, this.stepX * frames), approach(node.y, end.y, this.stepY * frames))
    if (node.x === end.x && node.y === end.y) this.dispose()
  }

  dispose() {
    app.ticker.removeFrameCallback(this.tick, this)
    const { callback } = this
    this.callback = undefined
    callback?.()
  }
}

const approach = (value: number, end: number, step: number) =>
  Math.abs(end - value) <= Math.abs(step) ? end : value + step
