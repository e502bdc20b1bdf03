import { gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { getPointDistance } from '../../core/utils/points'
import type { SceneMovableInfo } from './SceneMovableInfo'
import type { ScenePlayerInfo } from './ScenePlayerInfo'

/** Number of steps of the owner after which the follower checks its distance. */
const STEPS = 4

/** In pixels: where the follower stops, when it begins to walk, and when it runs. */
interface FollowRule {
  distance: number
  maxDistance: number
  pullDistance: number
  /** Degrees by which its place is turned around the owner, so that two companions do not share one. */
  angle: number
}

/** Lets an object follow its owner. */
export class OwnerFollower {
  owner: ScenePlayerInfo | undefined
  private steps = 0
  private readonly ties = new Ties(this)

  constructor(
    private readonly info: SceneMovableInfo & { canFollow?(): boolean },
    private readonly rule: FollowRule,
  ) {}

  setOwner(owner: ScenePlayerInfo | undefined) {
    if (owner === this.owner) return
    this.ties.cut()
    this.owner = owner
    if (!owner) return
    this.ties.listen(owner, gameData.eventTypes.playerInfo_posUpdate, this.onOwnerMove)
    this.ties.listen(owner, gameData.eventTypes.playerInfo_playerDisposed, this.dispose)
  }

  private onOwnerMove() {
    this.steps = (this.steps + 1) % STEPS
    if (!this.steps && this.info.canFollow?.() !== false) this.walkMove()
  }
  /** Walks to the owner, unless he is near enough. */
  walkMove() {
    const { info, owner, rule } = this
    if (!owner) return
    const distance = getPointDistance(info.scenePos, owner.scenePos)
    info.speed = distance > rule.pullDistance ? owner.speed * 2 : owner.speed
    if (distance <= rule.maxDistance) return
    const { pathFinder } = info.sceneModule.sceneInfo.mapDataManager
    const path = [{ ...info.scenePos }, { ...owner.scenePos }]
    info.walkPath(pathFinder.trimPath(path, rule.distance, rule.angle))
  }

  dispose() {
    this.setOwner(undefined)
  }
}
