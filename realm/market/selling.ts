import { MarketInfo } from '../../src/data/market/MarketInfo'
import { HIGHEST_PRICE, LOWEST_PRICE, PASSWORD_VIP } from '../../src/data/market/marketRules'
import {
  MarketMySellsRequest,
  MarketSellNumAnswer,
  MarketSellNumRequest,
  MarketSellRequest,
  MarketTakeDownRequest,
} from '../../src/net/market/marketMessages'
import { isWornBag } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { handOnSuit } from '../forge/suits'
import { hasFullBox } from '../mail/sendMail'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { handItem } from './handItem'
import { marketOf } from './Market'
import { Offer } from './Offer'

const { maxSellCount } = new MarketInfo()
export const GONE = '该物品已售出或已下架'

/** Players offer items and take them back. */
export function selling(realm: Realm) {
  const market = marketOf(realm)
  realm.on(MarketMySellsRequest, ({ role }) => market.sendSells(role))
  realm.on(MarketSellNumRequest, (player) => {
    player.send(MarketSellNumAnswer, { count: market.offersOf(player.role).length })
  })
  realm.on(MarketSellRequest, sell)
  realm.on(MarketTakeDownRequest, (player, { id }) => takeDown(player, id))
}

function sell(player: Player, { itemId, count, bagType, price, password }: MarketSellRequest) {
  const { role } = player
  const market = marketOf(role.realm)
  const bag = bagOf(role)
  const found = bag.find(itemId)
  if (found?.item.bagType !== bagType || count > found.item.count) return refuse(player, '物品数量不足')
  const { id: _, ...item } = found.item
  if (isWornBag(bagType) || item.isBound || !found.template.canShangJia() || count < 1) return
  if (price < LOWEST_PRICE || price > HIGHEST_PRICE || !/^(\d{6})?$/.test(password)) return
  if (market.offersOf(role).length >= maxSellCount) return refuse(player, `同一时间最多只能上架${maxSellCount}单`)
  // Each sale sends a mail with the price, and millions of mails would fill the memory.
  if (hasFullBox(role)) return refuse(player, '邮箱已满，请先领取附件')
  if (password && role.vipLevel < PASSWORD_VIP) return refuse(player, 'VIP等级不足')
  bag.remove(found.item, count)
  bag.send(player)
  const offered = bag.make(item.templateId, { ...item, count })
  handOnSuit(found.item, offered)
  market.add(new Offer(role, offered, price, password))
}

function takeDown(player: Player, id: number) {
  const { role } = player
  const market = marketOf(role.realm)
  const own = market.find(id)
  if (own?.seller !== role) return refuse(player, GONE)
  if (!bagOf(role).hasRoomFor([own.item])) return refuse(player, '背包已满')
  market.remove(own)
  handItem(role, own.item)
}
