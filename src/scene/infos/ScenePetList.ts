import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import { SceneCompanionList } from './SceneCompanionList'
import type { SceneInfo } from './SceneInfo'
import type { ScenePetInfo } from './ScenePetInfo'
import type { SelfScenePetInfo } from './SelfScenePetInfo'

export class ScenePetList extends SceneCompanionList<ScenePetInfo, SelfScenePetInfo> {
  constructor(sceneInfo: SceneInfo) {
    super(sceneInfo, gameData.eventTypes.sceneInfo_petAdd, gameData.eventTypes.sceneInfo_petRemove)
  }

  get selfPet() {
    return this.own
  }
  /** `id` is that of the player. */
  getPet(id: number) {
    return this.objects.get(id)
  }
  /** Disposes of the pet where pets are not shown. */
  addPet(pet: ScenePetInfo) {
    this.add(pet)
  }
  removePet(id: number) {
    this.remove(id)
  }
  protected override isAllowedHere() {
    return COPYTYPE.canShowPet(gameData.copyInfo.copyId) && MAPTYPE.canShowPet(gameData.currentMapId)
  }
}
