import type { Point } from '../../platform/engine/EngineNode'

/** What stands on the map among others: who is nearer to the bottom stands in front. */
export interface SortedView {
  getObjId(): number
  /** Unique among all kinds. */
  getObjKey(): string
  /** Where its feet are. */
  getScenePos(): Readonly<Point>
  getContentSize(): { readonly width: number; readonly height: number }
  isNeedZList(): boolean
  isInView(): boolean | undefined
  isInDepthList(): boolean
  setInDepthList(isListed: boolean): void
  setDepth(depth: number): void
  isClickable(): boolean
  onClicked(): void
}

/** Brings what stands on the map into its order, and finds what a tap means. */
export class SceneDepthSorter {
  /** From back to front. */
  readonly zList: SortedView[] = []

  addToZList(view: SortedView) {
    this.updateInZList(view)
  }
  /** It has moved. */
  updateInZList(_view: SortedView) {}
  removeFromZList(_view: SortedView) {}
  /** Once a frame. */
  update() {}
  /** The foremost that can be tapped at a point of the map. */
  findAt(_point: Readonly<Point>): SortedView | undefined {
    return undefined
  }
  teardown() {}
}
