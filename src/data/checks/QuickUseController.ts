import { app, gameData } from '../../core/app'
import { arrayRemoveItem } from '../../core/utils/lists'
import type { ItemInfo } from '../items/ItemInfo'
import { isForOwnCareer } from '../items/itemRefusals'
import { CATEGORYTYPE, QUICKUSETYPE } from '../types/CategoryType'
import { endsOtherBuff } from './ItemUseTester'

const { goods, equip, fashion, title, offlineCard, urgent } = QUICKUSETYPE
/** All kinds but the urgent one, in the order in which they are offered. */
const order: readonly (readonly number[])[] = [[title], [fashion], [equip], [goods, offlineCard]]

/** An item that the player is offered to use or wear. */
export interface QuickUseItemInfo {
  /** One of `QUICKUSETYPE`. */
  type: number
  /** The item template. Only one offer of each waits at a time. */
  id: number
  /** A copy, as the item was when its turn came. */
  item: ItemInfo
}

/** Offers what the player has gained, one thing after the other. */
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

  /** Something has come that an offer must not cover, or it has gone: then the next one follows. */
  setIsShow(isShown: boolean) {
    this.covers = Math.max(0, this.covers + (isShown ? 1 : -1))
    // Windows also close when the connection is lost.
    if (!isShown && app.messageManager.isConnected) this.startCheck()
  }

  /** Takes back what can be used at any time, while equipment waits behind it. Answers whether it does. */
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
   * The newest of its kind that is still of use. What is not is dropped on the way, but a potion that would end another one
   * waits for that, and equipment for the level that it takes.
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

/** Takes the item as it is now, and answers whether it is still worth offering. */
export const stillStands = (offer: QuickUseItemInfo) => refresh(offer) && isOfUse(offer)

/** Answers whether the player has it; cards are also offered to those who have none. */
function refresh(offer: QuickUseItemInfo) {
  const held = gameData.bagInfo.getItemAt(offer.item.id)
  if (held) offer.item = held.getClone()
  return held !== undefined || (offer.type === offlineCard && !offer.item.id)
}

function isOfUse({ type, item }: QuickUseItemInfo) {
  if (type === title) return !gameData.titleList.getTitle(item.template?.effectParams[0] ?? 0)
  if (type === fashion || type === urgent) return true
  if (type === offlineCard && !app.itemUseTester.offlineCardTester.checkQuickUse()) return false
  if (type !== equip) return item.canUse()
  const worn = gameData.bagInfo.getEquipByPos(item.category)
  return item.getCanEquip() && (!worn || worn.getEquipScore() < item.getEquipScore())
}
