import type { MessageClass } from '../../src/core/message'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { KillerNameAnswer } from '../../src/net/player/playerMessages'
import { RoleStyleAnswer } from '../../src/net/scene/roleMessages'
import { RideAnswer } from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'
import { onBuffs, sendBuffs } from '../player/buffs'
import { onLifeChange, RoleAttribute, type ShareId, shareOf } from '../player/growth'
import { keepForRoles, type Role } from '../Role'
import { camps } from './camps'
import { Fighter } from './Fighter'
import { announceKill } from './onKill'
import { openScene } from './openScene'
import { placeOf } from './placeOf'
import type { Scene } from './Scene'
import { SpeedCheck } from './SpeedCheck'
import { TimedWalk } from './TimedWalk'

// Pixels per frame
const WALKING = 5
const RIDING = 7.5
/** Each hit costs a role at least this share of its life. */
const MIN_DAMAGE_SHARE = 0.005

/** A role as other players see it on the map. */
export class SceneRole extends Fighter {
  readonly type = COMMONSTATICTYPE.soType_role
  /** The player who controls it on the map. */
  player: Player | undefined
  /** The walk that the client has sent, and the last point that the role has passed. */
  walk = { walkedIndex: -1, points: [] as Point[] }
  /** How others see it walk. A single point means that they see it stand. */
  shownWalk = new TimedWalk([], WALKING, 0)
  /** The role's sides in a battle. Elsewhere the player chooses them. */
  sides: readonly number[] | undefined
  /** Controls the role if it has no player. */
  pilot: { act(now: number): void } | undefined
  /** Extra speed: 0.5 = 50 % faster. */
  haste = 0
  /** The share of its attributes that it uses. */
  attributeShare = 1
  /** In seconds: when its last kill is forgiven. */
  blamedUntil = 0
  /** In milliseconds: when it can attack, after it came back to a fight that it had left. */
  readyAt = 0
  /** Players killed in a row. */
  streak = 0
  readonly speedCheck: SpeedCheck
  private ownScene: Scene | undefined
  private readonly place

  constructor(readonly role: Role) {
    super()
    this.speedCheck = new SpeedCheck(role.realm.now)
    this.place = placeOf(role)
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
    return this.place.x
  }
  set x(value) {
    this.place.x = value
  }
  get y() {
    return this.place.y
  }
  set y(value) {
    this.place.y = value
  }
  /** The map on which it is, or will be as soon as the client has loaded it. */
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
  /** The remaining hours of its bad reputation, rounded up. */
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
    return (this.role.attributes[attribute] ?? 0) * this.attributeShare
  }
  override share(id: ShareId) {
    return shareOf(this.role, id)
  }
  get minDamage() {
    return Math.ceil(this.maxHp * MIN_DAMAGE_SHARE)
  }
  get isRiding() {
    return !!this.role.styles.get(COMMONSTATICTYPE.style_RideState)
  }
  get speed() {
    return (this.isRiding ? RIDING : WALKING) * (1 + this.haste)
  }

  /** Mounts or dismounts. */
  ride(isRiding: boolean) {
    this.role.styles.set(COMMONSTATICTYPE.style_RideState, Number(isRiding))
    this.send(RideAnswer, { roleId: this.id, isRiding, speed: this.speed })
  }
  /** Ends its walk. */
  stand({ x, y }: Readonly<Point> = this) {
    this.walk = { walkedIndex: -1, points: [] }
    this.shownWalk = new TimedWalk([{ x, y }], WALKING, 0)
  }
  /** Moves it to another place on the same map. */
  standAt(place: Readonly<Point>) {
    this.stand(place)
    this.scene.move(this, place)
  }

  override lose(amount: number, by: Fighter) {
    super.lose(amount, by)
    // Send the killer first, because the client shows the revival window as soon as it knows of the death.
    if (this.isDead) this.player?.send(KillerNameAnswer, by)
  }
  /** Also reaches the player while the client is still loading the map. */
  override send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    if (this.isThere) super.send(message, values)
    else this.role.player?.send(message, values)
  }
  sendStyle() {
    const { id, warStates, role, speed } = this
    this.send(RoleStyleAnswer, { roleId: id, warStates: [...warStates], styles: role.styles, speed })
  }
  override sendBuffs() {
    sendBuffs(this.role)
  }
  override afterHit(by: Fighter) {
    if (!this.isDead) return
    if (by instanceof SceneRole) announceKill(by, this)
    this.scene.onDeath(this, by)
  }
  override pushTo(place: Readonly<Point>) {
    this.standAt(place)
  }
}

export const sceneRoleOf = keepForRoles((role) => new SceneRole(role))
onLifeChange((role) => sceneRoleOf(role).sendHp())
onBuffs((role) =>
  [...sceneRoleOf(role).temporaryBuffs].map(([id, { endsAt }]) => ({
    id,
    endTime: Math.ceil(endsAt / MS.second),
    level: 1,
  })),
)
