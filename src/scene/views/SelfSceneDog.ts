import { SelfDogPickBehavior } from '../behaviours/SelfDogPickBehavior'
import type { SelfSceneDogInfo } from '../infos/SelfSceneDogInfo'
import { SceneDog } from './SceneDog'

/** The own dog. It ignores the setting that hides others, and fetches drops by itself. */
export class SelfSceneDog extends SceneDog {
  private pickBehavior: SelfDogPickBehavior | undefined

  override initView(info: SelfSceneDogInfo) {
    super.initView(info)
    this.pickBehavior = new SelfDogPickBehavior(info)
  }
  override updateSettingVisible() {}

  override dispose() {
    this.pickBehavior?.dispose()
    super.dispose()
  }
}
