import { SECONDS } from '../../src/core/utils/times'
import { ArenaCost } from '../../src/data/arena/ManArenaInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ArenaBuyRequest, ArenaClearWaitRequest, ArenaRequest } from '../../src/net/arena/arenaMessages'
import { sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { challenges } from './challenges'
import { sendArena, standingOf, todayOf } from './standings'

/** Players and neighbours fight for the places in their division. */
export function arena(realm: Realm) {
  sendEveryDay(realm, sendArena)
  realm.on(ArenaRequest, sendArena)
  realm.on(ArenaBuyRequest, (player, { count }) => buyChallenges(player, count))
  realm.on(ArenaClearWaitRequest, skipWait)
  challenges(realm)
}

function buyChallenges(player: Player, count: number) {
  const { costTemplateList } = player.role.realm.templates
  const today = todayOf(player.role)
  if (count <= 0 || today.bought + count > costTemplateList.getValue(ArenaCost.mostBought)) return
  if (!pay(player, MONEYTYPE.yb, costTemplateList.getValue(ArenaCost.price) * count)) return
  today.bought += count
  today.left += count
  sendArena(player)
}
/** The price depends on the remaining minutes. */
function skipWait(player: Player) {
  const { realm } = player.role
  const standing = standingOf(player.role)
  const minutes = Math.ceil(Math.max(0, standing.ready - realm.seconds) / SECONDS.minute)
  const price = realm.templates.costTemplateList.getValue(ArenaCost.clearWait) * minutes
  if (!minutes || !pay(player, MONEYTYPE.bybFirst, price)) return
  standing.ready = 0
  sendArena(player)
}
