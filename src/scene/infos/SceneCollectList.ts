import { gameData } from '../../core/app'
import type { SceneCollectInfo } from './SceneCollectInfo'
import type { SceneInfo } from './SceneInfo'
import { SceneObjectList } from './SceneObjectList'

interface CollectSearch {
  /** Only objects that the own role can gather. */
  collectable?: boolean
  /** Only objects that auto-fight may gather. */
  autoOnly?: boolean
  templateId?: number
  except?: SceneCollectInfo | undefined
}

export class SceneCollectList extends SceneObjectList<SceneCollectInfo> {
  /** Whether the object that is being removed disappears with an effect. */
  private playEffect = false

  constructor(sceneInfo: SceneInfo) {
    const { sceneInfo_collectAdd, sceneInfo_collectRemove } = gameData.eventTypes
    super(sceneInfo, { pace: 2, added: sceneInfo_collectAdd, removed: sceneInfo_collectRemove })
  }

  getCollectById(id: number) {
    return this.objects.get(id)
  }
  addCollect(collect: SceneCollectInfo) {
    this.add(collect)
  }
  removeCollect(id: number, playEffect = false) {
    this.playEffect = playEffect
    this.remove(id)
    this.playEffect = false
  }
  protected override announceRemoval(collect: SceneCollectInfo) {
    const { playEffect } = this
    this.announce(gameData.eventTypes.sceneInfo_collectRemove, { id: collect.getObjId(), playEffect })
  }

  /** Returns the object nearest to the own role. */
  findNearestCollect({ collectable = false, autoOnly = false, templateId, except }: CollectSearch = {}) {
    const { selfRole } = this.sceneInfo.roleList
    return (
      selfRole &&
      this.findNearest(
        selfRole.scenePos,
        (collect) =>
          collect !== except &&
          (templateId ?? collect.templateId) === collect.templateId &&
          !(autoOnly && !collect.template?.canAutoAfk) &&
          !(collectable && !collect.canCollect(selfRole, false)),
      )
    )
  }
}
