import type { Point } from '../platform/engine/EngineNode'
import { NxNode } from '../ui/display/NxNode'

export interface SideTabOptions {
  /** The second one shows the team, and counts its members. */
  captions: readonly [first: string, team: string]
  /** Middles of the tabs. */
  tabX: readonly [first: number, team: number]
  /** What the first tab shows, made at once. Its origin is the middle of nothing: it lies `pageY` over the panel's. */
  newPage(): NxNode
  pageY: number
  foldX: number
  /** How many steps of 3 points the fold button comes back out, once the panel has gone. */
  foldSteps: number
}

/** Two tabs at the left edge of the map, the second one for the team. It folds away over the edge. */
export class SideTabPanel extends NxNode {
  constructor(protected readonly options: SideTabOptions) {
    super()
    this.setAnchorPoint(0, 1)
  }

  /** Where its upper left corner stands while it is unfolded. */
  setBasePosition({ x, y }: Point) {
    this.setPosition(x, y)
  }
  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }
}
