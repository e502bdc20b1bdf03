import { gameData } from '../../core/app'
import type { ScenePetInfo } from '../infos/ScenePetInfo'
import type { SceneModule } from '../SceneModule'
import { SceneObjectController } from './SceneObjectController'
import { ScenePet } from './ScenePet'
import { SelfScenePet } from './SelfScenePet'

export class ScenePetController extends SceneObjectController<ScenePetInfo, ScenePet> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { petList } = this.sceneInfo
    this.ties.listen(petList, gameData.eventTypes.sceneInfo_petAdd, this.onAdded)
    this.ties.listen(petList, gameData.eventTypes.sceneInfo_petRemove, this.onRemoved)
  }

  /** `id` is that of the player. */
  getPet(id: number) {
    return this.find(id)
  }
  protected newView({ ownerId }: ScenePetInfo) {
    return ownerId === gameData.selfPlayerInfo.roleId ? new SelfScenePet() : new ScenePet()
  }
  protected checkShow(pet: ScenePetInfo) {
    return this.sceneModule.showFilter.checkPetShow(pet)
  }
}
