import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { onPress } from '../../ui/display/onPress'

const FREE = -1
const TAKEN = 1

interface SlotActions {
  /** Opens the selection of a piece. */
  choose(): void
  /** Called when the slot was filled or emptied. */
  changed(): void
}

/** A slot for a piece of equipment. While the piece is in it, no other slot can use it. */
export class ComposeSlot {
  private readonly grid

  constructor(
    cell: NxNode,
    private readonly sign: NxSprite,
    private readonly removeBtn: NxNode,
    private readonly actions: SlotActions,
  ) {
    this.grid = cell.addChild(app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false }))
    removeBtn.setVisible(false)
    onPress(this.grid.getIcon(), () => (this.item ? this.grid.showTip() : actions.choose()))
    onPress(removeBtn, () => this.put(undefined))
  }

  get item() {
    return this.grid.getItemInfo()
  }
  put(item: ItemInfo | undefined) {
    if (item === this.item) return
    this.release()
    if (item) item.lockType = TAKEN
    this.grid.setInfo(item)
    this.sign.setVisible(!item)
    this.removeBtn.setVisible(item !== undefined)
    this.actions.changed()
  }
  /** Empties the slot if its piece was sold, smelted or put on. */
  check() {
    if (this.item && !gameData.bagInfo.bagLists[BAGTYPE.main].includes(this.item)) this.put(undefined)
  }

  setOpen(open: boolean) {
    this.grid.getIcon().setTouchEnabled(open)
    this.sign.setFrame(open ? 'iconNew/ui_iconImg1.png' : 'iconNew/ui_lockBigIcon.png')
  }

  private release() {
    if (this.item) this.item.lockType = FREE
  }
  dispose() {
    this.release()
  }
}
