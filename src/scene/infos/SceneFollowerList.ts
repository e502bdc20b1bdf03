import { gameData } from '../../core/app'
import { SceneCompanionList } from './SceneCompanionList'
import type { SceneFollowerInfo } from './SceneFollowerInfo'
import type { SceneInfo } from './SceneInfo'

export class SceneFollowerList extends SceneCompanionList<SceneFollowerInfo> {
  constructor(sceneInfo: SceneInfo) {
    super(sceneInfo, gameData.eventTypes.sceneInfo_followerAdd, gameData.eventTypes.sceneInfo_followerRemove)
  }

  /** `id` is that of the player. */
  getFollower(id: number) {
    return this.objects.get(id)
  }
  addFollower(follower: SceneFollowerInfo) {
    this.add(follower)
  }
  removeFollower(id: number) {
    this.remove(id)
  }
}
