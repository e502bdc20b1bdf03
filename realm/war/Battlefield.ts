import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { Scene } from '../scene/Scene'
import { SceneRole } from '../scene/SceneRole'

/** Returns the places of two opponents: the first two auto-fight places of the map. */
export const duelPlaces = ({ templates }: Realm, mapId: number): readonly Readonly<Point>[] =>
  templates.mapTemplateList.getMapTemplate(mapId)?.afkPath.slice(0, 2) ?? []

interface Battle {
  /** Where each side starts. Without camps, all start at the same place. */
  camps?: readonly Readonly<Point>[]
  /** Nobody can attack before this time. In milliseconds. */
  beginsAt?: number
  /** Milliseconds for which nobody can attack after a role has arrived. */
  countdown?: number
  onKill?(winner: Role, loser: Role): void
  onGather?(role: Role): void
}

/** A map on which roles fight each other. */
export class Battlefield extends Scene {
  private readonly arrived = new Set<SceneRole>()

  constructor(
    realm: Realm,
    mapId: number,
    private readonly battle: Battle,
  ) {
    super(realm, mapId)
  }
  override arrivalFor(sceneRole: SceneRole) {
    return this.battle.camps?.[sceneRole.warState - 1] ?? super.arrivalFor(sceneRole)
  }
  override enter(sceneRole: SceneRole) {
    super.enter(sceneRole)
    const { beginsAt = 0, countdown } = this.battle
    sceneRole.readyAt = Math.max(sceneRole.readyAt, beginsAt)
    if (!countdown) return
    // Only the first arrival stops the others, too. Otherwise a player could escape all attacks by reconnecting.
    const waiting = this.arrived.has(sceneRole) ? [sceneRole] : this.roles
    this.arrived.add(sceneRole)
    for (const role of waiting) role.readyAt = Math.max(role.readyAt, this.realm.now() + countdown)
  }
  override onDeath({ role }: SceneRole, killer: Fighter) {
    if (killer instanceof SceneRole) this.battle.onKill?.(killer.role, role)
  }
  override onGather({ role }: SceneRole) {
    this.battle.onGather?.(role)
  }
}
