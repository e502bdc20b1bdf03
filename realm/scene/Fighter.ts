import type { MessageClass } from '../../src/core/message'
import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import type { Combatant } from '../../src/data/world/attackRules'
import { BuffStatesAnswer, HpAnswer, StateFlagsAnswer } from '../../src/net/scene/fightMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { Share, type ShareId } from '../player/growth'
import type { Scene } from './Scene'

/** Bits that others see. */
const STATE = { fighting: 2, dead: 4 }
/** Milliseconds after the last blow until a fight is over. */
const CALM = 5000
/** Milliseconds between two breaths of those who rest, and the share of their life that each brings back. */
const BREATH = 2000
const RECOVERY = 0.05

/** Whoever can be hurt: roles and monsters. */
export abstract class Fighter implements Combatant {
  abstract x: number
  abstract y: number
  abstract readonly id: number
  /** As scene objects are told apart. */
  abstract readonly type: number
  abstract readonly name: string
  abstract readonly level: number
  abstract readonly maxHp: number
  /** A blow that hits takes at least so much. */
  abstract readonly leastLoss: number
  abstract readonly scene: Scene
  /** Its camps. Who shares one is on the same side. */
  abstract readonly warStates: readonly number[]

  /** The share of all blows that it keeps off. */
  protection = 0
  /** How much harder than usual it hits. */
  zeal = 1
  readonly buffStates = new Set<number>()
  /** Buffs that wear off, by their ids; `bear` adds them. */
  readonly borne = new Map<number, { endsAt: number; end: () => void }>()
  /** No trick works on it before. */
  trickableAt = 0
  stateFlags = 0
  /** What is missing of its life, which itself grows and shrinks with equipment. */
  private loss = 0
  /** Milliseconds, as all times here. */
  diedAt = 0
  private calmAt = 0
  private breathAt = 0

  /** How much it has of a `RoleAttribute`. */
  abstract power(attribute: number): number
  /** What it has besides; 1 is the whole. */
  share(_id: ShareId) {
    return 0
  }

  /** Nobody pushes it away. */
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

  /** Nobody is told; that is up to the attack. */
  lose(amount: number, _by: Fighter) {
    this.loss = Math.min(this.maxHp, this.maxHp - this.hp + amount)
    if (this.loss < this.maxHp) return
    this.stateFlags = STATE.dead
    this.diedAt = this.scene.realm.now()
  }
  /** Some of its strength comes back. */
  mend(amount: number) {
    if (!this.isDead) this.loss = Math.max(0, this.maxHp - this.hp - Math.ceil(amount))
  }
  /** To life, or to full strength. */
  heal() {
    this.loss = 0
    this.stateFlags &= ~STATE.dead
  }
  /** From now on for a while. */
  fight(now: number) {
    this.calmAt = now + CALM
    if (!this.isDead) this.stateFlags |= STATE.fighting
  }
  /** Ends fights, after which strength comes back; to some, it also does before. */
  rest(now: number) {
    if (this.isDead) return
    if (this.isFighting && now >= this.calmAt) {
      this.stateFlags &= ~STATE.fighting
      this.tellState()
    }
    if (!this.loss || now < this.breathAt) return
    const share = Number(!this.isFighting) + this.share(Share.regrowth)
    if (!share) return
    this.breathAt = now + BREATH
    this.mend(this.maxHp * RECOVERY * share)
    this.tellHp()
  }

  /** Everybody who sees it. */
  tell<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.scene.tell(this, message, values)
  }
  tellState() {
    this.tell(StateFlagsAnswer, { objId: this.id, objType: this.type, stateFlags: this.stateFlags })
  }
  tellHp() {
    const { id, type, hp, maxHp } = this
    this.tell(HpAnswer, { objId: id, objType: type, unused: undefined, hp, maxHp })
  }

  /** A row of the table of buff effects. */
  setBuff(id: number, isOn: boolean) {
    if (isOn === this.buffStates.has(id)) return
    if (isOn) this.buffStates.add(id)
    else this.buffStates.delete(id)
    this.tell(BuffStatesAnswer, { objType: this.type, objId: this.id, buffStates: [...this.buffStates] })
  }

  /** One of `BUFFSTATE`. */
  isIn(state: number) {
    const { buffEffectTemplateList } = this.scene.realm.templates
    for (const id of this.buffStates) if (buffEffectTemplateList.getTemplate(id)?.states.includes(state)) return true
    return false
  }
  /** Whoever plays it hears of the buffs that it has now. */
  tellBuffs() {}

  /** Somebody has struck it, and everybody has seen that. It may be dead now. */
  abstract suffer(by: Fighter): void
  /** By a blow. */
  abstract throwTo(place: Readonly<Point>): void
}
