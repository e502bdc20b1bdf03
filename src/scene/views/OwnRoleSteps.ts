import { gameData } from '../../core/app'
import type { JumpPointTemplateInfo } from '../../data/tables/JumpPointTemplateInfo'
import { JumpKind } from '../behaviours/RoleJumpBehavior'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Cells that the pad leads it ahead. */
const AHEAD = 2
/** Pixels to the point from which it jumps. */
const JUMP_REACH = 100

/** Leads the own role where the control pad points, over water, and through the gates that it steps on. */
export class OwnRoleSteps {
  /** It has been on firm ground since its last jump. */
  private jumpArmed = false
  /** It has been away from all gates. */
  private portalArmed = false
  private portalEntered = false

  constructor(private readonly role: SelfSceneRoleInfo) {}

  private get module() {
    return this.role.sceneModule
  }

  followPad() {
    const { joystickAngle, JOYSTICK_RELEASED, selfPlayerInfo } = gameData
    if (joystickAngle === JOYSTICK_RELEASED || selfPlayerInfo.escorting) return
    this.module.attackController.leadByHand(() => this.walkAhead(joystickAngle))
  }
  private walkAhead(angle: number) {
    const { walkController, sceneInfo } = this.module
    if (!walkController.canSelfWalk() || !walkController.checkStandPosition()) return
    const point = sceneInfo.mapDataManager.pathFinder.findPointInDirection(this.role.scenePos, angle, AHEAD)
    if (point) walkController.walkTo(gameData.currentMapId, point, { useAstar: false, isControlPad: true })
  }

  /** From one bank to the other, where its way leads there. */
  jumpOver() {
    const { role, module } = this
    const { scenePos } = role
    if (!module.jumpController.canJump()) return
    const grid = module.sceneInfo.mapDataManager.currentGrid
    if (!grid?.getCellAt(scenePos.x, scenePos.y).isJumpArea()) {
      this.jumpArmed = true
      return
    }
    const jump = this.jumpArmed && gameData.templates.jumpPointTemplateList.getJumpPointNear(scenePos, JUMP_REACH)
    if (!jump || !this.isAhead(jump)) return
    const goOn = role.isControlPad ? undefined : this.rememberWalk()
    role.stopMove()
    module.jumpController.jumpObject(role.getObjType(), role.getObjId(), jump, JumpKind.high, goOn)
  }
  /** Who has just landed and walks on along the bank does not want to go back. */
  private isAhead({ startPos, endPos }: JumpPointTemplateInfo) {
    const { moveAngle } = this.role
    return Math.cos(moveAngle) * (endPos.x - startPos.x) + Math.sin(moveAngle) * (endPos.y - startPos.y) > 0
  }
  land() {
    this.jumpArmed = false
  }
  /** Takes up again what it was about to do: a way over several maps, or the walk on this one. */
  private rememberWalk() {
    const { walkTarget, stopDistance, walkEndCallback } = this.role
    const { selfPlayerInfo, currentMapId } = gameData
    const { routeTarget, routeMapId = currentMapId, routeStopDistance = 0, routeCallback, routeIsFly } = selfPlayerInfo
    const { walkController } = this.module
    if (routeTarget) {
      const how = { stopDistance: routeStopDistance, callback: routeCallback, mayFly: routeIsFly ?? true }
      return () => walkController.doWalkTo(routeMapId, routeTarget, how)
    }
    if (!this.role.isMoving) return undefined
    const target = { ...walkTarget }
    return () => walkController.doWalkTo(currentMapId, target, { stopDistance, callback: walkEndCallback })
  }

  /** Once: who was refused there taps the gate. Who came to fight beside it has to step off it first, as on arrival. */
  enterPortal() {
    const portal = this.module.sceneInfo.portalList.findPortalNear(this.role.scenePos)
    if (!portal) this.portalArmed = true
    else if (!this.role.actionState.isIdleState()) this.portalArmed = false
    else if (this.portalArmed && !this.portalEntered) {
      this.portalEntered = true
      this.module.mediator.enterGate(portal.getObjId())
    }
  }
}
