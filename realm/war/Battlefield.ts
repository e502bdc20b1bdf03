import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { Scene } from '../scene/Scene'
import { SceneRole } from '../scene/SceneRole'

/** The places of two who face each other: the first two at which the map has room for fights. */
export const facing = ({ templates }: Realm, mapId: number): readonly Readonly<Point>[] =>
  templates.mapTemplateList.getMapTemplate(mapId)?.afkPath.slice(0, 2) ?? []

interface Battle {
  /** Where each side gathers; without any, all come to the same place. */
  camps?: readonly Readonly<Point>[]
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
  override arrivalFor(one: SceneRole) {
    return this.battle.camps?.[one.warState - 1] ?? super.arrivalFor(one)
  }
  override onFall({ role }: SceneRole, killer: Fighter) {
    if (killer instanceof SceneRole) this.battle.onKill?.(killer.role, role)
  }
  override onGather({ role }: SceneRole) {
    this.battle.onGather?.(role)
  }
}
