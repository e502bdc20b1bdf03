import { onUse } from '../bag/itemUses'
import type { Realm } from '../Realm'
import { announce, linkTo, NoticeKind, PARAM } from './notices'

/** Bunches lie among the tokens. */
const BUNCH = 1423
const MANY = 99

/** Whoever scatters flowers is talked about everywhere. */
export function flowers(realm: Realm) {
  onUse(realm, BUNCH, ({ role }, { template }) => {
    const [blossoms = 0] = template.effectParams
    const notice = blossoms < MANY ? NoticeKind.flowers : NoticeKind.manyFlowers
    announce(realm.playersInGame, notice, linkTo(role), { type: PARAM.text, value: template.name })
    return 1
  })
}
