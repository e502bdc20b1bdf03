import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { composeChooseItem } from './ComposeSelectPanel.layout'

export class ComposeSelectItem extends NxNode<typeof composeChooseItem> {
  constructor(item: ItemInfo) {
    super('composeChooseItem.ExportJson')
    this.getChildByName('cell')
      .addChild(app.uiFactory.newItemGrid({ ownTouch: false }))
      .setInfo(item)
    const name = this.getChildByName('nameLabel')
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(item.getQuality()), COLORTYPE.brown))
    name.setString(item.template?.name ?? '')
  }
}
