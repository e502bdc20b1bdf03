import { shape, sweep } from '../../platform/engine/shapes'
import { NxSprite } from './NxSprite'

/** A picture that is revealed clockwise from the top. With a negative x scale it is revealed counterclockwise. */
export class ProgressTimer extends NxSprite {
  private percentage = 0

  setPercentage(percentage: number) {
    const value = Math.min(Math.max(percentage, 0), 100)
    if (value === this.percentage) return
    this.percentage = value
    this.uncover()
  }

  protected override showPicture(texture: NxSprite['texture']) {
    super.showPicture(texture)
    this.uncover()
  }
  private uncover() {
    if (this.texture.orig.width) this.showShape(shape(this.texture, sweep(this.texture, this.percentage / 100)))
  }
}
