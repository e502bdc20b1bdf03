import { MS } from '../../src/core/utils/times'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { onUse } from '../bag/itemUses'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { announce, linkTo, NoticeKind, refuse } from './notices'

/** The category of flowers. */
const FLOWER_CATEGORY = 1423
/** From this number on, the announcement is a bigger one. */
const MANY_BLOSSOMS = 99
/** Milliseconds between two bunches of a player, because everybody is notified. */
const PAUSE = 3 * MS.second
const lastFlowersOf = keepForRoles(() => ({ time: Number.NEGATIVE_INFINITY }))

/** Scattering flowers is announced to all players. */
export function flowers(realm: Realm) {
  onUse(realm, FLOWER_CATEGORY, (player, { template }) => {
    const { role } = player
    const scattered = lastFlowersOf(role)
    if (realm.now() - scattered.time < PAUSE) return refuse(player, '花瓣还没落地，稍后再撒')
    scattered.time = realm.now()
    const [blossoms = 0] = template.effectParams
    const notice = blossoms < MANY_BLOSSOMS ? NoticeKind.flowers : NoticeKind.manyFlowers
    announce(realm.playersInGame, notice, linkTo(role), { type: NoticeValue.text, value: template.name })
    // Only one bunch is used up, however many the player has chosen.
    return 1
  })
}
