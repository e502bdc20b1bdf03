import type { MessageClass } from '../../src/core/message'
import { writeFrame } from '../../src/core/net/frames'
import { MS } from '../../src/core/utils/times'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import { arrivalOn } from './arrivalOn'
import { Crowd } from './Crowd'
import type { Fighter } from './Fighter'
import { groundOf } from './Ground'
import { Regions } from './Regions'
import { roleEncoder } from './roleEncoder'
import { collectEncoder } from './SceneCollect'
import { dropEncoder } from './SceneDrop'
import { monsterEncoder } from './SceneMonster'
import type { SceneRole } from './SceneRole'

/**
 * Milliseconds until a role can attack when it comes back to a fight. Otherwise it could vanish after each blow, and
 * nobody could fight back.
 */
const REENTRY_PAUSE = 5 * MS.second
/** Milliseconds of absence after which a role can attack at once, because everybody has recovered. */
const REENTRY_TIME = MS.minute

/**
 * A map with everything on it. All players share the open maps; dungeons and battles have scenes of their own:
 * `travel(role, new Scene(realm, copy.mapId))`.
 */
export class Scene {
  readonly ground
  /** Roles on this map that are controlled by players. */
  private readonly watchers = new Regions<SceneRole>()
  readonly roles = new Crowd(this.watchers, roleEncoder)
  readonly monsters = new Crowd(this.watchers, monsterEncoder)
  readonly drops = new Crowd(this.watchers, dropEncoder)
  readonly collects = new Crowd(this.watchers, collectEncoder)
  /** When roles have left this map during a fight, in milliseconds. */
  private readonly escapes = new WeakMap<SceneRole, number>()
  /** The client removes these by itself when its role moves away from them. */
  private readonly things = [this.monsters, this.drops, this.collects]

  constructor(
    readonly realm: Realm,
    readonly mapId: number,
  ) {
    this.ground = groundOf(realm, mapId)
  }

  /** Returns where a role appears when it arrives or returns from death. */
  arrivalFor(_role: SceneRole): Readonly<Point> {
    return arrivalOn(this.mapId)
  }
  /** Called when a role was killed. */
  onDeath(_role: SceneRole, _killer: Fighter) {}
  /** Called when a role has gathered something. */
  onGather(_role: SceneRole) {}

  /** Sends a message to all players who can see the place, except to one that already knows. */
  send<W>(place: Readonly<Point>, message: MessageClass<unknown, W>, values: NoInfer<W>, except?: SceneRole) {
    const watchers = this.watchers.near(place)
    if (!watchers.length) return
    const frame = writeFrame(message, values)
    for (const watcher of watchers) if (watcher !== except) watcher.player?.sendFrame(frame)
  }

  /** Shows the role to others, and the map to its player. */
  enter(role: SceneRole) {
    // It may still have a walk from the previous map.
    role.stand()
    const now = this.realm.now()
    const escapedAt = this.escapes.get(role) ?? Number.NEGATIVE_INFINITY
    role.readyAt = now < escapedAt + REENTRY_TIME ? now + REENTRY_PAUSE : 0
    this.roles.add(role)
    if (!role.player) return
    this.watchers.put(role)
    this.showTo(role)
  }
  /** Shows the role's player everything that is visible. */
  showTo(role: SceneRole) {
    // The client needs its own role first.
    this.roles.show([role], [role])
    this.roles.look(role)
    for (const crowd of this.things) crowd.look(role)
  }
  leave(role: SceneRole) {
    const now = this.realm.now()
    if (role.isThere && (role.isFighting || now < role.readyAt)) this.escapes.set(role, now)
    this.watchers.delete(role)
    this.roles.remove(role)
    for (const monster of this.monsters) monster.dropTarget(role)
  }
  /** Moves the role on this map. */
  move(role: SceneRole, to: Readonly<Point>) {
    const before = { x: role.x, y: role.y }
    this.roles.move(role, to)
    if (!this.watchers.has(role) || !this.watchers.put(role)) return
    this.roles.look(role, before)
    this.roles.forget(role, before)
    for (const crowd of this.things) crowd.look(role, before)
    // A monster may follow the role. The client would see it come closer, but here it stops as soon as nobody sees it.
    this.monsters.forget(role, before)
  }

  /** Lets fighters near players recover and act. */
  live() {
    const now = this.realm.now()
    for (const role of this.roles.seen()) role.rest(now)
    for (const monster of this.monsters.seen()) monster.act(now)
    for (const role of [...this.roles]) role.pilot?.act(now)
  }
}
