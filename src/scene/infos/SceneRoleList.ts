import { gameData } from '../../core/app'
import { findIn } from '../../core/utils/lists'
import type { SceneInfo } from './SceneInfo'
import { SceneObjectList } from './SceneObjectList'
import type { ScenePlayerInfo } from './ScenePlayerInfo'
import type { SelfSceneRoleInfo } from './SelfSceneRoleInfo'

const STATUE_PLACE = { x: 1841, y: 1493 }
/** Including the own role. */
const MAX_SHOWN = 10
/** Pixels. Players who stand further outside the picture cannot be seen at all. */
const FIGURE_SIZE = 200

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

  /**
   * Prefers players whom the own role may attack. If the list is full, a player in the picture replaces one outside.
   */
  protected override pickNext() {
    const isFull = this.objects.size - this.waiting.length >= MAX_SHOWN
    const { showFilter, attackController } = this.sceneInfo.sceneModule
    const mayShow = (role: ScenePlayerInfo) => showFilter.checkRoleShow(role) && (!isFull || this.isInPicture(role))
    const candidates = this.waiting.filter(mayShow)
    const next = candidates.find((role) => attackController.canAttackPlayer(role, false)) ?? candidates[0]
    if (!next || (isFull && !this.hideDistantRole())) return -1
    return this.waiting.indexOf(next)
  }
  private isInPicture({ scenePos }: ScenePlayerInfo) {
    return this.sceneInfo.sceneModule.viewController.camera.isNear(scenePos, FIGURE_SIZE)
  }
  /** Lets a player outside the picture wait again. Returns false if there is none. */
  private hideDistantRole() {
    const { selectedTarget } = this.sceneInfo
    const mayHide = (role: ScenePlayerInfo) =>
      !role.isOwnRole() && role !== selectedTarget && !role.actionState.getJumping() && !this.isInPicture(role)
    const role = findIn(this.objects.values(), (role) => mayHide(role) && !this.waiting.includes(role))
    if (!role) return false
    this.announceRemoval(role)
    this.waiting.push(role)
    return true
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
