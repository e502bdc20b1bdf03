import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { SceneModule } from '../SceneModule'
import { SceneCompanionInfo } from './SceneCompanionInfo'

const ANGLE = 10

/** A pet that walks with its player and fights. */
export class ScenePetInfo extends SceneCompanionInfo {
  constructor(sceneModule: SceneModule) {
    super(sceneModule, ANGLE)
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_pet
  }

  protected announceTemplate() {
    this.announce(gameData.eventTypes.sceneInfo_petTemplateUpdate)
  }
  resetAction() {
    this.announce(gameData.eventTypes.sceneInfo_resetPetAction)
  }
  protected announceSwimming() {
    this.announce(gameData.eventTypes.sceneInfo_petVisableUpdate)
  }
}
