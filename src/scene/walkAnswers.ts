import { app, gameData } from '../core/app'
import { getPointDistance } from '../core/utils/points'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import {
  JumpAnswer,
  JumpPointAnswer,
  PositionFixAnswer,
  PositionSyncAnswer,
  RideAnswer,
  RoleMoveAnswer,
  RushAnswer,
} from '../net/scene/walkMessages'
import { JumpKind } from './behaviours/RoleJumpBehavior'
import type { SceneModule } from './SceneModule'

const { soType_role, style_RideState } = COMMONSTATICTYPE
/** Pixels. A single point further away is a separate walk. */
const NEAR_DISTANCE = 100

/** Handles the walks, rides and jumps of roles. Ignores the own role, which reports its moves to the server itself. */
export function handleWalkAnswers(module: SceneModule) {
  const { messageManager } = app
  const { roleList, petList } = module.sceneInfo
  const isSelf = (roleId: number) => roleId === gameData.selfPlayerInfo.roleId

  messageManager.handle(RoleMoveAnswer, ({ roleId, walk }) => {
    const role = roleList.getRole(roleId)
    if (!role || isSelf(roleId)) return
    const path = walk.pointsAhead
    const [next] = path
    const isNear = next && getPointDistance(next, role.scenePos) <= NEAR_DISTANCE
    if (next && path.length === 1 && !isNear) module.roleController.getRole(roleId)?.refreshStateAction()
    const { direction } = role
    role.walkPath(path)
    // The role has stopped. If it has walked a little too far here, it steps back without turning around.
    if (isNear && walk.walkedIndex < 0) role.setFaceDirection(direction)
  })
  const correct = ({ roleId, x, y }: { readonly roleId: number; readonly x: number; readonly y: number }) => {
    if (isSelf(roleId)) module.walkController.resumeFrom({ x, y })
    else roleList.getRole(roleId)?.setScenePos({ x, y })
  }
  messageManager.handle(PositionFixAnswer, correct)
  messageManager.handle(PositionSyncAnswer, correct)

  messageManager.handle(RideAnswer, ({ roleId, isRiding, speed }) => {
    const role = roleList.getRole(roleId)
    if (!role) return
    // On slow connections, the player may have requested the mount several times.
    const isMounted = isRiding && role.figureStyle.getStyleValue(style_RideState) > 0
    role.speed = speed
    role.roleInfo.setRiding(isRiding)
    if (isSelf(roleId) && !isMounted && !role.actionState.isFighting()) module.jumpController.jumpHorse(isRiding)
    const pet = petList.getPet(roleId)
    if (pet) pet.speed = speed
  })

  messageManager.handle(JumpAnswer, ({ objType, objId, x, y, jumpKind }) =>
    module.jumpController.jumpObjectTo(objType, objId, { x, y }, jumpKind),
  )
  messageManager.handle(JumpPointAnswer, ({ roleId, jumpPointId, jumpKind }) => {
    const jump = gameData.templates.jumpPointTemplateList.getInfo(jumpPointId)
    if (!jump || isSelf(roleId)) return
    module.jumpController.jumpObjectTo(soType_role, roleId, jump.endPos, jumpKind, { action: jump.jumpAction })
  })
  messageManager.handle(RushAnswer, ({ roleId, x, y }) => {
    if (!isSelf(roleId)) module.jumpController.jumpObjectTo(soType_role, roleId, { x, y }, JumpKind.rush)
  })
}
