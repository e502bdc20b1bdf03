import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { SceneModule } from '../SceneModule'
import { SceneCompanionInfo } from './SceneCompanionInfo'

const ANGLE = -10

/** A dog that walks with its player and fetches drops. */
export class SceneDogInfo extends SceneCompanionInfo {
  constructor(sceneModule: SceneModule) {
    super(sceneModule, ANGLE)
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_dog
  }

  protected announceTemplate() {
    this.announce(gameData.eventTypes.sceneInfo_dogUpdate)
  }
  resetAction() {
    this.announce(gameData.eventTypes.sceneInfo_resetDogAction)
  }
  protected announceSwimming() {
    this.announce(gameData.eventTypes.sceneInfo_dogVisableUpdate)
  }
}
