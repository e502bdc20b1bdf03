import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { getPointAngle } from '../../core/utils/points'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import { DamageSource } from '../views/DamageNumber'
import type { SceneCharacterView } from '../views/SceneCharacterView'
import type { AttackInfo } from './AttackInfo'
import type { BehitInfo } from './BehitInfo'
import { DamageNumberBehavior } from './DamageNumberBehavior'
import { JumpKind } from './RoleJumpBehavior'
import { SHAKE } from './ScreenShakeBehavior'
import { playFigure, playParticle } from './skillEffects'

// In frames
/** Between two strokes. */
const STROKE_INTERVAL = 30
/** Between two strokes of a big skill, and before the first. */
const BIG_STROKE_INTERVAL = 40
const HIGHLIGHT_TIME = 60

/** Distance of the point to which a killed monster is thrown. */
const THROW = 200

/** Shows one stroke against a fighter. Instances come from the `SceneEffectCache`. */
export class RoleBehitBehavior {
  private readonly ties = new Ties(this)
  private fighter: SceneFighterInfo | undefined
  private view: SceneCharacterView | undefined
  private hit: BehitInfo | undefined
  private attack: AttackInfo | undefined
  private skill: SkillTemplateInfo | undefined
  private index = 0
  private isLast = false
  private wait = 0
  private frame = 0
  private highlightLeft = 0

  init(fighter: SceneFighterInfo, hit: BehitInfo, attack: AttackInfo, index: number, isLast: boolean) {
    const { skillTemplateList } = gameData.templates
    this.fighter = fighter
    this.hit = hit
    this.attack = attack
    this.skill = skillTemplateList.getSkill(attack.skillId)
    this.index = index
    this.isLast = isLast
    this.wait = skillTemplateList.isBigSkill(attack.skillId)
      ? (index + 1) * BIG_STROKE_INTERVAL
      : index * STROKE_INTERVAL
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    for (let i = 0; i < frames && this.fighter; i++) this.step()
  }
  private step() {
    if (this.wait > 0) {
      this.wait--
      return
    }
    const { fighter, hit, attack, skill, frame } = this
    if (!fighter || !hit || !attack) return
    if (frame === 0) this.begin(fighter, hit)
    const { view } = this
    if (!skill || !view || view.isDisposed || !view.isInDepthList() || frame > getEnd(skill)) {
      fighter.deleteBehitBehavior(this)
      return
    }
    if (frame === skill.behitActionDelay) this.strike(fighter, view, attack)
    else if (this.highlightLeft > 0 && --this.highlightLeft === 0) view.setHighlighted(false)
    if (frame === skill.hitEffectFrame) showEffect(fighter, attack, skill)
    if (frame === skill.damageNumberFrame) this.showNumber(fighter, hit, attack)
    if (frame === skill.repelFrame) pushBack(fighter, hit)
    if (frame === skill.shakeFrame) shake(fighter, skill)
    this.frame++
  }

  /**
   * `hit` has the state after the last stroke. It is set only with the first one, so that a fighter who was revived
   * meanwhile does not die again.
   */
  private begin(fighter: SceneFighterInfo, hit: BehitInfo) {
    this.view = fighter.sceneModule.findObjectView(fighter.getObjType(), fighter.getObjId())
    if (this.index === 0 && fighter.actionState.isAlive()) fighter.setStateFlags(hit.stateFlags)
  }

  private strike(fighter: SceneFighterInfo, view: SceneCharacterView, attack: AttackInfo) {
    if (fighter instanceof SceneMonsterInfo) {
      if (fighter.hasFallen) return
      if (this.isLast && isKilled(fighter)) fall(fighter, view, attack)
      else if (fighter.getObjType() === COMMONSTATICTYPE.soType_monster) this.hurt(fighter, view, attack)
    } else if (fighter.isOwnRole()) {
      fighter.sceneModule.sceneInfo.resetSelectByAttack(attack.attackerType, attack.attackerId)
      if (attack.attackerType === COMMONSTATICTYPE.soType_monster) fighter.stopCollecting('struckByMonster')
    }
  }
  private hurt(monster: SceneMonsterInfo, view: SceneCharacterView, attack: AttackInfo) {
    if (!monster.isBoss()) view.playHurtAction()
    if (!attack.isOwnAttack()) return
    view.setHighlighted(true)
    this.highlightLeft = HIGHLIGHT_TIME
  }

  /** Only for attacks of the player and his pet on others. Damage to the own role is shown without this delay. */
  private showNumber(fighter: SceneFighterInfo, hit: BehitInfo, attack: AttackInfo) {
    if (fighter.isOwnRole() || !attack.isOwnAttack()) return
    const change = hit.hpChanges[this.index] ?? 0
    const kind = hit.damageKinds[this.index] ?? COMMONSTATICTYPE.hitNormal
    const source = attack.isPetAttack() ? DamageSource.ownPet : DamageSource.ownRole
    new DamageNumberBehavior(fighter, fighter.sceneModule.mediator).immediately(change, kind, source)
  }

  /** Whether this is the last stroke of an attack and has not landed yet. */
  isFinalStrokeDue() {
    return this.isLast && !!this.skill && this.frame <= this.skill.behitActionDelay
  }

  /** Prepares the instance for another hit. */
  clear() {
    this.ties.cut()
    if (this.highlightLeft > 0) this.view?.setHighlighted(false)
    this.fighter = this.view = this.hit = this.attack = this.skill = undefined
    this.wait = this.frame = this.highlightLeft = 0
  }
  dispose() {
    this.clear()
  }
}

const getEnd = (skill: SkillTemplateInfo) => Math.max(skill.getMaxFrameCount(), HIGHLIGHT_TIME)
const isKilled = (monster: SceneMonsterInfo) => monster.actionState.isDead() || monster.getHp() <= 0

/** Throws the monster away from the attacker, facing him. */
function fall(monster: SceneMonsterInfo, view: SceneCharacterView, attack: AttackInfo) {
  const { scenePos, sceneModule } = monster
  const attacker = sceneModule.sceneInfo.findObjectInfo(attack.attackerType, attack.attackerId)
  const from = attacker?.scenePos ?? attack.getTargetPoint() ?? scenePos
  monster.setFaceDirection(DIRECTTYPE.getDirection(scenePos, from))
  view.playDie()
  monster.doDieBehavior(DIRECTTYPE.getPointAtAngle(scenePos, getPointAngle(from, scenePos), THROW))
}

/** Hit effects of other players are not shown. */
function showEffect(fighter: SceneFighterInfo, attack: AttackInfo, skill: SkillTemplateInfo) {
  if (attack.isOfOtherPlayer() || !gameData.settingInfo.getSetByType(GAMESETTINGTYPE.SHOWEFFECT)) return
  const { sceneModule } = fighter
  const attacker = sceneModule.findObjectView(attack.attackerType, attack.attackerId)
  if (!attacker?.isInView()) return
  const { hitEffectId } = skill
  if (skill.isBigSkill() && fighter.getObjType() === COMMONSTATICTYPE.soType_monster) {
    sceneModule.monsterController.getMonster(fighter.getObjId())?.showThunderBehitEffect(hitEffectId)
    return
  }
  if (hitEffectId <= 0) return
  const to = fighter.getHeadPos()
  const from = attacker.info.getHeadPos()
  const degrees = DIRECTTYPE.getAngleDegrees(from, to)
  const particle = gameData.sceneEffectCache.getParticle(hitEffectId)
  if (particle) playParticle(particle, { at: to, from, to, degrees })
  else playFigure(hitEffectId, app.layerManager.behitEffectLayer, to, degrees)
}

/** Killed monsters are thrown by `fall` instead. */
function pushBack(fighter: SceneFighterInfo, { knockBackPos }: BehitInfo) {
  if (!knockBackPos || (fighter instanceof SceneMonsterInfo && isKilled(fighter))) return
  const action = gameData.templates.actionTemplateList.monsterHurt
  const { jumpController } = fighter.sceneModule
  jumpController.jumpObjectTo(fighter.getObjType(), fighter.getObjId(), knockBackPos, JumpKind.repelled, { action })
}

function shake(fighter: SceneFighterInfo, { shakeScreen }: SkillTemplateInfo) {
  if (shakeScreen && fighter.isOwnRole() && GAMESETTINGTYPE.skillShake) {
    fighter.sceneModule.screenShake.init(SHAKE.strong)
  }
}
