import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'

/** Everything that one attack does to one object. */
export class BehitInfo {
  objId = 0
  objType = 0
  objName = ''
  /** The damage of each stroke. Positive for healing. */
  hpChanges: readonly number[] = []
  /** The result of each stroke: `hitNormal`, `hitMiss` or `hitCrit`. */
  damageKinds: readonly number[] = []
  /** Where the object is thrown. `undefined` if it stays in place. */
  knockBackPos: Point | undefined
  /** Hit points after the last stroke. */
  hp = 0
  stateFlags = 0

  constructor(values: Partial<BehitInfo> = {}) {
    Object.assign(this, values)
  }

  hitsOwnRole() {
    return this.objType === COMMONSTATICTYPE.soType_role && this.objId === gameData.selfPlayerInfo.roleId
  }
}
