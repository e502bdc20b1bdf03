import { inform } from '../chat/notices'
import { watchClock } from '../daily/days'
import type { Realm } from '../Realm'
import { bagOf } from './bagOf'

/** Removes expired items. */
export function itemExpiry(realm: Realm) {
  watchClock(realm, (player) => {
    const bag = bagOf(player.role)
    const spoiled = [...bag.items.values()].filter(({ expireTime }) => expireTime > 0 && expireTime <= realm.seconds)
    for (const item of spoiled) {
      bag.remove(item)
      inform(player, `${bag.templateOf(item)?.name}放得太久，只好丢掉`)
    }
    if (spoiled.length) bag.send(player)
  })
}
