import { gameData } from '../../core/app'
import { getPointAngle, getPointDistance } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneRoleList } from '../../scene/infos/SceneRoleList'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { newMark } from './marks'
import type { SmallMap } from './SmallMap'

/** Points between two dots. */
const STEP = 25
/** A dot disappears when the own role is this close, horizontally and vertically. */
const NEAR_DISTANCE = 5

/** The path of the own role: dots that disappear as it passes them, and the destination. */
export class CityMapPath extends NxNode {
  private dots: NxSprite[] = []
  private goal: NxSprite | undefined

  constructor(
    private readonly smallMap: SmallMap,
    { selfRole }: SceneRoleList,
  ) {
    super()
    if (!selfRole) return
    this.listen(selfRole, gameData.eventTypes.sceneInfo_walkPathUpdate, ({ data: path }) => this.showPath(path))
    this.listen(selfRole, gameData.eventTypes.sceneInfo_walkEnd, this.clear)
    // The player may open the map on the way.
    if (selfRole.isMoving) this.showPath([selfRole.scenePos, ...selfRole.getWayAhead(Infinity)])
  }

  private showPath(path: readonly Point[]) {
    this.clear()
    const points = path.map((point) => this.smallMap.parseToSmallMapPoint(point))
    const goal = points.at(-1)
    this.dots = points.slice(1).flatMap((to, i) => dotsBetween(points[i] ?? to, to))
    for (const dot of this.dots) this.addChild(dot)
    if (goal) this.goal = this.addChild(newMark('iconNew/greenPoint.png', goal), 1)
  }
  private clear() {
    for (const mark of [...this.dots, this.goal]) mark?.dispose()
    this.dots = []
    this.goal = undefined
  }

  /** Called with the role's position. On a slow page, the role may have skipped some dots. */
  pass({ x, y }: Readonly<Point>) {
    const place = this.dots.findIndex(
      (dot) => Math.abs(dot.x - x) <= NEAR_DISTANCE && Math.abs(dot.y - y) <= NEAR_DISTANCE,
    )
    for (const dot of this.dots.splice(0, place + 1)) dot.dispose()
  }
}

/** Returns dots at the start and evenly along the path. */
function dotsBetween(from: Point, to: Point) {
  const distance = getPointDistance(from, to)
  const angle = getPointAngle(from, to)
  const count = Math.floor(distance / STEP)
  const step = Math.floor(distance / (count + 1))
  return Array.from({ length: count + 1 }, (_, i) =>
    newMark('iconNew/yellowPoint.png', {
      x: from.x + i * step * Math.cos(angle),
      y: from.y + i * step * Math.sin(angle),
    }),
  )
}
