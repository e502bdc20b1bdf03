import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ClubWelfareAnswer, ClubWelfareRequest } from '../../src/net/club/clubMessages'
import { everyDay } from '../daily/days'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { clubOf, contribute, sendStanding, todayOf } from './Club'

const WELFARE = { contribution: 500, boundIngots: 20 }

/** Members get some money every day. */
export function welfare(realm: Realm) {
  realm.on(ClubWelfareRequest, (player) => {
    const { role } = player
    const today = todayOf(role)
    if (!clubOf(role) || today.welfareGot) return
    today.welfareGot = 1
    earn(player, MONEYTYPE.bindYb, WELFARE.boundIngots)
    contribute(role, WELFARE.contribution)
    player.send(ClubWelfareAnswer, { unused: 0 })
  })
  everyDay(realm, () => {
    for (const { role } of realm.playersInGame) if (role.club.clubId) sendStanding(role)
  })
}
