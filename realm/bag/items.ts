import { BAGTYPE } from '../../src/data/bag/BagType'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  BagMoveRequest,
  BagSortRequest,
  DayLimitAnswer,
  EquipWearRequest,
  ItemSellRequest,
  ItemUseRequest,
  StackSplitRequest,
} from '../../src/net/bag/bagMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { NoticeKind, refuse, refuseWithNotice } from '../chat/notices'
import { keepForToday, sendEveryDay } from '../daily/days'
import { moveStrengthening } from '../forge/forge'
import { moveSuit } from '../forge/suits'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { countForTasks } from '../task/tasks'
import { type Bag, bagTypeOf, canUse, isWornBag, wornBagOf } from './Bag'
import { bagOf } from './bagOf'
import { moneyItems, useItem } from './itemUses'

/** Where a player may move items to, by the bag that they are in. */
const ways: Record<number, number> = {
  [BAGTYPE.main]: BAGTYPE.warehouse,
  [BAGTYPE.warehouse]: BAGTYPE.main,
  [BAGTYPE.treasure]: BAGTYPE.main,
}

/** Uses today, by type of limit. */
const usesOf = keepForToday(() => new Map<number, number>())

onGrow((role) =>
  bagOf(role)
    .in(BAGTYPE.worn)
    .flatMap((item) => [...(bagOf(role).templateOf(item)?.baseProperties ?? []), ...item.rollProperties]),
)

/** Handles what players do with their items. Requests that the client's windows never send are ignored. */
export function items(realm: Realm) {
  moneyItems(realm)
  realm.onEnter((player) => {
    const bag = bagOf(player.role)
    for (const item of bag.items.values()) bag.touch(item)
    // This type keeps the client from announcing the items as new.
    bag.send(player, ITEMGETTYPE.ItemTidyUpdate)
  })
  sendEveryDay(realm, (player) => {
    player.send(DayLimitAnswer, { uses: undefined })
    sendUses(player)
  })
  realm.on(BagSortRequest, (player, { bagType }) => {
    const bag = bagOf(player.role)
    bag.sort(bagType)
    bag.send(player, ITEMGETTYPE.ItemTidyUpdate)
  })
  realm.on(BagMoveRequest, move)
  realm.on(StackSplitRequest, split)
  realm.on(EquipWearRequest, (player, { bagType, itemId }) => {
    const found = bagOf(player.role).find(itemId)
    // The request names the bag, so that a double tap does not take the piece off again.
    if (found?.item.bagType !== bagType || !CATEGORYTYPE.isEquipCategory(found.template.category)) return
    if (isWornBag(bagType)) takeOff(player, found)
    else putOn(player, found)
  })
  realm.on(ItemUseRequest, (player, { itemId, count }) => {
    const found = bagOf(player.role).find(itemId)
    if (found?.template.canuse && count > 0 && count <= found.item.count) use(player, found, count)
  })
  realm.on(ItemSellRequest, sell)
}

function move(player: Player, { fromBagType, toBagType, itemIds }: BagMoveRequest) {
  const bag = bagOf(player.role)
  if (ways[fromBagType] !== toBagType) return
  for (const id of itemIds) {
    const item = bag.items.get(id)
    if (item?.bagType !== fromBagType) continue
    const isPiece = CATEGORYTYPE.isTotalEquip(bag.templateOf(item)?.category ?? 0)
    if (fromBagType === BAGTYPE.treasure && !isPiece) takeFind(bag, item)
    else if (bag.room(toBagType) > 0) bag.move(item, toBagType)
  }
  bag.send(player)
}
/** Fills up the stacks of the main bag first, so that many finds need little room. */
function takeFind(bag: Bag, find: IdentifiedItem) {
  if (bag.give(find.templateId, find.count, find.isBound)) bag.remove(find)
}
function split(player: Player, { itemId, count }: StackSplitRequest) {
  const bag = bagOf(player.role)
  const item = bag.items.get(itemId)
  if (!item || count <= 0 || count >= item.count || bag.room(item.bagType) < 1) return
  bag.remove(item, count)
  bag.put(item.templateId, { bagType: item.bagType, count, isBound: item.isBound })
  bag.send(player)
}
function sell(player: Player, { needZhengLi, items: offers }: ItemSellRequest) {
  const bag = bagOf(player.role)
  let price = 0
  for (const { id, count } of offers) {
    const found = bag.find(id)
    if (!found?.template.cansell || count <= 0 || count > found.item.count || isWornBag(found.item.bagType)) continue
    price += found.template.sellPrice * count
    bag.remove(found.item, count)
  }
  if (needZhengLi) bag.sort(BAGTYPE.main)
  bag.send(player, needZhengLi ? ITEMGETTYPE.ItemTidyUpdate : ITEMGETTYPE.ItemCommonUpdate)
  earn(player, MONEYTYPE.tongBi, price)
}

// Equipment

type Found = NonNullable<ReturnType<Bag['find']>>

function takeOff(player: Player, { item, template }: Found) {
  const bag = bagOf(player.role)
  const bagType = bagTypeOf(template.category)
  if (bag.room(bagType) < 1) return refuseWithNotice(player, NoticeKind.bagFull)
  bag.move(item, bagType)
  bag.send(player)
  sendAttributes(player)
}
/** Wears a piece. The one that was worn before takes its place in the bag and passes on its upgrades. */
function putOn(player: Player, { item, template }: Found) {
  const bag = bagOf(player.role)
  const bagType = bagTypeOf(template.category)
  if (item.bagType !== bagType || !canUse(player.role, template)) return
  const before = bag.worn(template.category)
  if (before?.suitLv) moveSuit(player, before, item)
  if (before) moveStrengthening(player.role, before, item)
  bag.move(item, wornBagOf(template.category))
  if (before) bag.move(before, bagType)
  bag.send(player)
  sendAttributes(player)
  countForTasks(player, template.category)
}

// Using items

function use(player: Player, { item, template }: Found, count: number) {
  const { role } = player
  if (role.level < template.useLevel) {
    return refuseWithNotice(player, NoticeKind.tooLow, { type: NoticeValue.level, value: template.useLevel })
  }
  if (!canUse(role, template)) return
  const allowed = Math.min(count, usesLeft(role, template))
  if (allowed <= 0) return refuse(player, '今日使用次数已满')
  const outcome = useItem(player, { itemId: item.id, template, count: allowed })
  if (!outcome) return
  const used = typeof outcome === 'number' ? outcome : allowed
  const bag = bagOf(role)
  bag.remove(item, used)
  bag.send(player)
  if (typeof outcome === 'function') outcome()
  countUses(player, template, used)
}
/** Returns how often the role can use items of this type today. */
const usesLeft = (role: Role, { dayLimitUseType, dayLimitUseNum }: ItemTemplateInfo) =>
  dayLimitUseType ? dayLimitUseNum - (usesOf(role).get(dayLimitUseType) ?? 0) : Number.POSITIVE_INFINITY
function countUses(player: Player, { dayLimitUseType }: ItemTemplateInfo, count: number) {
  if (!dayLimitUseType) return
  const uses = usesOf(player.role)
  uses.set(dayLimitUseType, (uses.get(dayLimitUseType) ?? 0) + count)
  sendUses(player)
}
function sendUses(player: Player) {
  player.send(DayLimitAnswer, { uses: [...usesOf(player.role)].map(([type, count]) => ({ type, count })) })
}
