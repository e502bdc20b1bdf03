import { getPointDistance } from '../../src/core/utils/points'
import { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'

/** A monster of a dungeon. It goes after whoever is nearest, wherever that may be. */
export class Hunter extends SceneMonster {
  protected override chooseTarget() {
    let nearest: SceneRole | undefined
    for (const role of this.scene.roles) {
      const isNearer = !nearest || getPointDistance(role, this) < getPointDistance(nearest, this)
      if (isNearer && !role.isDead) nearest = role
    }
    return nearest
  }
}
