import { app, gameData } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { inList, onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { ComposeSelectItem } from './ComposeSelectItem'
import type { composeChooseView } from './ComposeSelectPanel.layout'
import { freePieces } from './freePieces'

/** Offers the pieces that fit into a slot. */
export class ComposeSelectPanel extends BasePanel<typeof composeChooseView> {
  private readonly items

  constructor(
    private readonly selectionId: number,
    private readonly slotIndex: number,
    isWanted: (item: ItemInfo) => boolean,
  ) {
    super('composeChooseView.ExportJson')
    // What expires would take the new piece's place for nothing.
    this.items = freePieces((item) => item.expireTime <= 0 && isWanted(item))
    this.getChildByName('emptyLabel').setVisible(!this.items.length)
    this.getChildByName('itemListView__1')
      .setCallbacks(this.newItem, (index) => this.items[index]?.id ?? -1, this)
      .setFormat(1, this.items.length, { width: 230, height: 102 }, 0, 0, true)
  }

  private newItem(index: number) {
    const item = this.items[index]
    if (!item) return undefined
    const row = new ComposeSelectItem(item)
    onPress(row, () => this.choose(item), inList)
    return row
  }
  private choose(item: ItemInfo) {
    // It may have been sold since the list was made.
    if (gameData.bagInfo.getItemAt(item.id) === item) {
      app.eventBus.announce(gameData.eventTypes.compose_selectItem, [this.selectionId, this.slotIndex, item])
    }
    this.dispose()
  }
}
