import { gameData } from '../../core/app'
import type { EventId } from '../../data/types/EventType'
import type { SceneInfo } from './SceneInfo'
import type { SceneObjectInfo } from './SceneObjectInfo'
import { SceneObjectList } from './SceneObjectList'

/** Frames between two companions that appear. */
const SHOW_INTERVAL = 7

/** The companions of players. Each has the id of its player, and is not shown before him. */
export abstract class SceneCompanionList<
  T extends SceneObjectInfo & { readonly ownerId: number },
  Own extends T = T,
> extends SceneObjectList<T> {
  /** The own player's companion. */
  protected own: Own | undefined

  constructor(sceneInfo: SceneInfo, added: EventId, removed: EventId) {
    super(sceneInfo, { pace: SHOW_INTERVAL, added, removed })
  }

  protected override add(info: T) {
    if (!this.isAllowedHere()) {
      info.dispose()
      return
    }
    super.add(info)
    if (info.ownerId !== gameData.selfPlayerInfo.roleId) return
    this.own = info as Own
    this.showAtOnce(info)
  }
  protected isAllowedHere() {
    return true
  }
  protected override pickNext() {
    const { roleList } = this.sceneInfo
    return this.waiting.findIndex(({ ownerId }) => roleList.isRoleShown(ownerId))
  }

  protected override release(info: T) {
    super.release(info)
    if (info === this.own) this.own = undefined
  }
  protected override disposeAll() {
    super.disposeAll()
    this.own = undefined
  }
}
