import { app, gameData } from '../../core/app'
import { FlyIconEffect } from './FlyIconEffect'
import { GetExpTip } from './GetExpTip'

/** More gains of experience than this at once are not told one by one. */
const MOST_EXP_GAINS = 50

/** Lets what the player gains appear in a steady stream, however much comes at once. */
export class GainEffectQueue {
  private ticks = 0
  private readonly items: { templateId: number; getType: number }[] = []
  private readonly expGains: { value: number; percent: number; isFromMonster: boolean }[] = []

  /** For the life of the client. */
  start() {
    app.ticker.addFrameCallback(this.tick, this)
    app.eventBus.addEventListener(gameData.eventTypes.common_resetGame, this.clear, this)
  }

  /** `getType` is of `ITEMGETTYPE`. */
  addGainItem(templateId: number, getType: number) {
    this.items.push({ templateId, getType })
  }
  /** The percent is the rate of monsters, in ten-thousandths. */
  addGetExpEffect(value: number, percent: number, isFromMonster: boolean) {
    if (this.expGains.length < MOST_EXP_GAINS) this.expGains.push({ value, percent, isFromMonster })
  }
  /** What one role gained is not shown to the next. */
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
