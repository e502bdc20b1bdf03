import { app, gameData } from '../../core/app'
import { say, sayText } from '../../core/say'
import type { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { MAPTYPE } from '../../data/types/MapType'
import { areAllies, getAttackRefusal } from '../../data/world/attackRules'
import type { Point } from '../../platform/engine/EngineNode'
import { AttackInfo } from '../behaviours/AttackInfo'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'

const { soType_role, soType_monster, soType_clientMonster } = COMMONSTATICTYPE

/** x of a skill's name beside a fighter who faces right or left. */
const NAME_LEFT = -120
const NAME_RIGHT = 80

/** Decides whom the own role may attack, and starts its attacks and auto-fight. */
export class SceneAttackController {
  constructor(private readonly module: SceneModule) {}

  private get selfRole() {
    return this.module.sceneInfo.roleList.selfRole
  }

  // Permissions. With `show`, the player reads the reason of a refusal

  canSelfFight() {
    return !!this.selfRole?.canFight()
  }
  canAttackTarget(target: SceneObjectInfo, show: boolean) {
    switch (target.getObjType()) {
      case soType_role:
        return this.canAttackPlayer(target as ScenePlayerInfo, show)
      case soType_monster:
      case soType_clientMonster:
        return this.canAttackMonster(target as SceneMonsterInfo, show)
      default:
        return false
    }
  }
  /** Returns the selected target if it may be attacked. */
  getTarget() {
    const { selectedTarget } = this.module.sceneInfo
    return selectedTarget && this.canAttackTarget(selectedTarget, false) ? selectedTarget : undefined
  }
  canAttackPlayer(target: ScenePlayerInfo, show: boolean) {
    const { selfRole } = this
    if (!selfRole) return false
    const refusal = target === selfRole ? undefined : this.getRefusal(selfRole, target)
    if (refusal && show) say(refusal)
    return !refusal
  }
  private getRefusal(selfRole: SelfSceneRoleInfo, target: ScenePlayerInfo) {
    const { currentMapId, copyInfo } = gameData
    if (!MAPTYPE.canAttack(currentMapId) || !COPYTYPE.canAttack(copyInfo.copyId)) return '当前场景不能攻击'
    if (!target.canBeAttacked()) return '对象不能被攻击'
    return getAttackRefusal(selfRole, target, this.module.sceneInfo.mapDataManager.currentGrid)
  }
  /** Refuses monsters without a message. */
  canAttackMonster(target: SceneMonsterInfo, _show: boolean) {
    const { selfRole } = this
    return !!selfRole && target.canBeAttacked() && !areAllies(selfRole, target)
  }
  playerNameIsRed(target: SceneFighterInfo) {
    return !!this.selfRole && target.pkValue > 0
  }

  // Skills

  /** Aims at the target, unless a point is given. */
  useSkillOn(skill: SkillItemInfo | undefined, target: SceneObjectInfo, point?: Readonly<Point>) {
    const { selfRole } = this
    if (!selfRole || !skill) return
    selfRole.stopCollecting('strikes')
    this.startCommonCd(skill.template)
    const { x, y } = point ?? target.scenePos
    this.sendSkillAttack(skill, target.getObjId(), target.getObjType(), x, y)
  }
  private startCommonCd(template: SkillTemplateInfo | undefined) {
    const [duration = 0] = template?.commonCDs ?? []
    if (duration <= 0) return
    for (const skill of gameData.skillInfo.skillMap.values()) {
      if ((skill.template?.commonCDs[0] ?? 0) > 0) skill.applyPublicCd(duration)
    }
  }

  sendSkillAttack(skill: SkillItemInfo | undefined, targetId: number, targetType: number, x: number, y: number) {
    const { selfRole, module } = this
    if (!selfRole || !skill) return
    const { template } = skill
    if (template) this.playSkillSound(template)
    const attack = newAttack(selfRole, skill, targetId, targetType, x, y)
    selfRole.startAttack(attack)
    if (template?.showSkillName) this.showSkillName(selfRole, skill.id)
    if (targetType === soType_clientMonster) this.hitClientMonster(attack)
    else module.messageSender.sendAttack(targetId, targetType, skill.id, x, y)
    module.walkController.rideHorse(false, false)
    skill.setLastUseTime(gameData.serverTime.getServerTime())
    if (skill === module.sceneInfo.pendingSkill) module.sceneInfo.setPendingSkill(undefined)
  }
  /** Each stroke of a normal attack has its own sound, except for one career. */
  private playSkillSound({ soundId, isComboAttack, templateId }: SkillTemplateInfo) {
    if (soundId <= 0) return
    const [, withOneSound] = gameData.templates.skillTemplateList.defaultSkills
    const hasStrokes = isComboAttack && templateId !== withOneSound
    app.soundManager.playSound(hasStrokes ? soundId + gameData.attackActionIndex : soundId)
  }
  private showSkillName({ direction, scenePos }: SelfSceneRoleInfo, skillId: number) {
    if (!gameData.settingInfo.getSetByType(GAMESETTINGTYPE.SHOWEFFECT)) return
    const aside = DIRECTTYPE.isLeftward(direction) ? NAME_RIGHT : NAME_LEFT
    gameData.sceneEffectCache.getSkillName(skillId).play({ x: scenePos.x + aside, y: scenePos.y })
  }
  /** Calculates the hit on a monster of a cut-scene, because the server does not know it. */
  private hitClientMonster(attack: AttackInfo) {
    const { moviceDataUtil, sceneInfo } = this.module
    const monster = sceneInfo.sceneMoviceMonsterList.getMonster(attack.targetId)
    if (!monster) return
    const hit = moviceDataUtil.createClientMonsterRoleBehitInfo(monster.getObjId())
    attack.hits.push(hit)
    monster.setHp(monster.getHp() + (hit.hpChanges[0] ?? 0), monster.getMaxHp())
    monster.startAttack(moviceDataUtil.createClientMonsterAttackBeHaviorInfo(monster.getObjId()))
    monster.checkKilled()
    // A killed monster has a new id.
    hit.objId = monster.getObjId()
    monster.addBehitBehavior(attack)
  }

  /** Lets the own pet use a skill. Aims at the target, unless a point is given. */
  petUseSkill(skill: SkillItemInfo, target: SceneObjectInfo, point?: Readonly<Point>) {
    const { selfPet } = this.module.sceneInfo.petList
    if (!selfPet) return
    const { x, y } = point ?? target.scenePos
    const targetId = target.getObjId()
    const targetType = target.getObjType()
    selfPet.startAttack(newAttack(selfPet, skill, targetId, targetType, x, y))
    this.module.messageSender.sendPetAttack(targetId, targetType, skill.id, x, y)
    skill.setLastUseTime(gameData.serverTime.getServerTime())
  }

  // Auto-fight

  startAutoFight() {
    const { selfRole, module } = this
    const { currentMapId, copyInfo, selfPlayerInfo, eventTypes } = gameData
    if (!selfRole || !MAPTYPE.canAutoAfk(currentMapId) || !COPYTYPE.canAutoAfk(copyInfo.copyId)) return
    // The role may still be mounting after the last fight.
    selfRole.stopJumpHorse()
    if (selfRole.actionState.isDead()) selfPlayerInfo.relifeNeedAFK = true
    if (!selfRole.actionState.canFight()) return
    selfPlayerInfo.updateIdleFlags(undefined, false)
    module.walkController.stopMove()
    selfRole.stopCollecting()
    selfRole.actionState.clearClientState()
    selfRole.actionState.setAutoFight()
    app.statusOverlays.showAutoFight(true)
    gameData.roleOrders.showFight()
    app.eventBus.announce(eventTypes.playerInfo_autoFightUpdate, true)
  }
  /** Called when the own role has arrived at the monsters that it was sent to fight. 0 = any monster. */
  startHunt(templateId: number) {
    if (gameData.bossInfo.isTiredOf(templateId)) return sayText('boss.text10')
    this.module.hunt.begin(templateId)
    this.module.sceneInfo.setSelectedTarget(undefined)
    this.startAutoFight()
  }
  stopAutoFight() {
    if (!this.selfRole) return
    gameData.selfPlayerInfo.updateIdleFlags(undefined, true)
    this.selfRole.actionState.clearClientState()
    app.statusOverlays.showAutoFight(false)
    app.eventBus.announce(gameData.eventTypes.playerInfo_autoFightUpdate, false)
  }
  /**
   * Runs an action of the player on the own role. If it ends auto-fight, that is only paused while the player controls
   * the role.
   */
  walkByJoystick(lead: () => void) {
    const isAutoFighting = () => this.selfRole?.actionState.isAutoFighting()
    const wasAutoFighting = isAutoFighting()
    lead()
    const { selfPlayerInfo } = gameData
    const hasStopped = wasAutoFighting && !isAutoFighting()
    if (hasStopped || selfPlayerInfo.getCancelAFKByHand()) selfPlayerInfo.setCancelAFKByHand(true)
  }
  /** Attacks the selected target. Without a target, the own role continues what it is doing. */
  startTargetAttack() {
    const { actionState } = this.selfRole ?? {}
    if (!actionState || actionState.isAttackingTarget() || !this.getTarget()) return
    this.module.walkController.stopMove()
    actionState.clearClientState()
    actionState.setAttackingTarget()
  }
  clearClientState() {
    this.selfRole?.actionState.clearClientState()
  }
}

function newAttack(
  attacker: SceneFighterInfo,
  skill: SkillItemInfo,
  targetId: number,
  targetType: number,
  targetX: number,
  targetY: number,
) {
  return new AttackInfo({
    attackerId: attacker.getObjId(),
    attackerType: attacker.getObjType(),
    attackerName: attacker.getName(),
    skillId: skill.id,
    skillLevel: skill.level,
    targetId,
    targetType,
    targetX,
    targetY,
  })
}
