import { COLORTYPE } from '../../data/types/ColorType'
import { NxCategoryItem } from '../../ui/scroll/NxCategoryItem'
import type { composeListItem1 } from './ComposeCategoryItem.layout'

/** A recipe, or a grade of equipment with several recipes. */
export class ComposeCategoryItem2<T extends { name: string }> extends NxCategoryItem<typeof composeListItem1> {
  constructor(readonly info: T) {
    super('composeListItem1.ExportJson')
    this.getChildByName('nameLabel').setColor(COLORTYPE.brown)
    this.getChildByName('nameLabel').setString(info.name)
  }

  override setSelect(selected: boolean) {
    super.setSelect(selected)
    this.getChildByName('bg').setFrame(selected ? 'boardNew/ui_board101.png' : 'boardNew/ui_board102.png')
  }
}
