import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemInfo } from '../items/ItemInfo'
import { StackUse } from '../items/StackUse'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { MODULETYPE } from '../types/ModuleType'
import { PANELTABTYPE } from '../types/PanelTabType'

/** Minutes. The player is offered a card when less offline time is left. */
const FEW_MINUTES = 180

const minutesOf = ({ template }: ItemInfo) => template?.effectParams[0] ?? 0

/** Uses the cards that extend how long the role keeps fighting while the player is offline. */
export class OfflineCardTester {
  isOfflineCard(template: ItemTemplateInfo | undefined) {
    return template?.category === CATEGORYTYPE.GUAJICARD
  }
  /** Whether a card should be offered. */
  checkQuickUse() {
    return gameData.dailyActivityInfo.offlineMinutes < FEW_MINUTES
  }
  gotoShop() {
    app.moduleManager.openModule(MODULETYPE.shop, [PANELTABTYPE.shopTab4])
  }

  /** Uses any card, or opens the shop if the player has none. Returns whether a card is being used. */
  addOfflineTime() {
    if (!this.checkMax()) return false
    const isHeld = gameData.templates.itemTemplateList.offlineCardList.some((id) => this.addOfflineTime1(id))
    if (!isHeld) this.gotoShop()
    return isHeld
  }
  /** Uses a card of this template. Returns whether a card is being used. */
  addOfflineTime1(templateId: number) {
    const card = this.checkMax() && gameData.bagInfo.getBagItemByTempId(templateId)
    if (!card) return false
    if (card.count > 1) {
      const useChosen = this.checkBeforeBuy.bind(this)
      app.eventBus.announce(gameData.eventTypes.common_itemDragPanel, [card, StackUse.callBack, useChosen])
    } else this.checkBeforeBuy(card.id, card.bagType, 1, card)
    return true
  }

  /** Uses only as many cards as the remaining time has room for. Asks first if the last one would be partly wasted. */
  checkBeforeBuy(itemId: number, bagType: number, count: number, card: ItemInfo) {
    if (!this.checkMax()) return
    const { offlineMinutes, maxOffLineTime } = gameData.dailyActivityInfo
    const room = maxOffLineTime - offlineMinutes
    const needed = Math.min(count, Math.ceil(room / minutesOf(card)))
    if (minutesOf(card) * needed <= room) return this.useItem(itemId, bagType, needed)
    const text = '使用该道具后你的离线挂机总时间将溢出，是否继续？'
    gameData.ask(text, () => this.useItem(itemId, bagType, needed))
  }
  private useItem(itemId: number, bagType: number, count: number) {
    if (this.checkMax()) app.selfDataMessageSender.useItem(itemId, bagType, count)
  }

  private checkMax() {
    const isMax = gameData.dailyActivityInfo.isOffLineTimeMax()
    if (isMax) say('离线挂机时间已满')
    return !isMax
  }
}
