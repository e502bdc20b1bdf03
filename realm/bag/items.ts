import { BAGTYPE } from '../../src/data/bag/BagType'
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
import { NoticeKind, PARAM, refuse, refuseBy } from '../chat/notices'
import { keepForToday, tellEveryDay } from '../daily/days'
import { passStrengthening } from '../forge/forge'
import { passSuit } from '../forge/suits'
import type { Player } from '../Player'
import { onGrow, tellAttributes } from '../player/growth'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { countForTasks } from '../task/tasks'
import { bagTypeOf, canUse, isWornBag, wornBagOf } from './Bag'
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
    bag.tell(player, ITEMGETTYPE.ItemTidyUpdate)
  })
  tellEveryDay(realm, (player) => {
    player.send(DayLimitAnswer, { uses: undefined })
    tellUses(player)
  })

  realm.on(BagSortRequest, (player, { bagType }) => {
    const bag = bagOf(player.role)
    bag.sort(bagType)
    bag.tell(player, ITEMGETTYPE.ItemTidyUpdate)
  })

  realm.on(BagMoveRequest, (player, { fromBagType, toBagType, itemIds }) => {
    const bag = bagOf(player.role)
    if (ways[fromBagType] !== toBagType) return
    for (const id of itemIds) {
      const item = bag.items.get(id)
      if (item?.bagType === fromBagType && bag.room(toBagType) > 0) bag.move(item, toBagType)
    }
    bag.tell(player)
  })

  realm.on(StackSplitRequest, (player, { itemId, count }) => {
    const bag = bagOf(player.role)
    const item = bag.items.get(itemId)
    if (!item || count <= 0 || count >= item.count || bag.room(item.bagType) < 1) return
    bag.remove(item, count)
    bag.put(item.templateId, { bagType: item.bagType, count, isBound: item.isBound })
    bag.tell(player)
  })

  realm.on(EquipWearRequest, (player, { bagType: from, itemId }) => {
    const bag = bagOf(player.role)
    const found = bag.find(itemId)
    // The request names the bag, so that a double tap does not take the piece off again.
    if (found?.item.bagType !== from || !CATEGORYTYPE.isEquipCategory(found.template.category)) return
    const { item, template } = found
    const bagType = bagTypeOf(template.category)
    const isWorn = isWornBag(from)
    // The piece that was worn takes the place of the new one.
    if (isWorn && bag.room(bagType) < 1) return refuseBy(player, NoticeKind.bagFull)
    if (!isWorn && (from !== bagType || !canUse(player.role, template))) return
    const before = isWorn ? item : bag.worn(template.category)
    if (before?.suitLv && !isWorn) passSuit(player, before, item)
    if (before) passStrengthening(player.role, before, item)
    if (!isWorn) bag.move(item, wornBagOf(template.category))
    if (before) bag.move(before, bagType)
    bag.tell(player)
    tellAttributes(player)
    if (!isWorn) countForTasks(player, template.category)
  })

  realm.on(ItemUseRequest, (player, { itemId, count }) => {
    const bag = bagOf(player.role)
    const found = bag.find(itemId)
    if (!found?.template.canuse || count <= 0 || count > found.item.count) return
    const { item, template } = found
    if (player.role.level < template.useLevel) {
      return refuseBy(player, NoticeKind.tooLow, { type: PARAM.level, value: template.useLevel })
    }
    if (!canUse(player.role, template)) return
    const { dayLimitUseType, dayLimitUseNum } = template
    const uses = usesOf(player.role)
    const usesToday = uses.get(dayLimitUseType) ?? 0
    const allowed = dayLimitUseType ? Math.min(count, dayLimitUseNum - usesToday) : count
    if (allowed <= 0) return refuse(player, '今日使用次数已满')
    const outcome = useItem(player, { itemId, template, count: allowed })
    if (!outcome) return
    const used = typeof outcome === 'number' ? outcome : allowed
    bag.remove(item, used)
    bag.tell(player)
    if (typeof outcome === 'function') outcome()
    if (!dayLimitUseType) return
    uses.set(dayLimitUseType, usesToday + used)
    tellUses(player)
  })

  realm.on(ItemSellRequest, (player, { needZhengLi, items: offers }) => {
    const bag = bagOf(player.role)
    let price = 0
    for (const { id, count } of offers) {
      const found = bag.find(id)
      if (!found?.template.cansell || count <= 0 || count > found.item.count) continue
      const { item, template } = found
      if (isWornBag(item.bagType)) continue
      price += template.sellPrice * count
      bag.remove(item, count)
    }
    if (needZhengLi) bag.sort(BAGTYPE.main)
    bag.tell(player, needZhengLi ? ITEMGETTYPE.ItemTidyUpdate : ITEMGETTYPE.ItemCommonUpdate)
    earn(player, MONEYTYPE.tongBi, price)
  })
}

function tellUses(player: Player) {
  player.send(DayLimitAnswer, { uses: [...usesOf(player.role)].map(([type, count]) => ({ type, count })) })
}
