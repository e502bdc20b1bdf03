import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { earn } from '../purse'
import { gainExp } from './experience'

interface Reward {
  templateId: number
  count: number
  isBound?: boolean
}

/** From an item and its count, as rows of tables hold them. */
export const toReward = ([templateId = 0, count = 1]: readonly number[]) => ({ templateId, count })

/** Some items stand for experience and money; the others go into the bag. */
export function reward(player: Player, rewards: readonly Reward[]) {
  const { expItemId, copperItemId, ingotItemId, boundIngotItemId } = player.role.realm.templates.itemTemplateList
  const bag = bagOf(player.role)
  for (const { templateId, count, isBound } of rewards) {
    if (templateId === expItemId) gainExp(player, count)
    else if (templateId === copperItemId) earn(player, MONEYTYPE.tongBi, count)
    else if (templateId === ingotItemId) earn(player, MONEYTYPE.yb, count)
    else if (templateId === boundIngotItemId) earn(player, MONEYTYPE.bindYb, count)
    else bag.give(templateId, count, isBound)
  }
  bag.tell(player)
}

/** What a career finds in a drop bag. */
export function rewardFromDropBag(player: Player, bagId: number) {
  const { dropBagTemplateList } = player.role.realm.templates
  reward(player, dropBagTemplateList.getLstBySex(bagId, player.role.career))
}
