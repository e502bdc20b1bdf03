import { gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SceneFollowerInfo } from '../infos/SceneFollowerInfo'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'

interface Located {
  readonly scenePos: Readonly<Point>
}
interface Companion {
  readonly ownerId: number
  readonly isSwimming: boolean
}
/** The position of the own role. Without it, everything counts as near. */
type From = Readonly<Point> | undefined

/**
 * Whether something can be in the picture. The whole diagonal counts, because the own role is at the edge of the picture
 * when it is at the edge of the map.
 */
const isNear = ({ scenePos }: Located, from: From) =>
  !from || getPointDistance(scenePos, from) <= Math.hypot(gameData.viewWidth, gameData.viewHeight)

/** Decides which objects of the map are shown. */
export class SceneShowFilter {
  constructor(private readonly module: SceneModule) {}

  checkRoleShow(role: ScenePlayerInfo) {
    const { selfRole } = this.module.sceneInfo.roleList
    return !!selfRole && (role === selfRole || !role.buffState.isHidden())
  }
  checkMonsterShow(_monster: SceneMonsterInfo) {
    return true
  }
  checkNpcInRange(npc: SceneObjectInfo, from: From) {
    return isNear(npc, from)
  }
  checkMapEffectInRange(effect: Located, from: From) {
    return MAPTYPE.isBoatMap(gameData.currentMapId) || isNear(effect, from)
  }

  checkDropShow({ teamId, ownerId }: SceneDropInfo) {
    return teamId > 0 || ownerId === 0 || ownerId === gameData.selfPlayerInfo.roleId
  }
  /** Also used for gates. */
  checkDropInRange(drop: SceneObjectInfo, from: From) {
    return isNear(drop, from)
  }
  checkCollectShow({ template }: SceneCollectInfo) {
    if (!template || template.isHidden) return false
    return !template.taskId || !!gameData.taskInfo.getTask(template.taskId)
  }

  checkFollowerShow({ ownerId }: SceneFollowerInfo) {
    return this.isOwnerInView(ownerId)
  }
  checkPetShow(pet: Companion) {
    return this.checkCompanionShow(pet)
  }
  checkDogShow(dog: Companion) {
    return this.checkCompanionShow(dog)
  }
  private checkCompanionShow({ ownerId, isSwimming }: Companion) {
    const isEscorting = this.module.sceneInfo.roleList.selfRole?.buffState.isEscorting()
    const isHidden = COPYTYPE.isLookHiddenCopy(gameData.copyInfo.copyId) || isEscorting || isSwimming
    return !isHidden && this.isOwnerInView(ownerId)
  }
  private isOwnerInView(ownerId: number) {
    return !!this.module.roleController.getRole(ownerId)?.isInView()
  }
}
