import { after } from '../../core/after'
import { inside, isClippedAt, type TouchListener } from '../../platform/engine/TouchDispatcher'
import type { NxNode } from './NxNode'

export const TouchPhase = { began: 0, moved: 1, ended: 2, cancelled: 3, doubleClick: 9 } as const
export type TouchPhase = (typeof TouchPhase)[keyof typeof TouchPhase]

/** Receives the touched node, the phase and the position in window points. */
export type TouchHandler<N extends NxNode = NxNode> = (node: N, phase: TouchPhase, x: number, y: number) => void

export interface TouchOptions<N extends NxNode = NxNode> {
  onBegan?: TouchHandler<N>
  /** The phase is `ended` inside the node and `cancelled` outside it. */
  onEnded?: TouchHandler<N>
  onMoved?: TouchHandler<N>
  /** With this handler, single clicks are delayed until no second one can follow. */
  onDoubleClick?: TouchHandler<N>
  /** If false, nodes below can take the touch too, so that lists still scroll. */
  swallow?: boolean
  /** If true, a release far from the press ends a drag and is no click. */
  moveLimit?: boolean
  /** If true, a double click counts as one, because the second click would undo the first or act on the next row. */
  ignoresSecondTap?: boolean
}

/** In points. A release farther than this from the press ends a drag. */
export const DRAG_DISTANCE = 25
/** Milliseconds. */
const DOUBLE_CLICK_TIME = 200

/** Converts the touches of one node to clicks. */
export class TouchClickHelper implements TouchListener {
  private target: object | undefined
  private onClick: TouchHandler | undefined
  private options: TouchOptions = {}
  private pressX = 0
  private pressY = 0
  private clickTimer: (() => void) | undefined

  constructor(private readonly node: NxNode) {}

  /** Sets new handlers. A touch that has already begun ends with the new ones. */
  serve(target: object, onClick: TouchHandler | undefined, options: TouchOptions) {
    this.dispose()
    this.target = target
    this.onClick = onClick
    this.options = options
  }

  get swallow() {
    return this.options.swallow ?? true
  }
  get drags() {
    return this.options.onMoved !== undefined
  }

  get ignoresSecondTap() {
    return this.options.ignoresSecondTap ?? false
  }

  contains(x: number, y: number) {
    const { width, height, touchMargin: extra } = this.node
    return inside(x - extra.x, y - extra.y, width + extra.width, height + extra.height)
  }

  began(x: number, y: number) {
    if (!this.node.touchEnabled) return false
    this.pressX = x
    this.pressY = y
    this.call(this.options.onBegan, TouchPhase.began, x, y)
    return true
  }

  moved(x: number, y: number) {
    // Moves are also reported as `cancelled`. Handlers only read the position.
    this.call(this.options.onMoved, TouchPhase.cancelled, x, y)
  }

  ended(x: number, y: number) {
    const dragged = Math.abs(x - this.pressX) > DRAG_DISTANCE || Math.abs(y - this.pressY) > DRAG_DISTANCE
    if (this.options.moveLimit && dragged) return this.cancelled()
    const own = this.node.toLocal(x, y)
    const isInside = this.node.isOnScreen && this.contains(own.x, own.y)
    if (!isInside || isClippedAt(this.node, x, y)) return this.call(this.options.onEnded, TouchPhase.cancelled, x, y)
    this.call(this.options.onEnded, TouchPhase.ended, x, y)
    if (this.options.onDoubleClick) this.awaitSecondClick(x, y)
    else this.call(this.onClick, TouchPhase.ended, x, y)
  }

  cancelled() {
    this.call(this.options.onEnded, TouchPhase.cancelled, this.pressX, this.pressY)
  }

  private awaitSecondClick(x: number, y: number) {
    if (this.clickTimer) {
      this.dropClick()
      return this.call(this.options.onDoubleClick, TouchPhase.doubleClick, x, y)
    }
    this.clickTimer = after(DOUBLE_CLICK_TIME, () => {
      this.clickTimer = undefined
      this.call(this.onClick, TouchPhase.ended, x, y)
    })
  }

  private call(handler: TouchHandler | undefined, phase: TouchPhase, x: number, y: number) {
    if (this.target) handler?.call(this.target, this.node, phase, x, y)
  }

  /** Drops a delayed click. */
  private dropClick() {
    this.clickTimer?.()
    this.clickTimer = undefined
  }

  /** Ignores the rest of the current touch, because the node may have another owner by then. */
  dispose() {
    this.dropClick()
    this.target = undefined
  }
}
