import { gameData } from '../../core/app'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneDropInfo } from './SceneDropInfo'
import type { SceneInfo } from './SceneInfo'
import { SceneObjectList } from './SceneObjectList'

interface DropSearch {
  /** Whether to include drops that are still falling. */
  includeDropping?: boolean
  /** Whether to leave out drops for which the player has no room. */
  needsRoom?: boolean
  /** Default: the own role's position. */
  from?: Readonly<Point>
}

export class SceneDropList extends SceneObjectList<SceneDropInfo> {
  private isBagFull = false

  constructor(sceneInfo: SceneInfo) {
    const { sceneInfo_dropAdd, sceneInfo_dropRemove, common_bagItemsChange } = gameData.eventTypes
    super(sceneInfo, { pace: 3, added: sceneInfo_dropAdd, removed: sceneInfo_dropRemove })
    this.ties.listen(gameData.bagInfo, common_bagItemsChange, this.onBagChange)
  }

  private onBagChange() {
    const wasFull = this.isBagFull
    this.isBagFull = !gameData.bagInfo.hasBagSpace(1)
    if (wasFull && !this.isBagFull) this.forgetRequests()
  }
  /** Lets the player request drops again that the server has refused, because the bag was full or the role was dead. */
  forgetRequests() {
    for (const drop of this.objects.values()) drop.pickable = true
  }

  getDrop(id: number) {
    return this.objects.get(id)
  }
  addDrop(drop: SceneDropInfo) {
    this.add(drop)
  }
  removeDrop(id: number) {
    this.remove(id)
  }
  /** Call this once after each message with drops. */
  updateAllDropList() {
    this.announce(gameData.eventTypes.sceneInfo_allDropUpdate)
  }

  /** Whether there are drops left that belong to the own player and that he has room for. */
  hasOwn() {
    for (const drop of this.objects.values()) if (drop.isOwn && drop.pickable && drop.hasRoom()) return true
    return false
  }
  /** Returns the nearest drop that the own player may take. */
  getNearlyCanPickup({ includeDropping = false, needsRoom = false, from }: DropSearch = {}) {
    const start = from ?? this.sceneInfo.roleList.selfRole?.scenePos
    return (
      start &&
      this.findNearest(
        start,
        (drop) => (includeDropping || !drop.dropping) && drop.canPickByOwner() && (!needsRoom || drop.hasRoom()),
      )
    )
  }
}
