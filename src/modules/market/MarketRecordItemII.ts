import { app, gameData } from '../../core/app'
import type { MarketRecordInfo } from '../../data/market/MarketRecordInfo'
import { TradePart } from '../../data/market/marketRules'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { marketRecordItemII } from './MarketRecordPanelII.layout'

/** A trade of the own player. */
export class MarketRecordItemII extends NxNode<typeof marketRecordItemII> {
  constructor({ itemInfo, count, isSaler, price, tax, tradeTime }: MarketRecordInfo, index: number) {
    super('marketRecordItemII.ExportJson')
    this.getChildByName('bg').setVisible(index % 2 === 1)
    const grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ swallow: false }))
    grid.setInfo(itemInfo)
    grid.setCount(count)
    const name = this.getChildByName('nameLabel')
    name.setString(itemInfo.getName())
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(itemInfo.getQuality()), COLORTYPE.brown))
    const isEquip = CATEGORYTYPE.isEquipCategory(itemInfo.category)
    this.getChildByName('levelLabel').setString(
      isEquip
        ? `品阶:${NAMETYPE.toChineseNumber(itemInfo.getPinjie())}阶`
        : `等级:${itemInfo.template?.useLevel ?? 0}级`,
    )
    const isSold = isSaler === TradePart.sold
    this.getChildByName('typeLabel').setString(isSold ? '出售' : '购买')
    const money = this.getChildByName('moneyLabel')
    money.setString(isSold ? price : -price)
    money.setColor(legibleColor(isSold ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.brown))
    this.getChildByName('moneyLabel2').setString(isSold && tax > 0 ? tax : '无')
    this.getChildByName('timeLabel').setString(gameData.serverTime.formateDateString(tradeTime, 'yyyy-M-d hh:mm:ss'))
  }
}
