import { gameData } from '../../core/app'
import type { RoleInfo } from '../../data/player/RoleInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { MapGridData } from '../../data/world/MapGridData'
import type { SceneModule } from '../SceneModule'
import { SceneFighterInfo } from './SceneFighterInfo'

const HEAD_HEIGHT = 48
const MOUNTED_HEAD_HEIGHT = 120

/** A player on the map. */
export class ScenePlayerInfo extends SceneFighterInfo {
  /** What the player gathers, as the server reports it. 0 = nothing, −1 = unknown. */
  collectTargetId = -1
  playerTitle = 0
  protected readonly mapGrid: MapGridData | undefined

  constructor(
    readonly roleInfo: RoleInfo,
    sceneModule: SceneModule,
  ) {
    super(sceneModule)
    roleInfo.setFaceDirection(this.direction, false)
    roleInfo.stateInfo = this.actionState
    this.mapGrid = sceneModule.sceneInfo.mapDataManager.currentGrid
  }

  get figureStyle() {
    return this.roleInfo.figureStyle
  }

  override getObjId() {
    return this.roleInfo.roleId
  }
  override getObjType() {
    return COMMONSTATICTYPE.soType_role
  }
  override getServerId() {
    return this.roleInfo.serverId
  }
  override getName() {
    return this.roleInfo.roleName
  }
  override getLevel() {
    return this.roleInfo.level
  }
  getCareer() {
    return this.roleInfo.career
  }
  getFightValue() {
    return this.roleInfo.fightValue
  }
  /** Red for players who have killed others. */
  override getNameColor(): number {
    const isRed = this.sceneModule.attackController.playerNameIsRed(this)
    return isRed ? COLORTYPE.red : this.getDefaultColor()
  }
  protected getDefaultColor(): number {
    return COLORTYPE.white
  }
  protected override getHeadHeight() {
    return this.roleInfo.isRiding() ? MOUNTED_HEAD_HEIGHT : HEAD_HEIGHT
  }

  /** The pet shares the state of its player. */
  override setStateFlags(flags: number) {
    super.setStateFlags(flags)
    this.sceneModule.sceneInfo.petList.getPet(this.getObjId())?.setStateFlags(flags)
  }
  setPlayerTitle(title: number) {
    if (title === this.playerTitle) return
    this.playerTitle = title
    this.announce(gameData.eventTypes.playerInfo_titleUpdate)
  }

  protected override updateScenePosState() {
    if (!this.mapGrid) return
    const isSwimming = this.mapGrid.getCellAt(this.scenePos.x, this.scenePos.y).isInSwim()
    if (isSwimming === this.actionState.getSwimming()) return
    this.actionState.setSwimming(isSwimming)
    this.figureStyle.reflesh()
  }

  /** Companions listen to this event. */
  override dispose() {
    this.announce(gameData.eventTypes.playerInfo_playerDisposed)
    super.dispose()
    this.releaseRoleInfo()
  }
  protected releaseRoleInfo() {
    this.roleInfo.dispose()
  }

  // Part of the agreed interface, not called yet

  getCareerLevel() {
    return this.roleInfo.careerLevel
  }
}
