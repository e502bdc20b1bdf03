import { EngineNode, type Point } from '../../platform/engine/EngineNode'

/**
 * Something visible in a container that is not a node itself, such as a figure. It is disposed of with the container.
 * Getters return the values that were set, even if a subclass draws at another place or scale.
 */
export class DisplayProxy {
  /** The node in the container, to which subclasses add their content. It has the position and look of the proxy. */
  protected readonly root: EngineNode = new Root(this)
  protected depth = 1
  private x = 0
  private y = 0
  private alpha = 255
  private scaleX = 1
  private scaleY = 1
  private rotation = 0
  private anchor: Point | undefined

  /**
   * Moves the proxy to a container, or out of the current one if `container` is `undefined`. Depth 0 keeps the current
   * depth.
   */
  init(container: EngineNode | undefined, depth = 0) {
    if (depth) this.depth = depth
    if (container) container.addChild(this.root, this.depth)
    else this.root.removeFromParent()
  }

  setDepth(depth: number) {
    if (depth === this.depth) return
    this.depth = depth
    this.root.setZ(depth)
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
    this.root.setOpacity(alpha)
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

  /** In degrees, clockwise. */
  setRotate(rotation: number) {
    if (rotation === this.rotation) return
    this.rotation = rotation
    this.root.setRotation(rotation)
  }

  /** `undefined` = the content keeps its own anchor. */
  getAnchorPoint() {
    return this.anchor
  }

  show() {}
  hide() {}

  protected applyPosition() {
    this.root.setPosition(this.x, this.y)
  }
  protected updateScale() {
    this.root.setScale(this.scaleX, this.scaleY)
  }
  protected updateAnchor() {}

  dispose() {
    this.root.release()
  }

  // Part of the agreed interface, not called yet

  getDepth() {
    return this.depth
  }
  getOpacity() {
    return this.alpha
  }
  getRotate() {
    return this.rotation
  }

  setAnchorPoint(x: number, y: number) {
    if (x === this.anchor?.x && y === this.anchor.y) return
    this.anchor = { x, y }
    this.updateAnchor()
  }
}

/** Disposes of the proxy together with the container. */
class Root extends EngineNode {
  constructor(private readonly proxy: DisplayProxy) {
    super()
  }
  override dispose() {
    this.proxy.dispose()
  }
}
