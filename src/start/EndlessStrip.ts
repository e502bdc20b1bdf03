import type { NxSprite } from '../ui/display/NxSprite'

/** Two copies of a picture side by side, which scroll endlessly. */
export class EndlessStrip {
  private ticks = 0

  /** `speed` is in points per tick to the right. `left` is x of the screen's left edge. */
  constructor(
    private readonly copies: readonly [NxSprite, NxSprite],
    private readonly speed: number,
    private readonly left: number,
  ) {
    this.place()
  }

  tick() {
    this.ticks++
    this.place()
  }

  private place() {
    const [first, second] = this.copies
    const width = first.width * first.scaleX
    if (!width) return
    const way = Math.floor(Math.abs(this.speed) * this.ticks) % width
    const start = this.left - (this.speed < 0 ? way : width - way)
    first.setPositionX(start)
    second.setPositionX(start + width)
  }
}
