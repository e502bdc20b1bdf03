import type { JumpPointTemplateInfo } from '../../data/tables/JumpPointTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import { JumpKind, type JumpOptions } from '../behaviours/RoleJumpBehavior'
import type { SceneModule } from '../SceneModule'

/** Starts the jumps of all objects. */
export class JumpController {
  constructor(private readonly module: SceneModule) {}

  private get ownRoleView() {
    return this.module.roleController.ownRoleView
  }

  /** Whether the own role can jump. */
  canJump() {
    return !!this.ownRoleView?.info.actionState.canJump()
  }

  /** Moves an object at once if it cannot jump. */
  jumpObjectTo(type: number, id: number, point: Readonly<Point>, kind: number, options: JumpOptions = {}) {
    const view = this.module.findObjectView(type, id)
    const info = view?.info ?? this.module.sceneInfo.findObjectInfo(type, id)
    info?.stopMove()
    if (view?.info.actionState.canJump(kind !== JumpKind.thrown)) view.startJump(point, kind, options)
    else info?.setScenePos(point)
  }
  /** Jumps over ground that cannot be crossed on foot. */
  jumpObject(type: number, id: number, jump: JumpPointTemplateInfo, kind: number, callback?: () => void) {
    if (!this.canJump()) return
    const view = this.module.findObjectView(type, id)
    if (view?.info.actionState.canJump()) {
      view.startJump(jump.endPos, kind, { action: jump.jumpAction, callback })
      this.module.messageSender.sendJump(jump.id, kind)
    } else this.module.sceneInfo.findObjectInfo(type, id)?.setScenePos(jump.endPos)
  }

  /** Lets the own role jump flat and quick. Returns whether it does. */
  jumpToPoint(point: Readonly<Point>, callback?: () => void, frames?: number) {
    const { ownRoleView, module } = this
    if (!ownRoleView) return false
    ownRoleView.info.stopJumpHorse()
    if (!this.canJump()) return false
    ownRoleView.info.stopMove()
    module.walkController.rideHorse(false, false)
    ownRoleView.startJump(point, JumpKind.rush, { callback, steps: frames })
    module.messageSender.sendRush(point.x, point.y)
    return true
  }

  /** Lets the own role jump onto its mount, or off it. */
  jumpHorse(isUp: boolean) {
    const { selfRole } = this.module.sceneInfo.roleList
    if (selfRole && this.canJump() && selfRole.roleInfo.getHorseFigureId() !== -1) selfRole.doJumpHorse(isUp)
  }
}
