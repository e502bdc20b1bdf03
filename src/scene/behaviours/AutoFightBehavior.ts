import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { Ties } from '../../core/Ties'
import { getPointDistance, isPointEqual } from '../../core/utils/points'
import type { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { getOwnPoint, getReach, TOLERANCE } from './skillRange'

// In pixels
/** The distance for picking up and gathering. */
const HAND_REACH = 70
const COLLECT_DISTANCE = 60
const MIN_JUMP = 300
const MAX_JUMP = 500
/** The distance to the target at which a jump lands. */
const JUMP_MARGIN = 50
/** Roles go to one of five places side by side, so that friends who fight together do not cover each other. */
const SIDE_STEP = 35
/** Shorter ways lead straight to the target. */
const SHORT_WAY = 100

// In frames
const SHORT_REST = 20
/** Rest at the last place of the way over the map. */
const LONG_REST = 7 * 60
/** A role that stands still for this long is stuck. */
const STUCK_FRAMES = 30

/**
 * Controls the own role while it attacks its target or is in auto-fight: it picks up, gathers, attacks, and walks to
 * the next enemy. `OwnRoleTarget` and `Hunt` choose the enemies.
 */
export class AutoFightBehavior {
  private readonly ties = new Ties(this)
  private frames = 0
  /** Whether a walk or jump that it started is still going on. */
  private isUnderWay = false
  private stillFrames = 0
  /** The drop to which it is walking or has just walked. */
  private drop: SceneDropInfo | undefined
  /** Frames until it may walk to another place. */
  private rest = 0
  private lastJumpTime = platform.clock.elapsed()

  constructor(private readonly selfRole: SelfSceneRoleInfo) {
    const { eventTypes } = gameData
    this.ties.listen(selfRole.actionState, eventTypes.playerInfo_clientStateUpdate, this.onStateChanged)
    this.ties.listen(app.eventBus, eventTypes.sceneInfo_skillPadUse, this.useAtOnce)
    this.ties.listen(app.eventBus, eventTypes.sceneInfo_skillPadRetarget, this.findTarget)
  }

  private get module() {
    return this.selfRole.sceneModule
  }
  private get sceneInfo() {
    return this.module.sceneInfo
  }

  private onStateChanged() {
    const { actionState } = this.selfRole
    this.isUnderWay = false
    // The role may be far from it when it picks up again.
    this.drop = undefined
    // Continue while the role is dead, because its revival does not call this.
    if (actionState.isIdleState() || actionState.getJumping()) {
      app.ticker.removeFrameCallback(this.tick, this)
      return
    }
    // Search the surroundings before walking elsewhere.
    this.rest = Math.max(this.rest, SHORT_REST)
    // Act in the next frame, because the player may steer the role elsewhere before the next regular check.
    this.frames = app.ticker.frames2 - 1
    this.ties.everyFrame(this.tick)
  }

  // Requests of the player's buttons

  /** Uses a skill that needs no target. */
  private useAtOnce({ data: skill }: EventOf<'sceneInfo_skillPadUse'>) {
    const { attackController } = this.module
    if (attackController.canSelfFight() && skill.canUse()) this.strikeAround(skill)
  }
  /** `true` shows the player why the selected target cannot be attacked. */
  private findTarget() {
    const { selectedTarget, monsterList } = this.sceneInfo
    if (selectedTarget && this.module.attackController.canAttackTarget(selectedTarget, true)) return
    this.sceneInfo.setSelectedTarget(monsterList.findNearestMonster({ attackable: true, autoTarget: true }))
  }

  // Automatic actions

  private tick(_seconds: number, frames: number) {
    const { actionState } = this.selfRole
    this.frames += frames
    this.rest -= frames
    if (this.isUnderWay) this.checkProgress(frames)
    if (this.frames < app.ticker.frames2) return
    this.frames = 0
    // When the last enemy has died, wait for new ones.
    if (this.module.attackController.getTarget()) this.rest = Math.max(this.rest, SHORT_REST)
    if (this.isUnderWay || actionState.isCollecting || actionState.actionAttacking) return
    if (!(actionState.isAutoFighting() && (this.pickUp() || this.gather()))) this.fight()
  }
  /** Gives up a walk that does not advance, because there is no way or something holds the role. */
  private checkProgress(frames: number) {
    const { isMoving, actionState } = this.selfRole
    const isStill = !isMoving && !actionState.getJumping()
    this.stillFrames = isStill ? this.stillFrames + frames : 0
    if (this.stillFrames >= STUCK_FRAMES) this.isUnderWay = false
  }

  private pickUp() {
    const { selfRole } = this
    const drop = selfRole.findLoot()
    if (!drop) return false
    // After the walk, it is as near as possible. The drop may be in a stream.
    if (drop === this.drop || getPointDistance(selfRole.scenePos, drop.scenePos) < HAND_REACH) this.requestDrop(drop)
    else if (this.walkTo(drop.scenePos)) this.drop = drop
    return true
  }
  /** Whether to stay here because loot is still falling. */
  private get awaitsLoot() {
    return this.selfRole.findLoot({ includeDropping: true }) !== undefined
  }
  /** Asks only once, because the server may refuse. */
  private requestDrop(drop: SceneDropInfo) {
    this.drop = undefined
    drop.pickable = false
    this.module.messageSender.sendPickUp(drop.getObjId())
  }
  /** Only in the dungeon where players fight for collectable objects. */
  private gather() {
    if (!COPYTYPE.isClubQuestionCopy(gameData.copyInfo.copyId)) return false
    const { selfRole } = this
    const collect = this.sceneInfo.collectList.findNearestCollect({ collectable: true, autoOnly: true })
    if (!collect) return false
    if (getPointDistance(selfRole.scenePos, collect.scenePos) < HAND_REACH) {
      selfRole.setCollectId(collect.getObjId())
      return selfRole.actionState.isCollecting
    }
    this.walkTo(collect.scenePos, COLLECT_DISTANCE)
    return true
  }

  private fight() {
    const { selfRole, module } = this
    const { ownRoleView } = module.roleController
    if (!ownRoleView) return
    if (!module.attackController.canSelfFight()) return ownRoleView.refreshStateAction()
    const skill = this.pickSkill()
    if (!skill?.template) return
    // The player may use a skill without a target. Auto-fight does not.
    if (skill === this.sceneInfo.pendingSkill && this.strikeAround(skill)) return
    const target = module.attackController.getTarget()
    if (target) this.approachTarget(target, skill, skill.template)
    else if (selfRole.actionState.isAutoFighting()) this.moveOn()
    else module.attackController.clearClientState()
  }
  /** Prefers the player's choice. Auto-fight avoids skills that would provoke a strong boss. */
  private pickSkill() {
    const { skillInfo } = gameData
    const { pendingSkill } = this.sceneInfo
    if (pendingSkill?.canUse()) return pendingSkill
    const skill = this.selfRole.actionState.isAutoFighting() ? skillInfo.getAutoCastSkill() : undefined
    return skill && !this.wouldProvoke(skill.template) ? skill : skillInfo.getDefaultSkill()
  }
  /** Whether a skill could also hit a boss that auto-fight leaves alone. It would strike back. */
  private wouldProvoke(skill: SkillTemplateInfo | undefined) {
    if (!skill || skill.isTargetCast()) return false
    const boss = this.sceneInfo.monsterList.findNearestMonster({ attackable: true, isHuntable: false })
    const isNear = boss && getPointDistance(this.selfRole.scenePos, boss.scenePos) <= skill.castRange
    return !!isNear && boss !== this.sceneInfo.selectedTarget
  }

  private approachTarget(target: SceneObjectInfo, skill: SkillItemInfo, template: SkillTemplateInfo) {
    const { selfRole } = this
    const reach = getReach(template)
    const distance = getPointDistance(selfRole.scenePos, target.scenePos)
    if (distance >= reach + TOLERANCE) return this.approach(target, distance, reach - TOLERANCE)
    selfRole.faceTo(target.scenePos)
    if (!this.strikeAround(skill)) this.module.attackController.useSkillOn(skill, target)
  }
  /** Returns false for a skill that needs a target. */
  private strikeAround(skill: SkillItemInfo) {
    const { selfRole } = this
    const point = skill.template && getOwnPoint(selfRole, skill.template)
    if (point) this.module.attackController.useSkillOn(skill, selfRole, point)
    return !!point
  }
  private approach({ scenePos }: SceneObjectInfo, distance: number, stopDistance: number) {
    const isRested = platform.clock.elapsed() - this.lastJumpTime >= gameData.autoJumpInterval
    const isJump = isRested && distance >= MIN_JUMP && distance <= MAX_JUMP && this.isOnGround(scenePos)
    if (!this.isOnGround(this.selfRole.scenePos) || this.awaitsLoot) return
    if (isJump) return this.jumpTo(scenePos)
    const place = distance - stopDistance > SHORT_WAY && this.placeBeside(scenePos, stopDistance)
    if (!place || !this.go(place, 0, SHORT_REST)) this.go(scenePos, stopDistance, SHORT_REST)
  }
  /** Pixels from the middle to the own place. Neighbouring ids are at least two places apart. */
  private get sideStep() {
    return (((this.selfRole.getObjId() * 2) % 5) - 2) * SIDE_STEP
  }
  /** Returns the own place at this distance from the target, if there is ground. */
  private placeBeside(target: Readonly<Point>, distance: number) {
    const angle = DIRECTTYPE.getPointAngle(target, this.selfRole.scenePos) + this.sideStep / distance
    const place = DIRECTTYPE.getPointAtAngle(target, angle, distance)
    return this.isOnGround(place) ? place : undefined
  }
  private jumpTo(target: Readonly<Point>) {
    const landing = this.placeBeside(target, JUMP_MARGIN) ?? target
    this.lastJumpTime = platform.clock.elapsed()
    this.setOut()
    this.isUnderWay = this.module.jumpController.jumpToPoint(landing, () => this.arrive(SHORT_REST))
  }

  /** Walks to the next place of the map where enemies may be, unless there is one nearby. */
  private moveOn() {
    if (this.rest > 0 || this.awaitsLoot || this.sceneInfo.findNearTarget()) return
    const { ground } = this.module.hunt
    const point = ground ?? this.sceneInfo.getAFKNearPoint()
    if (!point || (point.x === 0 && point.y === 0)) return
    this.module.roleController.ownRoleView?.refreshStateAction()
    if (ground && getPointDistance(this.selfRole.scenePos, ground) < HAND_REACH) return
    const isLast = isPointEqual(point, this.sceneInfo.getLastAFKPoint())
    const rest = isLast ? LONG_REST : SHORT_REST
    const place = { x: point.x + this.sideStep, y: point.y }
    if (ground || !this.isOnGround(place) || !this.go(place, 0, rest)) this.go(point, 0, rest)
  }

  // Walking

  /** Returns false in water, and on ground that can only be crossed with jumps. */
  private walkTo(point: Readonly<Point>, stopDistance = 0) {
    if (!this.isOnGround(this.selfRole.scenePos)) return false
    this.go(point, stopDistance, SHORT_REST)
    return true
  }
  /** Returns false if there is no way. */
  private go(point: Readonly<Point>, stopDistance: number, rest: number) {
    const callback = () => this.arrive(rest)
    this.setOut()
    return this.module.walkController.walkOnMap(point, { stopDistance, callback })
  }
  private setOut() {
    this.isUnderWay = true
    this.stillFrames = 0
    this.drop = undefined
  }
  private arrive(rest: number) {
    this.isUnderWay = false
    this.rest = rest
  }
  private isOnGround({ x, y }: Readonly<Point>) {
    const grid = this.sceneInfo.mapDataManager.currentGrid
    return !!grid?.getCellAt(x, y).isWalkableGround()
  }

  /** Also ends auto-fight. */
  dispose() {
    this.ties.cut()
    this.module.attackController.stopAutoFight()
  }
}
