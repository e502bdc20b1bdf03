import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../bag/BagType'
import { ItemInfo } from '../items/ItemInfo'
import { CATEGORYTYPE, QUICKUSETYPE } from '../types/CategoryType'
import { endsOtherBuff } from './ItemUseTester'

const { goods, equip, fashion, title, offlineCard, urgent } = QUICKUSETYPE
/** The most important kinds first. */
const order: readonly number[] = [urgent, title, fashion, equip, offlineCard, goods]

/** An item that the player is offered to use or wear. */
export interface QuickUseItemInfo {
  /** One of `QUICKUSETYPE`. */
  type: number
  /** The id of the item's template. */
  id: number
  item: ItemInfo
}

/**
 * Offers newly gained items for use, one after the other. Remembers only their ids, and asks the bag for the best offer
 * after each change.
 */
export class QuickUseController {
  /** The ids of gained items that the player has not answered yet, the newest first. */
  private gained: readonly number[] = []
  /** Whether the player has to be warned that the offline time runs low. */
  private isTimeLow = false
  /** How many things are on the screen that an offer must not cover. */
  private covers = 0
  private isPaused = false

  addItem({ id }: ItemInfo) {
    this.gained = [id, ...this.gained.filter((other) => other !== id)]
    this.startCheck()
  }
  /** Offers a card for offline time. */
  warnOfTime() {
    this.isTimeLow = true
    this.startCheck()
  }
  /** Call this when the player has accepted or declined an offer. */
  drop({ type, item }: QuickUseItemInfo) {
    // All panels close before the next login, but the player has not answered them.
    if (this.isPaused) return
    if (type === offlineCard) this.isTimeLow = false
    else this.gained = this.gained.filter((id) => id !== item.id)
  }
  /** Offers nothing until `resume`. */
  pause() {
    this.isPaused = true
    // The server sends the offline time again when the player enters the game.
    this.isTimeLow = false
  }
  resume() {
    this.isPaused = false
  }
  /** Call this before a different role enters the game. */
  forget() {
    this.gained = []
  }

  /**
   * Call this with true when something appears that an offer must not cover, and with false when it disappears. Then
   * the next offer follows.
   */
  setIsShow(isShown: boolean) {
    this.covers = Math.max(0, this.covers + (isShown ? 1 : -1))
    if (!isShown) this.startCheck()
  }
  /** Makes the best offer, if there is room for it. */
  startCheck() {
    if (this.isPaused) return
    const offer = this.findBest()
    const hasRoom = !this.covers || offer?.type === urgent
    if (offer && hasRoom) app.eventBus.announce(gameData.eventTypes.show_betterEquipPanel, offer)
  }

  /** Returns the newest useful offer of the most important kind. */
  findBest() {
    const items = this.gained.flatMap((id) => gameData.bagInfo.getItemAt(id) ?? [])
    const offers = items.map(toOffer).filter(isUseful)
    const isTimeLow = this.isTimeLow && app.itemUseTester.offlineCardTester.checkQuickUse()
    if (isTimeLow) offers.push({ ...toOffer(findCard()), type: offlineCard })
    return offers.sort((a, b) => order.indexOf(a.type) - order.indexOf(b.type))[0]
  }
}

function toOffer(item: ItemInfo): QuickUseItemInfo {
  const type = item.template ? CATEGORYTYPE.getQuickUseTypeByCategoryId(item.template) : goods
  return { type, id: item.templateId, item }
}
/** Returns a card of the bag, or one that the player has to buy. */
function findCard() {
  const { bagInfo, templates } = gameData
  const held = bagInfo.getItemsByCategory(CATEGORYTYPE.GUAJICARD).find(({ count }) => count > 0)
  return held ?? ItemInfo.of(templates.itemTemplateList.offlineCardList[0] ?? 0)
}

function isUseful({ type, item }: QuickUseItemInfo) {
  if (type === title) return !gameData.titleList.getTitle(item.template?.effectParams[0] ?? 0)
  if (type === fashion || type === urgent) return true
  return type === equip ? isBestEquip(item) : item.canUse() && !endsOtherBuff(item.template)
}
/** Whether the equipment is better than the worn piece, and no other piece in the bag is still better. */
function isBestEquip(item: ItemInfo) {
  const { bagInfo } = gameData
  const { category } = item
  const score = item.getEquipScore()
  const worn = bagInfo.getEquipByPos(category)
  const isBetter = (other: ItemInfo) =>
    other.category === category && other.getEquipScore() > score && other.getCanEquip()
  return (
    item.getCanEquip() && !(worn && worn.getEquipScore() >= score) && !bagInfo.bagLists[BAGTYPE.main].some(isBetter)
  )
}
