import type { ScrollContainer } from './ScrollContainer'
import { ScrollInertia } from './ScrollInertia'

const POINTS_A_FRAME = 30
/** In points. A shorter drag does not turn the page. */
export const SHORTEST_DRAG = 100

/** Makes a horizontal list stop at whole pages. */
export class PageScrollInertia extends ScrollInertia {
  private pageWidth = 1
  private target = 0

  setPageSize(width: number) {
    this.pageWidth = width
  }

  release(_speed: number, distance: number) {
    if (!this.list) return
    const page = Math.round((this.list.getOffset() - distance) / this.pageWidth)
    const pages = Math.abs(distance) < SHORTEST_DRAG ? 0 : Math.ceil(Math.abs(distance) / this.pageWidth)
    this.setStopPix(-(page + pages * Math.sign(distance)) * this.pageWidth)
  }

  /** Rolls until the content has this x, or comes as close as its ends allow. */
  setStopPix(x: number) {
    this.target = -x
    this.run()
  }

  protected step(list: ScrollContainer, _seconds: number, frames: number) {
    const left = this.target - list.getOffset()
    const way = Math.min(Math.abs(left), POINTS_A_FRAME * frames) * Math.sign(left)
    return frames === 0 || (list.scrollBy(way) && way !== left)
  }
}
