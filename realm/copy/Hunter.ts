import { nearestTo } from '../scene/nearestTo'
import { SceneMonster } from '../scene/SceneMonster'

/** Milliseconds that it takes to find its feet. The last digit of the count-down still shows meanwhile. */
const CAUTION = 2000

/** A monster of a dungeon. It goes after whoever is nearest, wherever that may be. */
export class Hunter extends SceneMonster {
  private readonly wakesAt = this.scene.realm.now() + CAUTION

  override act(now: number) {
    if (now >= this.wakesAt) super.act(now)
  }
  protected override chooseTarget() {
    return nearestTo(this, this.scene.roles, ({ isDead }) => !isDead)
  }
}
