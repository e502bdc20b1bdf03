import type { ShopItemTemplateInfo } from '../../src/data/tables/ShopItemTemplateInfo'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { BuyCountsAnswer, ShopBuyAnswer, ShopBuyRequest } from '../../src/net/counters/statMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { NoticeKind, refuse, refuseWithNotice } from '../chat/notices'
import { keepForToday, keepForWeek, sendEveryDay, serverDayOf } from '../daily/days'
import type { Player } from '../Player'
import { hasRoomFor, reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { payScore } from '../vip/hunts'

/** The hour at which two shops are restocked: one daily, one on Mondays. */
const RESTOCK_HOUR = 5
const newCounts = () => new Map<number, number>()
const everOf = keepForRoles(newCounts)
const todayOf = keepForToday(newCounts, RESTOCK_HOUR)
const thisWeekOf = keepForWeek(newCounts, RESTOCK_HOUR)

/** Sells what the shop tables offer. */
export function shop(realm: Realm) {
  const { shopTemplateList, dropBagTemplateList } = realm.templates
  const { shopType_1, shopType_5, shopType_6 } = shopTemplateList
  const purchasesOf = (role: Role, { shopType }: ShopItemTemplateInfo) =>
    (shopType === shopType_1 ? thisWeekOf : shopType === shopType_5 ? todayOf : everOf)(role)

  const sendCounts = (player: Player) => {
    const offers = [...shopTemplateList.records.values()].filter(({ isLimit }) => isLimit)
    const counts = offers.map((offer) => {
      return { shopItemId: offer.id, count: purchasesOf(player.role, offer).get(offer.id) ?? 0 }
    })
    player.send(BuyCountsAnswer, { counts })
  }
  sendEveryDay(realm, sendCounts, RESTOCK_HOUR)

  realm.on(ShopBuyRequest, (player, { shopItemId, count }) => {
    const isSold = sell(player, shopItemId, count)
    player.send(ShopBuyAnswer, { bought: isSold ? { shopItemId, count } : undefined })
  })
  function sell(player: Player, shopItemId: number, count: number) {
    const { role } = player
    const offer = shopTemplateList.getShopItem(shopItemId)
    if (!offer || count < 1 || (count > 1 && !offer.isBatchBuy)) return false
    if (role.level < offer.useLevel) {
      return refuseWithNotice(player, NoticeKind.tooLow, { type: NoticeValue.level, value: offer.useLevel })
    }
    const purchases = purchasesOf(role, offer)
    const total = (purchases.get(shopItemId) ?? 0) + count
    if (total > maxCountFor(role, offer)) return refuse(player, '该道具已售罄')
    const goods = goodsOf(offer, count)
    const price = offer.price * count
    if (!goods) return false
    if (!hasRoomFor(role, [goods])) return refuseWithNotice(player, NoticeKind.bagFull)
    if (!(offer.shopType === shopType_6 ? payScore(player, price) : pay(player, offer.payType, price))) return false
    reward(player, [goods], ITEMGETTYPE.ItemGetOnShop)
    purchases.set(shopItemId, total)
    player.send(BuyCountsAnswer, { counts: [{ shopItemId, count: total }] })
    return true
  }
  /** The hunting shop lists drop bags. Each sells its first item. */
  function goodsOf({ shopType, templateId, isBound, bundleCount }: ShopItemTemplateInfo, count: number) {
    if (shopType !== shopType_6) return { templateId, isBound, count: count * bundleCount }
    const [first] = dropBagTemplateList.getLst(templateId) ?? []
    return first && { templateId: first.templateId, isBound: first.isBound, count: count * first.count }
  }
  /** Returns how many the role may buy at its VIP level. */
  function maxCountFor({ vipLevel }: Role, offer: ShopItemTemplateInfo) {
    if (offer.isLimit) return offer.isOffered(serverDayOf(realm)) ? offer.getLimitBuyCount(vipLevel) : 0
    return offer.getNeedVipLevel(vipLevel) ? 0 : Number.POSITIVE_INFINITY
  }
}
