import { MS } from '../../src/core/utils/times'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { ReliveAnswer, ReliveRequest } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { countDeath, pauseOf } from './fatigue'
import { addBuff, BUFF } from './fighterBuffs'
import { findRoom } from './makeRoom'
import { type SceneRole, sceneRoleOf } from './SceneRole'

// Milliseconds
/** Milliseconds by which a request may be early, because the client counts in whole seconds. */
const TOLERANCE = 1000
/** Milliseconds for which nobody can hurt a role that has come back to life. */
const PROTECTION_TIME = 3000

/** Lets dead roles return in the ways that their map offers. */
export function deaths(realm: Realm) {
  realm.on(ReliveRequest, (player, { kind }) => {
    const sceneRole = sceneRoleOf(player.role)
    const { mapId } = sceneRole.scene
    const options = realm.templates.mapTemplateList.getMapTemplate(mapId)?.reliveScript ?? []
    const option = options.find(([type]) => type === kind)
    // The client has missed that its role is alive again.
    if (sceneRole.isThere && !sceneRole.isDead) player.send(ReliveAnswer, revivedState(sceneRole))
    if (!sceneRole.isThere || !sceneRole.isDead || !option) return
    const [, pause = 0, price = 0] = option
    const isPaid = kind === RELIVETYPE.inPlace
    const mayRevive = isPaid
      ? pay(player, MONEYTYPE.bybFirst, price)
      : realm.now() >= sceneRole.diedAt + pauseOf(sceneRole, pause) * MS.second - TOLERANCE
    if (!mayRevive) return
    countDeath(sceneRole)
    if (kind === RELIVETYPE.back) reliveAtArrival(sceneRole)
    else relive(sceneRole, sceneRole)
  })
}

/** Revives a role where players arrive on its map. */
export function reliveAtArrival(sceneRole: SceneRole) {
  relive(sceneRole, findRoom(sceneRole, sceneRole.scene.arrivalFor(sceneRole)))
}

/** Revives a role. Outside of battles it cannot be attacked for a moment. */
export function relive(sceneRole: SceneRole, { x, y }: Readonly<Point>) {
  // Players have paid for their inspiration.
  for (const [id, { end }] of sceneRole.temporaryBuffs) if (id !== BUFF.inspiration) end()
  sceneRole.heal()
  sceneRole.standAt({ x, y })
  sceneRole.send(ReliveAnswer, revivedState(sceneRole))
  if (!sceneRole.sides) addBuff(sceneRole, BUFF.steel, PROTECTION_TIME)
}
const revivedState = ({ id: roleId, x, y, hp, stateFlags }: SceneRole) => ({ roleId, x, y, hp, stateFlags })
