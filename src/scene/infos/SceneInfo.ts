import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { getPointDistance } from '../../core/utils/points'
import type { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE, TargetKind } from '../../data/types/MapType'
import { MapDataManager } from '../map/MapDataManager'
import type { SceneModule } from '../SceneModule'
import { SceneCollectList } from './SceneCollectList'
import { SceneDogList } from './SceneDogList'
import { SceneDropList } from './SceneDropList'
import type { SceneFighterInfo } from './SceneFighterInfo'
import { SceneFollowerList } from './SceneFollowerList'
import { SceneMonsterList } from './SceneMonsterList'
import { SceneMoviceMonsterList } from './SceneMoviceMonsterList'
import { SceneNpcList } from './SceneNpcList'
import type { SceneObjectInfo } from './SceneObjectInfo'
import { ScenePetList } from './ScenePetList'
import { ScenePortalList } from './ScenePortalList'
import { SceneRoleList } from './SceneRoleList'

/** Pixels. Targets have to be closer than this. */
export const TARGET_REACH = 500
/** Pixels. Closer places of the path count as reached, because roles wait beside each other there. */
const PLACE_RADIUS = 100
const MAX_RECENT = 3

/** All objects on the map, and the selected target of the own role. */
export class SceneInfo extends EventDispatcher {
  /** Created before the lists of NPCs and gates, because they listen to it. */
  readonly mapDataManager = new MapDataManager()
  readonly npcList = new SceneNpcList(this)
  readonly roleList = new SceneRoleList(this)
  readonly monsterList = new SceneMonsterList(this)
  readonly sceneMoviceMonsterList = new SceneMoviceMonsterList(this)
  readonly dropList = new SceneDropList(this)
  readonly collectList = new SceneCollectList(this)
  readonly portalList = new ScenePortalList(this)
  readonly petList = new ScenePetList(this)
  readonly followerList = new SceneFollowerList(this)
  readonly sceneDogList = new SceneDogList(this)
  private readonly lists = [
    this.npcList,
    this.roleList,
    this.monsterList,
    this.sceneMoviceMonsterList,
    this.followerList,
    this.dropList,
    this.collectList,
    this.portalList,
    this.petList,
    this.sceneDogList,
  ]

  selectedTarget: SceneObjectInfo | undefined
  /** False if the player has selected the target himself. */
  selectedByAutoFight = false
  /** The skill whose button the player has pressed. It is used next. */
  pendingSkill: SkillItemInfo | undefined
  /** The targets that the button for the next target has already selected. */
  private recentTargetIds: number[] = []
  private afkPathStartIndex = 0

  constructor(readonly sceneModule: SceneModule) {
    super()
  }

  /** Call this when the map changes. */
  clear() {
    this.afkPathStartIndex = 0
    this.setSelectedTarget(undefined)
    this.pendingSkill = undefined
    this.recentTargetIds = []
    for (const list of this.lists) list.clear()
  }
  teardown() {
    this.clear()
    for (const list of this.lists) list.teardown()
    this.mapDataManager.teardown()
    this.dispose()
  }

  /** Returns a role, monster or pet. A pet has the id of its player. */
  findObjectInfo(type: number, id: number): SceneFighterInfo | undefined {
    switch (type) {
      case COMMONSTATICTYPE.soType_role:
        return this.roleList.getRole(id)
      case COMMONSTATICTYPE.soType_monster:
        return this.monsterList.getMonster(id)
      case COMMONSTATICTYPE.soType_pet:
        return this.petList.getPet(id)
      default:
        return undefined
    }
  }

  // Selected target

  setPendingSkill(skill: SkillItemInfo | undefined) {
    this.pendingSkill = skill
  }

  /** Ignores the own role. */
  setSelectedTarget(target: SceneObjectInfo | undefined, byAutoFight = false) {
    if (target === this.selectedTarget || target?.isOwnRole()) return
    this.selectedByAutoFight = byAutoFight
    this.selectedTarget?.setTargetSelected(false)
    this.selectedTarget = target
    target?.setTargetSelected(true)
    this.announce(gameData.eventTypes.sceneInfo_targetSelected)
  }
  /** Does nothing if the target is not selected. */
  unselectTarget(target: SceneObjectInfo) {
    if (target === this.selectedTarget) this.setSelectedTarget(undefined)
  }
  /** Called when the own role was hit. Selects the attacker, unless there is already a target that can be attacked. */
  resetSelectByAttack(attackerType: number, attackerId: number) {
    const { attackController } = this.sceneModule
    const candidates = [this.selectedTarget, this.findObjectInfo(attackerType, attackerId)]
    this.setSelectedTarget(candidates.find((target) => target && attackController.canAttackTarget(target, false)))
  }

  /** Returns the target for an automatic attack. */
  findNearTarget() {
    const target = this.findNearest()
    return target && this.sceneModule.hunt.isAt(target) ? target : undefined
  }
  private findNearest() {
    const { monsterList } = this
    const search = { attackable: true, isHuntable: true }
    // A remaining monster of a cut-scene far away must not hide near ones.
    const findMonster = () =>
      this.inReach(monsterList.findNearestMonster(search)) ?? monsterList.findNearestReal(search)
    const findRole = () => this.roleList.findNearestRole({ attackable: true })
    if (!MAPTYPE.canSelectPlayerWhenHangUp(gameData.currentMapId)) return this.inReach(findMonster())
    const isRoleFirst = COPYTYPE.isWarJianGe(gameData.copyInfo.copyId)
    return this.inReach(isRoleFirst ? (findRole() ?? findMonster()) : (findMonster() ?? findRole()))
  }
  private inReach(target: SceneFighterInfo | undefined) {
    const { selfRole } = this.roleList
    const isNear = selfRole && target && getPointDistance(target.scenePos, selfRole.scenePos) < TARGET_REACH
    return isNear ? target : undefined
  }

  /** Selects one target after the other, then starts again. */
  selectNextTarget() {
    if (!this.roleList.selfRole) return
    const current = this.selectedTarget?.getObjId()
    if (current !== undefined && !this.recentTargetIds.includes(current)) {
      if (this.recentTargetIds.length === MAX_RECENT) this.recentTargetIds = []
      this.recentTargetIds.push(current)
    }
    let next = this.findNextTarget()
    if (!next && this.recentTargetIds.length) {
      this.recentTargetIds = []
      next = this.findNextTarget()
    }
    this.setSelectedTarget(next)
  }
  private findNextTarget() {
    const search = { attackable: true, skipIds: this.recentTargetIds }
    for (const kind of MAPTYPE.getTargetPriority()) {
      const target = this.inReach(this.findTargetOfKind(kind, search))
      if (target) return target
    }
    return undefined
  }
  private findTargetOfKind(kind: number, search: { attackable: boolean; skipIds: readonly number[] }) {
    switch (kind) {
      case TargetKind.player:
        return this.roleList.findNearestRole(search)
      case TargetKind.boss:
        return this.monsterList.findNearestMonster({ ...search, isBoss: true })
      case TargetKind.otherMonster:
        return this.monsterList.findNearestMonster({ ...search, isBoss: false })
      case TargetKind.anyMonster:
        return this.monsterList.findNearestMonster(search)
      default:
        return undefined
    }
  }

  // The path of auto-fight over the map

  private getAfkPath() {
    return MAPTYPE.getMapTemplate(gameData.currentMapId)?.afkPath ?? []
  }
  /** Returns the nearest remaining point. The next call continues after it. At the end, returns `undefined` once. */
  getAFKNearPoint() {
    const { selfRole } = this.roleList
    const path = this.getAfkPath()
    if (!selfRole || !path.length) return undefined
    let nearest = -1
    let shortest = Number.POSITIVE_INFINITY
    for (let i = this.afkPathStartIndex; i < path.length; i++) {
      const distance = getPointDistance(path[i] ?? selfRole.scenePos, selfRole.scenePos)
      // There is nobody left where the role is now.
      if (distance >= shortest || distance < PLACE_RADIUS) continue
      shortest = distance
      nearest = i
    }
    // Further rounds skip the first point, which is at the entrance.
    this.afkPathStartIndex = nearest < 0 ? 1 : nearest + 1
    return path[nearest]
  }
  getLastAFKPoint() {
    return this.getAfkPath().at(-1)
  }

  // Part of the agreed interface, not called yet

  /** Returns one point after the other. The last one is returned twice before the path starts again. */
  getNextAFKPoint() {
    const path = this.getAfkPath()
    if (this.afkPathStartIndex < path.length) return path[this.afkPathStartIndex++]
    this.afkPathStartIndex = 0
    return path.at(-1)
  }
}
