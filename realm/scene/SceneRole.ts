import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import { RolesEnterAnswer, RolesLeaveAnswer } from '../../src/net/scene/roleMessages'
import type { WalkRecord } from '../../src/net/wire/sceneRecords'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'
import { placeOf } from '../team/placeOf'
import { titlesOf } from '../title/titles'
import type { Kind } from './Crowd'
import { openScene } from './openScene'
import type { Scene } from './Scene'
import { Stride } from './Stride'

/** Pixels a frame. */
const WALKING = 5
const nowhere: Pick<WalkRecord, 'walkedIndex' | 'points'> = { walkedIndex: -1, points: [] }

/** A role as others see it on the map. */
export class SceneRole {
  private ownScene: Scene | undefined
  /** Who plays it there. */
  player: Player | undefined
  walk = nowhere
  readonly warStates: number[] = [WARSTATETYPE.PEACE]
  readonly buffStates: number[] = []
  pkValue = 0
  stateFlags = 0

  readonly stride: Stride

  constructor(readonly role: Role) {
    this.stride = new Stride(role.realm.now)
  }

  get x() {
    return placeOf(this.role).x
  }
  set x(value) {
    placeOf(this.role).x = value
  }
  get y() {
    return placeOf(this.role).y
  }
  set y(value) {
    placeOf(this.role).y = value
  }
  /** Where it stands, or will stand as soon as its player's client knows the ground. */
  get scene() {
    this.ownScene ??= openScene(this.role.realm, placeOf(this.role).mapId)
    return this.ownScene
  }
  set scene(scene) {
    this.ownScene = scene
  }
  get isThere() {
    return this.scene.roles.has(this)
  }

  get maxHp() {
    return this.role.attributes[1] ?? 0
  }
  get hp() {
    return this.maxHp
  }
  get speed() {
    return WALKING
  }

  /** On its scene. */
  standAt(place: Readonly<Point>) {
    this.walk = nowhere
    this.scene.move(this, place)
  }
}

export const sceneRoleOf = keepForRoles((role) => new SceneRole(role))

export const roleKind: Kind<SceneRole> = {
  show: (player, roles) => player.send(RolesEnterAnswer, { roles: roles.map(describe) }),
  hide: (player, roles) =>
    player.send(RolesLeaveAnswer, {
      mapId: placeOf(player.role).mapId,
      roleIds: roles.map(({ role }) => role.roleId),
    }),
}

function describe(one: SceneRole) {
  const { role, x, y, warStates, pkValue, maxHp, hp, speed, stateFlags, buffStates, walk } = one
  return {
    roleId: role.roleId,
    warStates,
    pkValue,
    isOffLine: false,
    maxHp,
    hp,
    role,
    speed,
    x,
    y,
    spouseId: 0,
    marryType: 0,
    unused: undefined,
    titleId: titlesOf(role).wornId,
    stateFlags,
    buffStates,
    walk,
  }
}
