import { MONEYTYPE } from '../../src/data/types/MoneyType'
import type { Player } from '../Player'
import { pay } from '../purse'
import { bagOf } from './bagOf'

/**
 * Takes the items from the bag and buys missing ones in the shop, with bound ingots first. Returns false and takes
 * nothing if the player cannot pay.
 */
export function takeOrBuy(player: Player, shopType: number, templateId: number, count: number) {
  const { role } = player
  const { shopTemplateList } = role.realm.templates
  const bag = bagOf(role)
  const held = Math.min(count, bag.count(templateId))
  if (held < count) {
    const offer = shopTemplateList.getShopItemByTypeAndTempId(shopType, templateId)
    if (!offer || !pay(player, MONEYTYPE.bybFirst, offer.price * (count - held))) return false
  }
  return bag.take(templateId, held)
}
