import type { ItemInfo } from '../items/ItemInfo'

/** Items that links in texts lead to. Whoever enters one takes it out again when the text is gone. */
export class ClickInfo {
  /** The last one given out; none is given twice. */
  private index = 1000
  private readonly infoList = new Map<number, ItemInfo>()

  addEntry(item: ItemInfo) {
    this.infoList.set(++this.index, item)
    return this.index
  }
  removeInfo(...indexes: readonly number[]) {
    for (const index of indexes) this.infoList.delete(index)
  }
  getInfo(index: number) {
    return this.infoList.get(index)
  }
}
