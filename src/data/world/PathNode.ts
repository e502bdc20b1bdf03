import type { MapCell } from './SceneMapValue'

/** A cell with the data for the path search. */
export class PathNode {
  readonly isStandable
  readonly isWalkable
  readonly isJumpArea
  /** Cells that one step leads to. `undefined` until the first search reaches this cell. */
  neighbours: readonly PathNode[] | undefined

  // Results of a search. Each search has a new number, so nothing has to be cleared.
  search = 0
  parent: PathNode | undefined
  /** Cost of the path to this cell. */
  g = 0
  /** Estimated cost of the whole path through this cell. */
  f = 0
  /** Index in the open list. −1 = the path to this cell is final. */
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
