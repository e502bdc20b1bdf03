import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/** Popups that nobody has asked for. Each opens once the player sees it, with nothing else open: one after the other. */
export class PopupQueue {
  private waiting: (() => void)[] = []
  private readonly ties = new Ties(this)

  add(open: () => void) {
    this.waiting.push(open)
    this.ties.everyFrame(this.openNext)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.forget)
    this.openNext()
  }
  private openNext() {
    const { layerManager } = app
    if (layerManager.isPlayerBusy || !layerManager.showsPanels) return
    this.waiting.shift()?.()
    if (!this.waiting.length) this.forget()
  }
  forget() {
    this.waiting = []
    this.ties.cut()
  }
}
