import { arrayRemoveItem } from '../../core/utils/lists'
import type { Point } from '../../platform/engine/EngineNode'

/** A view that is sorted among others on the map. */
export interface SortedView {
  getObjId(): number
  /** Returns the position of the feet, always in the same object. */
  getScenePos(): Readonly<Point>
  getContentSize(): { readonly width: number; readonly height: number }
  /** Whether the view takes part in the sorting. */
  isNeedZList(): boolean
  isInView(): boolean | undefined
  isInDepthList(): boolean
  setInDepthList(isListed: boolean): void
  setDepth(depth: number): void
  isClickable(): boolean
  onClicked(): void
}

/** Frames between two sortings. */
const INTERVAL = 15
/** Depth between two neighbours, which leaves room for nodes between them. */
const DEPTH_STEP = 5

/** Sorts views by their position, so that those further down are in front. Taps hit the foremost view. */
export class SceneDepthSorter {
  /** From back to front. */
  readonly zList: SortedView[] = []
  private dirty = false
  private frames = 0

  addToZList(view: SortedView) {
    this.updateInZList(view)
  }
  /** Call this when the view has moved. */
  updateInZList(view: SortedView) {
    if (!view.isNeedZList()) return
    this.dirty = true
    if (!view.isInView() || view.isInDepthList()) return
    this.zList.push(view)
    view.setInDepthList(true)
  }
  removeFromZList(view: SortedView) {
    if (!view.isNeedZList() || !view.isInDepthList()) return
    arrayRemoveItem(this.zList, view)
    view.setInDepthList(false)
  }

  /** Call this in every frame. */
  update() {
    this.frames = (this.frames + 1) % INTERVAL
    if (this.frames || !this.dirty) return
    this.dirty = false
    this.zList.sort(fromBackToFront)
    for (let i = 0; i < this.zList.length; i++) this.zList[i]?.setDepth(i * DEPTH_STEP)
  }

  /** Returns the foremost view at a point of the map. */
  findAt({ x, y }: Readonly<Point>) {
    return this.zList.findLast((view) => {
      if (!view.isClickable()) return false
      const { width, height } = view.getContentSize()
      const feet = view.getScenePos()
      return Math.abs(x - feet.x) <= width / 2 && y <= feet.y && y >= feet.y - height
    })
  }
}

const fromBackToFront = (a: SortedView, b: SortedView) =>
  a.getScenePos().y - b.getScenePos().y || a.getObjId() - b.getObjId()
