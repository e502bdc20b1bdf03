import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'

const NUMBER_STYLE = 4
/** Steps in which a beat grows. It takes as many to shrink again. */
const HALF_BEAT = 5
/** The part of its size by which the flag grows in each step. */
const GROWTH = 0.1

/** The number of players that the own one has beaten in a row. It beats with each new one. */
export class KillStreakFlagView extends NxNode {
  private readonly flag = this.addChild(app.uiFactory.newNxSprite())
  private readonly number = this.addChild(new ImageNumberLabel())
  private kills = -1
  private steps = 0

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
    this.steps = 0
    this.everyFrame(this.beat)
  }

  private beat(_seconds: number, steps: number) {
    this.steps = Math.min(this.steps + steps, 2 * HALF_BEAT)
    const scale = 1 + GROWTH * (HALF_BEAT - Math.abs(HALF_BEAT - this.steps))
    this.flag.setScale(scale)
    this.number.setScale(scale)
    if (this.steps === 2 * HALF_BEAT) app.ticker.removeFrameCallback(this.beat, this)
  }
}
