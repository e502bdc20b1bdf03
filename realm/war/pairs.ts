import { COPYTYPE } from '../../src/data/types/CopyType'
import { PairAwardRequest, PairAwardsAnswer, PairMatch, PairMatchRequest } from '../../src/net/war/warMessages'
import { sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'
import { PairSearch } from './PairSearch'
import { pairing } from './pairing'
import { pairOf, pairsTodayOf } from './pairOf'

/** Players fight in pairs, and open boxes for the number of battles. */
export function pairs(realm: Realm) {
  pairing(realm)
  const search = new PairSearch(realm)
  realm.on(PairMatchRequest, (player, { type }) => {
    if (type === PairMatch.start) search.start(player)
    else pairOf(player.role).stopSearch?.()
  })
  sendEveryDay(realm, sendToday)
  realm.on(PairAwardRequest, (player, { battles }) => openBox(player, battles))
}

const sendToday = (player: Player) => player.send(PairAwardsAnswer, pairsTodayOf(player.role))

function openBox(player: Player, battles: number) {
  const { role } = player
  const today = pairsTodayOf(role)
  const awards = role.realm.templates.activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WAR2v2_ID)
  const award = awards?.find(({ condition }) => condition === battles)
  if (!award || battles > today.battles || today.claimed.includes(battles)) return
  today.claimed.push(battles)
  rewardFromDropBag(player, award.dropBagId)
  sendToday(player)
}
