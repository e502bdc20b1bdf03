import { MS } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { ReliveAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { BUFF, bear } from './bear'
import { pauseOf, tire } from './fatigue'
import { type SceneRole, sceneRoleOf } from './SceneRole'

// Milliseconds
/** The client counts whole seconds. */
const LATENESS = 1000
const PEACE = 3000

/** The dead come back as their map allows. */
export function deaths(realm: Realm) {
  realm.on(ReliveRequest, (player, { kind }) => {
    const one = sceneRoleOf(player.role)
    const { mapId } = one.scene
    const options = realm.templates.mapTemplateList.getMapTemplate(mapId)?.reliveScript ?? []
    const option = options.find(([type]) => type === kind)
    // The client has not heard that its role stands again.
    if (one.isThere && !one.isDead) player.send(ReliveAnswer, risen(one))
    if (!one.isThere || !one.isDead || !option) return
    const [, pause = 0, price = 0] = option
    const isPaid = kind === RELIVETYPE.inPlace
    const mayRise = isPaid
      ? pay(player, MONEYTYPE.bybFirst, price)
      : realm.now() >= one.diedAt + pauseOf(one, pause) * MS.second - LATENESS
    if (!mayRise) return
    tire(one)
    relive(one, kind === RELIVETYPE.back ? one.scene.arrivalFor(one) : one)
  })
}

/** Outside of battles, nobody can strike at whoever has just come back. */
export function relive(one: SceneRole, { x, y }: Readonly<Point>) {
  for (const { end } of one.borne.values()) end()
  one.heal()
  one.standAt({ x, y })
  one.tell(ReliveAnswer, risen(one))
  if (!one.sides) bear(one, BUFF.steel, PEACE)
}
const risen = ({ id: roleId, x, y, hp, stateFlags }: SceneRole) => ({ roleId, x, y, hp, stateFlags })
