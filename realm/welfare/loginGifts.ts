import { SevenDayGetAnswer, SevenDayGetRequest } from '../../src/net/activity/activityMessages'
import { LoginDaysAnswer } from '../../src/net/player/playerMessages'
import { ageOf, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

const claimedOf = keepForRoles(() => [] as number[])

/** Gifts for the first seven days of a role. */
export function loginGifts(realm: Realm) {
  const { sevenDayTemplateList } = realm.templates

  const send = (player: Player) => player.send(SevenDayGetAnswer, { claimedDays: claimedOf(player.role) })
  sendEveryDay(realm, (player) => {
    player.send(LoginDaysAnswer, { days: ageOf(player.role) })
    send(player)
  })

  realm.on(SevenDayGetRequest, (player, { day }) => {
    const { role } = player
    const claimed = claimedOf(role)
    const gift = sevenDayTemplateList.getList().get(day)?.loginAwards[0]?.[0]
    if (!gift || day > ageOf(role) || claimed.includes(day)) return
    claimed.push(day)
    rewardFromDropBag(player, gift)
    send(player)
  })
}
