import type { Container, Texture } from 'pixi.js'
import { Clip } from './Clip'
import { ColorMode, modeBits } from './colorModes'
import { Picture, type Shape } from './Picture'
import type { TouchListener } from './TouchDispatcher'

export interface Point {
  x: number
  y: number
}
export interface Size {
  width: number
  height: number
}
export interface Rect extends Point, Size {}

type Changeable<T> = { -readonly [K in keyof T]: T[K] }

let arrivals = 0
const byte = (value: number) => Math.min(Math.max(Math.round(value) || 0, 0), 255)

/**
 * A node of the scene tree and its picture. Coordinates are points with y up, and rotations are clockwise degrees. The
 * position is that of the anchor, but children are placed relative to the lower left corner. Opacity and color apply
 * to children only if cascading is enabled. Setting an unchanged value costs nothing.
 */
export class EngineNode {
  /** The depth among its siblings. Nodes of the same depth are drawn in the order in which they came to it. */
  readonly z: number = 0
  readonly scaleX: number = 1
  readonly scaleY: number = 1
  readonly rotation: number = 0
  readonly visible: boolean = true
  readonly anchorX: number = 0
  readonly anchorY: number = 0
  readonly width: number = 0
  readonly height: number = 0
  readonly opacity: number = 255
  readonly color: number = 0xffffff
  readonly clip: Rect | undefined
  /** Whether the node was disposed or returned to a pool. Nothing may be shown in it any more. */
  readonly released: boolean = false
  readonly children: readonly EngineNode[] = []
  name = ''
  tag = 0
  touch: TouchListener | undefined
  protected readonly view: Picture
  private parent: EngineNode | undefined
  private clipEffect: Clip | undefined
  private cascadeOpacity = false
  private cascadeColor = false
  private shownOpacity = 255
  private shownColor = 0xffffff
  private highlighted = false

  constructor(view = new Picture()) {
    this.view = view
    view.owner = this
  }

  /** This node with writable properties. All other code uses the setters. */
  private get own(): Changeable<this> {
    return this
  }

  // Tree

  getParent() {
    return this.parent
  }

  /** The children in drawing order. */
  get drawnChildren(): EngineNode[] {
    this.view.sortChildren()
    return this.view.children.map((child) => (child as Picture).owner as EngineNode)
  }

  addChild<C extends EngineNode>(child: C, z = 0): C {
    child.attachToParent(this, z)
    return child
  }
  private attachToParent(parent: EngineNode, z: number) {
    this.removeFromParent()
    this.parent = parent
    ;(parent.children as EngineNode[]).push(this)
    this.putInOrder(z)
    parent.view.addChild(this.view)
    this.recolor()
  }

  /** Detaches the node. The node, its children and its listeners stay usable. */
  removeFromParent() {
    if (!this.parent) return
    const siblings = this.parent.children as EngineNode[]
    siblings.splice(siblings.indexOf(this), 1)
    this.parent = undefined
    this.view.removeFromParent()
    this.view.culled = false
  }

  setZ(z: number) {
    if (z !== this.z) this.putInOrder(z)
  }

  /** Combines the depth and the order of arrival in one number, by which the renderer sorts before it draws. */
  private putInOrder(z: number) {
    this.own.z = z
    this.view.zIndex = z + ++arrivals / 2 ** 32
  }

  /** Adds a root node to the renderer's stage. */
  attachTo(stage: Container) {
    stage.addChild(this.view)
  }

  /**
   * Draws this subtree separately, so that changes in it do not rebuild the rest and vice versa. Only for layers
   * without a picture of their own, because the renderer would not notice all changes to it.
   */
  makeRenderGroup() {
    this.view.isRenderGroup = true
  }

  /** Detaches the node for good and frees its picture. */
  release() {
    this.removeFromParent()
    this.setClip(undefined)
    this.view.free()
    this.own.released = true
    this.touch = undefined
  }
  /** Stops everything that the node does, and releases it. */
  dispose() {
    this.release()
  }

  // Place

  /**
   * Read from the view. Fields of the node itself are slow to access, because nodes have a hundred different classes.
   */
  get x(): number {
    return this.view.position.x
  }
  get y(): number {
    return 0 - this.view.position.y
  }
  setPosition(x: number, y: number) {
    this.view.position.set(x, -y)
  }
  setPositionX(x: number) {
    this.setPosition(x, this.y)
  }
  setPositionY(y: number) {
    this.setPosition(this.x, y)
  }

  setScale(x: number, y = x) {
    if (x === this.scaleX && y === this.scaleY) return
    this.own.scaleX = x
    this.own.scaleY = y
    this.view.scale.set(x, y)
  }
  setScaleX(x: number) {
    this.setScale(x, this.scaleY)
  }
  setScaleY(y: number) {
    this.setScale(this.scaleX, y)
  }

  setRotation(degrees: number) {
    if (degrees === this.rotation) return
    this.own.rotation = degrees
    this.view.angle = degrees
  }

  setVisible(visible: boolean) {
    if (visible === this.visible) return
    this.own.visible = visible
    this.view.visible = visible
  }

  /** Hides this subtree while it is out of view or incomplete. It also takes no touches. Everything else continues. */
  setCulled(culled: boolean) {
    this.view.culled = culled
  }

  /** Whether the node is shown and takes touches, if its ancestors do. */
  get isTouchable() {
    return this.visible && !this.view.culled && this.scaleX !== 0 && this.scaleY !== 0
  }

  setAnchorPoint(x: number, y: number) {
    if (x === this.anchorX && y === this.anchorY) return
    this.own.anchorX = x
    this.own.anchorY = y
    this.updatePivot()
  }

  setContentSize(width: number, height: number) {
    if (width === this.width && height === this.height) return
    this.own.width = width
    this.own.height = height
    this.updatePivot()
  }

  private updatePivot() {
    this.view.pivot.set(this.anchorX * this.width, -this.anchorY * this.height)
  }

  /** Converts a point of this node to window points. The default is its lower left corner. */
  toWorld(x = 0, y = 0): Point {
    let point = { x, y }
    for (let node: EngineNode | undefined = this; node; node = node.parent) point = node.toParent(point)
    return point
  }

  private toParent({ x, y }: Point): Point {
    const dx = (x - this.anchorX * this.width) * this.scaleX
    const dy = (y - this.anchorY * this.height) * this.scaleY
    const [sin, cos] = sineAndCosine(this.rotation)
    return { x: this.x + dx * cos + dy * sin, y: this.y - dx * sin + dy * cos }
  }

  /** Converts a window point to a point of this node. */
  toLocal(x: number, y: number): Point {
    const outer = this.parent?.toLocal(x, y) ?? { x, y }
    return this.fromParent(outer.x, outer.y)
  }

  /** Converts a point of the parent to a point of this node. */
  fromParent(x: number, y: number): Point {
    const [dx, dy] = [x - this.x, y - this.y]
    const [sin, cos] = sineAndCosine(this.rotation)
    return {
      x: (dx * cos - dy * sin) / this.scaleX + this.anchorX * this.width,
      y: (dx * sin + dy * cos) / this.scaleY + this.anchorY * this.height,
    }
  }

  /** Clips drawing and touches to this area, which is in the node's own points. */
  setClip(area: Rect | undefined) {
    this.own.clip = area
    if (!area) {
      if (this.clipEffect) this.view.removeEffect(this.clipEffect)
      this.clipEffect?.destroy()
      this.clipEffect = undefined
      return
    }
    if (!this.clipEffect) {
      this.clipEffect = new Clip(this.view)
      this.view.addEffect(this.clipEffect)
    }
    Object.assign(this.clipEffect.area, { ...area, y: -area.y - area.height })
  }

  // Look

  setOpacity(opacity: number) {
    const value = byte(opacity)
    if (value === this.opacity) return
    this.own.opacity = value
    this.recolor()
  }

  /** Multiplies the colors of the picture. White changes nothing. */
  setColor(color: number) {
    if (color === this.color) return
    this.own.color = color
    this.recolor()
  }

  setCascadeOpacityEnabled(enabled: boolean) {
    if (enabled === this.cascadeOpacity) return
    this.cascadeOpacity = enabled
    for (const child of this.children) child.recolor()
  }
  setCascadeColorEnabled(enabled: boolean) {
    if (enabled === this.cascadeColor) return
    this.cascadeColor = enabled
    for (const child of this.children) child.recolor()
  }

  /** Updates the shown color and opacity after a change in this node or its parent. */
  private recolor() {
    const { parent } = this
    const opacity = parent?.cascadeOpacity ? (this.opacity * parent.shownOpacity) / 255 : this.opacity
    const color = parent?.cascadeColor ? multiply(this.color, parent.shownColor) : this.color
    if (opacity === this.shownOpacity && color === this.shownColor) return
    this.shownOpacity = opacity
    this.shownColor = color
    if (!this.highlighted) this.paint(color, opacity)
    if (this.cascadeOpacity || this.cascadeColor) for (const child of this.children) child.recolor()
  }

  private paint(color: number, opacity: number) {
    const { item } = this.view
    const reversed = ((color & 0xff) << 16) | (color & 0xff00) | (color >> 16)
    const shown = ((Math.round(opacity) << 24) | reversed) >>> 0
    if (shown === item.color) return
    item.color = shown
    this.view.changed()
  }

  /** Changes how the node's own picture is colored. Children are not affected. */
  setColorMode(mode: Exclude<ColorMode, typeof ColorMode.highlight>) {
    if (this.highlighted) {
      this.highlighted = false
      this.paint(this.shownColor, this.shownOpacity)
    }
    this.setMode(modeBits(mode))
  }

  /**
   * Adds a color to the picture, then multiplies it by `strength` (0 to 1) and by `light`. Meanwhile, the node's own
   * color and opacity have no effect.
   */
  setHighlight(color: number, strength: number, light: number) {
    this.highlighted = true
    this.paint(color, strength * 255)
    this.setMode(modeBits(ColorMode.highlight, light))
  }

  private setMode(bits: number) {
    const { item } = this.view
    if (item.roundPixels >> 1 === bits >> 1) return
    item.roundPixels = bits | (item.roundPixels & 1)
    this.view.changed()
  }

  /** Uses additive blending, which makes the picture look like light. */
  setAdditive(additive: boolean) {
    this.view.blendMode = additive ? 'add' : 'normal'
  }

  /** Shows only parts of the picture. `undefined` shows all of it. */
  protected showShape(shape: Shape | undefined) {
    if (!shape && !this.view.shape) return
    this.view.shape = shape
    this.view.changed()
  }

  /** Redraws the whole subtree after a change that the nodes cannot notice. */
  redraw() {
    this.view.changed()
    for (const child of this.children) child.redraw()
  }

  protected showTexture(texture: Texture) {
    const { view } = this
    if (texture === view.texture) return
    view.texture = texture
    // The renderer sets this only when it next draws the node. Until then, the old picture would stay in memory.
    view.item.texture = texture
    view.changed()
  }
}

/** Sine and cosine of clockwise degrees. */
function sineAndCosine(degrees: number): [sin: number, cos: number] {
  if (!degrees) return [0, 1]
  const angle = (degrees * Math.PI) / 180
  return [Math.sin(angle), Math.cos(angle)]
}

const channels = (color: number) => [color >> 16, (color >> 8) & 255, color & 255] as const
function multiply(a: number, b: number) {
  if (b === 0xffffff) return a
  const [red, green, blue] = channels(a)
  const [red2, green2, blue2] = channels(b)
  const part = (x: number, y: number) => Math.round((x * y) / 255)
  return (part(red, red2) << 16) | (part(green, green2) << 8) | part(blue, blue2)
}
