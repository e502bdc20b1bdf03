import { NxSprite } from './NxSprite'

/** A bar whose picture is stretched from its left end. */
export class SpriteProgressBar extends NxSprite {
  private percent = 100

  constructor(
    frame: string,
    private readonly fullLength: number,
  ) {
    super()
    this.setFrame(frame)
    this.setAnchorPoint(0, 0.5)
    this.stretch()
  }

  /** Values are limited to 0 to 100. */
  setPercent(percent: number) {
    this.percent = Math.min(Math.max(percent, 0), 100)
    this.stretch()
  }
  getPercent() {
    return this.percent
  }
  /** Length at 100 percent. */
  getTotalWidth() {
    return this.fullLength
  }

  private stretch() {
    if (this.width) this.setScaleX(((this.percent / 100) * this.fullLength) / this.width)
  }
}
