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
  /** Milliseconds for which a role cannot attack after its arrival. */
  countdown?: number
  onKill?(winner: Role, loser: Role): void
  onGather?(role: Role): void
}

/** A map on which roles fight each other. */
export class Battlefield extends Scene {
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
    sceneRole.readyAt = Math.max(sceneRole.readyAt, this.realm.now() + (this.battle.countdown ?? 0))
  }
  override onDeath({ role }: SceneRole, killer: Fighter) {
    if (killer instanceof SceneRole) this.battle.onKill?.(killer.role, role)
  }
  override onGather({ role }: SceneRole) {
    this.battle.onGather?.(role)
  }
}
