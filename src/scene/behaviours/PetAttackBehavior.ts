import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { getPointDistance } from '../../core/utils/points'
import type { SelfScenePetInfo } from '../infos/SelfScenePetInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { getOwnPoint, getReach, TOLERANCE } from './skillRange'

/** Lets the own pet fight with its player: it attacks his target when he is near enough. */
export class PetAttackBehavior {
  private readonly ties = new Ties(this)
  private frames = 0

  constructor(
    private readonly pet: SelfScenePetInfo,
    private readonly selfRole: SelfSceneRoleInfo,
  ) {
    const { eventTypes } = gameData
    this.ties.listen(selfRole.actionState, eventTypes.playerInfo_clientStateUpdate, this.update)
    this.ties.listen(pet.sceneModule.sceneInfo, eventTypes.sceneInfo_targetSelected, this.update)
  }

  private update() {
    const { pet, selfRole } = this
    if (pet.sceneModule.attackController.getTarget() && !selfRole.actionState.isIdleState()) {
      pet.stopMove()
      this.ties.everyFrame(this.tick)
    } else {
      pet.resetAction()
      app.ticker.removeFrameCallback(this.tick, this)
    }
  }

  private tick() {
    if (++this.frames % app.ticker.frames3) return
    const { selfRole } = this
    const { attackController } = this.pet.sceneModule
    const skill = gameData.upgSysTotalInfo.partnerInfo.defaultSkillItemInfo
    if (!skill?.template || !skill.canUse() || !attackController.canSelfFight()) return
    const point = getOwnPoint(selfRole, skill.template)
    if (point) return attackController.petUseSkill(skill, selfRole, point)
    const target = attackController.getTarget()
    if (!target) return
    const distance = getPointDistance(selfRole.scenePos, target.scenePos)
    if (distance < getReach(skill.template) + TOLERANCE) attackController.petUseSkill(skill, target)
  }

  dispose() {
    this.ties.cut()
  }
}
