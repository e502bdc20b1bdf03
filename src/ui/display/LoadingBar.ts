import { nineSlice, reveal, shape } from '../../platform/engine/shapes'
import { NxImageView } from './NxImageView'

/** A bar that fills from the left: a plain picture is revealed, one with nine slices grows to its share of the width. */
export class LoadingBar extends NxImageView {
  private percent = 100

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
    const { orig } = texture
    if (!orig.width) return
    const share = this.percent / 100
    if (insets) return this.showShape(shape(texture, nineSlice(texture, insets, width * share, height)))
    const scale = { sx: width / orig.width, sy: height / orig.height, dy: orig.height - height }
    this.showShape(
      shape(
        texture,
        reveal(texture, share).map((piece) => ({ ...piece, ...scale })),
      ),
    )
  }
}
