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
  /** For a category. True when its items show below it, whatever the name says. */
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

  // Agreed on, not used yet

  /** The room that it takes in the list. */
  getWidth() {
    return this.width
  }
}
