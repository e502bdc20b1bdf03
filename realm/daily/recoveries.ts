import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RecoverAnswer, RecoverOffersAnswer, RecoverRequest } from '../../src/net/daily/dailyMessages'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForToday, tellEveryDay } from './days'

const TIMES = 2
/** Further times of two offers, for bound ingots. */
const extras = [
  { id: 98, of: 2 },
  { id: 97, of: 3 },
]
/** Experience and copper for each level of the player; copper coins bring half as much. */
const PER_LEVEL = 1000

const { bindYb, tongBi, bybFirst } = MONEYTYPE

/** What players have missed can be had for money. Here everybody has missed something. */
export function recoveries(realm: Realm) {
  const { resCoverTemplateList, itemTemplateList } = realm.templates
  const { expItemId, copperItemId } = itemTemplateList
  const offers = [...resCoverTemplateList.getList().map(({ id }) => ({ id, of: id })), ...extras]
  const timesOf = keepForToday(() => new Map(offers.map(({ id }) => [id, TIMES])))

  function priceOf(id: number, moneyType: number) {
    const template = resCoverTemplateList.getTabListInfo(offers.find((offer) => offer.id === id)?.of ?? id)
    return moneyType === bindYb ? template?.boundIngotPrice : moneyType === tongBi ? template?.copperPrice : undefined
  }
  function itemsOf({ role }: Player, moneyType: number) {
    const count = role.level * (moneyType === bindYb ? PER_LEVEL : PER_LEVEL / 2)
    return [expItemId, copperItemId].map((templateId) => ({ templateId, count }))
  }

  tellEveryDay(realm, (player) => {
    player.send(RecoverOffersAnswer, {
      offers: [...timesOf(player.role)].map(([id, count]) => ({
        id,
        count,
        prices: [bindYb, tongBi].map((moneyType) => ({
          moneyType,
          price: priceOf(id, moneyType) ?? 0,
          items: itemsOf(player, moneyType),
        })),
      })),
    })
  })

  realm.on(RecoverRequest, (player, { purchases }) => {
    const times = timesOf(player.role)
    for (const { id, count, moneyType } of purchases) {
      const price = priceOf(id, moneyType)
      const left = times.get(id) ?? 0
      if (price === undefined || count < 1 || count > left) continue
      // The window has asked whether ingots may stand in for bound ones.
      if (!pay(player, moneyType === bindYb ? bybFirst : moneyType, price * count)) continue
      times.set(id, left - count)
      reward(
        player,
        itemsOf(player, moneyType).map((item) => ({ ...item, count: item.count * count })),
      )
    }
    player.send(RecoverAnswer, { counts: [...times].map(([id, count]) => ({ id, count })) })
  })
}
