import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'
import type { BehitInfo } from './BehitInfo'

const { soType_role, soType_pet } = COMMONSTATICTYPE

/** One use of a skill, with all that it hits. */
export class AttackInfo {
  /** A pet has its player's. */
  attackerId = 0
  attackerType = 0
  attackerName = ''
  /** After the attack. */
  attackerStateFlags = 0
  skillId = 0
  skillLevel = 0
  // −1 both: it is aimed at the target, wherever that is
  targetX = -1
  targetY = -1
  targetId = 0
  targetType = 0
  readonly hits: BehitInfo[] = []

  constructor(values: Partial<AttackInfo> = {}) {
    Object.assign(this, values)
  }

  /** Whether the own role or its pet strikes. */
  isOwnAttack() {
    const { attackerType, attackerId } = this
    return (attackerType === soType_role || this.isPetAttack()) && attackerId === gameData.selfPlayerInfo.roleId
  }
  /** Or of its pet. */
  isOfOtherPlayer() {
    return (this.attackerType === soType_role || this.isPetAttack()) && !this.isOwnAttack()
  }
  /** None when it is aimed at the target, wherever that is. */
  getTargetPoint(): Point | undefined {
    const { targetX: x, targetY: y } = this
    return x === -1 || y === -1 ? undefined : { x, y }
  }
  isPetAttack() {
    return this.attackerType === soType_pet
  }
  /** The first, if the object is named twice. */
  findHitTarget(type: number, id: number) {
    return this.hits.find((hit) => hit.objType === type && hit.objId === id)
  }

  // Agreed on, not used yet

  hitsOwnRole() {
    return this.hits.some((hit) => hit.hitsOwnRole())
  }
}
