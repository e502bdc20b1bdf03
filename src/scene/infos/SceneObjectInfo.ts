import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { GameEvent } from '../../core/GameEvent'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'

/** The data of any object on the map. It announces its changes to the views. */
export class SceneObjectInfo extends EventDispatcher {
  /** In pixels of the map, with y pointing down. Always the same object. */
  readonly scenePos: Readonly<Point> = { x: 0, y: 0 }
  /** A `DIRECTTYPE`. */
  direction: number = this.initDir()
  targetSelected = false
  /** Follows each step. It is called directly, because events would be slow for a crowd that walks. */
  view: { moveTo(x: number, y: number): void } | undefined
  protected objName = ''
  private objId = 0
  private typeIdKey = ''
  /** Reused, because a walk announces it in every frame. */
  private readonly moved = new GameEvent(gameData.eventTypes.playerInfo_posUpdate, this)

  constructor(readonly sceneModule: SceneModule) {
    super()
  }

  /** Returns the initial direction. Called before the fields of subclasses exist. */
  protected initDir(): number {
    return DIRECTTYPE.bottomRight
  }

  // Identity. An id is unique only together with its type: a pet has the id of its owner.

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
  /** Whether a tap selects the object. */
  isSelectable() {
    return true
  }

  // Position

  /** With `notify` = false, moves the object without an event. */
  setScenePos({ x, y }: Readonly<Point>, notify = true) {
    const pos: Point = this.scenePos
    if (x === pos.x && y === pos.y) return
    pos.x = x
    pos.y = y
    if (!notify) return
    this.updateScenePosState()
    this.view?.moveTo(x, y)
    this.dispatchEvent(this.moved)
  }
  /** Updates everything that depends on the ground under the object. */
  protected updateScenePosState() {}

  setFaceDirection(direction: number) {
    if (direction === this.direction) return
    this.direction = direction
    this.announce(gameData.eventTypes.playerInfo_faceDirectionUpdate)
  }

  /** Called by `SceneInfo` when the selection changes. */
  setTargetSelected(isSelected: boolean) {
    if (isSelected === this.targetSelected) return
    this.targetSelected = isSelected
    this.announce(gameData.eventTypes.playerInfo_targetSelectUpdate)
  }

  // Part of the agreed interface, not called yet

  getTypeIdKey() {
    this.typeIdKey ||= `${this.getObjType()}_${this.getObjId()}`
    return this.typeIdKey
  }
  setName(name: string) {
    this.objName = name
    this.announce(gameData.eventTypes.playerInfo_pkValueUpdate)
  }
}
