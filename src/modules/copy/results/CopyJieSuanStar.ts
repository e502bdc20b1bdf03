import { app } from '../../../core/app'
import { FIGURETYPE } from '../../../data/types/FigureType'
import type { DisplayProxy } from '../../../ui/display/DisplayProxy'
import { NxNode } from '../../../ui/display/NxNode'

const places = [
  { position: { x: -30, y: -21 }, scale: 1.4 },
  { position: { x: 22, y: 6 }, scale: 1.2 },
  { position: { x: 72, y: 25 }, scale: 1 },
]
/** Frames before each star. */
const STAR_INTERVAL = 20
const STAR_DEPTH = 5

/** Three dark stars. The stars that the player won fall onto them one by one. */
export class CopyJieSuanStar extends NxNode {
  private total = 0
  private steps = 0
  private readonly stars: (DisplayProxy | undefined)[] = []

  constructor() {
    super()
    this.addChild(app.uiFactory.newNxSprite()).loadOutPic('jieSuan/blackstar.png')
    this.atEnd(() => this.clear())
  }

  setTotalStar(count: number) {
    this.total = Math.min(count, places.length)
  }

  /** Lets the stars fall, beginning with the first. */
  playEffect() {
    this.clear()
    if (this.total > 0) this.everyFrame(this.count)
  }
  private clear() {
    app.ticker.removeFrameCallback(this.count, this)
    for (const star of this.stars.splice(0)) star?.dispose()
    this.steps = 0
  }

  private count(_seconds: number, frames: number) {
    this.steps += frames
    if (this.steps < STAR_INTERVAL) return
    this.steps -= STAR_INTERVAL
    const options = { ...places[this.stars.length], container: this, depth: STAR_DEPTH, disposeOnEnd: false }
    this.stars.push(app.effectFactory.attachEffect(FIGURETYPE.COPY_SUCCESS_STAR1, options))
    if (this.stars.length >= this.total) app.ticker.removeFrameCallback(this.count, this)
  }
}
