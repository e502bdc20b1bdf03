import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { GameEvent } from '../../core/GameEvent'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'

/** Anything that stands on the map, as data. It tells its views what changes. */
export class SceneObjectInfo extends EventDispatcher {
  /** In pixels of the map, y down. Always the same object. */
  readonly scenePos: Readonly<Point> = { x: 0, y: 0 }
  /** One of `DIRECTTYPE`. */
  direction: number = this.initDir()
  targetSelected = false
  protected objName = ''
  private objId = 0
  private typeIdKey = ''
  /** There is one for each frame of a walk, so it is made only once. */
  private readonly moved = new GameEvent(gameData.eventTypes.playerInfo_posUpdate, this)

  constructor(readonly sceneModule: SceneModule) {
    super()
  }

  /** Where it faces at first. Runs before the fields of subclasses are there. */
  protected initDir(): number {
    return DIRECTTYPE.bottomRight
  }

  // Who it is. An id names nobody without its type: a pet has its owner's.

  getObjId() {
    return this.objId
  }
  setId(id: number) {
    this.objId = id
    this.typeIdKey = ''
  }
  getObjType(): number {
    return 0
  }
  isOwnRole() {
    return this.getObjType() === COMMONSTATICTYPE.soType_role && this.getObjId() === gameData.selfPlayerInfo.roleId
  }

  getName() {
    return this.objName
  }
  getNameColor(): number {
    return COLORTYPE.white
  }
  getLevel() {
    return 0
  }
  getServerId() {
    return 0
  }
  /** Whether a tap selects it. */
  isSelectable() {
    return true
  }

  // Where it is

  /** Without `notify`, nobody learns of it. */
  setScenePos({ x, y }: Readonly<Point>, notify = true) {
    const pos: Point = this.scenePos
    if (x === pos.x && y === pos.y) return
    pos.x = x
    pos.y = y
    if (!notify) return
    this.updateScenePosState()
    this.dispatchEvent(this.moved)
  }
  /** Whatever depends on the ground under it. */
  protected updateScenePosState() {}

  setFaceDirection(direction: number) {
    if (direction === this.direction) return
    this.direction = direction
    this.announce(gameData.eventTypes.playerInfo_faceDirectionUpdate)
  }

  /** `SceneInfo` calls it when the selection changes. */
  setTargetSelected(isSelected: boolean) {
    if (isSelected === this.targetSelected) return
    this.targetSelected = isSelected
    this.announce(gameData.eventTypes.playerInfo_targetSelectUpdate)
  }

  // Agreed on, not used yet

  getTypeIdKey() {
    this.typeIdKey ||= `${this.getObjType()}_${this.getObjId()}`
    return this.typeIdKey
  }
  setName(name: string) {
    this.objName = name
    this.announce(gameData.eventTypes.playerInfo_pkValueUpdate)
  }
}
