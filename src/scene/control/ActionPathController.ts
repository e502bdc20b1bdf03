import { gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { getPointDistance } from '../../core/utils/points'
import type { ActionPath, WalkOptions } from '../../data/player/SelfPlayerInfo'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'

/** Pixels. Shorter distances are walked instead of flown. */
export const MAX_WALK = 800

/**
 * Moves the own role along the action path of the own player, across all maps. Attacks, water, roots and corrections by
 * the server only delay the role: as soon as it is free, it continues from its position.
 */
export class ActionPathController {
  private stage: 'waits' | 'walks' | 'leaves' = 'waits'
  /** The map that the role is about to enter. */
  private nextMapId: number | undefined
  /** Whether the role was already changing the map when the path began. The path then starts on the new map. */
  private wasChangingMap = false
  private readonly mapChange = new OneRequest()

  constructor(private readonly module: SceneModule) {}

  /** Whether the server may still answer a request for another map. */
  get isLeaving() {
    return this.mapChange.isPending || this.module.messageSender.entering.isPending
  }

  /**
   * Replaces any other path. Only a tap on the ground does not replace a flight that the server has not answered yet: on
   * a slow connection, it is usually an impatient second tap, so the role walks there until it flies.
   */
  begin(path: ActionPath) {
    const { walkController } = this.module
    if (path.isClickStage && path.target && this.isLeaving) {
      if (walkController.canWalk) walkController.walkOnMap(path.target, { isClickStage: true })
      return
    }
    const { roleOrders, selfPlayerInfo } = gameData
    const { isByItself } = roleOrders
    roleOrders.begin({ byHand: path.isClickStage ?? false })
    if (!path.isClickStage) this.module.hunt.begin(0)
    this.wasChangingMap = this.isLeaving || !this.module.viewController.hasArrived
    this.nextMapId = undefined
    this.stage = 'waits'
    selfPlayerInfo.setActionPath({ ...path, callback: roleOrders.bySameSide(path.callback), isByItself })
    this.resume()
  }
  /**
   * If the server has already been asked for another map, the path stays, because that change still leads to the
   * target.
   */
  end() {
    if (this.stage !== 'leaves') gameData.selfPlayerInfo.clearActionPath()
  }
  forget() {
    gameData.selfPlayerInfo.clearActionPath()
    this.mapChange.answered()
  }

  /** Continues the path. Call this whenever something may have set the role free. */
  resume() {
    const { module, stage } = this
    const { currentMapId, selfPlayerInfo } = gameData
    const { actionPath: path } = selfPlayerInfo
    const { selfRole } = module.sceneInfo.roleList
    if (!path || !selfRole || !module.viewController.hasArrived) return
    if (stage === 'leaves') {
      // The server has refused the change.
      if (!this.isLeaving) selfPlayerInfo.clearActionPath()
      return
    }
    if (stage === 'walks' && selfRole.isMoving) return
    // The player must not be led away beneath the presentation.
    if (path.isByItself && module.panelController.isPresenting) return
    const { mapId = currentMapId, target, fly } = path
    if (fly) this.leaveFor(mapId, fly)
    else if (!module.walkController.canWalk) return
    else if (mapId !== currentMapId) this.leaveMap(path, mapId)
    else if (target) this.walk(path, target, path, () => this.arrive(path))
    else this.arrive(path)
  }
  private walk(path: ActionPath, target: Readonly<Point>, options: WalkOptions, arrive: () => void) {
    const { selfPlayerInfo } = gameData
    this.stage = 'walks'
    const callback = () => {
      // Another path may have begun with a flight before this walk has ended.
      if (path === selfPlayerInfo.actionPath) arrive()
    }
    const hasWay = this.module.walkController.walkOnMap(target, { ...options, callback })
    if (!hasWay) selfPlayerInfo.clearActionPath()
  }
  private arrive({ callback }: ActionPath) {
    // The server may still take the role away. It then has to come back.
    if (this.wasChangingMap && this.isLeaving) return
    gameData.selfPlayerInfo.clearActionPath()
    callback?.()
  }

  // Changes of the map

  private leaveMap(path: ActionPath, mapId: number) {
    const { sceneInfo, flyShoeController, messageSender, mediator } = this.module
    const { currentMapId, selfPlayerInfo, templates } = gameData
    if ((path.mayFly ?? true) && !sceneInfo.roleList.selfRole?.buffState.isEscorting()) {
      // The player may be asked for the fare, and may refuse.
      selfPlayerInfo.clearActionPath()
      flyShoeController.flyToMap(mapId, () => {
        selfPlayerInfo.setActionPath(path)
        this.leaveFor(mapId, () => messageSender.sendFlyToMap(mapId))
      })
      return
    }
    const [gateId = 0] = templates.gateTemplateList.find(currentMapId, mapId) ?? []
    const gate = templates.gateTemplateList.getGateById(gateId)
    if (!gate) return selfPlayerInfo.clearActionPath()
    // Set now, because the role may pass the gate before it has reached its middle.
    this.nextMapId = gate.targetMapId
    this.walk(path, gate.pos, {}, () => this.leaveFor(gate.targetMapId, () => mediator.enterGate(gateId)))
  }
  private leaveFor(mapId: number, ask: () => void) {
    this.stage = 'leaves'
    this.nextMapId = mapId
    this.mapChange.answered()
    this.mapChange.send(ask)
  }

  /** Called when the server moves the role to another map. Requests without an answer by now were refused. */
  onMapLeft() {
    this.wasChangingMap &&= this.isLeaving
  }
  /** Called when the player sees the new map. The path ends unless this map is part of it. */
  onMapArrived() {
    const { wasChangingMap, nextMapId } = this
    const { currentMapId, selfPlayerInfo } = gameData
    const { actionPath: path } = selfPlayerInfo
    this.mapChange.answered()
    this.wasChangingMap = false
    this.nextMapId = undefined
    this.stage = 'waits'
    if (!path) return
    const isOnTheWay = currentMapId === (path.fly ? (path.mapId ?? currentMapId) : nextMapId)
    if (!isOnTheWay && !wasChangingMap) selfPlayerInfo.clearActionPath()
    else if (path.fly && isOnTheWay) this.land(path, wasChangingMap)
  }
  /**
   * Ends a flight at the target. After an earlier flight, the role still has to walk there, or to fly again if that is
   * far, or if only the server knows the target.
   */
  private land({ fly, ...path }: ActionPath, isEarlierFlight: boolean) {
    const { selfPlayerInfo } = gameData
    const { scenePos } = this.module.sceneInfo.roleList.selfRole ?? {}
    const { target, mapId } = path
    const isFar = target ? scenePos && getPointDistance(scenePos, target) > MAX_WALK : mapId === undefined
    if (!isEarlierFlight) selfPlayerInfo.setActionPath({ ...path, target: undefined })
    else if (!isFar) selfPlayerInfo.setActionPath(path)
  }
}
