import { newRectangle, nineSlice, reveal, shape } from '../../platform/engine/shapes'
import { NxImageView } from './NxImageView'

/** A bar that fills from the left: a plain picture is revealed, one with nine slices grows to its share of the width. */
export class LoadingBar extends NxImageView {
  private percent = 100
  private readonly revealed = newRectangle()

  /** Values beyond 0 and 100 are taken as these. */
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
    this.showShape(reveal(this.revealed, texture, share, width, height))
  }
}
