import { newRectangles, nineSlice, reveal, shape } from '../../platform/engine/shapes'
import { NxImageView } from './NxImageView'

/** A bar that fills from the left. A plain picture is revealed, and one with nine slices is stretched. */
export class LoadingBar extends NxImageView {
  private percent = 100
  private readonly revealed = newRectangles()

  /** Values are limited to 0 to 100. */
  setPercent(percent: number) {
    const value = Math.min(Math.max(percent, 0), 100)
    if (value === this.percent) return
    this.percent = value
    this.stretch()
  }
  getPercent() {
    return this.percent
  }

  protected override stretch() {
    const { texture, width, height, insets } = this
    if (!texture.orig.width) return
    const share = this.percent / 100
    if (insets) return this.showShape(shape(texture, nineSlice(texture, insets, width * share, height)))
    this.showShape(reveal(this.revealed, texture, share, { width, height }))
  }
}
