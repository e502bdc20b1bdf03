import { app, gameData } from '../../core/app'
import { assert, print } from '../../core/log'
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

/** Whoever is nearer is there. */
const ARRIVED = 2
/** Longer ways are ridden. */
const RIDE_DISTANCE = 600
/** From where one gathers and fights. */
const REACH = 60
/** In place of gates, for a route by air. */
const FLIGHT = 0

type Place = Readonly<Point>

interface WalkToOptions extends WalkOptions {
  /** The first tap on the ground does not end it. */
  tapProtected?: boolean
}
interface OtherWalkOptions {
  stopDistance?: number
  /** Straight, whatever is in between. */
  direct?: boolean
  callback?: (() => void) | undefined
}

/** Moves the own role: over its map, to others, and to whatever the player points at. */
export class WalkController {
  /** During this walk, the first tap on the ground counts as a slip. */
  tapProtected = false
  ignoredTaps = 0

  /** Brings the own role back to its walk, should a flight that was asked for before still take it away. */
  private goBack: (() => void) | undefined
  /** Begins the walk once the server has put the own role beside the wall in which it stood. */
  private onGround: (() => void) | undefined

  constructor(private readonly module: SceneModule) {}

  private get selfRole() {
    return this.module.sceneInfo.roleList.selfRole
  }
  private get pathFinder() {
    return this.module.sceneInfo.mapDataManager.pathFinder
  }
  private cellAt({ x, y }: Place) {
    return this.module.sceneInfo.mapDataManager.currentGrid?.getCellAt(x, y)
  }

  // Anywhere

  /** Instead of everything before. */
  walkTo(mapId: number, point: Place, { tapProtected = false, ...how }: WalkToOptions = {}) {
    const { isFlying } = this
    gameData.roleOrders.begin({ byHand: how.isClickStage || how.isControlPad })
    const callback = gameData.roleOrders.later(how.callback)
    const isOnGround = this.prepareWalk(tapProtected)
    const arrive = () => {
      this.staysWhereItIs()
      callback?.()
    }
    const go = () => this.doWalkTo(mapId, point, { ...how, callback: arrive })
    if (isFlying) {
      this.goBack = how.isControlPad ? undefined : go
      gameData.selfPlayerInfo.flyArrivalCallback = this.goBack
    }
    if (isOnGround) go()
    else this.onGround = go
  }
  /** The walk is over; the server may have refused the flight, and the next map is another one. */
  private staysWhereItIs() {
    const { selfPlayerInfo } = gameData
    if (selfPlayerInfo.flyArrivalCallback === this.goBack) selfPlayerInfo.flyArrivalCallback = undefined
    this.goBack = undefined
  }
  /** A flight that was asked for has not come yet. */
  get isFlying() {
    const { flyArrivalCallback, routeGates } = gameData.selfPlayerInfo
    return !!flyArrivalCallback || routeGates?.[0] === FLIGHT
  }
  /** Flies there without a shoe, then runs the trigger. */
  walkToPointDirect(mapId: number, point: Place, nextTriggerId: number) {
    gameData.roleOrders.begin()
    this.prepareWalk(false)
    const callback = gameData.roleOrders.later(() => app.triggerDispatcher.doTriggerById(nextTriggerId))
    gameData.selfPlayerInfo.setCrossMapRoute([FLIGHT], point, callback, 0, mapId)
    this.module.flyShoeController.doFlyNoShoe(mapId, point)
  }
  private prepareWalk(tapProtected: boolean) {
    this.selfRole?.stopJumpHorse()
    this.module.attackController.stopAutoFight()
    this.setTapProtected(tapProtected)
    this.module.roleController.ownRoleView?.refreshStateAction()
    this.onGround = undefined
    return this.checkStandPosition()
  }
  setTapProtected(tapProtected: boolean) {
    this.tapProtected = tapProtected
    this.ignoredTaps = 0
  }

  /** Goes on with what was begun: a route on the next map, a walk after a jump or an attack. */
  doWalkTo(mapId: number, target: Place, how: WalkOptions = {}) {
    const { selfRole } = this
    if (!selfRole?.actionState.canMove(false)) return
    if (selfRole.actionState.actionAttacking || selfRole.actionState.getJumping()) {
      gameData.selfPlayerInfo.setActionPath(mapId, target, how)
      return
    }
    if (!selfRole.canWalk()) {
      if (!selfRole.buffState.canMove()) gameData.selfPlayerInfo.setActionPath(mapId, target, how)
      return
    }
    selfRole.isControlPad = how.isControlPad ?? false
    selfRole.isClickStage = how.isClickStage ?? false
    if (how.isClickStage) app.statusOverlays.showAutoWalk(false)
    selfRole.stopCollecting()
    if (mapId === gameData.currentMapId) this.walkOnMap(selfRole, target, how)
    else this.leaveMap(selfRole, mapId, target, how)
  }

  private walkOnMap(selfRole: SelfSceneRoleInfo, target: Place, how: WalkOptions) {
    const { stopDistance = 0, useAstar = true } = how
    const { scenePos } = selfRole
    const isStandable = this.cellAt(target)?.isStandable() ?? true
    const end = isStandable ? target : this.pathFinder.nearestWalkablePoint(target.x, target.y)
    if (!end || getPointDistance(scenePos, end) < ARRIVED) selfRole.walkPath([scenePos], how.callback)
    else if (!useAstar) this.follow(selfRole, [{ ...scenePos }, end], how)
    else this.follow(selfRole, this.leaveOutJumps(this.computePath(scenePos, end, stopDistance)), how)
  }
  /** Where one jumps, only the ends of the way over it count. */
  private leaveOutJumps(path: readonly Place[]) {
    const isJump = path.map((point) => !!this.cellAt(point)?.isJumpArea())
    return path.filter((_, i) => !(isJump[i - 1] && isJump[i] && isJump[i + 1]))
  }
  private follow(selfRole: SelfSceneRoleInfo, path: readonly Place[], how: WalkOptions) {
    const end = path.at(-1)
    if (!end) return
    const distance = getPointDistance(selfRole.scenePos, end)
    if (distance < ARRIVED) return selfRole.walkPath([selfRole.scenePos], how.callback)
    if (distance > RIDE_DISTANCE) this.rideHorse(true, false)
    if (!how.isControlPad && !how.isClickStage) app.statusOverlays.showAutoWalk(true)
    this.module.messageSender.sendMovePath(path)
    selfRole.walkPath(path, how.callback)
  }

  // To another map

  private leaveMap(selfRole: SelfSceneRoleInfo, mapId: number, target: Place, how: WalkOptions) {
    const { callback, stopDistance, mayFly = true } = how
    const { selfPlayerInfo, templates, currentMapId } = gameData
    if (mayFly && !selfRole.buffState.isEscorting()) {
      const goOnThere = () => selfPlayerInfo.setCrossMapRoute([FLIGHT], target, callback, stopDistance, mapId)
      this.module.flyShoeController.flyToMap(mapId, goOnThere)
      return
    }
    const gates = templates.gateTemplateList.find(currentMapId, mapId)
    if (!gates?.length) return
    selfPlayerInfo.setCrossMapRoute(gates, target, callback, stopDistance, mapId, mayFly)
    this.walkToNextGate(gates)
  }
  private walkToNextGate([gateId = 0]: readonly number[]) {
    const gate = gameData.templates.gateTemplateList.getGateById(gateId)
    if (gate) this.doWalkTo(gate.mapId, gate.pos, { callback: () => this.module.mediator.enterGate(gateId) })
  }
  /** The own role has come to another map. If it is not the one where the route goes on, the route is over. */
  continueRoute() {
    app.ticker.removeFrameCallback(this.continueRoute, this)
    // It may still be getting onto its mount.
    if (this.selfRole?.actionState.getJumping()) return app.ticker.addFrameCallback(this.continueRoute, this)
    const { selfPlayerInfo, templates, currentMapId } = gameData
    const { routeGates = [], routeTarget, routeCallback, routeStopDistance, routeMapId, routeIsFly } = selfPlayerInfo
    const [passed, ...gates] = routeGates
    if (passed === undefined) return
    // A callback may begin the next route at once.
    selfPlayerInfo.clearCrossMapRoute()
    const mapId = passed === FLIGHT ? routeMapId : templates.gateTemplateList.getGateById(passed)?.targetMapId
    if (mapId !== currentMapId) return
    if (gates.length) {
      selfPlayerInfo.setCrossMapRoute(gates, routeTarget, routeCallback, routeStopDistance, routeMapId, routeIsFly)
      this.walkToNextGate(gates)
    } else if (routeTarget) {
      this.doWalkTo(currentMapId, routeTarget, { stopDistance: routeStopDistance ?? 0, callback: routeCallback })
    }
  }

  // To somebody or something

  /** Talks on arrival. */
  walkToNpc(templateId: number, mayFly = true) {
    const npc = gameData.templates.npcTemplateList.getNpc(templateId)
    if (npc) this.walkTo(npc.mapId, npc.targetPos, { mayFly, tapProtected: true, callback: () => this.talkTo(npc) })
  }
  /** The own role is there. */
  talkTo(npc: Place & { readonly templateId: number }) {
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
  walkToPointAndFight(mapId: number, point: Place, templateId = 0) {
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
    this.walkTo(gameData.currentMapId, collect.scenePos, { stopDistance: REACH, callback: gather })
  }
  /** The nearest of its kind in sight; else where they grow. */
  walkToNextCollect(templateId: number) {
    const next = this.module.sceneInfo.collectList.findNearestCollect({ collectable: true, templateId })
    if (next) this.walkToCollect(next)
    else this.walkToCollectTemplate(templateId)
  }
  /** The nearest of its kind that is there on arrival, or the first that grows. */
  walkToCollectTemplate(templateId: number) {
    const { templates, currentMapId } = gameData
    const template = templates.collectTemplateList.getCollectById(templateId)
    if (!template) return
    const gather = () => {
      const { collectList } = this.module.sceneInfo
      const collect = collectList.findNearestCollect({ collectable: true, templateId })
      if (collect) this.gather(collect)
      else this.selfRole?.awaitGathering(templateId)
    }
    this.walkTo(template.mapId || currentMapId, template.pos, { callback: gather })
  }
  private gather(collect: SceneCollectInfo) {
    if (!this.selfRole) return
    this.rideHorse(false)
    this.selfRole.setCollectId(collect.getObjId())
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

  // How it goes

  canSelfWalk() {
    return !!this.selfRole?.canWalk()
  }
  /** What was to follow is off as well, unless the own role is in the air already. */
  stopMove() {
    const { selfRole } = this
    if (!selfRole) return
    const { selfPlayerInfo } = gameData
    selfPlayerInfo.clearActionPath()
    this.onGround = undefined
    this.staysWhereItIs()
    if (selfPlayerInfo.routeGates?.[0] !== FLIGHT) selfPlayerInfo.clearCrossMapRoute()
    selfRole.stopMove()
    this.module.messageSender.sendMovePath([selfRole.scenePos])
  }
  /** Something holds the own role, which goes on as soon as it can. */
  holdStill() {
    const { selfRole } = this
    if (!selfRole) return
    const [target, how] = wayOf(selfRole)
    selfRole.stopMove()
    this.module.messageSender.sendMovePath([selfRole.scenePos])
    gameData.selfPlayerInfo.setActionPath(gameData.currentMapId, target, how)
  }
  /** A blow throws the own role off its way, to which it comes back when it has landed. */
  keepWay() {
    const { selfRole } = this
    if (selfRole?.isMoving) gameData.selfPlayerInfo.setActionPath(gameData.currentMapId, ...wayOf(selfRole))
  }
  /** The server has the own role somewhere else: a jump is over there, and a walk finds a new way to its end. */
  goOnFrom(place: Place) {
    const { selfRole } = this
    if (!selfRole) return
    const { isMoving } = selfRole
    const [target, how] = wayOf(selfRole)
    if (isMoving) {
      selfRole.stopMove()
      selfRole.stopJumpHorse()
    }
    selfRole.setScenePos(place)
    this.module.roleController.ownRoleView?.endJump()
    const { onGround } = this
    this.onGround = undefined
    if (isMoving) this.doWalkTo(gameData.currentMapId, target, how)
    else onGround?.()
  }
  /** False where nobody can stand: the server puts the own role beside it. */
  checkStandPosition() {
    const { selfRole } = this
    if (!selfRole || selfRole.isMoving || !this.canSelfWalk()) return true
    const { scenePos } = selfRole
    if (this.cellAt(scenePos)?.isStandable() ?? true) return true
    const point = this.pathFinder.nearestWalkablePoint(scenePos.x, scenePos.y)
    if (point) this.module.messageSender.sendPositionFix(point.x, point.y)
    return !point
  }

  /** Onto the mount, once the server agrees, or off it. */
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

  /** Empty where none leads there. */
  computePath(from: Place, to: Place, stopDistance: number): readonly Place[] {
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
  otherWalk(info: SceneMovableInfo, target: Place, how: OtherWalkOptions = {}) {
    const { stopDistance = 0, direct = false, callback } = how
    const start = { ...info.scenePos }
    const path = direct ? [start, { ...target }] : this.pathFinder.findPath(start, target)
    if (path?.length) info.walkPath(path, callback, stopDistance)
  }
}

/** Where a role is going, and how. */
function wayOf({ walkTarget, walkEndCallback: callback, stopDistance, isControlPad, isClickStage }: SelfSceneRoleInfo) {
  const how: WalkOptions = { callback, stopDistance, isControlPad, isClickStage, useAstar: !isControlPad }
  return [{ ...walkTarget }, how] as const
}
