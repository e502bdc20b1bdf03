import { BAGTYPE } from '../../src/data/bag/BagType'
import { LookAnswer, LookOfflineAnswer, LookRequest } from '../../src/net/look/lookMessages'
import { bagOf } from '../bag/bagOf'
import { gemsOf } from '../forge/gems'
import { xiLianCategoriesOf } from '../forge/xiLian'
import { isPresent } from '../neighbours/neighbours'
import type { Realm } from '../Realm'

/** Shows players the equipment of another player. */
export function look(realm: Realm) {
  realm.on(LookRequest, (player, { roleId, showItemId }) => {
    const role = realm.roles.get(roleId)
    if (!role || !isPresent(role)) return player.send(LookOfflineAnswer, {})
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
