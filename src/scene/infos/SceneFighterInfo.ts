import { gameData } from '../../core/app'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import type { AttackInfo } from '../behaviours/AttackInfo'
import type { CollectEnd } from '../behaviours/GatheringBreak'
import { RoleAttackBehavior } from '../behaviours/RoleAttackBehavior'
import type { RoleBehitBehavior } from '../behaviours/RoleBehitBehavior'
import { RoleDieBehavior } from '../behaviours/RoleDieBehavior'
import type { SceneModule } from '../SceneModule'
import { RoleActionState } from './RoleActionState'
import { RoleBuffState } from './RoleBuffState'
import { SceneMovableInfo } from './SceneMovableInfo'

/** An object that can fight and die. */
export class SceneFighterInfo extends SceneMovableInfo {
  readonly actionState = new RoleActionState()
  readonly buffState = new RoleBuffState(this)
  /** The fighter's camps. Fighters of the same camp are allies. */
  warStates: readonly number[] = []
  /** The first camp, or a `WARSTATETYPE`. */
  warState = 0
  pkValue = 0
  /** Whether the player has left while the role continues to fight. */
  isOffLine = false
  private hp = 0
  private maxHp = 0
  private readonly attackBehavior: RoleAttackBehavior
  private readonly dieBehavior: RoleDieBehavior
  private readonly behitBehaviors: RoleBehitBehavior[] = []
  private readonly headPos: Point = { x: 0, y: 0 }

  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    this.attackBehavior = new RoleAttackBehavior(this, sceneModule.mediator)
    this.dieBehavior = new RoleDieBehavior(this, sceneModule.mediator)
  }

  // State

  setStateFlags(flags: number) {
    this.actionState.setStateFlags(flags)
  }
  /** Ignores an empty list. */
  setWarStates(states: readonly number[]) {
    const [first] = states
    if (first === undefined) return
    this.warStates = states
    this.warState = first
    this.announce(gameData.eventTypes.playerInfo_warStateUpdate)
  }
  setPkValue(value: number) {
    if (value === this.pkValue) return
    this.pkValue = value
    if (this.isOwnRole()) gameData.selfPkValue = value
    this.announce(gameData.eventTypes.playerInfo_pkValueUpdate)
  }

  getHp() {
    return this.hp
  }
  getMaxHp() {
    return this.maxHp
  }
  setHp(hp: number, maxHp: number) {
    const next = Math.max(0, Math.min(hp, maxHp))
    if (next === this.hp && maxHp === this.maxHp) return
    this.hp = next
    this.maxHp = maxHp
    this.announce(gameData.eventTypes.playerInfo_hpUpdate)
  }
  /** Call this after `setHp`. Only monsters die at 0. For others, the server reports the death. */
  checkKilled() {}

  /** Returns a point above the feet, always in the same object. */
  getHeadPos(): Readonly<Point> {
    this.headPos.x = this.scenePos.x
    this.headPos.y = this.scenePos.y - this.getHeadHeight()
    return this.headPos
  }
  protected getHeadHeight() {
    return 0
  }

  // Abilities

  /** During an escort, a walk has to end before the next one begins. */
  canWalk() {
    if (this.buffState.isEscorting()) return !this.isMoving
    return this.buffState.canMove() && this.actionState.canMove()
  }
  /** A dead fighter's walk waits for the revival. */
  override canContinue() {
    return this.actionState.canMove(false)
  }
  canFight() {
    return this.buffState.canFight() && this.actionState.canFight()
  }
  /** Whether the fighter is translucent. */
  isMasked() {
    return this.buffState.isMaskedState()
  }
  canBeAttacked() {
    return !this.buffState.isInvincible() && this.actionState.isAlive()
  }
  /** Only the own role implements this. */
  stopCollecting(_why?: CollectEnd) {}

  // Actions

  startAttack(attack: AttackInfo) {
    this.attackBehavior.init(attack)
  }
  /** Returns −1 without a skill. */
  getCurActionIndex(skill: SkillTemplateInfo | undefined) {
    return skill?.actionTypes[0] ?? -1
  }
  /** Shows the effect of the attack on this fighter, stroke by stroke. */
  addBehitBehavior(attack: AttackInfo) {
    const hit = attack.findHitTarget(this.getObjType(), this.getObjId())
    if (!hit) return
    const last = hit.hpChanges.length - 1
    for (let i = 0; i <= last; i++) {
      const behavior = gameData.sceneEffectCache.getBehavior()
      this.behitBehaviors.push(behavior)
      behavior.init(this, hit, attack, i, i === last)
    }
  }
  /** Whether the last stroke of an attack has not landed yet. A fighter who dies of it falls only then. */
  isAboutToBeStruck() {
    return this.behitBehaviors.some((behavior) => behavior.isFinalStrokeDue())
  }
  deleteBehitBehavior(behavior: RoleBehitBehavior) {
    const index = this.behitBehaviors.indexOf(behavior)
    if (index < 0) return
    this.behitBehaviors.splice(index, 1)
    gameData.sceneEffectCache.pushBackBehavior(behavior)
  }
  doDieBehavior(deathPoint: Readonly<Point>) {
    this.dieBehavior.init(deathPoint)
  }
  /** Call this after a jump, so that the own role can continue its walk. */
  dispatchJumpEnd() {
    this.announce(gameData.eventTypes.playerInfo_jumpEnd)
  }

  override dispose() {
    this.actionState.dispose()
    this.buffState.dispose()
    this.attackBehavior.dispose()
    for (const behavior of this.behitBehaviors.splice(0)) gameData.sceneEffectCache.pushBackBehavior(behavior)
    this.dieBehavior.dispose()
    super.dispose()
  }
}
