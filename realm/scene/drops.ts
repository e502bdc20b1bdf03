import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { BottomHintAnswer } from '../../src/net/scene/fightMessages'
import { DropOwnerAnswer, PickUpRequest } from '../../src/net/scene/thingMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'
import { hasRoomFor, reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { SceneDrop } from './SceneDrop'
import { type SceneRole, sceneRoleOf } from './SceneRole'

/** Pixels. The greatest distance from the place where it falls. */
const SCATTER = 80
/** Pixels. Roles that pass this close pick it up. Positions arrive every 40 pixels. */
const PICK_UP_DISTANCE = 50
/** Milliseconds until others may take a drop. */
const OWNER_TIME = 10 * MS.second
/** Milliseconds until a drop disappears. */
const LIFETIME = 2 * MS.minute
/** Milliseconds between two reminders that the bag is full. */
const REMINDER_INTERVAL = MS.minute
const remindedOf = keepForRoles(() => ({ at: Number.NEGATIVE_INFINITY }))

/** Drops items on the ground. For a while, only the owner and the team may take them. */
export function drop(
  owner: SceneRole,
  place: Readonly<Point>,
  things: readonly { templateId: number; count: number }[],
) {
  const { scene, role } = owner
  const { realm, ground, drops } = scene
  for (const { templateId, count } of things) {
    const aside = () => Math.round((realm.random() * 2 - 1) * SCATTER)
    const spot = { x: place.x + aside(), y: place.y + aside() }
    const { x, y } = ground.isWalkable(place, spot) ? spot : place
    const thing = new SceneDrop(templateId, count, role.roleId, Math.max(0, role.teamId), x, y)
    drops.add(thing)
    realm.after(OWNER_TIME, () => {
      if (!drops.has(thing)) return
      thing.ownerId = thing.teamId = 0
      scene.send(thing, DropOwnerAnswer, { dropId: thing.dropId, ownerId: 0 })
    })
    realm.after(LIFETIME, () => drops.remove(thing))
  }
}

/** Lets players pick up items near them. */
export function pickingUp(realm: Realm) {
  realm.on(PickUpRequest, (player, { dropId }) => {
    const sceneRole = sceneRoleOf(player.role)
    const { drops } = sceneRole.scene
    const thing = drops.near(sceneRole).find((other) => other.dropId === dropId)
    if (!sceneRole.isThere || sceneRole.isDead || !thing || !mayTake(sceneRole, thing)) return
    if (!take(player, sceneRole, thing)) sendFull(player)
  })
}
/** Call this when the role has moved. */
export function pickUpUnderfoot(player: Player, sceneRole: SceneRole) {
  for (const thing of sceneRole.scene.drops.near(sceneRole)) {
    if (
      getPointDistance(sceneRole, thing) > PICK_UP_DISTANCE ||
      !mayTake(sceneRole, thing) ||
      take(player, sceneRole, thing)
    )
      continue
    const reminded = remindedOf(sceneRole.role)
    const now = sceneRole.scene.realm.now()
    if (now - reminded.at < REMINDER_INTERVAL) continue
    reminded.at = now
    sendFull(player)
  }
}
/** Picks up the role's items on the whole map. Those that do not fit into the bag arrive by mail. */
export function takeAll(player: Player, sceneRole: SceneRole) {
  const { drops } = sceneRole.scene
  const things = [...drops].filter((thing) => mayTake(sceneRole, thing))
  for (const thing of things) drops.remove(thing)
  reward(player, things, ITEMGETTYPE.ItemGetOnScene)
}
/** Returns false if the bag is full. */
function take(player: Player, { role, scene }: SceneRole, thing: SceneDrop) {
  if (!hasRoomFor(role, [thing])) return false
  scene.drops.remove(thing)
  reward(player, [thing], ITEMGETTYPE.ItemGetOnScene)
  return true
}

const sendFull = (player: Player) => player.send(BottomHintAnswer, { textId: 0, text: '背包已满' })

const mayTake = ({ id, role }: SceneRole, { ownerId, teamId }: SceneDrop) =>
  ownerId === 0 || ownerId === id || (teamId > 0 && teamId === role.teamId)
