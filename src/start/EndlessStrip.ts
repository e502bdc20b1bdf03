import type { NxSprite } from '../ui/display/NxSprite'

/** Two copies of a picture side by side, which run through without an end. */
export class EndlessStrip {
  private ticks = 0

  /** `speed` is in points a tick, to the right; `left` is where the screen begins. */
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
