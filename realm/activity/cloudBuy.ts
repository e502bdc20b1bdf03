import { MS } from '../../src/core/utils/times'
import { FREE_FOR_ALL } from '../../src/data/activity/OpenCloudBuyInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  CloudBuyKind,
  CloudBuyLogAnswer,
  CloudBuyLogRequest,
  CloudBuyRequest,
} from '../../src/net/activity/activityMessages'
import { refuse } from '../chat/notices'
import { sendEveryDay } from '../daily/days'
import { anyNeighbour } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { Raffle } from './Raffle'

/** Milliseconds between two purchases by neighbours. Slow enough to leave shares for players until the evening. */
const PURCHASE_INTERVAL = 5 * MS.minute

/** Players buy shares of a prize. When all are sold, one share wins. */
export function cloudBuy(realm: Realm) {
  const raffle = new Raffle(realm)
  sendEveryDay(realm, (player) => raffle.send(player))
  realm.on(CloudBuyLogRequest, (player) => player.send(CloudBuyLogAnswer, { awards: raffle.awards }))
  realm.on(CloudBuyRequest, (player, { kind }) => {
    if (kind === CloudBuyKind.buyShare) buy(player, raffle)
    raffle.send(player)
  })
  realm.every(MS.second, () => raffle.close())
  realm.every(PURCHASE_INTERVAL, () => {
    const buyer = raffle.isOpen && anyNeighbour(realm)
    if (buyer) raffle.sell(buyer.role)
  })
}

function buy(player: Player, raffle: Raffle) {
  const { role } = player
  const { vipTemplateList, openCloudBuyTemplateList } = role.realm.templates
  const { prize } = raffle
  if (!prize || !raffle.isOpen) return refuse(player, '本期已经截止')
  const limit = prize.personalLimit + (vipTemplateList.records.get(role.vipLevel)?.cloudBuyNum ?? 0)
  const isAllowed = raffle.hour >= FREE_FOR_ALL || raffle.sharesOf(role) < limit
  if (!isAllowed) return refuse(player, `每期限购${limit}份`)
  if (!pay(player, MONEYTYPE.yb, openCloudBuyTemplateList.price)) return
  rewardFromDropBag(player, prize.baseAward)
  raffle.sell(role)
}
