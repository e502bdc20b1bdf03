import { nearestTo } from '../scene/nearestTo'
import { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'

/** Milliseconds before it moves, because the last digit of the countdown is still visible. */
const START_DELAY = 2000
/** Milliseconds. A running client sends something at least every ten seconds. */
const LONGEST_SILENCE = 20_000

/**
 * A monster of a dungeon. It attacks the nearest role at any distance. It leaves a player alone whose page stands still
 * in the background, because the others would not find it there.
 */
export class Hunter extends SceneMonster {
  private readonly startsAt = this.scene.realm.now() + START_DELAY

  override act(now: number) {
    if (now >= this.startsAt) super.act(now)
  }
  protected override chooseTarget() {
    const { roles, realm } = this.scene
    const isAlive = ({ isDead }: SceneRole) => !isDead
    const isAwake = ({ player }: SceneRole) => !player || realm.now() < player.activeAt + LONGEST_SILENCE
    return nearestTo(this, roles, (role) => isAlive(role) && isAwake(role)) ?? nearestTo(this, roles, isAlive)
  }
}
