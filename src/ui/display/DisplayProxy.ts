import { EngineNode, type Point } from '../../platform/engine/EngineNode'

/**
 * The place and look of something that shows itself in somebody else's container without being a node; it ends with the
 * container all the same. Subclasses carry each change over to what they show.
 */
export class DisplayProxy {
  protected container: EngineNode | undefined
  private hook: Hook | undefined
  protected depth = 1
  private x = 0
  private y = 0
  private alpha = 255
  private scaleX = 1
  private scaleY = 1
  private rotation = 0
  private anchor: Point | undefined

  /** A depth of 0 keeps the one that is there. */
  init(container: EngineNode | undefined, depth = 0) {
    this.container = container
    if (depth) this.depth = depth
    if (container) this.hook = container.addChild(this.hook ?? new Hook(this))
    else this.hook?.removeFromParent()
  }

  setDepth(depth: number) {
    if (depth === this.depth) return
    this.depth = depth
    this.onDepthChanged()
  }
  getDepth() {
    return this.depth
  }

  move(x: number, y: number) {
    if (x === this.x && y === this.y) return
    this.x = x
    this.y = y
    this.applyPosition()
  }
  setPositionX(x: number) {
    this.move(x, this.y)
  }
  setPositionY(y: number) {
    this.move(this.x, y)
  }
  getPosX() {
    return this.x
  }
  getPosY() {
    return this.y
  }

  setAlpha(alpha: number) {
    if (alpha === this.alpha) return
    this.alpha = alpha
    this.updateAlpha()
  }
  getOpacity() {
    return this.alpha
  }

  setScale(x: number, y = x) {
    if (x === this.scaleX && y === this.scaleY) return
    this.scaleX = x
    this.scaleY = y
    this.updateScale()
  }
  setScaleX(x: number) {
    this.setScale(x, this.scaleY)
  }
  setScaleY(y: number) {
    this.setScale(this.scaleX, y)
  }
  getScaleX() {
    return this.scaleX
  }
  getScaleY() {
    return this.scaleY
  }

  /** Clockwise degrees. */
  setRotate(rotation: number) {
    if (rotation === this.rotation) return
    this.rotation = rotation
    this.updateRotation()
  }
  getRotate() {
    return this.rotation
  }

  setAnchorPoint(x: number, y: number) {
    if (x === this.anchor?.x && y === this.anchor.y) return
    this.anchor = { x, y }
    this.updateAnchor()
  }
  /** None: the shown thing keeps its own. */
  getAnchorPoint() {
    return this.anchor
  }

  show() {}
  hide() {}

  protected onDepthChanged() {}
  protected applyPosition() {}
  protected updateAlpha() {}
  protected updateScale() {}
  protected updateRotation() {}
  protected updateAnchor() {}

  dispose() {
    this.hook?.release()
    this.hook = undefined
    this.container = undefined
    this.anchor = undefined
  }
}

/** Hangs in the container, shows nothing, and ends the proxy when the container is disposed of. */
class Hook extends EngineNode {
  constructor(private readonly proxy: DisplayProxy) {
    super()
    this.setVisible(false)
  }
  override dispose() {
    this.proxy.dispose()
  }
}
