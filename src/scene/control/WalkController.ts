import { app, gameData } from '../../core/app'
import { assert, print } from '../../core/log'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { getPointDistance } from '../../core/utils/points'
import type { WalkOptions } from '../../data/player/SelfPlayerInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SceneMovableInfo } from '../infos/SceneMovableInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

/** Pixels. Closer targets count as reached. */
const ARRIVED = 2
/** Pixels. Longer walks are ridden. */
const RIDE_DISTANCE = 600
/** Distance for gathering and fighting. */
const REACH = 60

interface StepOptions extends WalkOptions {
  /** Whether the joystick steers the walk. */
  isControlPad?: boolean
}
interface WalkToOptions extends StepOptions {
  /** Whether the role may fly to other maps instead of using gates. */
  mayFly?: boolean
  /** Whether the first tap on the ground is ignored. */
  tapProtected?: boolean
  isForGathering?: boolean
}
interface OtherWalkOptions {
  stopDistance?: number
  /** Walks straight, ignoring obstacles. */
  direct?: boolean
  callback?: (() => void) | undefined
}

/** Moves the own role: on its map, to other maps, and to objects. */
export class WalkController {
  /** During this walk, the first tap on the ground is treated as an accident. */
  tapProtected = false
  hasIgnoredTap = false
  /** The request to the server to move the own role out of a wall. */
  private readonly positionFix = new OneRequest()

  constructor(private readonly module: SceneModule) {}

  private get selfRole() {
    return this.module.sceneInfo.roleList.selfRole
  }
  private get pathFinder() {
    return this.module.sceneInfo.mapDataManager.pathFinder
  }
  private cellAt({ x, y }: Readonly<Point>) {
    return this.module.sceneInfo.mapDataManager.currentGrid?.getCellAt(x, y)
  }

  // To any place

  /** Replaces all previous orders. */
  walkTo(
    mapId: number,
    target: Readonly<Point>,
    { tapProtected = false, isControlPad = false, ...options }: WalkToOptions = {},
  ) {
    this.prepareWalk(tapProtected)
    if (!isControlPad) return this.module.actionPathController.begin({ mapId, target, ...options })
    // The joystick sends a new target several times a second, so it needs no action path.
    gameData.selfPlayerInfo.clearActionPath()
    gameData.roleOrders.begin({ byHand: true })
    if (this.canWalk) this.walkOnMap(target, { ...options, isControlPad })
  }
  /** Flies there without a shoe, then runs the trigger. */
  walkToPointDirect(mapId: number, target: Readonly<Point>, nextTriggerId: number) {
    this.prepareWalk(false)
    const fly = () => this.module.flyShoeController.doFlyNoShoe(mapId, target)
    const callback = () => app.triggerDispatcher.doTriggerById(nextTriggerId)
    this.module.actionPathController.begin({ mapId, target, fly, callback })
  }
  private prepareWalk(tapProtected: boolean) {
    this.selfRole?.stopJumpHorse()
    this.module.attackController.stopAutoFight()
    this.setTapProtected(tapProtected)
    this.module.roleController.ownRoleView?.refreshStateAction()
  }
  setTapProtected(tapProtected: boolean) {
    this.tapProtected = tapProtected
    this.hasIgnoredTap = false
  }
  /** Whether the own role is free to walk. */
  get canWalk() {
    const { selfRole } = this
    if (!selfRole?.canWalk()) return false
    const { actionState } = selfRole
    return !actionState.actionAttacking && !actionState.getJumping() && this.checkStandPosition()
  }

  /** A single walk that is not resumed after an interruption. Returns false if there is no path. */
  walkOnMap(target: Readonly<Point>, options: StepOptions = {}) {
    const { selfRole } = this
    if (!selfRole) return false
    const { stopDistance = 0, useAstar = true, isClickStage } = options
    const { scenePos } = selfRole
    if (isClickStage) app.statusOverlays.showAutoWalk(false)
    selfRole.stopCollecting()
    const isStandable = this.cellAt(target)?.isStandable() ?? true
    const end = isStandable ? target : this.pathFinder.nearestWalkablePoint(target.x, target.y)
    if (!end || getPointDistance(scenePos, end) < ARRIVED) return this.follow(selfRole, [scenePos], options)
    const path = useAstar ? this.leaveOutJumps(this.computePath(scenePos, end, stopDistance)) : [{ ...scenePos }, end]
    return this.follow(selfRole, path, options)
  }
  /** Keeps only the ends of each part that has to be jumped over. */
  private leaveOutJumps(path: readonly Readonly<Point>[]) {
    const jumps = path.map((point) => !!this.cellAt(point)?.isJumpArea())
    return path.filter((_, i) => !(jumps[i - 1] && jumps[i] && jumps[i + 1]))
  }
  private follow(selfRole: SelfSceneRoleInfo, path: readonly Readonly<Point>[], options: StepOptions) {
    const end = path.at(-1)
    if (!end) return false
    const distance = getPointDistance(selfRole.scenePos, end)
    if (distance >= ARRIVED) {
      if (distance > RIDE_DISTANCE) this.rideHorse(true, false)
      if (!options.isControlPad && !options.isClickStage) app.statusOverlays.showAutoWalk(true)
      this.module.messageSender.sendMovePath(path)
    }
    selfRole.walkPath(distance < ARRIVED ? [selfRole.scenePos] : path, options.callback)
    return true
  }

  // To an object

  /** Starts the dialog on arrival. */
  walkToNpc(templateId: number, mayFly = true) {
    const npc = gameData.templates.npcTemplateList.getNpc(templateId)
    if (npc) this.walkTo(npc.mapId, npc.targetPos, { mayFly, tapProtected: true, callback: () => this.talkTo(npc) })
  }
  /** Call this when the own role has arrived. */
  talkTo(npc: Readonly<Point> & { readonly templateId: number }) {
    app.eventBus.announce(gameData.eventTypes.show_npcPanel, npc.templateId)
    this.selfRole?.faceTo(npc)
  }
  walkToGate(gateId: number) {
    const gate = gameData.templates.gateTemplateList.getGateById(gateId)
    if (gate) this.walkTo(gate.mapId, gate.pos, { callback: () => this.module.mediator.enterGate(gateId) })
  }
  walkToMonsterByTemplateID(templateId: number) {
    const monster = gameData.templates.monsterTemplateList.getMonster(templateId)
    if (monster) this.walkToPointAndFight(monster.homeMapId, monster.targetPos, templateId)
  }
  walkToPointAndFight(mapId: number, point: Readonly<Point>, templateId = 0) {
    if (!this.selfRole) return
    this.walkTo(mapId, point, {
      stopDistance: REACH,
      callback: () => this.module.attackController.startHunt(templateId),
    })
  }

  walkToCollect(collect: SceneCollectInfo) {
    const { selfRole } = this
    if (!selfRole || !collect.canCollect(selfRole, true)) return
    const gather = () => this.gather(collect)
    const options = { stopDistance: REACH, callback: gather, isForGathering: true }
    this.walkTo(gameData.currentMapId, collect.scenePos, options)
  }
  /**
   * Walks to the nearest visible object of the kind, or to the place where they grow. Passes over the object that was
   * gathered last, because the server may not have removed it yet.
   */
  walkToNextCollect(templateId: number, last?: SceneCollectInfo) {
    const next = this.module.sceneInfo.collectList.findNearestCollect({ collectable: true, templateId, except: last })
    if (next) this.walkToCollect(next)
    else this.walkToCollectTemplate(templateId)
  }
  walkToCollectTemplate(templateId: number) {
    const { templates, currentMapId } = gameData
    const template = templates.collectTemplateList.getCollectById(templateId)
    if (!template) return
    const callback = () => this.gatherNearest(templateId)
    this.walkTo(template.mapId || currentMapId, template.pos, { callback, isForGathering: true })
  }
  /** Gathers the nearest object of the kind, or waits until one has grown. Call this when the own role has arrived. */
  gatherNearest(templateId: number) {
    const collect = this.module.sceneInfo.collectList.findNearestCollect({ collectable: true, templateId })
    if (collect) this.gather(collect)
    else this.selfRole?.gatheringBreak.awaitGrowth(templateId)
  }
  private gather(collect: SceneCollectInfo) {
    const { selfRole } = this
    if (!selfRole) return
    this.rideHorse(false)
    const id = collect.getObjId()
    if (this.module.sceneInfo.collectList.getCollectById(id)) selfRole.setCollectId(id)
    else selfRole.gatheringBreak.beginAfter('taken', collect)
  }

  walkToPickUpDrop(drop: SceneDropInfo) {
    const { selfRole, module } = this
    if (!selfRole || !module.pickupChecker.canPickUp(drop)) return
    const pickUp = () => {
      if (!module.pickupChecker.canPickUp(drop)) return
      drop.pickable = false
      module.messageSender.sendPickUp(drop.getObjId())
    }
    const { pickUpDistance, currentMapId } = gameData
    if (getPointDistance(selfRole.scenePos, drop.scenePos) <= pickUpDistance) pickUp()
    else this.walkTo(currentMapId, drop.scenePos, { stopDistance: pickUpDistance, callback: pickUp })
  }

  // Walking

  canSelfWalk() {
    return !!this.selfRole?.canWalk()
  }
  /** Also cancels what was to follow, unless a change of the map is already under way. */
  stopMove() {
    this.module.actionPathController.end()
    this.pause()
  }
  /** Stops the role without ending its path. It continues when it is free again. */
  pause() {
    const { selfRole } = this
    if (!selfRole) return
    selfRole.stopMove()
    this.module.messageSender.sendMovePath([selfRole.scenePos])
  }
  /** Called when the server has moved the own role. Ends its jump, and continues the path from there. */
  resumeFrom(place: Readonly<Point>) {
    const { selfRole } = this
    if (!selfRole) return
    this.positionFix.answered()
    if (selfRole.isMoving) {
      selfRole.stopMove()
      selfRole.stopJumpHorse()
    }
    selfRole.setScenePos(place)
    this.module.roleController.ownRoleView?.endJump()
    this.module.actionPathController.resume()
  }
  /** Returns false if the role stands in a wall. The server is then asked to move it out. */
  checkStandPosition() {
    const { selfRole } = this
    if (!selfRole || selfRole.isMoving || !this.canSelfWalk()) return true
    const { scenePos } = selfRole
    if (this.cellAt(scenePos)?.isStandable() ?? true) return true
    const point = this.pathFinder.nearestWalkablePoint(scenePos.x, scenePos.y)
    if (point) this.positionFix.send(() => this.module.messageSender.sendPositionFix(point.x, point.y))
    return !point
  }

  /** Mounts as soon as the server agrees, or dismounts at once. */
  rideHorse(isUp: boolean, showRefusal = true) {
    const { selfRole } = this
    if (!selfRole?.actionState.canMove(false) || isUp === selfRole.roleInfo.isRiding()) return
    if (!isUp) {
      selfRole.roleInfo.setRiding(false)
      this.module.messageSender.sendRide(false)
      return
    }
    const refusal = this.getRideRefusal(selfRole)
    if (refusal) {
      if (showRefusal) say(refusal)
    } else if (gameData.upgSysTotalInfo.horseInfo.level > 0) this.module.messageSender.sendRide(true)
    else if (showRefusal) print('The player has no mount')
  }
  private getRideRefusal({ actionState, figureStyle }: SelfSceneRoleInfo) {
    const { copyId } = gameData.copyInfo
    if (actionState.isFighting()) return '战斗状态无法乘骑'
    if (actionState.getJumping()) return '跳跃途中无法乘骑'
    if (actionState.getSwimming()) return '游泳区域无法乘骑'
    if (copyId > 0 && !COPYTYPE.canRide(copyId)) return '当前场景无法乘骑'
    return figureStyle.isTransformed() ? '变身状态无法乘骑' : undefined
  }

  /** Returns [] if there is no path. */
  computePath(from: Readonly<Point>, to: Readonly<Point>, stopDistance: number): readonly Readonly<Point>[] {
    if (stopDistance > 0 && getPointDistance(from, to) <= stopDistance) return [{ ...from }]
    const start = { x: Math.round(from.x), y: Math.round(from.y) }
    const end = { x: Math.round(to.x), y: Math.round(to.y) }
    const { pathFinder } = this
    const isInside = !pathFinder.isOutOfGrid(start)
    assert(isInside, '#computePath p1({0},{1}), p2({2},{3}) failed', start.x, start.y, end.x, end.y)
    const path = isInside ? pathFinder.findPath(start, end) : undefined
    return pathFinder.trimPath(path ?? [], stopDistance)
  }

  /** For the player's animals. */
  otherWalk(info: SceneMovableInfo, target: Readonly<Point>, options: OtherWalkOptions = {}) {
    const { stopDistance = 0, direct = false, callback } = options
    const start = { ...info.scenePos }
    const path = direct ? [start, { ...target }] : this.pathFinder.findPath(start, target)
    if (path?.length) info.walkPath(path, callback, stopDistance)
  }
}
