import type { Size } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import { inList, onPress } from '../display/onPress'
import { NxListView } from '../scroll/NxListView'
import { MultipleListItem } from './MultipleListItem'

const SIZE: Size = { width: 339, height: 520 }
const HEADING_HEIGHT = 55
const ROW_HEIGHT = 103
const NONE = -1

/** A row under a heading. */
interface SubItem extends NxNode {
  setSelect(selected: boolean): void
}
interface MultipleListOptions<S> {
  size?: Size
  names: readonly string[]
  /** The rows of each heading. `undefined` = none. */
  subLists: readonly (readonly S[] | undefined)[]
}

/** Headings, one of which can show its rows at a time. Subclasses create the rows. */
export abstract class MultipleListView<S> extends NxNode {
  private readonly headings: readonly MultipleListItem[]
  private readonly subLists: MultipleListOptions<S>['subLists']
  private subListView: NxListView | undefined
  private subItems: readonly SubItem[] = []
  private mainIndex = NONE
  private subIndex = NONE
  private callback: ((main: number, sub: number) => void) | undefined

  constructor({ size = SIZE, names, subLists }: MultipleListOptions<S>) {
    super()
    this.setContentSize(size.width, size.height)
    this.subLists = subLists
    this.headings = names.map((name, index) => {
      const heading = new MultipleListItem({ width: size.width, height: HEADING_HEIGHT }, name)
      onPress(heading, () => this.setMainSelect(index), inList)
      return this.addChild(heading)
    })
    this.arrange(0)
  }

  protected abstract newSubItem(data: S): SubItem

  /** Called with the index of the unfolded heading and of the chosen row. −1 = none. */
  setCallback(callback: (main: number, sub: number) => void) {
    this.callback = callback
  }

  /** Unfolds a heading, or folds it if it is unfolded already. */
  setMainSelect(index: number) {
    const isOpen = index === this.mainIndex
    this.fold()
    this.mainIndex = isOpen ? NONE : index
    for (const [i, heading] of this.headings.entries()) heading.setFolded(i !== this.mainIndex)
    const rows = this.subLists[this.mainIndex]
    if (rows) this.unfold(rows)
  }
  setSubSelect(index: number) {
    this.subIndex = index
    for (const [i, item] of this.subItems.entries()) item.setSelect(i === index)
  }
  getCurClickSubItem(): SubItem | undefined {
    return this.subItems[this.subIndex]
  }

  /** Shows the rows in the space that the headings leave. They scroll if they need more. */
  private unfold(rows: readonly S[]) {
    const { width, headings, mainIndex } = this
    const height = Math.min(rows.length * ROW_HEIGHT, this.height - headings.length * HEADING_HEIGHT)
    const list = this.addChild(new NxListView())
    list.initUI('vertical', { width: width - 3, height })
    list.setPosition(3, this.height - (mainIndex + 1) * HEADING_HEIGHT - height)
    this.subListView = list
    this.subItems = rows.map((data, index) => {
      const item = this.newSubItem(data)
      onPress(item, () => this.pressSubItem(index), inList)
      list.pushItem(item)
      return item
    })
    this.arrange(height)
  }
  private pressSubItem(index: number) {
    if (index === this.subIndex) return
    this.setSubSelect(index)
    this.callback?.(this.mainIndex, index)
  }

  private fold() {
    this.subItems = []
    this.subIndex = NONE
    this.subListView?.dispose()
    this.subListView = undefined
    this.arrange(0)
  }
  /** Places the headings from the top down, with a space of `room` below the unfolded one. */
  private arrange(room: number) {
    this.headings.forEach((heading, i) => {
      heading.setPosition(0, this.height - (i + 1) * HEADING_HEIGHT - (i > this.mainIndex ? room : 0))
    })
  }

  // Part of the agreed interface, not called yet

  setSelect(main: number) {
    this.setMainSelect(main)
    this.callback?.(this.mainIndex, this.subIndex)
  }
}
