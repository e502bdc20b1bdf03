import { UNLIMITED } from '../../src/data/welfare/LevelGift'
import { WelfareInfo } from '../../src/data/welfare/WelfareInfo'
import { LevelGiftRequest, LevelGiftsAnswer, LevelGiftsRequest } from '../../src/net/welfare/welfareMessages'
import type { Player } from '../Player'
import { countsOf, sendCounts } from '../player/counts'
import { rewardFromDropBag } from '../player/rewards'
import type { Realm } from '../Realm'

/** Players get a gift at certain levels. For the highest levels there is a limited number on the server. */
export function levelGifts(realm: Realm) {
  const { welfareLevelTempIds } = new WelfareInfo()
  const gifts = welfareLevelTempIds.flatMap((id) => {
    const cost = realm.templates.costTemplateList.getCostInfo(id)
    return cost ? [{ level: cost.costValues[1] ?? 0, bagId: cost.value, copies: cost.value2 }] : []
  })

  const sendCopies = (player: Player) => {
    const limited = gifts.filter(({ copies }) => copies !== UNLIMITED)
    player.send(LevelGiftsAnswer, { copiesLeft: new Map(limited.map(({ level, copies }) => [level, copies])) })
  }
  realm.onEnter(sendCopies)
  realm.on(LevelGiftsRequest, sendCopies)

  realm.on(LevelGiftRequest, (player, { level }) => {
    const { role } = player
    const { unlockedIds } = countsOf(role)
    const gift = gifts.find((gift) => gift.level === level)
    if (!gift || level > role.level || unlockedIds.includes(level)) return
    // Others may have taken the last one meanwhile.
    if (gift.copies === 0) return sendCopies(player)
    unlockedIds.push(level)
    rewardFromDropBag(player, gift.bagId)
    sendCounts(player)
    if (gift.copies === UNLIMITED) return sendCopies(player)
    gift.copies--
    for (const other of realm.playersInGame) sendCopies(other)
  })
}
