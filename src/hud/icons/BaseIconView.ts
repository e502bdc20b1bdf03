import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { waitingCount } from '../../data/checks/waitingCount'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import type { LocalIconController } from './LocalIconController'

const ICON_DEPTH = 1000
const FLAG_DEPTH = 1005
/** Points from the icon's middle. */
const FLAG_PLACE = { x: 25, y: 25 }
const PRESSED_SCALE = 1.1

interface PartOptions extends Partial<Point> {
  container?: NxNode
  depth?: number
}
interface Part extends Required<PartOptions> {
  node: NxNode
  /** The node's own opacity, which is multiplied by the icon's. */
  opacity: number
}

/**
 * A button over the map: a picture and a red dot. It is not a node itself. Its parts are in layers that all icons
 * share, so that a dot covers the neighbouring icons and many icons are drawn at once. Call `start` after creating it.
 */
export class BaseIconView {
  /** Its order among its neighbours, for icons that need one. */
  index = 0
  /** Whether the icon can be tapped at all. */
  touchEnabled = true
  /** If true, a double tap counts as one, because the second tap would undo the first. */
  readonly ignoresSecondTap: boolean = false
  /** Whether its owner shows the icon. See also `setVisible`. */
  isShown = false
  /** Listeners that end with the icon. */
  protected readonly ties = new Ties(this)
  protected readonly icon: NxSprite
  /** Distance from the middle in which a tap hits the icon, to each side. */
  protected readonly reach: Readonly<Point> = { x: 40, y: 40 }
  private readonly parts: Part[] = []
  private readonly pos: Point = { x: 0, y: 0 }
  private readonly offset: Point = { x: 0, y: 0 }
  private visible = true
  private opacity = 255
  private redDot: NxSprite | undefined
  private onTap: (() => void) | undefined

  /** Without an owner, the icon stays visible when all others are hidden. */
  constructor(
    protected readonly owner?: LocalIconController,
    private readonly picture = '',
    container = app.layerManager.hudIconContainer,
  ) {
    this.icon = this.addPart(app.uiFactory.newNxSprite(), { container, depth: ICON_DEPTH })
  }

  /** Loads the picture, starts listening and positions the icon. Subclasses add their own steps. */
  start() {
    this.loadImage(this.picture)
  }

  /** Loads a frame of a sheet, or a separate file. */
  loadImage(name: string, loadType: number = ICONTYPE.plistLoad) {
    if (name && loadType === ICONTYPE.plistLoad) return this.icon.setFrame(name)
    this.icon.clearOutPic()
    if (name) this.icon.loadOutPic(name)
    else this.icon.clearFrame()
  }

  // Parts

  /**
   * Adds a node that is shown, moved, faded and disposed of with the icon. Its position counts from the icon's middle.
   */
  protected addPart<N extends NxNode>(node: N, options: PartOptions = {}) {
    const { x = 0, y = 0, depth = FLAG_DEPTH, container = app.layerManager.hudIconContainer } = options
    const part = { node, x, y, depth, container, opacity: node.opacity }
    this.parts.push(part)
    this.placePart(part)
    this.fadePart(part)
    this.attachPart(part)
    return node
  }
  protected removePart(node: NxNode) {
    const index = this.parts.findIndex((part) => part.node === node)
    if (index < 0) return
    this.parts.splice(index, 1)
    node.dispose()
  }
  private attachPart({ node, container, depth }: Part) {
    const isOn = this.isShown && this.visible
    if (isOn === !!node.getParent()) return
    if (isOn) container.addChild(node, depth)
    else node.removeFromParent()
  }
  private placePart({ node, x, y }: Part) {
    node.setPosition(this.pos.x + this.offset.x + x, this.pos.y + this.offset.y + y)
  }
  private fadePart({ node, opacity }: Part) {
    node.setOpacity((opacity * this.opacity) / 255)
  }

  // Place and look

  get x() {
    return this.pos.x
  }
  get y() {
    return this.pos.y
  }
  /** Sets the middle, in points of the screen. */
  setPosition(x: number, y: number) {
    if (x === this.pos.x && y === this.pos.y) return
    this.pos.x = x
    this.pos.y = y
    this.updateLayout()
  }
  /** Moves only the picture. Taps still count at the icon's position. */
  protected setOffset(x: number, y: number) {
    this.offset.x = x
    this.offset.y = y
    this.updateLayout()
  }
  protected updateLayout() {
    for (const part of this.parts) this.placePart(part)
  }
  /** Returns the target for pictures that fly to this icon. */
  getDisplayPos(): Point {
    return { x: this.pos.x, y: this.pos.y }
  }

  setOpacity(opacity: number) {
    const value = Math.min(Math.max(opacity, 0), 255)
    if (value === this.opacity) return
    this.opacity = value
    for (const part of this.parts) this.fadePart(part)
  }

  /** Independent of `show` and `hide`: for icons that have nothing to say at the moment. */
  setVisible(visible: boolean) {
    if (visible === this.visible) return
    this.visible = visible
    for (const part of this.parts) this.attachPart(part)
  }
  /** Shows the icon, unless the owner has hidden all of them. */
  show() {
    if (this.owner?.isShowAll ?? true) this.setShown(true)
  }
  hide() {
    this.setShown(false)
  }
  protected setShown(isShown: boolean) {
    if (isShown === this.isShown) return
    this.isShown = isShown
    for (const part of this.parts) this.attachPart(part)
  }

  // Taps, which the owner passes on

  setCallback(onTap: () => void) {
    this.onTap = onTap
  }
  onClick() {
    this.onTap?.()
  }
  hitTest({ x, y }: Readonly<Point>) {
    if (!this.touchEnabled || !this.isShown || !this.visible || !this.opacity) return false
    return Math.abs(x - this.pos.x) <= this.reach.x && Math.abs(y - this.pos.y) <= this.reach.y
  }
  setPressed(isPressed: boolean) {
    this.icon.setScale(isPressed ? PRESSED_SCALE : 1)
  }

  // Red dots

  /** Returns the kinds of notices that its red dot counts. */
  getPopTypeLst(): readonly number[] {
    return []
  }
  /** The owner reports only changes of these kinds. */
  get watchedPopTypes(): readonly number[] {
    return this.getPopTypeLst()
  }
  /** The number of notices behind the icon. */
  protected get dotCount() {
    return waitingCount(...this.getPopTypeLst())
  }
  /** Called when the count of a kind has changed. Without a kind, any count may have. */
  updatePaoPaoNum(kind?: number) {
    const kinds = this.getPopTypeLst()
    if (kinds.length && (kind === undefined || kinds.includes(kind))) this.setRedDot(this.dotCount > 0)
  }
  setRedDot(isOn: boolean) {
    if (isOn === !!this.redDot) return
    if (this.redDot) {
      this.removePart(this.redDot)
      this.redDot = undefined
    } else {
      this.redDot = this.addPart(app.uiFactory.newNxSprite(), FLAG_PLACE)
      this.redDot.setFrame('flagNew/ui_flagImg1.png')
    }
  }

  isOpen() {
    return true
  }

  /** Removes the icon for good. A finger that is still on it has no effect any more. */
  dispose() {
    this.touchEnabled = false
    this.isShown = false
    this.ties.cut()
    this.onTap = undefined
    for (const { node } of this.parts.splice(0)) node.dispose()
  }
}
