import { nearestTo } from '../scene/nearestTo'
import { SceneMonster } from '../scene/SceneMonster'

/** A monster of a dungeon. It goes after whoever is nearest, wherever that may be. */
export class Hunter extends SceneMonster {
  protected override chooseTarget() {
    return nearestTo(this, this.scene.roles, ({ isDead }) => !isDead)
  }
}
