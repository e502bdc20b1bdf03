import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { Point } from '../../platform/engine/EngineNode'

/** All that one attack does to one object. */
export class BehitInfo {
  objId = 0
  objType = 0
  objName = ''
  /** What each stroke takes; above 0 for healing. */
  hpChanges: readonly number[] = []
  /** How each of them hits: `hitNormal`, `hitMiss`, `hitCrit`. */
  damageKinds: readonly number[] = []
  /** Where it is thrown; none when it keeps its ground. */
  knockBackPos: Point | undefined
  /** After the last stroke. */
  hp = 0
  stateFlags = 0

  constructor(values: Partial<BehitInfo> = {}) {
    Object.assign(this, values)
  }

  hitsOwnRole() {
    return this.objType === COMMONSTATICTYPE.soType_role && this.objId === gameData.selfPlayerInfo.roleId
  }
}
