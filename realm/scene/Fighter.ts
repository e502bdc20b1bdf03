import type { MessageClass } from '../../src/core/message'
import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import type { Combatant } from '../../src/data/world/attackRules'
import { BuffStatesAnswer, HpAnswer, StateFlagsAnswer } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { Share, type ShareId } from '../player/growth'
import type { Scene } from './Scene'

/** Bits of the state that is sent to other players. */
const STATE = { fighting: 2, dead: 4 }
/** Milliseconds after the last blow until a fight ends. */
const FIGHT_END_DELAY = 5000
/** Milliseconds between two recoveries outside of fights. */
const RECOVERY_INTERVAL = 2000
/** The share of life that each recovery restores. */
const RECOVERY_SHARE = 0.05

/** Roles and monsters: everything that can be hurt. */
export abstract class Fighter implements Combatant {
  abstract x: number
  abstract y: number
  abstract readonly id: number
  /** The type of scene object. */
  abstract readonly type: number
  abstract readonly name: string
  abstract readonly level: number
  abstract readonly maxHp: number
  /** Each hit costs at least this much life. */
  abstract readonly minDamage: number
  abstract readonly scene: Scene
  /** Its sides. Fighters that share one are allies. */
  abstract readonly warStates: readonly number[]

  /** The share of damage that it blocks. */
  protection = 0
  /** The factor for its damage. */
  damageFactor = 1
  readonly buffStates = new Set<number>()
  /** Temporary buffs by id. Add them with `bear`. */
  readonly temporaryBuffs = new Map<number, { endsAt: number; end: () => void }>()
  /** In milliseconds: when it can be held by a skill again. */
  holdableAt = 0
  stateFlags = 0
  /** Lost life. Storing the loss keeps it correct when the maximum changes with equipment. */
  private loss = 0
  /** In milliseconds, like all times here. */
  diedAt = 0
  private fightEndsAt = 0
  private recoversAt = 0

  /** Returns the value of a `RoleAttribute`. */
  abstract power(attribute: number): number
  /** Returns an additional fight attribute as a fraction: 1 = 100 %. */
  share(_id: ShareId) {
    return 0
  }

  /** Whether it cannot be pushed away. */
  get isHeavy() {
    return false
  }
  get scenePos() {
    return this
  }
  get warState() {
    return this.warStates[0] ?? WARSTATETYPE.PEACE
  }
  get isDead() {
    return (this.stateFlags & STATE.dead) !== 0
  }
  get isFighting() {
    return (this.stateFlags & STATE.fighting) !== 0
  }
  get hp() {
    return this.isDead ? 0 : Math.max(1, this.maxHp - this.loss)
  }

  /** Only changes the state. The attack notifies the players. */
  lose(amount: number, _by: Fighter) {
    this.loss = Math.min(this.maxHp, this.maxHp - this.hp + amount)
    if (this.loss < this.maxHp) return
    this.stateFlags = STATE.dead
    this.diedAt = this.scene.realm.now()
  }
  /** Restores some life. */
  restoreLife(amount: number) {
    if (!this.isDead) this.loss = Math.max(0, this.maxHp - this.hp - Math.ceil(amount))
  }
  /** Restores full life, also after death. */
  heal() {
    this.loss = 0
    this.stateFlags &= ~STATE.dead
  }
  /** Starts or extends the fight. */
  fight(now: number) {
    this.fightEndsAt = now + FIGHT_END_DELAY
    if (!this.isDead) this.stateFlags |= STATE.fighting
  }
  /** Ends the fight when it is over and restores life. Some fighters also recover during a fight. */
  rest(now: number) {
    if (this.isDead) return
    if (this.isFighting && now >= this.fightEndsAt) {
      this.stateFlags &= ~STATE.fighting
      this.sendState()
    }
    if (!this.loss || now < this.recoversAt) return
    const share = Number(!this.isFighting) + this.share(Share.regrowth)
    if (!share) return
    this.recoversAt = now + RECOVERY_INTERVAL
    this.restoreLife(this.maxHp * RECOVERY_SHARE * share)
    this.sendHp()
  }

  /** Sends a message to all players who can see it. */
  send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.scene.send(this, message, values)
  }
  sendState() {
    this.send(StateFlagsAnswer, { objId: this.id, objType: this.type, stateFlags: this.stateFlags })
  }
  sendHp() {
    const { id, type, hp, maxHp } = this
    this.send(HpAnswer, { objId: id, objType: type, unused: undefined, hp, maxHp })
  }

  /** Switches a buff effect on or off. `id` is a row of that table. */
  setBuff(id: number, isOn: boolean) {
    if (isOn === this.buffStates.has(id)) return
    if (isOn) this.buffStates.add(id)
    else this.buffStates.delete(id)
    this.send(BuffStatesAnswer, { objType: this.type, objId: this.id, buffStates: [...this.buffStates] })
  }

  /** Whether any of its buffs causes this `BUFFSTATE`. */
  isIn(state: number) {
    const { buffEffectTemplateList } = this.scene.realm.templates
    for (const id of this.buffStates) if (buffEffectTemplateList.getTemplate(id)?.states.includes(state)) return true
    return false
  }
  /** Sends the current buffs to the player of this fighter. */
  sendBuffs() {}

  /** Called after a blow was sent to the players. The fighter may be dead now. */
  abstract afterHit(by: Fighter): void
  /** Called when a blow pushes it away. */
  abstract pushTo(place: Readonly<Point>): void
}
