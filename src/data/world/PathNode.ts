import type { MapCell } from './SceneMapValue'

/** A cell as the search for a path sees it. */
export class PathNode {
  readonly isStandable
  readonly isWalkable
  readonly isJumpArea
  /** Where one step leads; unknown until a search first comes by. */
  neighbours: readonly PathNode[] | undefined

  // What one search finds out. The next begins with another number, so that nothing has to be cleared.
  search = 0
  parent: PathNode | undefined
  /** The cost of the way here. */
  g = 0
  /** And of all, as far as one can guess. */
  f = 0
  /** Its place in the open list; −1 once the way here is settled. */
  heapIndex = -1

  constructor(
    readonly x: number,
    readonly y: number,
    cell: MapCell,
  ) {
    this.isStandable = cell.isStandable()
    this.isWalkable = cell.isWalkableGround()
    this.isJumpArea = cell.isJumpArea()
  }
}
