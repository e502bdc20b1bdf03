import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { BoxUseAnswer } from '../../src/net/bag/bagMessages'
import { refuse } from '../chat/notices'
import { keepFor } from '../keepFor'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { bagOf } from './bagOf'

interface Used {
  itemId: number
  template: ItemTemplateInfo
  count: number
}
/**
 * Returns whether the items are used up, or how many of them. A function runs after the items were removed. If nothing
 * is used up, the handler has already told the player why.
 */
type ItemUse = (player: Player, used: Used) => boolean | number | (() => void)

const usesOf = keepFor((_realm: Realm) => new Map<number, ItemUse>())

/** Registers what happens when items of a category are used. */
export function onUse(realm: Realm, category: number, use: ItemUse) {
  usesOf(realm).set(category, use)
}

export function useItem(player: Player, used: Used) {
  const use = usesOf(player.role.realm).get(used.template.category) ?? openBox
  return use(player, used)
}

const amounts = [
  [CATEGORYTYPE.TONGQIAN, MONEYTYPE.tongBi],
  [CATEGORYTYPE.TONGBI, MONEYTYPE.tongBi],
  [CATEGORYTYPE.BINDZUANSHI, MONEYTYPE.bindYb],
  [CATEGORYTYPE.YUANBAO, MONEYTYPE.yb],
] as const
/** Items that turn into money when they are used. */
export function moneyItems(realm: Realm) {
  for (const [category, moneyType] of amounts) {
    onUse(realm, category, (player, { template, count }) => {
      earn(player, moneyType, (template.effectParams[0] ?? 0) * count)
      return true
    })
  }
}

/** The second parameter of a box is the id of its drop bag. */
function openBox(player: Player, { itemId, template: { templateId, effectParams }, count }: Used) {
  const { role } = player
  const [, dropBagId = 0] = effectParams
  const drops = role.realm.templates.dropBagTemplateList.getLstBySex(dropBagId, role.career)
  if (!drops.length) return refuse(player, '这件物品现在派不上用场')
  const bag = bagOf(role)
  const items = drops.map(({ templateId, isBound, rollProperties, ...drop }) =>
    bag.make(templateId, { count: drop.count * count, isBound, ...(rollProperties && { rollProperties }) }),
  )
  reward(player, items)
  const contents = { type: 1, items, patterns: [] }
  return () => player.send(BoxUseAnswer, { boxTemplateId: templateId, boxItemId: itemId, contents })
}
