import { app } from '../../core/app'
import { NxNode } from './NxNode'
import type { NxSprite } from './NxSprite'

const SMALL_STARS = 1
const FINEST_COLOR = 6

/** A centred row of stars. After each full row, it starts again in the next color. */
export class StarBar extends NxNode {
  private readonly stars: NxSprite[] = []

  constructor(
    private readonly spacing = 40,
    /** 0 = colored stars, 1 = small stars of one color. */
    private readonly style = 0,
  ) {
    super()
  }

  setViewData(slots: number, value: number) {
    const full = Math.floor(value / slots)
    while (this.stars.length < slots) this.stars.push(this.addChild(app.uiFactory.newNxSprite()))
    for (const star of this.stars.splice(slots)) star.dispose()
    for (const [i, star] of this.stars.entries()) {
      const color = Math.min(i < value % slots ? full + 1 : full, FINEST_COLOR)
      star.setFrame(this.style === SMALL_STARS ? 'iconNew/ui_smallStar.png' : `iconNew/ui_startIcon${color}.png`)
      star.setPosition((i - (slots - 1) / 2) * this.spacing, 0)
    }
  }
}
