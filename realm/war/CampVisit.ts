import { timeLeft } from '../activity/hours'
import { Visit } from '../copy/Visit'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'

/** A player in the camp beside a battlefield, from where it goes into one fight after the other. */
export abstract class CampVisit extends Visit {
  protected override readonly wholeTime = timeLeft(this.realm, this.copy.id)
  protected abstract readonly campId: number

  override get scene() {
    return openScene(this.realm, this.campId)
  }
  /** Whoever still fights is let finish. */
  protected override runOut() {
    if (this.players.every((role) => sceneRoleOf(role).scene === this.scene)) super.runOut()
  }
  /** From the field. */
  comeBack(role: Role) {
    if (neighbourOf(role)) return this.leave(role)
    const one = sceneRoleOf(role)
    one.sides = [1]
    one.heal()
    travel(role, this.scene)
  }
}
