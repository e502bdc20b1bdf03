import { app, gameData } from '../../core/app'
import { GUIDECLICKTYPE } from '../types/GuideClickType'

interface Delay {
  seconds: number
  /** Server milliseconds. */
  countedAt: number
  triggerId: number
}

/** Guide steps that wait: for a time, or until a panel reports. */
export class GuideDelayInfo {
  private delays: Delay[] = []
  private readonly panelTriggers = new Map<number, number>()

  addGuide(step: number, [first = 0, triggerId = 0]: readonly number[]) {
    if (step === GUIDECLICKTYPE.DELAY_TIME) {
      this.delays.push({ seconds: Math.max(first, 1), countedAt: gameData.serverTime.getServerTime(), triggerId })
      app.ticker.addFrameCallback(this.countDown, this)
    } else if (step === GUIDECLICKTYPE.DELAY_PANEL) this.panelTriggers.set(first, triggerId)
  }

  /** Called by the panels that guide steps may wait for. */
  handlerPanelGuide(panelId: number) {
    const triggerId = this.panelTriggers.get(panelId)
    this.panelTriggers.delete(panelId)
    if (triggerId !== undefined) app.triggerDispatcher.doTriggerById(triggerId)
  }

  private countDown() {
    const now = gameData.serverTime.getServerTime()
    for (const delay of this.delays) {
      if (now - delay.countedAt <= 1000) continue
      delay.countedAt = now
      delay.seconds--
    }
    const over = this.delays.filter(({ seconds }) => seconds <= 0)
    if (!over.length) return
    this.delays = this.delays.filter(({ seconds }) => seconds > 0)
    if (!this.delays.length) app.ticker.removeFrameCallback(this.countDown, this)
    for (const { triggerId } of over) app.triggerDispatcher.doTriggerById(triggerId)
  }

  resetData() {
    this.delays = []
    this.panelTriggers.clear()
    app.ticker.removeFrameCallback(this.countDown, this)
  }
}
