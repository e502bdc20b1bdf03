import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import type { DisplayProxy } from '../../ui/display/DisplayProxy'
import { NxNode } from '../../ui/display/NxNode'

/** Side length of the cover's picture. */
const COVER_SIZE = 70
/** Points of the button that stay free, both sides of the cover together. */
const RIM = 4
/** The button width for which ring and flash are drawn. */
const DRAWN_WIDTH = 90

/**
 * Covers a skill button until the skill can be used again: the cover shrinks, a ring grows, and a flash marks the end.
 */
export class SkillCdMask extends NxNode {
  private readonly cover = this.addChild(app.uiFactory.newProgressTimer('skill_cd_mask.png'))
  private readonly ring = this.addChild(app.uiFactory.newProgressTimer('skill_rage_mask.png'))
  private flash: DisplayProxy | undefined
  private begin = 0
  private duration = 0

  /** Takes the size of the button. */
  constructor(
    private readonly buttonWidth: number,
    height: number,
  ) {
    super()
    this.setAnchorPoint(0.5, 0.5)
    // Mirrored, so that it shrinks clockwise.
    this.cover.setScaleX((RIM - buttonWidth) / COVER_SIZE)
    this.cover.setScaleY((height - RIM) / COVER_SIZE)
    this.ring.setScale((0.9 * buttonWidth) / DRAWN_WIDTH)
  }

  /** Can be called again while it is running. */
  start(milliseconds: number) {
    this.begin = platform.clock.elapsed()
    this.duration = milliseconds
    this.flash?.dispose()
    this.flash = undefined
    this.everyFrame(this.count)
  }
  private count() {
    const passed = platform.clock.elapsed() - this.begin
    if (passed >= this.duration) return this.stop()
    const percent = Math.floor((passed / this.duration) * 100)
    this.cover.setPercentage(100 - percent)
    this.ring.setPercentage(percent)
  }
  /** Shows the skill as ready. */
  stop() {
    app.ticker.removeFrameCallback(this.count, this)
    this.cover.setPercentage(0)
    this.ring.setPercentage(0)
    this.flash ??= app.effectFactory.attachEffect(FIGURETYPE.MAIN_CDEFFECT, {
      container: this,
      scale: this.buttonWidth / DRAWN_WIDTH,
      disposeOnEnd: false,
    })
  }
}
