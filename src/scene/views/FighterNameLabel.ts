import { gameData } from '../../core/app'
import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import { SceneBloodLabel } from './SceneBloodLabel'
import { SceneNameLabel } from './SceneNameLabel'

const BAR_HEIGHT = 20

/** The name of a fighter, with a health bar while the own role may attack him. */
export class FighterNameLabel<T extends SceneFighterInfo = SceneFighterInfo> extends SceneNameLabel<T> {
  protected bloodBar: SceneBloodLabel | undefined

  constructor(...place: ConstructorParameters<typeof SceneNameLabel<T>>) {
    super(...place)
    const { playerInfo_actionStateUpdate, playerInfo_warStateUpdate } = gameData.eventTypes
    this.listen(this.info.actionState, playerInfo_actionStateUpdate, this.refreshSoon)
    const { selfRole } = this.info.sceneModule.sceneInfo.roleList
    if (selfRole) this.listen(selfRole, playerInfo_warStateUpdate, this.refreshSoon)
  }

  protected override refresh() {
    super.refresh()
    const { info } = this
    const { attackController } = info.sceneModule
    const isShown = info.actionState.isFighting() && !info.isOwnRole() && attackController.canAttackTarget(info, false)
    if (isShown) this.bloodBar ??= this.addChild(new SceneBloodLabel(info))
    this.bloodBar?.setShown(isShown)
  }
  protected override arrange() {
    this.nameText.setPositionY(this.bloodBar?.visible ? BAR_HEIGHT : 0)
  }
}
