import { gameData } from '../../core/app'
import type { SceneDogInfo } from '../infos/SceneDogInfo'
import { SceneCompanionView } from './SceneCompanionView'

/** A dog that walks with its player and fetches drops. */
export class SceneDog extends SceneCompanionView<SceneDogInfo> {
  protected override addListeners() {
    super.addListeners()
    const { sceneInfo_dogUpdate, sceneInfo_resetDogAction, sceneInfo_dogVisableUpdate } = gameData.eventTypes
    this.ties.listen(this.info, sceneInfo_dogUpdate, this.refreshStateAction)
    this.ties.listen(this.info, sceneInfo_resetDogAction, this.refreshStateAction)
    this.ties.listen(this.info, sceneInfo_dogVisableUpdate, this.onVisibleChanged)
  }
  private onVisibleChanged() {
    this.setInView(this.info.sceneModule.showFilter.checkDogShow(this.info))
  }

  override refreshStateAction() {
    const { petStand, petAttackStand } = gameData.templates.actionTemplateList
    if (this.info.isMoving) this.playWalk()
    else this.figure?.playAction(this.info.actionState.isFighting() ? petAttackStand : petStand)
  }
  protected override playWalk() {
    const { petWalk, petAttackWalk } = gameData.templates.actionTemplateList
    this.figure?.playAction(this.info.actionState.isFighting() ? petAttackWalk : petWalk)
  }
  override playAttack() {
    return !!this.figure?.playAction(gameData.templates.actionTemplateList.petAttack)
  }
}
