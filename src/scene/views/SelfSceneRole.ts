import { gameData } from '../../core/app'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { SceneRoleView } from './SceneRoleView'

/** The own role: it also does what the player's thumb, the ground and the gates ask of it. */
export class SelfSceneRole extends SceneRoleView<SelfSceneRoleInfo> {
  override updateSettingVisible() {}
  override isClickable() {
    return false
  }
  protected override onPositionChanged() {
    super.onPositionChanged()
    this.info.sceneModule.viewController.centerOnSelf()
  }
  /** Onto its mount, or off. */
  playJumpHorse(isUp: boolean) {
    const { jumpHorseOn, jumpHorseOff } = gameData.templates.actionTemplateList
    this.figure?.playAction(isUp ? jumpHorseOn : jumpHorseOff)
  }
}
