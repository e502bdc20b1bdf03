import { LimitShopItemTemplateInfo } from '../../src/data/tables/LimitShopItemTemplateInfo'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import {
  BuyCountsAnswer,
  ShopBuyAnswer,
  ShopBuyRequest,
  TimedRewardAnswer,
  TimedRewardRequest,
} from '../../src/net/counters/statMessages'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

/** Minutes in the game that each reward takes. */
const WAITS = [1, 5, 15, 30]
const ALL_CLAIMED = -1

const purchasesOf = keepForRoles(() => new Map<number, number>())
const onlineOf = keepForRoles(({ realm }) => ({ claimed: 0, since: realm.now() }))

/** Sells what the shop tables offer, and rewards those who stay. */
export function shop(realm: Realm) {
  const { shopTemplateList, itemTemplateList } = realm.templates

  realm.onEnter((player) => {
    const counts = [...purchasesOf(player.role)].map(([shopItemId, count]) => ({ shopItemId, count }))
    player.send(BuyCountsAnswer, { counts })
    tellReward(player)
  })

  realm.on(ShopBuyRequest, (player, { shopItemId, count }) => {
    const isSold = sell(player, shopItemId, count)
    player.send(ShopBuyAnswer, { bought: isSold ? { shopItemId, count } : undefined })
  })
  function sell(player: Player, shopItemId: number, count: number) {
    const offer = shopTemplateList.getShopItem(shopItemId)
    const purchases = purchasesOf(player.role)
    const total = (purchases.get(shopItemId) ?? 0) + count
    if (!offer || count < 1 || (offer instanceof LimitShopItemTemplateInfo && total > offer.buyLimit)) return false
    const bag = bagOf(player.role)
    const { templateId, isBound, bundleCount, payType, price } = offer
    const goods = { templateId, isBound, count: count * bundleCount }
    if (!bag.hasRoomFor([goods]) || !pay(player, payType, price * count)) return false
    bag.give(templateId, goods.count, isBound)
    bag.tell(player, ITEMGETTYPE.ItemGetOnShop)
    purchases.set(shopItemId, total)
    player.send(BuyCountsAnswer, { counts: [{ shopItemId, count: total }] })
    return true
  }

  // The reward for staying

  const nextReward = ({ role }: Player) => {
    const { claimed, since } = onlineOf(role)
    const minutes = WAITS[claimed]
    return minutes === undefined ? ALL_CLAIMED : Math.floor(since / 1000) + minutes * 60
  }
  const rewardItems = [{ templateId: itemTemplateList.flyShose, count: 5 }]
  const tellReward = (player: Player) => {
    const time = nextReward(player)
    player.send(TimedRewardAnswer, { time, items: time === ALL_CLAIMED ? [] : rewardItems })
  }
  realm.on(TimedRewardRequest, (player) => {
    const time = nextReward(player)
    if (time === ALL_CLAIMED || time * 1000 > realm.now()) return
    const online = onlineOf(player.role)
    online.claimed++
    online.since = realm.now()
    reward(player, rewardItems)
    tellReward(player)
  })
}
