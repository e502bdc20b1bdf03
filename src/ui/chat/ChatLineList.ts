import { app, gameData } from '../../core/app'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { NxNode } from '../display/NxNode'
import type { ScrollContainer } from '../scroll/ScrollContainer'
import { ChatActivityItem } from './ChatActivityItem'
import { ChatItemView, type ChatRow } from './ChatItemView'

/** Steps per new line, so that many lines at once do not make the game stutter. */
const INTERVAL = 4

interface Line {
  view: ChatItemView | ChatActivityItem
  /** Distance from the top of the very first line. */
  top: number
  /** Includes the gap below. */
  height: number
}

interface ChatLineListOptions {
  row: ChatRow
  /** x of the lines' left edge. */
  left: number
  /** Gap between two lines. */
  gap: number
  /** Width of the lines. By default that of the view. */
  width?: number
  /** Called after a line was added to the list. */
  onDrawn?: (record: ChatRecord) => void
  /** Called when the lines that wait behind the lock have changed. */
  onUnread?: () => void
}

/** Fills a `scrollView` of a layout with chat messages, the newest at the bottom. Old ones are removed. */
export class ChatLineList extends NxNode {
  private readonly lines: Line[] = []
  /** Messages whose lines are not created yet. */
  private waiting: ChatRecord[] = []
  /** Messages that the lock holds back. They are older than the waiting ones. */
  private unread: ChatRecord[] = []
  private locked = false
  private steps = 0
  /** The height of all lines, including removed ones. */
  private end = 0
  /** Top of the oldest remaining line. */
  private start = 0

  constructor(
    readonly scrollView: ScrollContainer,
    private readonly options: ChatLineListOptions,
  ) {
    super()
    scrollView.addContent(this)
    this.listen(scrollView, gameData.eventTypes.UI_scrollView_scroll, this.showThoseInView)
  }

  /** Replaces all lines. */
  show(records: readonly ChatRecord[]) {
    this.clear()
    for (const record of records) this.add(record)
  }
  add(record: ChatRecord) {
    this.waiting.push(record)
    // The oldest of so many would be removed again at once.
    if (this.waiting.length > gameData.chatInfo.maxCount) this.waiting.shift()
    this.everyFrame(this.step)
  }
  clear() {
    for (const { view } of this.lines.splice(0)) view.dispose()
    this.waiting = []
    this.unread = []
    this.start = 0
    this.end = 0
    this.setLocked(false)
  }

  get isEmpty() {
    return !this.lines.length && !this.waiting.length && !this.unread.length
  }

  // The lock keeps lines in place while the player reads them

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
    if (++this.steps % INTERVAL) return
    const record = this.nextRecord()
    if (record) this.draw(record)
    if (!this.waiting.length && (this.locked || !this.unread.length)) app.ticker.removeFrameCallback(this.step, this)
  }
  private nextRecord() {
    const { waiting, unread, lines } = this
    if (!this.locked && unread.length) return unread.shift()
    const record = waiting.shift()
    if (!record || !this.locked || this.end < this.scrollView.height) return record
    unread.push(record)
    const isFull = waiting.length + lines.length + unread.length >= gameData.chatInfo.maxCount
    const oldest = isFull ? unread.shift() : undefined
    this.options.onUnread?.()
    return oldest
  }

  private draw(record: ChatRecord) {
    const { scrollView, lines, options } = this
    if (lines.length === gameData.chatInfo.maxCount) this.dropOldest()
    const view = this.addChild(this.newView(record))
    const height = view.getHeight() + options.gap
    lines.push({ view, top: this.end, height })
    this.end += height
    this.setPositionY(Math.max(this.end, scrollView.height))
    scrollView.setInnerSize({ width: scrollView.width, height: this.end - this.start })
    if (this.locked) scrollView.scrollBy(-height)
    else scrollView.jumpToBottomEnd()
    this.showThoseInView()
    options.onDrawn?.(record)
  }
  private newView(record: ChatRecord) {
    const { row, left, width = this.scrollView.width } = this.options
    if (record.isActivity) {
      const notice = new ChatActivityItem(record.message, Math.min(468, this.scrollView.width))
      notice.setPosition((this.scrollView.width - notice.width) / 2, -this.end - notice.height)
      return notice
    }
    const item = new ChatItemView(record, row, width)
    item.setPosition(left, -this.end - item.getCurrentY())
    return item
  }
  private dropOldest() {
    const oldest = this.lines.shift()
    if (!oldest) return
    this.start += oldest.height
    oldest.view.dispose()
  }

  /** Hides lines outside the view, so that they are not drawn. */
  private showThoseInView() {
    const { height } = this.scrollView
    const from = this.y + this.scrollView.getInnerNode().y - height
    for (const line of this.lines) line.view.setVisible(line.top < from + height && line.top + line.height > from)
  }
}
