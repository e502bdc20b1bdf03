import { getPointDistance } from '../../core/utils/points'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { TARGET_REACH } from '../infos/SceneInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** To a player whom the player has chosen. */
const FAR_REACH = 1500

/** Lets the own role lose sight of its target, and look for another. */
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

  /** The nearest, if there is none. True when it has stopped going for the last one. */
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
