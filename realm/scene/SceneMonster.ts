import { writeFrame } from '../../src/core/net/frames'
import { getPointDistance } from '../../src/core/utils/points'
import type { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { MonsterLeaveAnswer, MonsterMoveAnswer, MonstersEnterAnswer } from '../../src/net/scene/monsterMessages'
import { JumpAnswer } from '../../src/net/scene/walkMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { RoleAttribute } from '../player/growth'
import { areTeammates } from '../team/areTeammates'
import type { Encoder } from './Crowd'
import { Fighter } from './Fighter'
import { nextId } from './ids'
import { placeNear } from './placeNear'
import type { Scene } from './Scene'
import type { SceneRole } from './SceneRole'
import { strike } from './strike'
import { Walker } from './Walker'

// Pixels per frame
const STROLLING = 1.5
const CHASING = 4
// Pixels
const REACH = 100
/** Pixels from home. It does not follow anyone farther. */
const LEASH = 700
/** Pixels from home within which it strolls. */
const STROLL_DISTANCE = 120
/** Pixels. Bosses leap at targets that are farther away. */
const LEAP_DISTANCE = 250
/** The jump animation in the client. */
const HIGH_JUMP = 1
/** Milliseconds after which a monster forgets an attacker. Bosses forget only roles that leave the map. */
const FORGET_TIME = 6000
/** Milliseconds between two blows. */
const ATTACK_INTERVAL = 2000
/** Milliseconds between two leaps. */
const LEAP_INTERVAL = 8000
/** Milliseconds. The shortest pause between two strolls. */
const SHORT_PAUSE = 4000
/** Milliseconds. The longest pause between two strolls. */
const LONG_PAUSE = 12_000

/** The fields of the monster table by attribute. */
const fields = {
  [RoleAttribute.attack]: 'attack_physics',
  [RoleAttribute.life]: 'max_hp',
  [RoleAttribute.hit]: 'hit_rate',
  [RoleAttribute.defence]: 'defanse_phyiscs',
  [RoleAttribute.dodge]: 'dodge',
  [RoleAttribute.critical]: 'critical',
  [RoleAttribute.tough]: 'tough',
} as Partial<
  Record<number, 'attack_physics' | 'max_hp' | 'hit_rate' | 'defanse_phyiscs' | 'dodge' | 'critical' | 'tough'>
>

interface MonsterOptions {
  /** Its side in a battle. */
  sides?: readonly number[]
  /** The factor for its attributes. */
  strength?: number
  /** Where it jumps from when it appears. */
  jumpStart?: Readonly<Point> | undefined
  /** Whether the role may attack it. By default, any role may. */
  mayFight?: (role: SceneRole) => boolean
  /** Called when it was killed. It is already removed from the map. */
  onDeath?: (winner: SceneRole) => void
}

/**
 * A monster on a map. It strolls around its home, and follows and attacks roles that hurt it, but only while a player
 * is near.
 *
 *     scene.monsters.add(new SceneMonster(scene, template, place, { onDeath: (winner) => drop(winner, place, things) }))
 */
export class SceneMonster extends Fighter {
  readonly type = COMMONSTATICTYPE.soType_monster
  readonly id = nextId()
  x: number
  y: number
  speed = STROLLING
  jumpStart: Readonly<Point> | undefined
  private readonly walker = new Walker(
    this,
    (place) => this.scene.monsters.move(this, place),
    () => this.sendMove(),
  )
  /** The role that it is fighting. */
  target: SceneRole | undefined
  private hurtAt = 0
  private strollAt = 0
  private nextAttackAt = 0
  private leapAt = 0

  constructor(
    readonly scene: Scene,
    readonly template: MonsterTemplateInfo,
    readonly home: Readonly<Point>,
    readonly options: MonsterOptions = {},
  ) {
    super()
    this.x = home.x
    this.y = home.y
    this.jumpStart = options.jumpStart
    this.warStates = options.sides ?? []
  }

  get name() {
    return this.template.name
  }
  get level() {
    return this.template.level
  }
  get maxHp() {
    return Math.ceil(this.power(RoleAttribute.life))
  }
  readonly minDamage = 1
  readonly warStates
  override get isHeavy() {
    return this.template.isBoss()
  }
  power(attribute: number) {
    const field = fields[attribute]
    return field ? this.template[field] * this.strength : 0
  }
  private get strength() {
    return this.options.strength ?? 1
  }
  /** The remaining points of its walk. */
  get path() {
    return this.walker.path
  }

  /** Call this regularly while a player is near. */
  act(now: number) {
    this.jumpStart = undefined
    // Graves and banners do nothing.
    if (!this.template.canBeAttacked) return
    this.walker.step(now)
    const isRooted = this.isIn(BUFFSTATE.rooted)
    if (isRooted) this.walker.stop()
    this.rest(now)
    this.target = this.chooseTarget()
    if (this.target) this.pursue(this.target, now, isRooted)
    else if (!isRooted && !this.walker.isWalking && now >= this.strollAt) this.stroll(now)
  }
  /** Returns the current target while it can be attacked. These monsters never start a fight. */
  protected chooseTarget(): SceneRole | undefined {
    const { target, home, scene } = this
    const isAngry = this.isHeavy || scene.realm.now() < this.hurtAt + FORGET_TIME
    const canFollow =
      target?.isThere && target.scene === scene && !target.isDead && getPointDistance(target, home) <= LEASH
    return isAngry && canFollow && !target.isIn(BUFFSTATE.hidden) ? target : undefined
  }
  /** Also called when no player can see it. */
  dropTarget(role: SceneRole) {
    if (this.target === role) this.target = undefined
  }
  private pursue(target: SceneRole, now: number, isRooted: boolean) {
    const distance = getPointDistance(this, target)
    if (this.isHeavy && distance > LEAP_DISTANCE && now >= this.leapAt) return this.leapTo(target, now)
    this.speed = CHASING
    const isNear = isRooted ? distance <= REACH : this.walker.follow(target, CHASING, REACH)
    if (!isNear || now < this.nextAttackAt || this.isIn(BUFFSTATE.disarmed)) return
    this.nextAttackAt = now + ATTACK_INTERVAL
    const { MONSTER_ATTACK } = this.scene.realm.templates.skillTemplateList
    strike(this, [target], { skillId: MONSTER_ATTACK, skillLevel: 1, aim: target })
  }
  /** Leaps to the target, so that nobody can run away from a boss. */
  private leapTo({ x, y }: Readonly<Point>, now: number) {
    this.leapAt = now + LEAP_INTERVAL
    this.send(JumpAnswer, { objId: this.id, objType: this.type, jumpKind: HIGH_JUMP, x, y })
    this.pushTo({ x, y })
  }
  private stroll(now: number) {
    const { home, scene } = this
    this.strollAt = now + SHORT_PAUSE + scene.realm.random() * (LONG_PAUSE - SHORT_PAUSE)
    this.speed = getPointDistance(this, home) > 2 * STROLL_DISTANCE ? CHASING : STROLLING
    this.walker.walkTo(placeNear(scene, home, STROLL_DISTANCE), this.speed)
  }

  private sendMove() {
    const { id, x, y, speed, path } = this
    this.send(MonsterMoveAnswer, { monsterId: id, x, y, speed, path })
  }
  override pushTo(place: Readonly<Point>) {
    this.scene.monsters.move(this, place)
  }

  override afterHit(by: Fighter) {
    const attacker = by as SceneRole
    this.hurtAt = this.scene.realm.now()
    if (this.isDead) {
      this.scene.monsters.remove(this)
      this.options.onDeath?.(this.isHeavy ? this.ownerFor(attacker) : attacker)
    } else this.target ??= attacker
  }
  /** A boss belongs to the role that it was fighting. A teammate who strikes last gets it instead. */
  private ownerFor(killer: SceneRole) {
    const { target } = this
    if (!target?.isThere || target.isDead) return killer
    return areTeammates(target.role, killer.role) ? killer : target
  }
}

export const monsterEncoder: Encoder<SceneMonster> = {
  show: (monsters) => [writeFrame(MonstersEnterAnswer, { monsters: monsters.map(describe) })],
  hide: (monsters) => monsters.map(({ id }) => writeFrame(MonsterLeaveAnswer, { monsterId: id })),
}

function describe({
  id,
  template,
  warStates,
  x,
  y,
  maxHp,
  hp,
  speed,
  stateFlags,
  path,
  buffStates,
  jumpStart,
}: SceneMonster) {
  return {
    monsterId: id,
    templateId: template.id,
    warStates: [...warStates],
    x,
    y,
    jumpStartX: jumpStart?.x ?? 0,
    jumpStartY: jumpStart?.y ?? 0,
    maxHp,
    hp,
    speed,
    stateFlags,
    path,
    buffStates: [...buffStates],
  }
}
