import type { Point, Rect } from '../../platform/engine/EngineNode'

/** Where the view need not move; in pixels of the map. */
const MOVABLE_WIDTH = 100
const MOVABLE_HEIGHT = 80

/** The part of the map that shows. Its centre may walk about in the middle before the view follows. */
export class SceneCamera {
  /** The whole map. */
  readonly mapRect: Readonly<Rect> = { x: 0, y: 0, width: 0, height: 0 }
  readonly viewRect: Readonly<Rect> = { x: 0, y: 0, width: 0, height: 0 }
  readonly movableRect: Readonly<Rect> = { x: 0, y: 0, width: MOVABLE_WIDTH, height: MOVABLE_HEIGHT }
  readonly centre: Readonly<Point> = { x: 0, y: 0 }

  setMapRect(_rect: Readonly<Rect>) {}
  setViewSize(_width: number, _height: number) {}
  setCentre(_point: Readonly<Point>) {}
  /** The view follows each step. */
  setMoveImmediately(_value: boolean) {}
  /** Whether the view stops at the edges of the map. */
  setViewRectBorder(_value: boolean) {}
}
