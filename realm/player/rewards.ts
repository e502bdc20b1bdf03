import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import { contribute } from '../club/Club'
import { type Reward, sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import { earn } from '../purse'
import { gainExp } from './experience'

/** Merit for the guild, and chivalry, as items. */
const [MERIT, CHIVALRY] = [100_006, 100_007]

/** From an item and its count, as rows of tables hold them. */
export const toReward = ([templateId = 0, count = 1]: readonly number[]) => ({ templateId, count })

/** Some items stand for experience and money; the others go into the bag, or by mail when it is full. */
export function reward(player: Player, rewards: readonly Reward[], getType?: number) {
  const { expItemId, copperItemId, ingotItemId, boundIngotItemId } = player.role.realm.templates.itemTemplateList
  const bag = bagOf(player.role)
  const items: Reward[] = []
  for (const one of rewards) {
    const { templateId, count, isBound, rollProperties } = one
    if (templateId === expItemId) gainExp(player, count)
    else if (templateId === copperItemId) earn(player, MONEYTYPE.tongBi, count)
    else if (templateId === ingotItemId) earn(player, MONEYTYPE.yb, count)
    else if (templateId === boundIngotItemId) earn(player, MONEYTYPE.bindYb, count)
    else if (templateId === CHIVALRY) earn(player, MONEYTYPE.xyValue, count)
    else if (templateId === MERIT) contribute(player.role, count)
    else if (!bag.give(templateId, count, isBound, rollProperties) && bag.templateOf(one)) items.push(one)
  }
  bag.tell(player, getType)
  if (items.length) sendMail(player.role, { title: '背包已满', content: '这些物品放不进背包，请整理后领取。', items })
}

/** What a career finds in a drop bag. */
export function rewardFromDropBag(player: Player, bagId: number) {
  const { dropBagTemplateList } = player.role.realm.templates
  reward(player, dropBagTemplateList.getLstBySex(bagId, player.role.career))
}
