import type { MessageClass } from '../../src/core/message'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { KillerNameAnswer } from '../../src/net/player/playerMessages'
import { RoleStyleAnswer } from '../../src/net/scene/roleMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'
import { onBuffs, tellBuffs } from '../player/buffs'
import { onLifeChange, RoleAttribute, type ShareId, shareOf } from '../player/growth'
import { keepForRoles, type Role } from '../Role'
import { camps } from './camps'
import { Fighter } from './Fighter'
import { tellKill } from './onKill'
import { openScene } from './openScene'
import { placeOf } from './placeOf'
import type { Scene } from './Scene'
import { Stride } from './Stride'

// Pixels a frame
const WALKING = 5
const RIDING = 7.5
/** Whoever hits a role takes at least this share of its life. */
const LEAST_LOSS = 0.005

/** A role as others see it on the map. */
export class SceneRole extends Fighter {
  readonly type = COMMONSTATICTYPE.soType_role
  /** Who plays it there. */
  player: Player | undefined
  /** As the client told it, with the last point that was passed. */
  walk = { walkedIndex: -1, points: [] as Point[] }
  /** In a battle; otherwise the player chooses. */
  sides: readonly number[] | undefined
  /** Moves it when nobody plays it. */
  pilot: { act(now: number): void } | undefined
  /** The share by which it is faster than usual. */
  haste = 0
  /** The share of its strength that it uses. */
  effort = 1
  /** The second at which its last kill is forgiven. */
  blamedUntil = 0
  /** The map that it last left in the middle of a fight, and when, in milliseconds. */
  fled: { from: Scene; at: number } | undefined
  /** Players that it has killed in a row. */
  streak = 0
  readonly stride: Stride
  private ownScene: Scene | undefined

  constructor(readonly role: Role) {
    super()
    this.stride = new Stride(role.realm.now)
  }

  get id() {
    return this.role.roleId
  }
  get name() {
    return this.role.roleName
  }
  get level() {
    return this.role.level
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
  /** One for each hour that is left, as its player reads. */
  get pkValue() {
    return Math.ceil(Math.max(0, this.blamedUntil - this.role.realm.seconds) / SECONDS.hour)
  }

  get warStates() {
    return this.sides ?? camps(this.role)
  }
  get maxHp() {
    return Math.ceil(this.power(RoleAttribute.life))
  }
  power(attribute: number) {
    return (this.role.attributes[attribute] ?? 0) * this.effort
  }
  override share(id: ShareId) {
    return shareOf(this.role, id)
  }
  get leastLoss() {
    return Math.ceil(this.maxHp * LEAST_LOSS)
  }
  get speed() {
    const usual = this.role.styles.get(COMMONSTATICTYPE.style_RideState) ? RIDING : WALKING
    return usual * (1 + this.haste)
  }

  /** Its walk is over. */
  stand() {
    this.walk = { walkedIndex: -1, points: [] }
  }
  /** Somewhere else on its map. */
  standAt(place: Readonly<Point>) {
    this.stand()
    this.scene.move(this, place)
  }

  override lose(amount: number, by: Fighter) {
    super.lose(amount, by)
    // The client asks what to do as soon as it knows of the death.
    if (this.isDead) this.player?.send(KillerNameAnswer, by)
  }
  /** Also when its player's client is still loading the map. */
  override tell<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    if (this.isThere) super.tell(message, values)
    else this.role.player?.send(message, values)
  }
  tellStyle() {
    const { id, warStates, role, speed } = this
    this.tell(RoleStyleAnswer, { roleId: id, warStates: [...warStates], styles: role.styles, speed })
  }
  override tellBuffs() {
    tellBuffs(this.role)
  }
  override suffer(by: Fighter) {
    if (!this.isDead) return
    if (by instanceof SceneRole) tellKill(by, this)
    this.scene.onFall(this, by)
  }
  override throwTo(place: Readonly<Point>) {
    this.standAt(place)
  }
}

export const sceneRoleOf = keepForRoles((role) => new SceneRole(role))
onLifeChange((role) => sceneRoleOf(role).tellHp())
onBuffs((role) =>
  [...sceneRoleOf(role).borne].map(([id, { endsAt }]) => ({ id, endTime: Math.ceil(endsAt / MS.second), level: 1 })),
)
