import { NxNode } from '../display/NxNode'
import type { Layout } from '../layout/layout'

/** A row of an `NxCategoryList`: a category or one of its items. */
export class NxCategoryItem<L extends Layout = Layout> extends NxNode<L> {
  private selected = false

  setSelect(selected: boolean) {
    this.selected = selected
  }
  getSelect() {
    return this.selected
  }
  /** For categories. Despite the name, true means that their items are visible. */
  setFolded(_open: boolean) {}

  getHeight() {
    return this.height
  }

  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }
  move(x: number, y: number) {
    this.setPosition(x, y)
  }

  // Part of the agreed interface, not called yet

  /** Width in the list. */
  getWidth() {
    return this.width
  }
}
