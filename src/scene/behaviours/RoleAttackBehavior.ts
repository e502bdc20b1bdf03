import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { isPointEqual } from '../../core/utils/points'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMediator } from '../SceneMediator'
import type { SceneCharacterView } from '../views/SceneCharacterView'
import type { AttackInfo } from './AttackInfo'
import { SHAKE } from './ScreenShakeBehavior'
import { playFigure, playParticle } from './skillEffects'

/**
 * Plays the attacks of a fighter one at a time: the fighter turns and strikes, then the effects of the skill follow.
 */
export class RoleAttackBehavior {
  private readonly ties = new Ties(this)
  private attack: AttackInfo | undefined
  /** `undefined` between attacks. */
  private skill: SkillTemplateInfo | undefined
  private view: SceneCharacterView | undefined
  /** The fighter's position at the beginning of the attack. */
  private readonly start: Point = { x: 0, y: 0 }
  private target: Point | undefined
  private frame = 0
  // Steps that are still to come
  private isEffectDue = false
  private isShakeDue = false

  constructor(
    private readonly fighter: SceneFighterInfo,
    private readonly mediator: SceneMediator,
  ) {}

  /** Effects that the last attack has not shown yet are shown at once. */
  init(attack: AttackInfo) {
    this.resetAttack()
    const { fighter, mediator } = this
    const skill = gameData.templates.skillTemplateList.getSkill(attack.skillId)
    const aimedAt = mediator.sceneInfo.findObjectInfo(attack.targetType, attack.targetId)?.scenePos
    this.attack = attack
    this.skill = skill
    this.view = mediator.module.findObjectView(fighter.getObjType(), fighter.getObjId())
    Object.assign(this.start, fighter.scenePos)
    this.target = attack.getTargetPoint() ?? (aimedAt && { ...aimedAt })
    this.isEffectDue = this.isShakeDue = true
    if (this.target && !isPointEqual(this.target, fighter.scenePos)) fighter.faceTo(this.target)
    if (skill?.playAttackAction) this.playAction(skill)
    if (skill && this.view?.isInDepthList()) this.ties.everyFrame(this.tick)
    else this.resetAttack()
  }
  private playAction(skill: SkillTemplateInfo) {
    const { fighter, view } = this
    if (fighter.isOwnRole()) view?.playAttack(Math.max(0, fighter.getCurActionIndex(skill)))
    else if (fighter.getObjType() !== COMMONSTATICTYPE.soType_role) view?.playAttack()
    else view?.playAttack(gameData.templates.actionTemplateList.attackAll, true)
  }

  private tick(_seconds: number, frames: number) {
    for (let i = 0; i < frames && this.skill; i++) this.step()
  }
  private step() {
    const { skill, view, frame } = this
    if (!skill || !view?.isInDepthList() || frame > Math.max(skill.castEffectFrame, skill.shakeFrame)) {
      this.resetAttack()
      return
    }
    if (frame === skill.castEffectFrame) this.showEffect()
    if (frame === skill.shakeFrame) this.shake()
    this.frame++
  }

  private showEffect() {
    const { attack, skill, view, target, fighter } = this
    if (!this.isEffectDue || !attack || !skill) return
    if (!gameData.settingInfo.getSetByType(GAMESETTINGTYPE.SHOWEFFECT)) return
    this.isEffectDue = false
    if (attack.isOfOtherPlayer() && !COPYTYPE.isShowOtherPlayerEffect(gameData.copyInfo.copyId)) return
    if (skill.castEffectId <= 0 || !view?.isInView() || !target) return
    const { effectBottomContainer, sceneEffectLayer } = app.layerManager
    const at = fighter.getHeadPos()
    const degrees = DIRECTTYPE.getAngleDegrees(this.start, target)
    const particle = this.getParticle(attack, skill.castEffectId)
    if (!particle) {
      playFigure(skill.castEffectId, sceneEffectLayer, at, attack.isPetAttack() ? degrees : 0)
      return
    }
    const { needBottomContainer, needDir } = particle.getEffectInfo()
    if (needBottomContainer) particle.setBottomContainer(effectBottomContainer)
    if (needDir) particle.setFaceDirection(fighter.direction)
    playParticle(particle, { at, from: at, to: target, degrees })
  }
  /** Other players have effects of their own, so that they do not interrupt the player's. */
  private getParticle(attack: AttackInfo, effectId: number) {
    const isOfOther = attack.isOfOtherPlayer() && !attack.isPetAttack()
    const { sceneEffectCache } = gameData
    return isOfOther ? sceneEffectCache.getOtherParticle(effectId) : sceneEffectCache.getParticle(effectId)
  }

  /** Shakes the screen only for the player's own attacks. */
  private shake() {
    if (!this.isShakeDue || !this.skill) return
    this.isShakeDue = false
    if (this.skill.shakeScreen && this.attack?.isOwnAttack() && GAMESETTINGTYPE.skillShake) {
      this.mediator.module.screenShake.init(SHAKE.strong)
    }
  }

  private resetAttack() {
    this.showEffect()
    this.shake()
    this.stop()
  }
  private stop() {
    this.ties.cut()
    this.attack = this.skill = this.view = this.target = undefined
    this.frame = 0
  }
  dispose() {
    this.stop()
  }
}
