import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import { DamageNumberBehavior } from '../behaviours/DamageNumberBehavior'
import { type CollectEnd, GatheringBreak } from '../behaviours/GatheringBreak'
import { GatheringNeed } from '../behaviours/GatheringNeed'
import { RoleJumpHorseBehavior } from '../behaviours/RoleJumpHorseBehavior'
import type { SceneModule } from '../SceneModule'
import { DamageSource } from '../views/DamageNumber'
import type { SceneCollectInfo } from './SceneCollectInfo'
import { ScenePlayerInfo } from './ScenePlayerInfo'

/** The own role on the map. */
export class SelfSceneRoleInfo extends ScenePlayerInfo {
  /** The id of the object that it gathers. −1 = none. */
  collectId = -1
  /** The object that it gathers. Remembered, because it may be gone when something interrupts the role. */
  private collect: SceneCollectInfo | undefined
  /** The area type of the ground, in places where that matters. −1 elsewhere. */
  areaType = -1
  private readonly roleJumpHorseBehavior: RoleJumpHorseBehavior
  readonly gatheringBreak = new GatheringBreak(this)
  readonly gatheringNeed = new GatheringNeed()
  /** Shared by all attackers, so that the numbers of a whole pack do not overlap. */
  private readonly damageNumbers: DamageNumberBehavior

  constructor(
    override readonly roleInfo: SelfPlayerInfo,
    sceneModule: SceneModule,
  ) {
    super(roleInfo, sceneModule)
    this.moveBehavior.setMessageSender(sceneModule.messageSender)
    this.roleJumpHorseBehavior = new RoleJumpHorseBehavior(this, sceneModule)
    this.damageNumbers = new DamageNumberBehavior(this, sceneModule.mediator)
  }

  protected override getDefaultColor() {
    return COLORTYPE.yellow
  }

  // Hit points, which belong to the own player

  override getHp() {
    return this.roleInfo.hp
  }
  override getMaxHp() {
    return this.roleInfo.totalHp
  }
  override setHp(hp: number, maxHp: number) {
    const change = hp - this.roleInfo.hp
    // Only losses are shown.
    if (this.roleInfo.hp !== 0 && change < 0) {
      this.damageNumbers.init([change], [COMMONSTATICTYPE.hitNormal], DamageSource.ownLoss)
    }
    this.roleInfo.hp = Math.max(0, Math.min(hp, maxHp))
    this.roleInfo.totalHp = maxHp
    this.announce(gameData.eventTypes.playerInfo_hpUpdate)
  }

  setCollectId(id: number) {
    if (id === this.collectId) return
    this.collectId = id
    this.collect = this.sceneModule.sceneInfo.collectList.getCollectById(id)
    this.announce(gameData.eventTypes.playerInfo_collectIdUpdate)
  }
  override stopCollecting(why: CollectEnd = 'left') {
    const { collect } = this
    this.setCollectId(-1)
    if (collect) this.gatheringBreak.beginAfter(why, collect)
  }
  /** Whether it gathers, or is about to continue with the next object. */
  get isGathering() {
    return this.actionState.isCollecting || this.gatheringBreak.isOpen || !!this.roleInfo.actionPath?.isForGathering
  }
  /** Whether the own dog is present and fetches drops. */
  getDogCanPick() {
    return !!this.sceneModule.sceneInfo.sceneDogList.selfDog?.getIsCanPick()
  }
  /** Returns the next drop that it picks up during auto-fight, unless its dog does that. */
  findLoot({ includeDropping = false } = {}) {
    if (!this.actionState.isAutoFighting() || this.getDogCanPick()) return undefined
    return this.sceneModule.sceneInfo.dropList.getNearlyCanPickup({ includeDropping, needsRoom: true })
  }

  /** The normal attack has three strokes, each with its own action. */
  override getCurActionIndex(skill: SkillTemplateInfo | undefined) {
    const isNormal = !!skill && gameData.templates.skillTemplateList.isDefalutSkill(skill.templateId)
    const stroke = isNormal ? skill.actionTypes[gameData.attackActionIndex] : undefined
    return stroke ?? super.getCurActionIndex(skill)
  }

  /** Mounts or dismounts with a jump. */
  doJumpHorse(isRide: boolean) {
    this.roleJumpHorseBehavior.startJump(isRide)
  }
  stopJumpHorse() {
    this.roleJumpHorseBehavior.imediatelyStop()
  }

  /** Returns the point at this distance ahead, or the last walkable one before it. */
  getDashPoint(distance: number): Point {
    const { mapGrid, moveAngle, scenePos } = this
    if (!mapGrid) return { ...scenePos }
    const { CELL_SIZE } = gameData
    let point = DIRECTTYPE.getPointAtAngle(scenePos, moveAngle, distance)
    for (let left = Math.ceil(distance / CELL_SIZE); left > 0; left--) {
      if (mapGrid.getCellAt(point.x, point.y).isWalkableGround()) break
      point = DIRECTTYPE.getPointAtAngle(point, moveAngle, -CELL_SIZE)
    }
    return point
  }

  /** Reports the type of the area in places where the server needs it. */
  protected override updateScenePosState() {
    super.updateScenePosState()
    const isAsked =
      COPYTYPE.isNeedChangeAreaType(gameData.copyInfo.copyId) || MAPTYPE.isNeedChangeAreaType(gameData.currentMapId)
    if (!isAsked || !this.mapGrid) return
    const areaType = this.mapGrid.getCellAt(this.scenePos.x, this.scenePos.y).getOtherType()
    if (areaType === this.areaType) return
    this.areaType = areaType
    app.eventBus.announce(gameData.eventTypes.changeAreaType, areaType)
    app.copyMessageSender.sendBaptArea(areaType)
  }

  /** Keeps the own player, who outlives the map. */
  protected override releaseRoleInfo() {
    if (this.roleInfo.stateInfo === this.actionState) this.roleInfo.stateInfo = undefined
  }
  override dispose() {
    this.roleJumpHorseBehavior.dispose()
    this.gatheringBreak.dispose()
    this.damageNumbers.dispose()
    super.dispose()
  }
}
