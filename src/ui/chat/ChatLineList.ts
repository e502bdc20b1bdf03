import { app, gameData } from '../../core/app'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { NxNode } from '../display/NxNode'
import type { ScrollContainer } from '../scroll/ScrollContainer'
import { ChatActivityItem } from './ChatActivityItem'
import { ChatItemView, type ChatRow } from './ChatItemView'

/** A line is made with every so many steps, so that a burst of them stops no picture. */
const PACE = 4

interface ChatLineListOptions {
  row: ChatRow
  /** Of the lines' left edge. */
  left: number
  /** Between two lines. */
  gap: number
  /** For which the lines are made; the view's own without it. */
  width?: number
  /** Has just come into the list. */
  onDrawn?: (record: ChatRecord) => void
  /** Other lines than before wait behind the lock. */
  onUnread?: () => void
}

/** Fills a `scrollView` of a layout with lines of the chat, the newest at its foot. Only the last ones stay. */
export class ChatLineList extends NxNode {
  private readonly rows: (ChatItemView | ChatActivityItem)[] = []
  /** Not made yet. */
  private waiting: ChatRecord[] = []
  /** Held back by the lock; older than those that wait. */
  private unread: ChatRecord[] = []
  private locked = false
  private steps = 0
  /** The height of all lines, also of those that are gone. */
  private end = 0
  /** Where the oldest line begins. */
  private start = 0

  constructor(
    readonly scrollView: ScrollContainer,
    private readonly options: ChatLineListOptions,
  ) {
    super()
    scrollView.addContent(this)
  }

  /** In place of those before. */
  show(records: readonly ChatRecord[]) {
    this.clear()
    for (const record of records) this.add(record)
  }
  add(record: ChatRecord) {
    this.waiting.push(record)
    // It would only push others out, and go itself.
    if (this.waiting.length > gameData.chatInfo.maxCount) this.waiting.shift()
    this.everyFrame(this.step)
  }
  clear() {
    for (const row of this.rows.splice(0)) row.dispose()
    this.waiting = []
    this.unread = []
    this.start = 0
    this.end = 0
    this.setLocked(false)
  }

  // The lock: what the player reads stays where it is

  get isLocked() {
    return this.locked
  }
  get unreadCount() {
    return this.unread.length
  }
  setLocked(locked: boolean) {
    this.locked = locked
    if (!locked && this.unread.length) this.everyFrame(this.step)
  }

  // Drawing

  private step() {
    if (++this.steps % PACE) return
    const record = this.nextRecord()
    if (record) this.draw(record)
    if (!this.waiting.length && (this.locked || !this.unread.length)) app.ticker.removeFrameCallback(this.step, this)
  }
  private nextRecord() {
    const { waiting, unread, rows } = this
    if (!this.locked && unread.length) return unread.shift()
    const record = waiting.shift()
    if (!record || !this.locked || this.end < this.scrollView.height) return record
    unread.push(record)
    const isFull = waiting.length + rows.length + unread.length >= gameData.chatInfo.maxCount
    const oldest = isFull ? unread.shift() : undefined
    this.options.onUnread?.()
    return oldest
  }

  private draw(record: ChatRecord) {
    const { scrollView, rows, options } = this
    if (rows.length === gameData.chatInfo.maxCount) this.dropOldest()
    const row = this.addChild(this.newRow(record))
    rows.push(row)
    const room = row.getHeight() + options.gap
    this.end += room
    this.setPositionY(Math.max(this.end, scrollView.height))
    scrollView.setInnerSize({ width: scrollView.width, height: this.end - this.start })
    if (this.locked) scrollView.scrollBy(-room)
    else scrollView.jumpToBottomEnd()
    options.onDrawn?.(record)
  }
  private newRow(record: ChatRecord) {
    const { row: look, left, width = this.scrollView.width } = this.options
    if (record.isActivity) {
      const notice = new ChatActivityItem(record.message, Math.min(468, this.scrollView.width))
      notice.setPosition((this.scrollView.width - notice.width) / 2, -this.end - notice.height)
      return notice
    }
    const row = new ChatItemView(record, look, width)
    row.setPosition(left, -this.end - row.getCurrentY())
    return row
  }
  private dropOldest() {
    const oldest = this.rows.shift()
    if (!oldest) return
    this.start += oldest.getHeight() + this.options.gap
    oldest.dispose()
  }
}
