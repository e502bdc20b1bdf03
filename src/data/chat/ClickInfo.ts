import type { ItemInfo } from '../items/ItemInfo'

/** Items that can be opened by links in texts. Remove an item when its text is deleted. */
export class ClickInfo {
  /** The last id that was assigned. Ids are never reused. */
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
