import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { MoneyView } from '../bars/MoneyView'
import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { TIPPLACE } from '../tips/items/itemActions'
import { BagCells } from './BagCells'
import type { bagItemLstView } from './BagItemLstView.layout'
import { putAway } from './moveItem'
import { SortButton } from './SortButton'

/** What the player can do with items: use them, store them in the warehouse, or sell them on the market. */
export const BagMode = { bag: 0, warehouse: 1, market: 2 } as const
type BagMode = (typeof BagMode)[keyof typeof BagMode]

interface SellingModule {
  readonly controller: { showBagSellPanel(): void }
}

const MONEY = { x: -21, y: 570 }

/** The player's main bag, with the money above and the buttons below. */
export class BagItemLstView extends NxNode<typeof bagItemLstView> {
  private readonly money = this.addChild(new MoneyView())
  private readonly sortButton: SortButton

  /** With `module`, there is a button for selling. */
  constructor(mode: BagMode, module?: SellingModule) {
    super('bagItemLstView.ExportJson')
    const sell = this.getChildByName('btnSell')
    const sort = this.getChildByName('btnZheng')
    this.money.setPosition(MONEY.x, MONEY.y)
    this.getChildByName('cellPanel__1').addChild(new BagCells({ bagType: BAGTYPE.main, ...behaviours[mode] }))
    this.sortButton = this.keep(new SortButton(sort, BAGTYPE.main, mode === BagMode.bag ? '整理' : '背包整理'))
    sell.setVisible(module !== undefined)
    onPress(sell, () => module?.controller.showBagSellPanel())
  }

  /** Call this whenever the view is shown again. */
  checkZhengBtn() {
    this.sortButton.checkZhengBtn()
  }
  setMoneyViewVisible(visible: boolean) {
    this.money.setVisible(visible)
  }
  setBtnVisible(visible: boolean) {
    for (const name of ['btnSell', 'btnZheng'] as const) this.getChildByName(name).setVisible(visible)
  }
}

const behaviours = {
  [BagMode.bag]: { place: TIPPLACE.bag },
  [BagMode.warehouse]: { place: TIPPLACE.bagBesideWarehouse, onDoubleTap: putAway },
  [BagMode.market]: { onTap: offer, isGray: (item: ItemInfo) => !isForSale(item) },
}

const isForSale = ({ isBound, template }: ItemInfo) => !isBound && template?.canShangJia() === true
function offer(item: ItemInfo) {
  if (isForSale(item)) app.eventBus.announce(gameData.eventTypes.common_showMarketSellPanel, [item, '上架'])
  else say('该物品无法出售')
  return isForSale(item)
}
