import { SECOND } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { ReliveAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { type SceneRole, sceneRoleOf } from './SceneRole'

/** The dead come back as their map allows. */
export function deaths(realm: Realm) {
  realm.on(ReliveRequest, (player, { kind }) => {
    const one = sceneRoleOf(player.role)
    const { mapId } = one.scene
    const options = realm.templates.mapTemplateList.getMapTemplate(mapId)?.reliveScript ?? []
    const [type = 0, pause = 0, price = 0] = options.find(([type]) => type === kind) ?? []
    if (!one.isThere || !one.isDead || !type) return
    if (type === RELIVETYPE.inPlace) {
      if (pay(player, MONEYTYPE.bybFirst, price)) relive(one, one)
    } else if (realm.now() >= one.diedAt + pause * SECOND - LATENESS)
      relive(one, type === RELIVETYPE.back ? one.scene.arrivalFor(one) : one)
  })
}
/** Milliseconds. The client has heard of the death a little later, or counts whole seconds. */
const LATENESS = 1000

export function relive(one: SceneRole, { x, y }: Readonly<Point>) {
  one.heal()
  one.standAt({ x, y })
  const { id, hp, stateFlags } = one
  one.tell(ReliveAnswer, { roleId: id, x, y, hp, stateFlags })
}
