import { gameData } from '../../core/app'
import type { SceneDropInfo } from '../infos/SceneDropInfo'

/** Checks whether the own player may pick up a drop. */
export class PickupChecker {
  canPickUp(drop: SceneDropInfo) {
    return gameData.bagInfo.hasBagSpace(1) && drop.canPickByOwner()
  }
}
