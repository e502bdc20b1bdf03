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

/** Nearer places count as reached. */
const ARRIVED = 2
/** Longer ways are ridden. */
const RIDE_DISTANCE = 600
/** From where one gathers and fights. */
const REACH = 60

type Place = Readonly<Point>

interface StepOptions extends WalkOptions {
  /** The joystick leads it. */
  isControlPad?: boolean
}
interface WalkToOptions extends StepOptions {
  /** To other maps through the air, in place of their gates. */
  mayFly?: boolean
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
  /** Asks the server to put the own role beside the wall in which it stands. */
  private readonly positionFix = new OneRequest()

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
  walkTo(mapId: number, target: Place, { tapProtected = false, isControlPad = false, ...how }: WalkToOptions = {}) {
    this.prepareWalk(tapProtected)
    if (!isControlPad) return this.module.actionPathController.begin({ mapId, target, ...how })
    // The thumb says anew, several times a second, where to go.
    gameData.selfPlayerInfo.clearActionPath()
    gameData.roleOrders.begin({ byHand: true })
    if (this.canSetOut) this.walkOnMap(target, { ...how, isControlPad })
  }
  /** Flies there without a shoe, then runs the trigger. */
  walkToPointDirect(mapId: number, target: Place, nextTriggerId: number) {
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
    this.ignoredTaps = 0
  }
  /** The own role is free to walk. */
  get canSetOut() {
    const { selfRole } = this
    if (!selfRole?.canWalk()) return false
    const { actionState } = selfRole
    return !actionState.actionAttacking && !actionState.getJumping() && this.checkStandPosition()
  }

  /** A single walk, which nobody takes up again. False when no way leads there. */
  walkOnMap(target: Place, how: StepOptions = {}) {
    const { selfRole } = this
    if (!selfRole) return false
    const { stopDistance = 0, useAstar = true, isClickStage } = how
    const { scenePos } = selfRole
    if (isClickStage) app.statusOverlays.showAutoWalk(false)
    selfRole.stopCollecting()
    const isStandable = this.cellAt(target)?.isStandable() ?? true
    const end = isStandable ? target : this.pathFinder.nearestWalkablePoint(target.x, target.y)
    if (!end || getPointDistance(scenePos, end) < ARRIVED) return this.follow(selfRole, [scenePos], how)
    const path = useAstar ? this.leaveOutJumps(this.computePath(scenePos, end, stopDistance)) : [{ ...scenePos }, end]
    return this.follow(selfRole, path, how)
  }
  /** Where one jumps, only the ends of the way over it count. */
  private leaveOutJumps(path: readonly Place[]) {
    const isJump = path.map((point) => !!this.cellAt(point)?.isJumpArea())
    return path.filter((_, i) => !(isJump[i - 1] && isJump[i] && isJump[i + 1]))
  }
  private follow(selfRole: SelfSceneRoleInfo, path: readonly Place[], how: StepOptions) {
    const end = path.at(-1)
    if (!end) return false
    const distance = getPointDistance(selfRole.scenePos, end)
    if (distance >= ARRIVED) {
      if (distance > RIDE_DISTANCE) this.rideHorse(true, false)
      if (!how.isControlPad && !how.isClickStage) app.statusOverlays.showAutoWalk(true)
      this.module.messageSender.sendMovePath(path)
    }
    selfRole.walkPath(distance < ARRIVED ? [selfRole.scenePos] : path, how.callback)
    return true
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
      else this.selfRole?.gatheringBreak.awaitGrowth(templateId)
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
    this.module.actionPathController.end()
    this.holdStill()
  }
  /** The role goes on its way when nothing holds it any more. */
  holdStill() {
    const { selfRole } = this
    if (!selfRole) return
    selfRole.stopMove()
    this.module.messageSender.sendMovePath([selfRole.scenePos])
  }
  /** The server has the own role somewhere else: its jump is over, and it goes on from there. */
  goOnFrom(place: Place) {
    const { selfRole } = this
    if (!selfRole) return
    this.positionFix.answered()
    if (selfRole.isMoving) {
      selfRole.stopMove()
      selfRole.stopJumpHorse()
    }
    selfRole.setScenePos(place)
    this.module.roleController.ownRoleView?.endJump()
    this.module.actionPathController.goOn()
  }
  /** False where nobody can stand: the server puts the own role beside it. */
  checkStandPosition() {
    const { selfRole } = this
    if (!selfRole || selfRole.isMoving || !this.canSelfWalk()) return true
    const { scenePos } = selfRole
    if (this.cellAt(scenePos)?.isStandable() ?? true) return true
    const point = this.pathFinder.nearestWalkablePoint(scenePos.x, scenePos.y)
    if (point) this.positionFix.send(() => this.module.messageSender.sendPositionFix(point.x, point.y))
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
