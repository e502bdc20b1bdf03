import type { Point, Size } from '../../platform/engine/EngineNode'

/** Converts between a map and its picture. y points up on pictures and down on maps. */
export class SmallMap {
  private readonly scaleX: number
  private readonly scaleY: number

  constructor(
    picture: Size,
    private readonly map: Size,
  ) {
    this.scaleX = picture.width / map.width
    this.scaleY = picture.height / map.height
  }

  parseToSmallMapPoint({ x, y }: Readonly<Point>): Point {
    return { x: x * this.scaleX, y: (this.map.height - y) * this.scaleY }
  }
  parseToScenePoint({ x, y }: Readonly<Point>): Point {
    return { x: x / this.scaleX, y: this.map.height - y / this.scaleY }
  }
}
