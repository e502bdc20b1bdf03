import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { FashionsExpiredAnswer } from '../../src/net/fashion/fashionMessages'
import { watchClock } from '../daily/days'
import { sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { dress, looksOf, wearLook } from './looks'

/** Removes expired looks. The default look of the same type is worn again. */
export function lookExpiry(realm: Realm) {
  watchClock(realm, (player) => {
    const { role } = player
    const owned = [...looksOf(role).values()]
    const hasFaded = ({ endTime }: { endTime: number }) => endTime > 0 && endTime <= realm.seconds
    const faded = owned.flatMap(({ fashionItems }) => fashionItems.filter(hasFaded).map(({ templateId }) => templateId))
    if (!faded.length) return
    for (const looks of owned) looks.fashionItems = looks.fashionItems.filter((item) => !hasFaded(item))
    player.send(FashionsExpiredAnswer, { templateIds: faded })
    for (const looks of owned.filter(({ wornFashionId }) => faded.includes(wornFashionId))) {
      looks.wornFashionId = 0
      dress(role, looks.type, 0)
      wearLook(player, looks.type, CAREERSEXTYPE.getDefaulFashionId(role.career, looks.type))
    }
    sendAttributes(player)
  })
}
