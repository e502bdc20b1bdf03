import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import { SceneCompanionList } from './SceneCompanionList'
import type { SceneDogInfo } from './SceneDogInfo'
import type { SceneInfo } from './SceneInfo'
import type { SelfSceneDogInfo } from './SelfSceneDogInfo'

export class SceneDogList extends SceneCompanionList<SceneDogInfo, SelfSceneDogInfo> {
  constructor(sceneInfo: SceneInfo) {
    super(sceneInfo, gameData.eventTypes.sceneInfo_addDog, gameData.eventTypes.sceneInfo_removeDog)
  }

  get selfDog() {
    return this.own
  }
  /** `id` is that of the player. */
  getDog(id: number) {
    return this.objects.get(id)
  }
  /** Disposes of the dog where dogs are not shown. */
  addDog(dog: SceneDogInfo) {
    this.add(dog)
  }
  removeDog(id: number) {
    this.remove(id)
  }
  protected override isAllowedHere() {
    return COPYTYPE.isShowDog(gameData.copyInfo.copyId) && MAPTYPE.isShowDog(gameData.currentMapId)
  }
}
