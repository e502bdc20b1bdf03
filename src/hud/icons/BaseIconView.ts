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
/** From the icon's middle. */
const FLAG_PLACE = { x: 25, y: 25 }
const PRESSED_SCALE = 1.1

interface PartOptions extends Partial<Point> {
  container?: NxNode
  depth?: number
}
interface Part extends Required<PartOptions> {
  node: NxNode
  /** Its own, which the icon's fades. */
  opacity: number
}

/**
 * A button over the map: a picture and a red flag. It is no node. Its parts hang in the layers that all icons share, so
 * that a flag lies over the neighbours, and many icons are drawn at once. Whoever makes one calls `start`.
 */
export class BaseIconView {
  /** Its order among its neighbours, for those that need one. */
  index = 0
  /** Whether a finger may pick it at all. */
  touchEnabled = true
  /** On the screen, as far as its owner decides. */
  isShown = false
  /** Ends with the icon. */
  protected readonly ties = new Ties(this)
  protected readonly icon: NxSprite
  /** How far to each side of its middle a finger picks it. */
  protected readonly reach: Readonly<Point> = { x: 40, y: 40 }
  private readonly parts: Part[] = []
  private readonly pos: Point = { x: 0, y: 0 }
  private readonly offset: Point = { x: 0, y: 0 }
  private visible = true
  private opacity = 255
  private redDot: NxSprite | undefined
  private onTap: (() => void) | undefined

  /** Without an owner it shows whatever happens to the others. */
  constructor(
    protected readonly owner?: LocalIconController,
    private readonly picture = '',
    container = app.layerManager.hudIconContainer,
  ) {
    this.icon = this.addPart(app.uiFactory.newNxSprite(), { container, depth: ICON_DEPTH })
  }

  /** Its picture, what it listens to, its place: subclasses add theirs. */
  start() {
    this.loadImage(this.picture)
  }

  /** A frame of a sheet, or a file of its own. */
  loadImage(name: string, loadType: number = ICONTYPE.plistLoad) {
    if (name && loadType === ICONTYPE.plistLoad) return this.icon.setFrame(name)
    this.icon.clearOutPic()
    if (name) this.icon.loadOutPic(name)
    else this.icon.clearFrame()
  }

  // Parts

  /** Shows, moves, fades and ends with the icon. The place counts from the icon's middle. */
  protected addPart<N extends NxNode>(node: N, options: PartOptions = {}) {
    const { x = 0, y = 0, depth = FLAG_DEPTH, container = app.layerManager.hudIconContainer } = options
    const part = { node, x, y, depth, container, opacity: node.opacity }
    this.parts.push(part)
    this.placePart(part)
    this.fadePart(part)
    this.hangPart(part)
    return node
  }
  protected removePart(node: NxNode) {
    const index = this.parts.findIndex((part) => part.node === node)
    if (index < 0) return
    this.parts.splice(index, 1)
    node.dispose()
  }
  private hangPart({ node, container, depth }: Part) {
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
  /** Its middle, in points of the screen. */
  setPosition(x: number, y: number) {
    if (x === this.pos.x && y === this.pos.y) return
    this.pos.x = x
    this.pos.y = y
    this.updateLayout()
  }
  /** Draws it elsewhere; fingers find it where it stands. */
  protected setOffset(x: number, y: number) {
    this.offset.x = x
    this.offset.y = y
    this.updateLayout()
  }
  protected updateLayout() {
    for (const part of this.parts) this.placePart(part)
  }
  /** Where something flies that becomes this icon. */
  getDisplayPos(): Point {
    return { x: this.pos.x, y: this.pos.y }
  }

  setOpacity(opacity: number) {
    const value = Math.min(Math.max(opacity, 0), 255)
    if (value === this.opacity) return
    this.opacity = value
    for (const part of this.parts) this.fadePart(part)
  }

  /** Apart from being shown: an icon that is not visible has nothing to say now. */
  setVisible(visible: boolean) {
    if (visible === this.visible) return
    this.visible = visible
    for (const part of this.parts) this.hangPart(part)
  }
  /** Unless the owner has hidden all icons. */
  show() {
    if (this.owner?.isShowAll ?? true) this.setShown(true)
  }
  hide() {
    this.setShown(false)
  }
  protected setShown(isShown: boolean) {
    if (isShown === this.isShown) return
    this.isShown = isShown
    for (const part of this.parts) this.hangPart(part)
  }

  // Touches, which the owner routes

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

  /** The kinds that its red flag adds up. */
  getPopTypeLst(): readonly number[] {
    return []
  }
  /** Kinds besides these change nothing here, so the owner tells it of no others. */
  get heardPopTypes(): readonly number[] {
    return this.getPopTypeLst()
  }
  /** How much waits behind it. */
  protected get dotCount() {
    return waitingCount(...this.getPopTypeLst())
  }
  /** The count of a kind has changed; without one, any may have. */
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

  /** For good: a finger that still lies on it does nothing any more. */
  dispose() {
    this.touchEnabled = false
    this.isShown = false
    this.ties.cut()
    this.onTap = undefined
    for (const { node } of this.parts.splice(0)) node.dispose()
  }
}
