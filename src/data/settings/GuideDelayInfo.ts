import { after } from '../../core/after'
import { app } from '../../core/app'
import { MS } from '../../core/utils/times'
import { GUIDECLICKTYPE } from '../types/GuideClickType'

/** Guide steps that wait for some time or for a panel. */
export class GuideDelayInfo {
  private readonly delays = new Set<() => void>()
  private readonly panelTriggers = new Map<number, number>()

  addGuide(step: number, [first = 0, triggerId = 0]: readonly number[]) {
    if (step === GUIDECLICKTYPE.DELAY_TIME) {
      const cancel = after(Math.max(first, 1) * MS.second, () => {
        this.delays.delete(cancel)
        app.triggerDispatcher.doTriggerById(triggerId)
      })
      this.delays.add(cancel)
    } else if (step === GUIDECLICKTYPE.DELAY_PANEL) this.panelTriggers.set(first, triggerId)
  }

  /** Called by the panels that guide steps can wait for. */
  handlerPanelGuide(panelId: number) {
    const triggerId = this.panelTriggers.get(panelId)
    this.panelTriggers.delete(panelId)
    if (triggerId !== undefined) app.triggerDispatcher.doTriggerById(triggerId)
  }

  resetData() {
    for (const cancel of this.delays) cancel()
    this.delays.clear()
    this.panelTriggers.clear()
  }
}
