import { ItemTemplateList } from '../../src/data/tables/ItemTemplateList'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import { contribute } from '../club/Club'
import { type Reward, sendMail } from '../mail/sendMail'
import type { Player } from '../Player'
import { earn } from '../purse'
import type { Role } from '../Role'
import { gainExp } from './experience'

type Gain = (player: Player, count: number) => void
const money =
  (type: number): Gain =>
  (player, count) =>
    earn(player, type, count)
const { expItemId, copperItemId, ingotItemId, boundIngotItemId } = new ItemTemplateList()
/** Merit for the guild, and chivalry, as items. */
const [MERIT, CHIVALRY] = [100_006, 100_007]
/** By the items that stand for them. */
const gains = new Map<number, Gain>([
  [expItemId, gainExp],
  [copperItemId, money(MONEYTYPE.tongBi)],
  [ingotItemId, money(MONEYTYPE.yb)],
  [boundIngotItemId, money(MONEYTYPE.bindYb)],
  [CHIVALRY, money(MONEYTYPE.xyValue)],
  [MERIT, ({ role }, count) => contribute(role, count)],
])
/** A feature tells what an item stands for that no bag holds. */
export function onGain(templateId: number, gain: Gain) {
  gains.set(templateId, gain)
}

/** From an item and its count, as rows of tables hold them. */
export const toReward = ([templateId = 0, count = 1]: readonly number[]) => ({ templateId, count })

/** Whether the bags can take all of these. */
export const hasRoomFor = (role: Role, rewards: readonly Reward[]) =>
  bagOf(role).hasRoomFor(rewards.filter(({ templateId }) => !gains.has(templateId)))

/** Some items stand for experience, money and the like; the others go into the bag, or by mail when it is full. */
export function reward(player: Player, rewards: readonly Reward[], getType?: number) {
  const bag = bagOf(player.role)
  const items: Reward[] = []
  for (const one of rewards) {
    const { templateId, count, isBound, rollProperties } = one
    const gain = gains.get(templateId)
    if (gain) gain(player, count)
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
