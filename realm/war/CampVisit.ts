import { timeLeft } from '../activity/hours'
import { Visit } from '../copy/Visit'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'

/** Players wait in a camp between their fights on the battlefield. */
export abstract class CampVisit extends Visit {
  protected override readonly wholeTime = timeLeft(this.realm, this.copy.id)
  protected abstract readonly campId: number

  override get scene() {
    return openScene(this.realm, this.campId)
  }
  /** Let running fights finish first. */
  protected override end() {
    if (this.players.every((role) => sceneRoleOf(role).scene === this.scene)) super.end()
  }
  /** Brings a role back to the camp after a fight. */
  comeBack(role: Role) {
    if (neighbourOf(role)) return this.leave(role)
    const sceneRole = sceneRoleOf(role)
    sceneRole.sides = [1]
    sceneRole.heal()
    travel(role, this.scene)
  }
}
