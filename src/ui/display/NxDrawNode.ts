import { Texture } from 'pixi.js'
import type { Point } from '../../platform/engine/EngineNode'
import { NxImageView } from './NxImageView'
import { NxNode } from './NxNode'

/** Filled rectangles and straight lines. */
export class NxDrawNode extends NxNode {
  drawSegment(from: Point, to: Point, radius: number, color: number) {
    const line = this.newArea(color, 255)
    line.setAnchorPoint(0.5, 0.5)
    line.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2)
    line.setContentSize(Math.hypot(to.x - from.x, to.y - from.y) + radius * 2, radius * 2)
    line.setRotation((-Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI)
  }

  private newArea(color: number, opacity: number) {
    const area = this.addChild(new Area())
    area.setColor(color)
    area.setOpacity(opacity)
    return area
  }

  // Part of the agreed interface, not called yet

  /** Draws a rectangle between two opposite corners. */
  drawRect(from: Point, to: Point, color: number, opacity = 255) {
    const area = this.newArea(color, opacity)
    area.setAnchorPoint(0, 0)
    area.setPosition(Math.min(from.x, to.x), Math.min(from.y, to.y))
    area.setContentSize(Math.abs(to.x - from.x), Math.abs(to.y - from.y))
  }
}

class Area extends NxImageView {
  constructor() {
    super()
    this.showPicture(Texture.WHITE)
  }
}
