import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { IngotGiftAnswer, IngotGiftRequest } from '../../src/net/welfare/welfareMessages'
import { dayOf, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

/** Days for which a purchase lasts. */
const PAID_DAYS = 30
/** Bound ingots each day. */
const DAILY_INGOTS = 100

const giftOf = keepForRoles(() => ({ daysLeft: 0, lastDay: 0 }))

const isClaimable = ({ role }: Player) => giftOf(role).daysLeft > 0 && giftOf(role).lastDay !== dayOf(role.realm)
const send = (player: Player) =>
  player.send(IngotGiftAnswer, { isClaimable: Number(isClaimable(player)), daysLeft: giftOf(player.role).daysLeft })

/** Call this when the gift was bought. */
export function extendIngotGift(player: Player) {
  giftOf(player.role).daysLeft += PAID_DAYS
  send(player)
}

/** Players buy this gift once and receive bound ingots every day. */
export function ingotGift(realm: Realm) {
  sendEveryDay(realm, send)
  realm.on(IngotGiftRequest, (player) => {
    if (!isClaimable(player)) return
    const gift = giftOf(player.role)
    gift.daysLeft--
    gift.lastDay = dayOf(realm)
    earn(player, MONEYTYPE.bindYb, DAILY_INGOTS)
    send(player)
  })
}
