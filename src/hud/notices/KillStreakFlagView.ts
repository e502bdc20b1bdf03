import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'

const NUMBER_STYLE = 4
/** Frames in which the flag grows. It takes as many to shrink again. */
const GROWING_FRAMES = 5
/** The part of its size by which the flag grows in each frame. */
const GROWTH = 0.1

/** Shows how many players the own one has killed in a row. The flag pulses with each kill. */
export class KillStreakFlagView extends NxNode {
  private readonly flag = this.addChild(app.uiFactory.newNxSprite())
  private readonly number = this.addChild(new ImageNumberLabel())
  private kills = -1
  private frames = 0

  constructor() {
    super()
    this.flag.setFrame('flagNew/ui_zhanFlag.png')
    this.number.setType(NUMBER_STYLE)
  }

  setData(kills: number) {
    if (kills === this.kills) return
    this.kills = kills
    this.number.setNumber(kills)
    this.number.setPositionX(-this.number.getTotalWidth() / 2 - 25)
    app.effectFactory.attachEffect(FIGURETYPE.KILL_STREAK_EFFECT, { container: this.flag, position: { x: 93, y: 54 } })
    this.frames = 0
    this.everyFrame(this.pulse)
  }

  private pulse(_seconds: number, frames: number) {
    this.frames = Math.min(this.frames + frames, 2 * GROWING_FRAMES)
    const scale = 1 + GROWTH * (GROWING_FRAMES - Math.abs(GROWING_FRAMES - this.frames))
    this.flag.setScale(scale)
    this.number.setScale(scale)
    if (this.frames === 2 * GROWING_FRAMES) app.ticker.removeFrameCallback(this.pulse, this)
  }
}
