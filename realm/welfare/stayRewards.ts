import { MS, SECONDS } from '../../src/core/utils/times'
import { ALL_CLAIMED } from '../../src/data/counters/CountersInfo'
import { TimedRewardAnswer, TimedRewardRequest } from '../../src/net/counters/statMessages'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

/** Minutes in the game before each reward. */
const WAITS = [1, 5, 15, 30]

const stayOf = keepForRoles(({ realm }) => ({
  claimed: 0,
  /** Milliseconds that count for the next reward: the time of earlier connections, and the start of this one. */
  before: 0,
  since: realm.now(),
}))

/** Rewards players for staying in the game. The waits get longer and longer. */
export function stayRewards(realm: Realm) {
  const items = [{ templateId: realm.templates.itemTemplateList.flyShose, count: 5 }]

  /** In seconds of the server's clock: when the next reward can be claimed. */
  const nextFor = ({ role }: Player) => {
    const { claimed, before, since } = stayOf(role)
    const minutes = WAITS[claimed]
    return minutes === undefined ? ALL_CLAIMED : Math.floor((since - before) / MS.second) + minutes * SECONDS.minute
  }
  const send = (player: Player) => {
    const time = nextFor(player)
    player.send(TimedRewardAnswer, { time, items: time === ALL_CLAIMED ? [] : items })
  }
  realm.onEnter((player) => {
    const stay = stayOf(player.role)
    stay.since = realm.now()
    player.onLeave(() => {
      stay.before += realm.now() - stay.since
    })
    send(player)
  })

  realm.on(TimedRewardRequest, (player) => {
    const time = nextFor(player)
    if (time === ALL_CLAIMED || time * MS.second > realm.now()) return
    const stay = stayOf(player.role)
    Object.assign(stay, { claimed: stay.claimed + 1, before: 0, since: realm.now() })
    reward(player, items)
    send(player)
  })
}
