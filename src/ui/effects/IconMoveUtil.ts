import { app } from '../../core/app'
import { getPointAngle } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'

/** In points per tick. */
const SPEED = 8

/** A node or a `DisplayProxy`. */
export interface Movable {
  /** If true, the movement ends. */
  readonly released?: boolean
  setPosition(x: number, y: number): void
}

/** Moves something in a straight line and calls back when it has arrived. */
export class IconMoveUtil {
  private readonly stepX: number
  private readonly stepY: number
  /** Kept here, because others may move the node meanwhile. */
  private readonly place: Point
  private callback: (() => void) | undefined

  constructor(
    private readonly node: Movable,
    start: Point,
    private readonly end: Readonly<Point>,
  ) {
    const angle = getPointAngle(start, end)
    this.stepX = Math.cos(angle) * SPEED
    this.stepY = Math.sin(angle) * SPEED
    this.place = { ...start }
    node.setPosition(start.x, start.y)
  }

  setCallback(callback: () => void) {
    this.callback = callback
  }
  start() {
    app.ticker.addFrameCallback(this.tick, this)
  }

  private tick(_seconds: number, frames: number) {
    const { node, place, end } = this
    if (node.released) return this.dispose()
    place.x = approach(place.x, end.x, this.stepX * frames)
    place.y = approach(place.y, end.y, this.stepY * frames)
    node.setPosition(place.x, place.y)
    if (place.x === end.x && place.y === end.y) this.dispose()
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
