import { NxCategoryItem } from '../../ui/scroll/NxCategoryItem'
import type { composeListItem2 } from './ComposeCategoryItem.layout'

const ARROW_SCALE = 0.76

/** The heading of a group of recipes. */
export class ComposeCategoryItem1 extends NxCategoryItem<typeof composeListItem2> {
  constructor(name: string) {
    super('composeListItem2.ExportJson')
    this.getChildByName('nameLabel').setString(name)
    this.setFolded(false)
  }

  override setFolded(open: boolean) {
    this.getChildByName('selectImg').setScale(ARROW_SCALE, open ? ARROW_SCALE : -ARROW_SCALE)
  }
}
