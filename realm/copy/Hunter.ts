import { nearestTo } from '../scene/nearestTo'
import { SceneMonster } from '../scene/SceneMonster'

/** Milliseconds before it moves, because the last digit of the countdown is still visible. */
const START_DELAY = 2000

/** A monster of a dungeon. It attacks the nearest role at any distance. */
export class Hunter extends SceneMonster {
  private readonly startsAt = this.scene.realm.now() + START_DELAY

  override act(now: number) {
    if (now >= this.startsAt) super.act(now)
  }
  protected override chooseTarget() {
    return nearestTo(this, this.scene.roles, ({ isDead }) => !isDead)
  }
}
