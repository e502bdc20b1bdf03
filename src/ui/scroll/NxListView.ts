import { app } from '../../core/app'
import type { Size } from '../../platform/engine/EngineNode'
import type { NxNode } from '../display/NxNode'
import { ScrollContainer } from './ScrollContainer'

/** In points. Items farther outside the view are not drawn. Items may extend a little beyond their box. */
const MARGIN = 60

/** A list of items of any size, in a column or a row. */
export class NxListView<I extends NxNode = NxNode> extends ScrollContainer {
  private readonly items: I[] = []
  private spacing = 0
  private waiting = false
  private backToStart = false

  setItemSpacing(spacing: number) {
    this.spacing = spacing
    this.layoutSoon()
  }

  /** Appends an item. The layout is updated before the next frame is drawn. */
  pushItem(item: I) {
    this.items.push(item)
    this.addContent(item)
    this.layoutSoon()
  }
  /** Returns the list's own array. Update the layout after sorting it. */
  getItems() {
    return this.items
  }

  /** Disposes of an item. To use it elsewhere, call its `removeFromParent` instead. */
  removeItem(index: number) {
    this.removeItems(index, 1)
  }
  removeAllItems() {
    this.removeItems(0, this.items.length)
  }
  private removeItems(from: number, count: number) {
    for (const item of this.items.splice(from, count)) if (this.holds(item)) item.dispose()
    this.layoutSoon()
  }

  // Layout

  override setViewSize(size: Size) {
    super.setViewSize(size)
    this.layoutSoon()
  }

  private layoutSoon() {
    if (this.waiting) return
    this.waiting = true
    this.everyPicture(this.layoutNow)
  }
  /** Updates the layout before the next frame is drawn, and scrolls to the start. */
  updateLayout() {
    this.backToStart = true
    this.layoutSoon()
  }

  /** Places each item at the end of the previous one. The visible part stays in place. */
  layoutNow() {
    this.waiting = false
    app.ticker.removeRenderCallback(this.layoutNow, this)
    this.items.splice(0, this.items.length, ...this.items.filter((item) => this.holds(item)))
    const vertical = this.direction === 'vertical'
    if (this.backToStart) this.stopRolling()
    const offset = this.backToStart ? 0 : this.getOffset()
    this.backToStart = false
    let length = -this.spacing
    for (const { width, height } of this.items) length += (vertical ? height : width) + this.spacing
    const { width, height } = this
    if (vertical) this.setInnerSize({ width, height: Math.max(length, height) })
    else this.setInnerSize({ width: Math.max(length, width), height })
    let at = vertical ? this.getInnerNode().height : 0
    for (const item of this.items) {
      const { anchorX, anchorY, width, height } = item
      if (vertical) {
        item.setPosition(anchorX * width, at - height + anchorY * height)
        at -= height + this.spacing
      } else {
        item.setPosition(at + anchorX * width, anchorY * height)
        at += width + this.spacing
      }
    }
    this.scrollTo(offset)
    this.onScrolled()
  }
  protected override settle() {
    if (this.waiting) this.layoutNow()
  }

  /** Skips items outside the view, so that their texts are not even painted. */
  protected override onScrolled() {
    const { x, y } = this.getInnerNode()
    for (const item of this.items) {
      if (!this.holds(item)) continue
      const left = x + item.x - item.anchorX * item.width
      const bottom = y + item.y - item.anchorY * item.height
      const gone =
        left > this.width + MARGIN ||
        bottom > this.height + MARGIN ||
        left + item.width < -MARGIN ||
        bottom + item.height < -MARGIN
      // Always draw items without a size, because their extent is unknown.
      item.setCulled(gone && item.width > 0 && item.height > 0)
    }
  }

  // Part of the agreed interface, not called yet

  getItem(index: number): I | undefined {
    return this.items[index]
  }
}
