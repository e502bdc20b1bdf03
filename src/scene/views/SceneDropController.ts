import { gameData } from '../../core/app'
import { say } from '../../core/say'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { SceneModule } from '../SceneModule'
import { SceneDrop } from './SceneDrop'
import { SceneObjectController } from './SceneObjectController'

export class SceneDropController extends SceneObjectController<SceneDropInfo, SceneDrop> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { dropList } = this.sceneInfo
    this.ties.listen(dropList, gameData.eventTypes.sceneInfo_dropAdd, this.onAdded)
    this.ties.listen(dropList, gameData.eventTypes.sceneInfo_dropRemove, this.onRemoved)
  }

  protected newView() {
    return new SceneDrop()
  }
  protected checkShow(drop: SceneDropInfo) {
    return this.sceneModule.showFilter.checkDropShow(drop)
  }

  onDropClicked({ info }: SceneDrop) {
    if (!info.hasRoom()) return say('背包空间不足')
    this.sceneModule.walkController.walkToPickUpDrop(info)
  }
}
