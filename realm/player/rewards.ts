import { ItemTemplateList } from '../../src/data/tables/ItemTemplateList'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { bagOf } from '../bag/bagOf'
import { contribute } from '../club/Club'
import { mailOverflow, type Reward } from '../mail/sendMail'
import type { ItemName } from '../named'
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
/** Items that stand for a currency and never reach the bag, by id. The client knows these ids as well. */
const currencies = new Map<number, Gain>([
  [expItemId, gainExp],
  [copperItemId, money(MONEYTYPE.tongBi)],
  [ingotItemId, money(MONEYTYPE.yb)],
  [boundIngotItemId, money(MONEYTYPE.bindYb)],
])
/** All other items that stand for something else and never reach the bag. */
const gains: { [Name in ItemName]?: Gain } = {
  侠义值: money(MONEYTYPE.xyValue),
  帮贡: ({ role }, count) => contribute(role, count),
}
/** Registers an item that stands for something else, such as a currency. */
export function onGain(name: ItemName, gain: Gain) {
  gains[name] = gain
}
const gainOf = ({ realm }: Role, { templateId }: Reward) =>
  currencies.get(templateId) ?? gains[realm.templates.itemTemplateList.records.get(templateId)?.name as ItemName]

/** Converts a table row with an item id and a count. */
export const toReward = ([templateId = 0, count = 1]: readonly number[]) => ({ templateId, count })

/** Whether the bags have room for all of these. */
export const hasRoomFor = (role: Role, rewards: readonly Reward[]) =>
  bagOf(role).hasRoomFor(rewards.filter((reward) => !gainOf(role, reward)))

/**
 * Gives rewards: currencies and experience are added directly, other items go into the bag, or are mailed if it is
 * full.
 */
export function reward(player: Player, rewards: readonly Reward[], getType?: number) {
  const bag = bagOf(player.role)
  const items: Reward[] = []
  for (const reward of rewards) {
    const { templateId, count, isBound, rollProperties } = reward
    const gain = gainOf(player.role, reward)
    if (gain) gain(player, count)
    else if (!bag.give(templateId, count, isBound, rollProperties) && bag.templateOf(reward)) items.push(reward)
  }
  bag.send(player, getType)
  if (items.length) mailOverflow(player.role, items)
}

/** Gives the items of a drop bag for the player's class. */
export function rewardFromDropBag(player: Player, bagId: number) {
  const { dropBagTemplateList } = player.role.realm.templates
  reward(player, dropBagTemplateList.getLstBySex(bagId, player.role.career))
}
