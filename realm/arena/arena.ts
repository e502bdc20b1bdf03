import { SECONDS } from '../../src/core/utils/times'
import { ArenaCost } from '../../src/data/arena/ManArenaInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ArenaBuyRequest, ArenaClearWaitRequest, ArenaRequest } from '../../src/net/arena/arenaMessages'
import { tellEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { challenges } from './challenges'
import { standingOf, tellArena, todayOf } from './standings'

/** Players and neighbours fight for the places in their division. */
export function arena(realm: Realm) {
  tellEveryDay(realm, tellArena)
  realm.on(ArenaRequest, tellArena)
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
  tellArena(player)
}
/** The price depends on the remaining minutes. */
function skipWait(player: Player) {
  const { realm } = player.role
  const standing = standingOf(player.role)
  const minutes = Math.ceil(Math.max(0, standing.ready - realm.seconds) / SECONDS.minute)
  const price = realm.templates.costTemplateList.getValue(ArenaCost.clearWait) * minutes
  if (!minutes || !pay(player, MONEYTYPE.bybFirst, price)) return
  standing.ready = 0
  tellArena(player)
}
