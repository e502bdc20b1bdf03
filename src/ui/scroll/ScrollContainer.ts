import { gameData } from '../../core/app'
import type { EngineNode, Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import { FlingInertia } from './FlingInertia'
import { ScrollDrag } from './ScrollDrag'
import type { ScrollInertia } from './ScrollInertia'

export type ScrollDirection = 'vertical' | 'horizontal'

/** A view of larger content that the player can scroll. Its start is the top or the left end. */
export class ScrollContainer extends NxNode {
  protected direction: ScrollDirection = 'vertical'
  private readonly inner = this.addChild(new MovingNode(() => this.onScrolled()))
  private inertia: ScrollInertia = this.keep(new FlingInertia())

  constructor() {
    super()
    this.inner.touch = new ScrollDrag(this)
    this.inertia.attach(this)
  }

  initUI(...options: [size: Size] | [direction: ScrollDirection, size: Size]) {
    const [direction, size] = options.length === 2 ? options : [this.direction, ...options]
    this.setScrollDir(direction)
    this.setViewSize(size)
  }
  setScrollDir(direction: ScrollDirection) {
    this.direction = direction
  }
  /** Changes the size of the view. The content at its start stays in place. */
  setViewSize({ width, height }: Size) {
    const offset = this.getOffset()
    this.setContentSize(width, height)
    this.setClip({ x: 0, y: 0, width, height })
    if (this.inner.height) this.scrollTo(offset)
  }

  /** Sets the size of the whole content without moving it. */
  setInnerSize({ width, height }: Size) {
    this.inner.setContentSize(width, height)
  }
  getInnerNode(): NxNode {
    return this.inner
  }
  addContent(node: EngineNode, depth = 0) {
    this.inner.addChild(node, depth)
  }
  /** Shows a single node from its top. Call this again when its size has changed. */
  showContent(content: NxNode) {
    const height = Math.max(content.height, this.height)
    if (!this.holds(content)) this.addContent(content)
    this.setInnerSize({ width: this.width, height })
    content.setAnchorPoint(0, 1)
    content.setPosition(0, height)
    this.jumpToTopEnd()
  }
  /** Whether the node is still part of the content. Its owner may have disposed of it, and others reuse it. */
  protected holds(node: EngineNode) {
    return node.getParent() === this.inner
  }

  /** Replaces the default `FlingInertia`. */
  setScrollInertia(inertia: ScrollInertia) {
    this.inertia.stop()
    this.inertia = this.keep(inertia)
    inertia.attach(this)
  }

  // Position. Offsets count from the start.

  getOffset() {
    return this.direction === 'vertical' ? this.inner.y - this.height + this.inner.height : -this.inner.x
  }
  /** Content that fits into the view stays at the start. */
  protected scrollTo(offset: number) {
    const place = Math.min(Math.max(offset, 0), this.range)
    if (this.direction === 'vertical') this.inner.setPositionY(this.height - this.inner.height + place)
    else this.inner.setPositionX(-place)
  }
  private get range() {
    const { inner } = this
    return Math.max(0, this.direction === 'vertical' ? inner.height - this.height : inner.width - this.width)
  }
  /** Whether there is more content than fits. A finger may still move after the list has closed. */
  canScroll() {
    return !this.released && this.range > 0
  }

  /** Scrolls and announces it. Returns false if the content was at its end already. */
  scrollBy(way: number) {
    const before = this.getOffset()
    if (this.canScroll()) this.scrollTo(before + way)
    if (this.getOffset() === before) return false
    this.announce(gameData.eventTypes.UI_scrollView_scroll)
    return true
  }

  /** Called after every change of position. */
  protected onScrolled() {}
  /** Called before a jump, so that subclasses can update their content first. */
  protected settle() {}

  private jump(offset: number) {
    this.inertia.stop()
    this.scrollTo(offset)
  }

  jumpToTopEnd() {
    this.settle()
    if (this.direction === 'vertical') this.jump(0)
  }
  jumpToBottomEnd() {
    this.settle()
    if (this.direction !== 'vertical') return
    this.inertia.stop()
    this.inner.setPositionY(0)
  }
  jumpToRightEnd() {
    this.settle()
    if (this.direction === 'horizontal') this.jump(this.range)
  }
  /** Whether the bottom of the content is visible. */
  isScrolledToEnd() {
    return Math.abs(this.inner.y) < 0.5
  }

  /** 0 = start, 100 = end. */
  scrollToPercent(percent: number) {
    this.settle()
    this.jump((this.range * Math.min(Math.max(percent, 0), 100)) / 100)
  }

  /** Scrolls to an item as far as the ends allow. Mode 1 = in the middle, 2 = at the start. */
  jumpToItem(item: EngineNode, mode: 1 | 2 = 1) {
    if (!item.getParent()) return
    this.settle()
    const corner = item.toWorld()
    const farCorner = item.toWorld(item.width, item.height)
    const { x, y } = this.inner.toLocal(corner.x, corner.y)
    const far = this.inner.toLocal(farCorner.x, farCorner.y)
    const [start, length, view] =
      this.direction === 'vertical' ? [this.inner.height - far.y, far.y - y, this.height] : [x, far.x - x, this.width]
    this.jump(mode === 2 ? start : start - (view - length) / 2)
  }

  // Used by `ScrollDrag`

  /** Converts a window point to a position along the list. The content follows a growing value towards its end. */
  along(x: number, y: number) {
    const own = this.toLocal(x, y)
    return this.direction === 'vertical' ? own.y : -own.x
  }
  stopRolling() {
    return this.inertia.stop()
  }
  endDrag(speed: number, distance: number) {
    if (!this.released) this.inertia.release(speed, distance)
  }

  // Part of the agreed interface, not called yet

  getViewWidth() {
    return this.width
  }
  getViewHeight() {
    return this.height
  }
  jumpToLeftEnd() {
    this.settle()
    if (this.direction === 'horizontal') this.jump(0)
  }
}

/** Calls back on every movement, whatever has caused it. */
class MovingNode extends NxNode {
  constructor(private readonly onMoved: () => void) {
    super()
  }
  override setPosition(x: number, y: number) {
    if (x === this.x && y === this.y) return
    super.setPosition(x, y)
    this.onMoved()
  }
}
