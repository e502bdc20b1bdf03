import { gameData } from '../../core/app'
import type { SceneDropInfo } from '../infos/SceneDropInfo'

/** Whether the own player may take something from the ground now. */
export class PickupChecker {
  canPickUp(drop: SceneDropInfo) {
    return gameData.bagInfo.hasBagSpace(1) && drop.canPickByOwner()
  }
}
