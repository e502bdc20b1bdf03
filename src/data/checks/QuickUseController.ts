import { app, gameData } from '../../core/app'
import { arrayRemoveItem } from '../../core/utils/lists'
import type { ItemInfo } from '../items/ItemInfo'
import { isForOwnCareer } from '../items/itemRefusals'
import { CATEGORYTYPE, QUICKUSETYPE } from '../types/CategoryType'
import { endsOtherBuff } from './ItemUseTester'

const { goods, equip, fashion, title, offlineCard, urgent } = QUICKUSETYPE
/** All kinds except `urgent`, in the order in which they are offered. */
const order: readonly (readonly number[])[] = [[title], [fashion], [equip], [goods, offlineCard]]

/** An item that the player is offered to use or wear. */
export interface QuickUseItemInfo {
  /** One of `QUICKUSETYPE`. */
  type: number
  /** The id of the item's template. Only one offer for each template can wait. */
  id: number
  /** A copy of the item, refreshed when its turn comes. */
  item: ItemInfo
}

/** Offers newly gained items for use, one after the other. */
export class QuickUseController {
  /** The oldest first. */
  private readonly waiting: QuickUseItemInfo[] = []
  /** How many things are on the screen that an offer must not cover. */
  private covers = 0

  addItem(item: ItemInfo) {
    const { template, templateId } = item
    if (!template) return
    if (!this.waiting.some(({ id }) => id === templateId)) {
      this.waiting.push({ type: CATEGORYTYPE.getQuickUseTypeByCategoryId(template), id: templateId, item })
    }
    this.startCheck()
  }

  /**
   * Call this with true when something appears that an offer must not cover, and with false when it disappears. Then
   * the next offer follows.
   */
  setIsShow(isShown: boolean) {
    this.covers = Math.max(0, this.covers + (isShown ? 1 : -1))
    // Windows also close when the connection is lost. Offer nothing then.
    if (!isShown && app.messageManager.isConnected) this.startCheck()
  }

  /** Postpones an offer of goods or cards if equipment is waiting. Returns whether it did. */
  putOff(offer: QuickUseItemInfo) {
    const isPatient = offer.type === goods || offer.type === offlineCard
    if (!isPatient || !this.waiting.some((other) => other.type === equip && stillStands(other))) return false
    this.waiting.push(offer)
    return true
  }

  /** Makes the next offer. */
  startCheck() {
    const first = this.waiting.find(({ type }) => type === urgent)
    if (first) arrayRemoveItem(this.waiting, first)
    const offer = first ?? (this.covers ? undefined : this.takeNext())
    if (offer) app.eventBus.announce(gameData.eventTypes.show_betterEquipPanel, offer)
  }

  /**
   * Returns the newest useful offer of the most important kind. Drops useless offers, but keeps potions that would end
   * another effect and equipment whose level is not reached yet.
   */
  private takeNext() {
    for (const types of order) {
      const offers = this.waiting.filter(({ type, item }) => types.includes(type) && !hasToWait(item))
      for (const offer of offers.reverse()) {
        arrayRemoveItem(this.waiting, offer)
        if (stillStands(offer)) return offer
      }
    }
    return undefined
  }
}

function hasToWait(item: ItemInfo) {
  const { template } = item
  const isEquipment = template !== undefined && CATEGORYTYPE.isEquipCategory(template.category)
  return isEquipment ? isForOwnCareer(template) && !item.getCanEquip() : endsOtherBuff(template)
}

/** Refreshes the copy of the item and returns whether it is still worth offering. */
export const stillStands = (offer: QuickUseItemInfo) => refresh(offer) && isUseful(offer)

/** Returns whether the player has the item. Cards are also offered to players who have none. */
function refresh(offer: QuickUseItemInfo) {
  const held = gameData.bagInfo.getItemAt(offer.item.id)
  if (held) offer.item = held.getClone()
  return held !== undefined || (offer.type === offlineCard && !offer.item.id)
}

function isUseful({ type, item }: QuickUseItemInfo) {
  if (type === title) return !gameData.titleList.getTitle(item.template?.effectParams[0] ?? 0)
  if (type === fashion || type === urgent) return true
  if (type === offlineCard && !app.itemUseTester.offlineCardTester.checkQuickUse()) return false
  if (type !== equip) return item.canUse()
  const worn = gameData.bagInfo.getEquipByPos(item.category)
  return item.getCanEquip() && (!worn || worn.getEquipScore() < item.getEquipScore())
}
