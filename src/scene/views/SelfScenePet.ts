import { PetAttackBehavior } from '../behaviours/PetAttackBehavior'
import type { SelfScenePetInfo } from '../infos/SelfScenePetInfo'
import { ScenePet } from './ScenePet'

/** The own pet. It ignores the setting that hides others, and fights by itself. */
export class SelfScenePet extends ScenePet {
  private fightBehavior: PetAttackBehavior | undefined

  override initView(info: SelfScenePetInfo) {
    super.initView(info)
    const { selfRole } = info.sceneModule.sceneInfo.roleList
    if (selfRole) this.fightBehavior = new PetAttackBehavior(info, selfRole)
  }
  override updateSettingVisible() {}

  override dispose() {
    this.fightBehavior?.dispose()
    super.dispose()
  }
}
