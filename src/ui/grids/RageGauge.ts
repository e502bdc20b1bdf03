import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'

const RADIUS = 36

/** A ring that fills clockwise with rage, and burns while it is full. */
export class RageGauge extends NxNode {
  private readonly ring = this.addChild(app.uiFactory.newProgressTimer('skill_rage_mask.png'))
  private readonly knob = this.addChild(app.uiFactory.newNxSprite(), 1)
  private effect: DisplayProxy | undefined

  constructor() {
    super()
    this.setAnchorPoint(0.5, 0.5)
    this.ring.setScale(0.9)
    this.knob.setFrame('barNew/ui_barSlider2.png')
    this.knob.setScale(0.7)
    this.setGaugeValue(0)
  }

  setGaugeValue(value: number, maximum = 1) {
    const percent = maximum > 0 ? Math.min(100, Math.floor((value * 100) / maximum)) : 0
    const degrees = percent * 3.6
    const angle = (degrees * Math.PI) / 180
    this.ring.setPercentage(percent)
    this.knob.setPosition(RADIUS * Math.sin(angle), RADIUS * Math.cos(angle))
    this.knob.setRotation(degrees)
    this.showFire(maximum > 0 && value === maximum)
  }

  private showFire(isFull: boolean) {
    if (isFull === (this.effect !== undefined)) return
    this.effect?.dispose()
    this.effect = isFull
      ? app.effectFactory.attachEffect(FIGURETYPE.MAIN_ANGER, { container: this, disposeOnEnd: false })
      : undefined
  }
}
