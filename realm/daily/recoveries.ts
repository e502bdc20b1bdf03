import { DailyActivityInfo } from '../../src/data/daily/DailyActivityInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RecoverAnswer, RecoverOffersAnswer, RecoverRequest } from '../../src/net/daily/dailyMessages'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { onRise } from '../player/onRise'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { dayAt, dayOf, keepForToday, tellEveryDay } from './days'

/** Times a day that each offer was missed. */
const TIMES = 2
/** Experience and copper for each level of the player. Paying with copper gives half as much. */
const PER_LEVEL = 1000

const { bindYb, tongBi, bybFirst } = MONEYTYPE
const { copyExpBriskId, copyExpExTraBriskId, fightBriskId, fightExTraBriskId } = new DailyActivityInfo()
/** The additional times of two offers, which cost bound ingots, with the offer that they belong to. */
const extras = new Map([
  [copyExpExTraBriskId, copyExpBriskId],
  [fightExTraBriskId, fightBriskId],
])

/** How often each offer can still be taken today. */
const timesOf = keepForToday(({ realm, createTime }) => {
  const ids = [...realm.templates.resCoverTemplateList.getList().map(({ id }) => id), ...extras.keys()]
  const isNew = dayAt(createTime) === dayOf(realm)
  return new Map(ids.map((id) => [id, isNew ? 0 : TIMES]))
})
function priceOf({ templates }: Realm, id: number, moneyType: number) {
  const template = templates.resCoverTemplateList.getTabListInfo(extras.get(id) ?? id)
  if (moneyType === bindYb) return template?.boundIngotPrice
  return moneyType === tongBi && !extras.has(id) ? template?.copperPrice : undefined
}
function itemsOf({ role }: Player, moneyType: number) {
  const { expItemId, copperItemId } = role.realm.templates.itemTemplateList
  const count = role.level * (moneyType === bindYb ? PER_LEVEL : PER_LEVEL / 2)
  return [expItemId, copperItemId].map((templateId) => ({ templateId, count }))
}

function tell(player: Player) {
  const { role } = player
  const offers = [...timesOf(role)].map(([id, count]) => ({
    id,
    count,
    prices: [bindYb, tongBi].map((moneyType) => ({
      moneyType,
      price: priceOf(role.realm, id, moneyType) ?? 0,
      items: itemsOf(player, moneyType),
    })),
  }))
  player.send(RecoverOffersAnswer, { offers })
}
/** The offers depend on the player's level. */
onRise(tell)

/**
 * Players can buy rewards for activities that they missed. In practice, every role has missed all of them except on its
 * first day.
 */
export function recoveries(realm: Realm) {
  tellEveryDay(realm, tell)

  realm.on(RecoverRequest, (player, { purchases }) => {
    recover(player, purchases)
    player.send(RecoverAnswer, { counts: [...timesOf(player.role)].map(([id, count]) => ({ id, count })) })
  })
  /** Buys all of these or nothing, because the window shows one sum in one currency. */
  function recover(player: Player, purchases: RecoverRequest['purchases']) {
    const left = timesOf(player.role)
    const rest = new Map(left)
    const moneyType = purchases[0]?.moneyType ?? bindYb
    let [sum, times] = [0, 0]
    for (const { id, count, ...purchase } of purchases) {
      const price = priceOf(realm, id, moneyType)
      if (price === undefined || count < 1 || purchase.moneyType !== moneyType) return
      rest.set(id, (rest.get(id) ?? 0) - count)
      sum += price * count
      times += count
    }
    if (Math.min(...rest.values()) < 0) return refuse(player, '找回次数不足')
    // The window has already asked whether ingots may replace missing bound ingots.
    if (!times || !pay(player, moneyType === bindYb ? bybFirst : moneyType, sum)) return
    for (const [id, count] of rest) left.set(id, count)
    const items = itemsOf(player, moneyType)
    reward(
      player,
      items.map((item) => ({ ...item, count: item.count * times })),
    )
  }
}
