import { gameData } from '../../core/app'
import type { SceneFollowerInfo } from '../infos/SceneFollowerInfo'
import type { SceneModule } from '../SceneModule'
import { SceneFollower } from './SceneFollower'
import { SceneObjectController } from './SceneObjectController'

export class SceneFollowerController extends SceneObjectController<SceneFollowerInfo, SceneFollower> {
  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { followerList } = this.sceneInfo
    this.ties.listen(followerList, gameData.eventTypes.sceneInfo_followerAdd, this.onAdded)
    this.ties.listen(followerList, gameData.eventTypes.sceneInfo_followerRemove, this.onRemoved)
  }

  protected newView() {
    return new SceneFollower()
  }
  protected checkShow(follower: SceneFollowerInfo) {
    return this.sceneModule.showFilter.checkFollowerShow(follower)
  }
  /** Visible whenever their players are, whatever the settings say. */
  override refreshVisibility() {
    this.refreshInView()
  }
}
