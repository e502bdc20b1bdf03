import { gameData } from '../../core/app'
import type { JumpPointTemplateInfo } from '../../data/tables/JumpPointTemplateInfo'
import { JumpKind } from '../behaviours/RoleJumpBehavior'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Number of cells that the joystick moves the role ahead. */
const CELLS_AHEAD = 2
/** Pixels from which the role reaches a jump point. */
const JUMP_REACH = 100

/** Moves the own role in the direction of the joystick, over water, and through the gates that it steps on. */
export class OwnRoleSteps {
  /** Whether the role has been on firm ground since its last jump. */
  private jumpArmed = false
  /** Whether the role has been away from all gates. */
  private portalArmed = false

  constructor(private readonly role: SelfSceneRoleInfo) {}

  private get module() {
    return this.role.sceneModule
  }

  followPad() {
    const { joystickAngle, JOYSTICK_RELEASED, selfPlayerInfo } = gameData
    if (joystickAngle === JOYSTICK_RELEASED || selfPlayerInfo.escorting) return
    this.module.attackController.walkByJoystick(() => this.walkAhead(joystickAngle))
  }
  private walkAhead(angle: number) {
    const { walkController, sceneInfo } = this.module
    if (!walkController.canSelfWalk() || !walkController.checkStandPosition()) return
    const point = sceneInfo.mapDataManager.pathFinder.findPointInDirection(this.role.scenePos, angle, CELLS_AHEAD)
    if (point) walkController.walkTo(gameData.currentMapId, point, { useAstar: false, isControlPad: true })
  }

  /** Jumps over water if the role's path leads to the other side. */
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
    role.stopMove()
    module.jumpController.jumpObject(role.getObjType(), role.getObjId(), jump, JumpKind.high)
  }
  /** Whether the jump leads ahead. After a landing, a role that walks along the bank must not jump back. */
  private isAhead({ startPos, endPos }: JumpPointTemplateInfo) {
    const { moveAngle } = this.role
    return Math.cos(moveAngle) * (endPos.x - startPos.x) + Math.sin(moveAngle) * (endPos.y - startPos.y) > 0
  }
  land() {
    this.jumpArmed = false
  }
  /** After an arrival, a refusal or a fight at a gate, the role first has to step off it. */
  enterPortal() {
    const portal = this.module.sceneInfo.portalList.findPortalNear(this.role.scenePos)
    const wasArmed = this.portalArmed
    this.portalArmed = !portal
    if (portal && wasArmed && this.role.actionState.isIdleState()) this.module.mediator.enterGate(portal.getObjId())
  }
}
