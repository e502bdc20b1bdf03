import { gameData } from '../../core/app'
import type { SceneDogInfo } from '../infos/SceneDogInfo'
import type { SceneModule } from '../SceneModule'
import { SceneDog } from './SceneDog'
import { SceneObjectController } from './SceneObjectController'
import { SelfSceneDog } from './SelfSceneDog'

export class SceneDogController extends SceneObjectController<SceneDogInfo, SceneDog> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { sceneDogList } = this.sceneInfo
    this.ties.listen(sceneDogList, gameData.eventTypes.sceneInfo_addDog, this.onAdded)
    this.ties.listen(sceneDogList, gameData.eventTypes.sceneInfo_removeDog, this.onRemoved)
  }

  protected newView({ ownerId }: SceneDogInfo) {
    return ownerId === gameData.selfPlayerInfo.roleId ? new SelfSceneDog() : new SceneDog()
  }
  protected checkShow(dog: SceneDogInfo) {
    return this.sceneModule.showFilter.checkDogShow(dog)
  }
}
