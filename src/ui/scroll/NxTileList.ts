import { app } from '../../core/app'
import type { Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import { ScrollContainer } from './ScrollContainer'

/** Returns `undefined` for an index without a cell. */
type CellMaker<C> = (index: number) => C | undefined
type CellId = (index: number) => number
const NO_CELL = -1

/**
 * A grid of equal cells. Only the cells in view exist in it: they are created when they first come into view, a few per
 * frame, and are then kept by id.
 */
export class NxTileList<C extends NxNode = NxNode> extends ScrollContainer {
  private createItem: CellMaker<C> = () => undefined
  private getItemId: CellId = () => NO_CELL
  private countFrame = 6
  private columns = 1
  private cellSize: Size = { width: 0, height: 0 }
  private gapX = 0
  private gapY = 0
  /** Space between the rows of `setRows`. */
  private rowSpacing = 0
  private offsetStart = 0
  private offsetEnd = 0
  /** Ids by index. */
  private ids: number[] = []
  /** `undefined` if the id has no cell. */
  private readonly cells = new Map<number, C | undefined>()
  private shown = new Set<C>()
  /** Hidden parent of the cells outside the view. */
  private readonly store = this.addChild(new NxNode())

  constructor() {
    super()
    this.store.setVisible(false)
  }

  /** Sets the callbacks and returns the list with the type of its cells. */
  setCallbacks<D extends NxNode>(createItem: CellMaker<D>, getItemId: CellId, target: object): NxTileList<D> {
    const list = this as unknown as NxTileList<D>
    list.createItem = createItem.bind(target)
    list.getItemId = getItemId.bind(target)
    return list
  }
  /** The most cells that are created in one frame. */
  setCountFrame(count = 6) {
    this.countFrame = count
  }

  /**
   * `columns` cells are on one line. There is also a gap before the first and after the last line; offsets of minus
   * that gap remove it. Unless `toStart` is true, the visible part stays in place.
   */
  setFormat(
    columns: number,
    count: number,
    cellSize: Size,
    gapX = 0,
    gapY = 0,
    toStart = false,
    offsetStart = 0,
    offsetEnd = 0,
  ) {
    this.columns = columns
    this.ids = Array.from({ length: count }, (_, index) => this.getItemId(index))
    this.cellSize = { width: cellSize.width, height: cellSize.height }
    this.gapX = gapX
    this.gapY = gapY
    this.offsetStart = offsetStart
    this.offsetEnd = offsetEnd
    for (const [id, cell] of this.cells) if (!cell) this.cells.delete(id)
    if (toStart) this.stopRolling()
    this.layout(toStart ? 0 : this.getOffset())
  }

  setRowSpacing(spacing: number) {
    this.rowSpacing = spacing
  }
  /** Replaces all cells with rows as large as the first one. */
  setRows(count: number, toStart = true) {
    this.clearItems()
    const first = count ? this.createItem(0) : undefined
    if (first) {
      this.cells.set(this.getItemId(0), first)
      this.store.addChild(first)
    }
    this.setFormat(1, count, first ?? this, 0, this.rowSpacing, toStart, -this.rowSpacing, -this.rowSpacing)
  }

  // Cells

  /** Returns the cell of an id, or `undefined` if it was not created yet. */
  getItemAt(id: number) {
    return this.cells.get(id)
  }
  getItemByIndex(index: number) {
    const id = this.ids[index]
    return id === undefined ? undefined : this.cells.get(id)
  }
  getItemCount() {
    return this.ids.length
  }
  /** Returns all cells that were created. */
  getItems() {
    return [...this.cells.values()].filter((cell) => cell !== undefined)
  }

  /** Removes a cell. The following ones move up, as in the data of the list's owner. */
  removeItemById(id: number) {
    const index = this.ids.indexOf(id)
    if (index < 0) return
    this.ids.splice(index, 1)
    this.end(this.cells.get(id))
    this.cells.delete(id)
    this.layout(this.getOffset())
  }

  clearItems() {
    for (const cell of this.cells.values()) this.end(cell)
    this.cells.clear()
    this.shown.clear()
    this.ids = []
  }
  private end(cell: C | undefined) {
    if (cell && this.isOwn(cell)) cell.dispose()
  }
  /** Whether the cell still belongs to the list. Its owner may have disposed of it, and it may be reused elsewhere. */
  private isOwn(cell: C) {
    return this.holds(cell) || cell.getParent() === this.store
  }

  // Positions

  /** Distance between the starts of two lines. */
  private get pitch() {
    const { cellSize, gapX, gapY } = this
    return this.direction === 'vertical' ? cellSize.height + gapY : cellSize.width + gapX
  }
  /** Start of the first line. */
  private get lead() {
    return this.offsetStart + (this.direction === 'vertical' ? this.gapY : this.gapX)
  }

  override setViewSize(size: Size) {
    super.setViewSize(size)
    if (this.ids.length) this.layout(this.getOffset())
  }

  private layout(offset: number) {
    const { width, height } = this
    const length = this.lead + Math.ceil(this.ids.length / this.columns) * this.pitch + this.offsetEnd
    this.setInnerSize(
      this.direction === 'vertical'
        ? { width, height: Math.max(length, height) }
        : { width: Math.max(length, width), height },
    )
    this.scrollTo(offset)
    this.onScrolled()
  }

  private place(cell: C, index: number) {
    const { cellSize, columns, gapX, gapY, lead, pitch } = this
    const along = lead + Math.floor(index / columns) * pitch
    const column = index % columns
    const [left, top] =
      this.direction === 'vertical'
        ? [column * (cellSize.width + gapX), along]
        : [along, column * (cellSize.height + gapY)]
    const bottom = this.getInnerNode().height - top - cellSize.height
    cell.setPosition(left + cell.anchorX * cell.width, bottom + cell.anchorY * cell.height)
  }

  // Filling

  protected override onScrolled() {
    this.everyPicture(this.fill)
  }

  /** Called before a frame is drawn. Shows the cells in view and creates some of the missing ones. */
  private fill() {
    const { ids } = this
    const before = this.shown
    this.shown = new Set()
    let left = this.countFrame
    let complete = true
    const [first, end] = this.visibleIndexes()
    for (let index = first; index < end; index++) {
      const id = ids[index]
      if (id === undefined || id === NO_CELL) continue
      if (!this.cells.has(id)) {
        if (left-- <= 0) {
          complete = false
          continue
        }
        this.cells.set(id, this.createItem(index))
      }
      const cell = this.cells.get(id)
      if (cell) this.show(cell, index)
    }
    for (const cell of before) if (!this.shown.has(cell) && this.holds(cell)) this.store.addChild(cell)
    if (complete) app.ticker.removeRenderCallback(this.fill, this)
  }

  private show(cell: C, index: number) {
    this.place(cell, index)
    if (!cell.getParent() || cell.getParent() === this.store) this.addContent(cell)
    this.shown.add(cell)
  }

  /** Returns the indexes of the cells in view, and one more line at the end. */
  private visibleIndexes() {
    const view = this.direction === 'vertical' ? this.height : this.width
    const from = this.getOffset() - this.lead
    const first = Math.max(0, Math.floor(from / this.pitch))
    const end = Math.floor((from + view) / this.pitch) + 2
    return [first * this.columns, Math.min(end * this.columns, this.ids.length)] as const
  }
}
