import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import type { BehitInfo } from './BehitInfo'

const { soType_role, soType_pet } = COMMONSTATICTYPE

/** One use of a skill, with all its hits. */
export class AttackInfo {
  /** For a pet, the id of its player. */
  attackerId = 0
  attackerType = 0
  attackerName = ''
  /** The state after the attack. */
  attackerStateFlags = 0
  skillId = 0
  skillLevel = 0
  // −1 for both = the skill is aimed at the target, wherever that is
  targetX = -1
  targetY = -1
  targetId = 0
  targetType = 0
  readonly hits: BehitInfo[] = []

  constructor(values: Partial<AttackInfo> = {}) {
    Object.assign(this, values)
  }

  /** Whether the attack comes from the own role or its pet. */
  isOwnAttack() {
    const { attackerType, attackerId } = this
    return (attackerType === soType_role || this.isPetAttack()) && attackerId === gameData.selfPlayerInfo.roleId
  }
  /** Whether the attack comes from another player or his pet. */
  isOfOtherPlayer() {
    return (this.attackerType === soType_role || this.isPetAttack()) && !this.isOwnAttack()
  }
  /** Returns `undefined` if the skill is aimed at the target, wherever that is. */
  getTargetPoint(): Point | undefined {
    const { targetX: x, targetY: y } = this
    return x === -1 || y === -1 ? undefined : { x, y }
  }
  isPetAttack() {
    return this.attackerType === soType_pet
  }
  /** Returns the first hit if the object occurs twice. */
  findHitTarget(type: number, id: number) {
    return this.hits.find((hit) => hit.objType === type && hit.objId === id)
  }

  // Part of the agreed interface, not called yet

  hitsOwnRole() {
    return this.hits.some((hit) => hit.hitsOwnRole())
  }
}
