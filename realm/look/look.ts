import { BAGTYPE } from '../../src/data/bag/BagType'
import { LookAnswer, LookOfflineAnswer, LookRequest } from '../../src/net/look/lookMessages'
import { bagOf } from '../bag/bagOf'
import { gemsOf } from '../forge/gems'
import { xiLianCategoriesOf } from '../forge/xiLian'
import type { Realm } from '../Realm'

/** Shows a player to another. */
export function look(realm: Realm) {
  realm.on(LookRequest, (player, { roleId, showItemId }) => {
    const role = realm.roles.get(roleId)
    const isThere = [...realm.players].some((other) => other.isInGame && other.role === role)
    if (!role || !isThere) return player.send(LookOfflineAnswer, {})
    player.send(LookAnswer, {
      showItemId,
      roleId,
      role,
      equips: bagOf(role).in(BAGTYPE.worn),
      gemLevels: gemsOf(role),
      xiLianCategories: xiLianCategoriesOf(role),
    })
  })
}
