import type { NxNode } from '../display/NxNode'
import { inList, onPress } from '../display/onPress'
import type { NxTileList } from '../scroll/NxTileList'

interface Row extends NxNode {
  /** Only needed for rows that can be chosen. */
  setSelect?(selected: boolean): void
}

/**
 * Fills a `tileContainer` of a layout with one row per record. Rows are created when they come into view. The layout
 * sets the space between them.
 */
export class RowList<T, R extends Row = Row> {
  private readonly list: NxTileList<R>
  private records: readonly T[] = []
  private chosenRecord: T | undefined
  private sign: NxNode | undefined

  constructor(
    list: NxTileList,
    private readonly newRow: (record: T, index: number) => R,
    private readonly onTap?: (record: T) => void,
  ) {
    this.list = list.setCallbacks(this.makeRow, (index) => index, this)
  }
  /** Shows this sign, an `emptySign` or `emptyNote` of the layout, when there is nothing to list. */
  withSign(sign: NxNode) {
    this.sign = sign
    return this
  }
  private makeRow(index: number) {
    const record = this.records[index]
    if (record === undefined) return undefined
    const row = this.newRow(record, index)
    row.setSelect?.(record === this.chosenRecord)
    if (this.onTap) onPress(row, () => this.onTap?.(record), inList)
    return row
  }

  /** Replaces all rows and clears the choice. If `fromStart` is false, the list keeps its scroll position. */
  show(records: readonly T[], fromStart = true) {
    this.records = [...records]
    this.chosenRecord = undefined
    this.list.setRows(records.length, fromStart)
    this.sign?.setVisible(!records.length)
  }
  /** Removes all rows until the server has answered. Only then does the sign appear. */
  clear() {
    this.show([])
    this.sign?.setVisible(false)
  }

  get chosen() {
    return this.chosenRecord
  }
  choose(record: T | undefined) {
    this.mark(false)
    this.chosenRecord = record
    this.mark(true)
  }
  private mark(selected: boolean) {
    if (this.chosenRecord === undefined) return
    this.list.getItemByIndex(this.records.indexOf(this.chosenRecord))?.setSelect?.(selected)
  }
}
