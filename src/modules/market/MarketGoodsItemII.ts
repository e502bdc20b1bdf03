import { app } from '../../core/app'
import type { MarketItemInfo } from '../../data/market/MarketItemInfo'
import { PasswordKind } from '../../data/market/marketRules'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../../ui/display/NxNode'
import { inList } from '../../ui/display/onPress'
import type { marketGoodsItemII } from './MarketBuyViewII.layout'

const NAME_WIDTH = 453
const NAME_ROOM = 240
/** y of the name if there is no second line. */
const MIDDLE = 41

/** An offer of another player. A tap shows its tip, where it can be bought. */
export class MarketGoodsItemII extends NxNode<typeof marketGoodsItemII> {
  constructor({ itemInfo, price, amount, hasPassword }: MarketItemInfo, index: number) {
    super('marketGoodsItemII.ExportJson')
    const isEquip = CATEGORYTYPE.isEquipCategory(itemInfo.category)
    const grid = app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false })
    grid.setNeedCheckDuiBi(isEquip)
    this.getChildByName('cell').addChild(grid).setInfo(itemInfo)

    const name = COLORTYPE.colorTextByQuality(itemInfo.getName(), itemInfo.getQuality())
    const lock = hasPassword === PasswordKind.with ? `[${COLORTYPE.greenStr}]（需要密码）[-]` : ''
    const nameLabel = app.uiFactory.newRichLabel(NAME_WIDTH, name + lock)
    const namePos = this.getChildByName('namePos')
    namePos.addChild(nameLabel)
    if (!isEquip) namePos.setPositionY(MIDDLE)
    nameLabel.setScale(Math.min(1, NAME_ROOM / nameLabel.getTextWidth()))

    const stage = itemInfo.getPinjie()
    const stageText = stage > 0 ? `${NAMETYPE.toChineseNumber(stage)}阶` : '--'
    this.getChildByName('pinjieLabel').setString(isEquip ? stageText : `${itemInfo.template?.useLevel ?? 0}级`)
    this.getChildByName('fightLabelName').setVisible(isEquip)
    this.getChildByName('fightLabel').setString(isEquip ? itemInfo.getEquipScore() : '')
    this.getChildByName('onePriceLabel').setString(price < amount ? '<1' : Math.ceil(price / amount))
    this.getChildByName('allPriceLabel').setString(price)
    this.getChildByName('clickBg').setVisible(index % 2 === 1)
    this.addListener(this, () => app.tipManager.showMarketBuyTip(itemInfo), inList)
  }
}
