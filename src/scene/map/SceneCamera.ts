import type { Point, Rect } from '../../platform/engine/EngineNode'

/** Size of the area in which the camera's centre can move before the view follows, in pixels of the map. */
const MOVABLE_WIDTH = 100
const MOVABLE_HEIGHT = 80

/** The visible part of the map, in pixels of the map, with y pointing down. */
export class SceneCamera {
  readonly mapRect: Rect = { x: 0, y: 0, width: 0, height: 0 }
  readonly viewRect: Rect
  /** An area in the middle of the view. The view does not move while the centre is inside. */
  readonly movableRect: Rect = { x: 0, y: 0, width: MOVABLE_WIDTH, height: MOVABLE_HEIGHT }
  /** The point at which the camera looks. */
  readonly centre: Point = { x: 0, y: 0 }
  private needsBorder = true

  constructor(width: number, height: number) {
    this.viewRect = { x: 0, y: 0, width, height }
    this.clampView()
  }

  setMapRect({ x, y, width, height }: Readonly<Rect>) {
    Object.assign(this.mapRect, { x, y, width, height })
    this.clampView()
  }

  setCentre({ x, y }: Readonly<Point>) {
    const { centre, viewRect, movableRect } = this
    centre.x = x
    centre.y = y
    viewRect.x += distanceFrom(x, movableRect.x, movableRect.width)
    viewRect.y += distanceFrom(y, movableRect.y, movableRect.height)
    this.clampView()
  }

  /** If true, the view follows every step at once. */
  setMoveImmediately(value: boolean) {
    this.movableRect.width = value ? 0 : MOVABLE_WIDTH
    this.movableRect.height = value ? 0 : MOVABLE_HEIGHT
    this.clampView()
  }
  /** Whether the view stops at the edges of the map. */
  setViewRectBorder(value: boolean) {
    if (value === this.needsBorder) return
    this.needsBorder = value
    this.clampView()
  }

  /** Whether a point is in the view, or at most `margin` pixels outside. */
  isNear({ x, y }: Readonly<Point>, margin: number) {
    const { viewRect } = this
    const distanceX = Math.abs(distanceFrom(x, viewRect.x, viewRect.width))
    const distanceY = Math.abs(distanceFrom(y, viewRect.y, viewRect.height))
    return Math.max(distanceX, distanceY) <= margin
  }

  /** On a map that is smaller than the view, aligns with the right and lower edges. */
  private clampView() {
    const { mapRect, viewRect, movableRect } = this
    if (this.needsBorder) {
      viewRect.x = Math.min(Math.max(viewRect.x, mapRect.x), mapRect.x + mapRect.width - viewRect.width)
      viewRect.y = Math.min(Math.max(viewRect.y, mapRect.y), mapRect.y + mapRect.height - viewRect.height)
    }
    movableRect.x = viewRect.x + (viewRect.width - movableRect.width) / 2
    movableRect.y = viewRect.y + (viewRect.height - movableRect.height) / 2
  }
}

/** Returns the distance of a value from a range: negative before it, positive behind it, 0 inside. */
const distanceFrom = (value: number, start: number, length: number) =>
  value < start ? value - start : Math.max(0, value - start - length)
