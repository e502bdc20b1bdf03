import { gameData } from '../../core/app'
import type { NxCategoryItem } from './NxCategoryItem'
import { ScrollContainer } from './ScrollContainer'

const FIRST_ITEM = -1

/** Categories, one of which is open and shows its items. The items are created when it first opens. */
export class NxCategoryList<
  Category extends NxCategoryItem,
  Item extends NxCategoryItem,
  CategoryData,
  ItemData,
> extends ScrollContainer {
  private readonly menus: Category[]
  private readonly items: Item[][] = []
  private openIndex = -1
  private folded = false
  private selectedItem: Item | undefined
  private canClickSelected = false

  constructor(
    width: number,
    height: number,
    categoryClass: new (data: CategoryData) => Category,
    private readonly itemClass: new (data: ItemData) => Item,
    categories: readonly CategoryData[],
    private readonly itemsByCategory: readonly (readonly ItemData[])[],
  ) {
    super()
    this.initUI({ width, height })
    this.menus = categories.map((data, index) => {
      const menu = new categoryClass(data)
      const select = () => {
        if (!menu.getSelect()) this.setSelect(index, FIRST_ITEM, true)
      }
      menu.addListener(this, select, { moveLimit: true })
      this.addContent(menu)
      return menu
    })
    this.arrange()
  }

  /** If true, a tap on the selected item selects it again. */
  setCanClickSelected(enabled = false) {
    this.canClickSelected = enabled
  }
  getSelectItem() {
    return this.selectedItem
  }
  getSelectMenu(): Category | undefined {
    return this.menus[this.openIndex]
  }

  /**
   * Opens a category and selects one of its items, by default the first. Folds or unfolds the open category if no item
   * is given. `jump` scrolls to the selection.
   */
  setSelect(category: number, item = FIRST_ITEM, jump = false) {
    const menu = this.menus[category]
    if (!menu) return
    if (category !== this.openIndex) {
      this.close()
      this.openIndex = category
      this.folded = false
      this.select(this.openItems()[Math.max(item, 0)])
    } else if (item < 0) this.folded = !this.folded
    else {
      this.folded = false
      this.select(this.openItems()[item])
    }
    menu.setFolded(!this.folded)
    this.arrange()
    if (jump) this.jumpToItem(item < 0 ? menu : (this.selectedItem ?? menu), item < 0 ? 2 : 1)
    this.announce(gameData.eventTypes.UI_categoryList_select)
  }

  private close() {
    const menu = this.getSelectMenu()
    menu?.setSelect(false)
    menu?.setFolded(false)
    for (const item of this.items[this.openIndex] ?? []) item.hide()
  }

  /** Selects an item. Without one, selects the category itself. */
  private select(item: Item | undefined) {
    this.selectedItem?.setSelect(false)
    this.selectedItem = item
    item?.setSelect(true)
    this.getSelectMenu()?.setSelect(!item)
  }

  private openItems(): Item[] {
    const category = this.openIndex
    this.items[category] ??= (this.itemsByCategory[category] ?? []).map((data, index) => {
      const item = new this.itemClass(data)
      const select = () => {
        if (this.canClickSelected || !item.getSelect()) this.setSelect(category, index)
      }
      item.addListener(this, select, { moveLimit: true })
      this.addContent(item)
      return item
    })
    return this.items[category]
  }

  /** Stacks the visible rows. */
  private arrange() {
    const offset = this.getOffset()
    const rows = this.menus.flatMap((menu, index) => {
      const items = this.items[index] ?? []
      const open = index === this.openIndex && !this.folded
      for (const item of items) open ? item.show() : item.hide()
      return open ? [menu, ...items] : [menu]
    })
    const length = rows.reduce((sum, row) => sum + row.getHeight(), 0)
    let top = Math.max(length, this.height)
    this.setInnerSize({ width: this.width, height: top })
    for (const row of rows) {
      top -= row.getHeight()
      row.move(0, top)
    }
    this.scrollTo(offset)
  }

  // Part of the agreed interface, not called yet

  getMenus(): readonly Category[] {
    return this.menus
  }
}
