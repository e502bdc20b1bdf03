import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ComposeSelectItem } from './ComposeSelectItem'
import type { composeChooseView } from './ComposeSelectPanel.layout'
import { freePieces } from './freePieces'

/** Offers the pieces that fit into a slot. */
export class ComposeSelectPanel extends BasePanel<typeof composeChooseView> {
  constructor(
    private readonly selectionId: number,
    private readonly slotIndex: number,
    isWanted: (item: ItemInfo) => boolean,
  ) {
    super('composeChooseView.ExportJson')
    // Pieces that expire cannot be used.
    const items = freePieces((item) => item.expireTime <= 0 && isWanted(item))
    const list = new RowList(
      this.getChildByName('itemListView__1'),
      (item: ItemInfo) => new ComposeSelectItem(item),
      (item) => this.choose(item),
    )
    list.withSign(this.getChildByName('empty')).show(items)
  }
  private choose(item: ItemInfo) {
    // The piece may have been sold or put on since the list was made.
    if (gameData.bagInfo.bagLists[BAGTYPE.main].includes(item)) {
      app.eventBus.announce(gameData.eventTypes.compose_selectItem, [this.selectionId, this.slotIndex, item])
    }
    this.dispose()
  }
}
