import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { COLORTYPE } from '../../../data/types/ColorType'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { MiJingExchangeItem } from './MiJingExchangeItem'
import type { actMiJingExchangePanel } from './MiJingExchangePanel.layout'
import { type ScrollOffer, scrollOffers, scrollsOwned, showScrolls } from './scrollOffers'

const ITEM = { width: 178, height: 244 }
const GAP_X = 6
const GAP_Y = 7

/** The window in which players exchange scrolls for better equipment. */
export class MiJingExchangePanel extends BasePanel<typeof actMiJingExchangePanel> {
  private readonly offers = scrollOffers()
  private owned = scrollsOwned()
  private readonly list = this.getChildByName('scrollView__1').setCallbacks(
    this.createItem,
    (index) => this.offers[index]?.id ?? 0,
    this,
  )

  constructor() {
    super('actMiJingExchangePanel.ExportJson')
    this.list.setFormat(2, this.offers.length, ITEM, GAP_X, GAP_Y, true)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.onBagChange)
    this.updateScrolls()
  }
  private createItem(index: number) {
    const offer = this.offers[index]
    if (!offer) return undefined
    const item = new MiJingExchangeItem(offer, (chosen) => this.buy(chosen))
    item.setExchangeGoodsNums(scrollsOwned())
    return item
  }

  private onBagChange() {
    if (this.owned !== scrollsOwned()) gameData.welfareInfo.scrollExchange.answered()
    this.owned = scrollsOwned()
    this.updateScrolls()
  }
  private updateScrolls() {
    showScrolls(this.getChildByName('goodsLabel'), COLORTYPE.brown)
    for (const item of this.list.getItems()) item.setExchangeGoodsNums(scrollsOwned())
  }

  private buy({ id, price }: ScrollOffer) {
    if (scrollsOwned() < price) return say('兑换材料不足')
    gameData.welfareInfo.scrollExchange.send(() => app.welfareMessageSender.sendExchangeAward(id, 1))
  }
}
