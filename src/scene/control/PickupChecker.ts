import type { SceneDropInfo } from '../infos/SceneDropInfo'

/** Checks whether the own player may pick up a drop. */
export class PickupChecker {
  canPickUp(drop: SceneDropInfo) {
    return drop.hasRoom() && drop.canPickByOwner()
  }
}
