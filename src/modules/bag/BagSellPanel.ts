import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import { isKnown } from '../../ui/tips/items/KnownItem'
import type { bagSellView } from './BagSellPanel.layout'

const COLUMNS = 8
const [GAP_X, GAP_Y] = [13, 8]
/** Gap between the total and the money icon. */
const ICON_GAP = 5

/** Offers all useless equipment for sale at once. A tap takes a piece out of the offer. */
export class BagSellPanel extends BasePanel<typeof bagSellView> {
  private offer = gameData.bagInfo.bagLists[BAGTYPE.main].filter((item) => item.canBagSell())
  private readonly list = this.getChildByName('cellPanel__1').setCallbacks(
    this.newCell,
    // Empty cells need ids of their own.
    (index) => this.offer[index]?.id ?? -2 - index,
    this,
  )

  constructor() {
    super('bagSellView.ExportJson')
    this.getChildByName('moneyIcon').setFrame(app.resourcePaths.getMoneyIconPath(MONEYTYPE.tongBi) ?? '')
    this.list.setCountFrame(16)
    this.showOffer()
    onPress(this.getChildByName('btnSell'), () => this.sell())
    onPress(this.getChildByName('btnSet'), () =>
      app.moduleManager.openModule(MODULETYPE.setting, [PANELTABTYPE.settingAfkPanel]),
    )
  }

  /** The offer without pieces that auto-fight has sold or smelted since. */
  private get forSale() {
    return this.offer.filter(isKnown)
  }

  private showOffer() {
    const size = { width: CELL_SIZE, height: CELL_SIZE }
    this.getChildByName('empty').setVisible(!this.forSale.length)
    this.list.setVisible(this.forSale.length > 0)
    this.list.setFormat(COLUMNS, gameData.selfPlayerInfo.warehouseCapacity, size, GAP_X, GAP_Y)
    const price = sumOf(this.forSale, ({ template, count }) => template.sellPrice * count)
    const total = this.getChildByName('txtMoney')
    const icon = this.getChildByName('moneyIcon')
    total.setString(price)
    icon.setPositionX(total.x + total.width + ICON_GAP)
  }

  private newCell(index: number) {
    const item = this.offer[index]
    const grid = app.uiFactory.newItemGrid({ ownTouch: false })
    grid.setNeedCheckDuiBi(true)
    grid.setInfo(item)
    if (item) grid.getIcon().addListener(this, () => this.withdraw(item), inList)
    return grid
  }
  private withdraw(item: ItemInfo) {
    this.list.removeItemById(item.id)
    this.offer = this.offer.filter((other) => other !== item)
    this.showOffer()
  }

  private sell() {
    if (!this.forSale.length) return say('请先选择可出售的道具!')
    const sell = () => {
      app.selfDataMessageSender.sendSellItemS(this.forSale, { needZhengLi: true })
      this.dispose()
    }
    const precious = this.forSale.filter(({ template }) => template.sellNotice).length
    if (precious) gameData.ask(`其中有${precious}件珍贵物品，确定出售吗？`, sell)
    else sell()
  }
}
