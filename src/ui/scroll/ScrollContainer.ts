import { gameData } from '../../core/app'
import type { EngineNode, Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import { FlingInertia } from './FlingInertia'
import { ScrollDrag } from './ScrollDrag'
import type { ScrollInertia } from './ScrollInertia'

export type ScrollDirection = 'vertical' | 'horizontal'

/** A window onto something larger, which a finger moves. Its start is the top or the left end. */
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
  /** What showed at the start still does. */
  setViewSize({ width, height }: Size) {
    const offset = this.getOffset()
    this.setContentSize(width, height)
    this.setClip({ x: 0, y: 0, width, height })
    if (this.inner.height) this.scrollTo(offset)
  }

  /** The size of the whole content, which stays where it is. */
  setInnerSize({ width, height }: Size) {
    this.inner.setContentSize(width, height)
  }
  getInnerNode(): NxNode {
    return this.inner
  }
  addContent(node: EngineNode, depth = 0) {
    this.inner.addChild(node, depth)
  }
  /** A single thing, from its top. Called again when it has another size. */
  showContent(content: NxNode) {
    const height = Math.max(content.height, this.height)
    if (!this.holds(content)) this.addContent(content)
    this.setInnerSize({ width: this.width, height })
    content.setAnchorPoint(0, 1)
    content.setPosition(0, height)
    this.jumpToTopEnd()
  }
  /** Whoever made the content may have disposed of it, and by now it may even serve elsewhere. */
  protected holds(node: EngineNode) {
    return node.getParent() === this.inner
  }

  /** Replaces the fling. */
  setScrollInertia(inertia: ScrollInertia) {
    this.inertia.stop()
    this.inertia = this.keep(inertia)
    inertia.attach(this)
  }

  // Place: an offset counts from the start

  getOffset() {
    return this.direction === 'vertical' ? this.inner.y - this.height + this.inner.height : -this.inner.x
  }
  /** Content that fits stays at the start. */
  protected scrollTo(offset: number) {
    const place = Math.min(Math.max(offset, 0), this.range)
    if (this.direction === 'vertical') this.inner.setPositionY(this.height - this.inner.height + place)
    else this.inner.setPositionX(-place)
  }
  private get range() {
    const { inner } = this
    return Math.max(0, this.direction === 'vertical' ? inner.height - this.height : inner.width - this.width)
  }
  canScroll() {
    return this.range > 0
  }

  /** Moves the content and tells of it; false if it was at its end already. */
  scrollBy(way: number) {
    const before = this.getOffset()
    if (this.canScroll()) this.scrollTo(before + way)
    if (this.getOffset() === before) return false
    this.announce(gameData.eventTypes.UI_scrollView_scroll)
    return true
  }

  /** After every change of place. */
  protected onScrolled() {}
  /** Before a jump, so that it finds the content as it will be. */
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
  /** Whether the bottom shows. */
  isScrolledToEnd() {
    return Math.abs(this.inner.y) < 0.5
  }

  /** 0 for the start, 100 for the end. */
  scrollToPercent(percent: number) {
    this.settle()
    this.jump((this.range * Math.min(Math.max(percent, 0), 100)) / 100)
  }

  /** Shows something of the content: in the middle (1) or at the start (2), as far as the ends allow. */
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

  // For the finger

  /** Where a window point lies along the list. The content follows a growing value towards its end. */
  along(x: number, y: number) {
    const own = this.toLocal(x, y)
    return this.direction === 'vertical' ? own.y : -own.x
  }
  stopRolling() {
    return this.inertia.stop()
  }
  letGo(speed: number, distance: number) {
    if (!this.released) this.inertia.release(speed, distance)
  }

  // Agreed on, not used yet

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

/** Tells of every move, whoever makes it. */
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
