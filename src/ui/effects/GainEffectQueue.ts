import { app, gameData } from '../../core/app'
import { FlyIconEffect } from './FlyIconEffect'
import { GetExpTip } from './GetExpTip'

/** The most gains of experience that can wait. Further ones are not shown. */
const MAX_EXP_GAINS = 50

/** Shows the player's gains one after the other, however many arrive at once. */
export class GainEffectQueue {
  private ticks = 0
  private readonly items: { templateId: number; getType: number }[] = []
  private readonly expGains: { value: number; percent: number; isFromMonster: boolean }[] = []

  /** Call this once. It runs until the client ends. */
  start() {
    app.ticker.addFrameCallback(this.tick, this)
    app.eventBus.addEventListener(gameData.eventTypes.common_resetGame, this.clear, this)
  }

  /** `getType` is one of `ITEMGETTYPE`. */
  addGainItem(templateId: number, getType: number) {
    this.items.push({ templateId, getType })
  }
  /** `percent` is the bonus rate of monsters, in ten-thousandths. */
  addGetExpEffect(value: number, percent: number, isFromMonster: boolean) {
    if (this.expGains.length < MAX_EXP_GAINS) this.expGains.push({ value, percent, isFromMonster })
  }
  /** Drops all waiting gains, so that they are not shown to the next role. */
  private clear() {
    this.items.length = 0
    this.expGains.length = 0
  }

  private tick() {
    this.ticks++
    if (this.ticks % app.ticker.frames6 === 0) this.popGainItem()
    if (this.ticks % app.ticker.frames10 === 0) this.popGetExpEffect()
  }

  private popGainItem() {
    const gain = this.items.shift()
    const template = gain && gameData.templates.itemTemplateList.getItem(gain.templateId)
    if (template && template.gainIcon > 0) new FlyIconEffect(template, gain.getType)
  }
  private popGetExpEffect() {
    const gain = this.expGains.shift()
    if (gain) new GetExpTip().show(gain.value, gain.percent, gain.isFromMonster)
  }
}
