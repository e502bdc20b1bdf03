import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import { BottomHintAnswer } from '../../src/net/scene/fightMessages'
import { DropOwnerAnswer, PickUpRequest } from '../../src/net/scene/thingMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { bagOf } from '../bag/bagOf'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { SceneDrop } from './SceneDrop'
import { type SceneRole, sceneRoleOf } from './SceneRole'

/** Pixels round the place where it falls. */
const SCATTER = 80
// Milliseconds: until others may have it, and until it is gone
const CLAIM = 10_000
const ROT = 20_000

/** Lets things fall that belong to a role and its team for a while. */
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
    const { x, y } = ground.leads(place, spot) ? spot : place
    const thing = new SceneDrop(templateId, count, role.roleId, Math.max(0, role.teamId), x, y)
    drops.add(thing)
    realm.after(CLAIM, () => {
      if (!drops.has(thing)) return
      thing.ownerId = thing.teamId = 0
      scene.tell(thing, DropOwnerAnswer, { dropId: thing.dropId, ownerId: 0 })
    })
    realm.after(ROT, () => drops.remove(thing))
  }
}

/** Players take what lies near them and may be theirs. */
export function pickingUp(realm: Realm) {
  realm.on(PickUpRequest, (player, { dropId }) => {
    const one = sceneRoleOf(player.role)
    const { drops } = one.scene
    const thing = drops.near(one).find((other) => other.dropId === dropId)
    if (!one.isThere || one.isDead || !thing || !isFor(one, thing)) return
    if (!bagOf(one.role).hasRoomFor([thing])) return player.send(BottomHintAnswer, { textId: 0, text: '背包已满' })
    drops.remove(thing)
    reward(player, [thing], ITEMGETTYPE.ItemGetOnScene)
  })
}

const isFor = ({ id, role }: SceneRole, { ownerId, teamId }: SceneDrop) =>
  ownerId === 0 || ownerId === id || (teamId > 0 && teamId === role.teamId)
