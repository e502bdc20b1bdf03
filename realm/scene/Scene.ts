import type { MessageClass } from '../../src/core/message'
import { writeFrame } from '../../src/core/net/frames'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import { arrivalOn } from './arrivalOn'
import { Crowd, isInSight, regionOf } from './Crowd'
import type { Fighter } from './Fighter'
import { groundOf } from './Ground'
import { roleKind } from './roleKind'
import { collectKind } from './SceneCollect'
import { dropKind } from './SceneDrop'
import { monsterKind } from './SceneMonster'
import type { SceneRole } from './SceneRole'

/**
 * A map with all that stands on it. Everybody is on the same one, but for those in a dungeon or a battle, who have one to
 * themselves: `travel(role, new Scene(realm, copy.mapId))`.
 */
export class Scene {
  readonly ground
  /** Roles that players play here. */
  private readonly watchers = new Set<SceneRole>()
  readonly roles = new Crowd(this.watchers, roleKind)
  readonly monsters = new Crowd(this.watchers, monsterKind)
  readonly drops = new Crowd(this.watchers, dropKind)
  readonly collects = new Crowd(this.watchers, collectKind)
  /** The client itself forgets them when its role leaves them behind. */
  private readonly things = [this.monsters, this.drops, this.collects]

  constructor(
    readonly realm: Realm,
    readonly mapId: number,
  ) {
    this.ground = groundOf(realm, mapId)
  }

  /** Where a role comes to, from elsewhere or from death. */
  arrivalFor(_role: SceneRole): Readonly<Point> {
    return arrivalOn(this.mapId)
  }
  /** A role has been killed. */
  onFall(_role: SceneRole, _killer: Fighter) {}
  /** A role has gathered something. */
  onGather(_role: SceneRole) {}

  /** To everybody who has the place in sight; to all but one, when that one knows it already. */
  tell<W>(place: Readonly<Point>, message: MessageClass<unknown, W>, values: NoInfer<W>, except?: SceneRole) {
    let frame: Uint8Array | undefined
    for (const watcher of this.watchers) {
      if (watcher === except || !isInSight(watcher, place)) continue
      frame ??= writeFrame(message, values)
      watcher.player?.sendFrame(frame)
    }
  }

  /** Others see the role from now on, and its player sees them. */
  enter(role: SceneRole) {
    // It may have been on its way somewhere else.
    role.stand()
    this.roles.add(role)
    if (!role.player) return
    this.watchers.add(role)
    // The own role has to come first.
    roleKind.show(role.player, [role])
    this.roles.look(role)
    for (const crowd of this.things) crowd.look(role)
  }
  leave(role: SceneRole) {
    if (role.isThere && role.isFighting) role.fled = { from: this, at: this.realm.now() }
    this.watchers.delete(role)
    this.roles.remove(role)
    for (const monster of this.monsters) monster.forgive(role)
  }
  /** The role has come to another place of the map. */
  move(role: SceneRole, to: Readonly<Point>) {
    const before = { x: role.x, y: role.y }
    this.roles.move(role, to)
    if (regionOf(before) === regionOf(role)) return
    this.roles.look(role, before)
    this.roles.forget(role, before)
    for (const crowd of this.things) crowd.look(role, before)
  }

  /** What happens by itself, where somebody sees it. */
  live() {
    const now = this.realm.now()
    for (const role of this.roles.seen()) role.rest(now)
    for (const monster of this.monsters.seen()) monster.act(now)
    for (const role of [...this.roles]) role.pilot?.act(now)
  }
}
