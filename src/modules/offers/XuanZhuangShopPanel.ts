import { app, gameData } from '../../core/app'
import { LimitShopItemTemplateInfo } from '../../data/tables/LimitShopItemTemplateInfo'
import type { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { BasePanel } from '../../ui/panels/BasePanel'
import { CountDownTimer } from '../../ui/time/CountDownTimer'
import { XuanZhuangShopItem } from './XuanZhuangShopItem'
import type { xuanZhuangShopPanel } from './XuanZhuangShopPanel.layout'

const MAX_OFFERS = 3

/** Sells looks for a few days. */
export class XuanZhuangShopPanel extends BasePanel<typeof xuanZhuangShopPanel> {
  override isHideBack = true
  private readonly countDown = this.keep(new CountDownTimer())

  constructor() {
    super('xuanZhuangShopPanel.ExportJson')
    const { shopTemplateList } = gameData.templates
    const offers = shopTemplateList.getAllowedItemsByType(shopTemplateList.shopType_2).filter(isOfferedToday)
    for (const [i, offer] of offers.slice(0, MAX_OFFERS).entries()) {
      this.addChild(new XuanZhuangShopItem(offer), 99 - i).setPosition(55 + 286 * i, 30)
    }
    this.getChildByName('empty').setVisible(!offers.length)
    this.countDownTo(offers[0]?.endDay)
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
  }

  private countDownTo(endDay: number | undefined) {
    this.getChildByName('timeCaption').setVisible(endDay !== undefined)
    if (endDay === undefined) return
    this.countDown.setLabel(this.getChildByName('timeLabel'))
    this.countDown.startToDate(gameData.serverTime.getSecondsToOpenDay(endDay), undefined, () => this.dispose())
  }
}

function isOfferedToday(offer: ShopItemTemplateInfo): offer is LimitShopItemTemplateInfo {
  if (!(offer instanceof LimitShopItemTemplateInfo)) return false
  const { startDay, endDay, weekDay } = offer
  const { serverTime } = gameData
  const today = serverTime.getOpenServerDay()
  return startDay <= today && today < endDay && (!weekDay || weekDay === serverTime.getWeekDay())
}
