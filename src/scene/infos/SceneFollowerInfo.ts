import { gameData } from '../../core/app'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import type { SceneModule } from '../SceneModule'
import { OwnerFollower } from './OwnerFollower'
import { SceneMovableInfo } from './SceneMovableInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'

/** The cart of a player who escorts somebody. It has the id of its player. */
export class SceneFollowerInfo extends SceneMovableInfo {
  ownerId = 0
  /** The id of the cart's figure. */
  followerStyleId = 0
  private readonly follower: OwnerFollower

  constructor(sceneModule: SceneModule) {
    super(sceneModule)
    const { followerFollowDistance, followerFollowMaxDistance, followerFollowPullDistance } = gameData
    this.follower = new OwnerFollower(this, {
      distance: followerFollowDistance,
      maxDistance: followerFollowMaxDistance,
      pullDistance: followerFollowPullDistance,
      angle: 0,
    })
  }

  override getObjType() {
    return COMMONSTATICTYPE.soType_follower
  }
  override isSelectable() {
    return false
  }

  setOwner(owner: ScenePlayerInfo | undefined) {
    this.follower.setOwner(owner)
  }

  /** 0 = keep the last figure. */
  setFollowerStyle(id: number) {
    if (id === this.followerStyleId) return
    this.followerStyleId = id || this.followerStyleId
    this.announce(gameData.eventTypes.sceneInfo_followerUpdate)
  }

  override dispose() {
    this.follower.dispose()
    super.dispose()
  }

  // Part of the agreed interface, not called yet

  get owner() {
    return this.follower.owner
  }
}
