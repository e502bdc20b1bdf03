import { arrayRemoveItem } from '../../core/utils/lists'
import type { Point } from '../../platform/engine/EngineNode'

/** A view that stands on the map among others. */
export interface SortedView {
  getObjId(): number
  /** Where its feet are. Always the same object. */
  getScenePos(): Readonly<Point>
  getContentSize(): { readonly width: number; readonly height: number }
  /** Otherwise it is no part of the order. */
  isNeedZList(): boolean
  isInView(): boolean | undefined
  isInDepthList(): boolean
  setInDepthList(isListed: boolean): void
  setDepth(depth: number): void
  isClickable(): boolean
  onClicked(): void
}

/** Frames between two looks at the order. */
const PACE = 15
/** Between two neighbours, for what lies between them. */
const DEPTH_STEP = 5

/** Whoever stands farther down stands in front; a tap means the foremost. */
export class SceneDepthSorter {
  /** From back to front. */
  readonly zList: SortedView[] = []
  private dirty = false
  private frames = 0

  addToZList(view: SortedView) {
    this.updateInZList(view)
  }
  /** It has moved. */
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

  /** To be called on each frame. */
  update() {
    this.frames = (this.frames + 1) % PACE
    if (this.frames || !this.dirty) return
    this.dirty = false
    this.zList.sort(fromBackToFront)
    for (let i = 0; i < this.zList.length; i++) this.zList[i]?.setDepth(i * DEPTH_STEP)
  }

  /** At a point of the map. */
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
