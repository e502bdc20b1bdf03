import { getPointDistance } from '../../core/utils/points'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TARGET_REACH } from '../infos/SceneInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Pixels to a player whom the own player has selected himself. */
const FAR_REACH = 1500

/** Clears the own role's target when it is too far away, and selects a new one. */
export class OwnRoleTarget {
  constructor(private readonly role: SelfSceneRoleInfo) {}

  private get sceneInfo() {
    return this.role.sceneModule.sceneInfo
  }

  checkRange() {
    const { role, sceneInfo } = this
    const { selectedTarget, selectedByAutoFight } = sceneInfo
    if (!selectedTarget) return
    const isChosenRole = selectedTarget.getObjType() === COMMONSTATICTYPE.soType_role && !selectedByAutoFight
    const isTooFar =
      getPointDistance(role.scenePos, selectedTarget.scenePos) > (isChosenRole ? FAR_REACH : TARGET_REACH)
    const { attackController } = role.sceneModule
    const isLost = role.actionState.isAutoFighting() && !attackController.canAttackTarget(selectedTarget, false)
    if (isTooFar || isLost) sceneInfo.setSelectedTarget(undefined)
  }

  /** Selects the nearest target if there is none. Returns true if this ended an attack on the last target. */
  choose() {
    const { role, sceneInfo } = this
    this.checkRange()
    if (sceneInfo.selectedTarget) return false
    sceneInfo.setSelectedTarget(sceneInfo.findNearTarget())
    if (!role.actionState.isAttackingTarget()) return false
    role.sceneModule.attackController.clearClientState()
    return true
  }
}
