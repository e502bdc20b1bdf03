import { gameData } from '../../core/app'
import type { SceneInfo } from './SceneInfo'
import { SceneObjectList } from './SceneObjectList'
import type { ScenePlayerInfo } from './ScenePlayerInfo'
import type { SelfSceneRoleInfo } from './SelfSceneRoleInfo'

const STATUE_PLACE = { x: 1841, y: 1493 }
/** Including the own role. */
const MAX_SHOWN = 10

/** The visible players, and the own role. */
export class SceneRoleList extends SceneObjectList<ScenePlayerInfo> {
  selfRole: SelfSceneRoleInfo | undefined
  /** The statue of the king in the main city. It is not part of the list. */
  statueRole: ScenePlayerInfo | undefined

  constructor(sceneInfo: SceneInfo) {
    const { sceneInfo_roleAdd, sceneInfo_roleRemove } = gameData.eventTypes
    super(sceneInfo, { pace: 20, added: sceneInfo_roleAdd, removed: sceneInfo_roleRemove })
  }

  getRole(id: number) {
    return this.objects.get(id)
  }
  addRole(role: ScenePlayerInfo) {
    this.add(role)
    if (!role.isOwnRole()) return
    this.selfRole = role as SelfSceneRoleInfo
    this.showAtOnce(role)
    this.announce(gameData.eventTypes.sceneInfo_roleListAdd)
  }
  removeRole(id: number) {
    this.remove(id)
  }
  protected override release(role: ScenePlayerInfo) {
    super.release(role)
    if (role === this.selfRole) this.selfRole = undefined
  }
  protected override disposeAll() {
    super.disposeAll()
    this.selfRole = undefined
  }

  /** Prefers players whom the own role may attack. */
  protected override pickNext() {
    if (this.objects.size - this.waiting.length >= MAX_SHOWN) return -1
    const { showFilter, attackController } = this.sceneInfo.sceneModule
    let first = -1
    for (const [place, role] of this.waiting.entries()) {
      if (!showFilter.checkRoleShow(role)) continue
      if (attackController.canAttackPlayer(role, false)) return place
      if (first < 0) first = place
    }
    return first
  }
  /** Whether the role is visible. Its companions wait for that. */
  isRoleShown(id: number) {
    const role = this.objects.get(id)
    return !!role && !this.waiting.includes(role)
  }

  /** Returns the player nearest to the own role. */
  findNearestRole({ attackable = false, skipIds = [] }: { attackable?: boolean; skipIds?: readonly number[] } = {}) {
    const { selfRole } = this
    const { attackController } = this.sceneInfo.sceneModule
    return (
      selfRole &&
      this.findNearest(
        selfRole.scenePos,
        (role) =>
          role !== selfRole &&
          !role.buffState.isHidden() &&
          !skipIds.includes(role.getObjId()) &&
          (!attackable || attackController.canAttackPlayer(role, false)),
      )
    )
  }

  setStatueRole(role: ScenePlayerInfo) {
    this.statueRole = role
    role.setScenePos(STATUE_PLACE)
    this.announce(gameData.eventTypes.sceneInfo_cityKingUpdate, role)
  }
  override teardown() {
    super.teardown()
    this.statueRole?.dispose()
    this.statueRole = undefined
  }
}
