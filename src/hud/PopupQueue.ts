import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

interface WaitingPopup {
  open(): void
  /** It takes the place of other prompts, and so waits for them as well. */
  isPrompt: boolean
}

/**
 * Popups that nobody has asked for. Each opens once the player sees it, with no fight and nothing else open: one after the
 * other.
 */
export class PopupQueue {
  private waiting: WaitingPopup[] = []
  private readonly ties = new Ties(this)

  add(popup: WaitingPopup) {
    this.waiting.push(popup)
    this.ties.everyFrame(this.openNext)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.forget)
    this.openNext()
  }
  private openNext() {
    const { layerManager, sceneModule } = app
    if (layerManager.isPlayerBusy || !layerManager.showsPanels) return
    if (sceneModule?.sceneInfo.roleList.selfRole?.actionState.isFighting()) return
    const next = this.waiting.findIndex(({ isPrompt }) => !isPrompt || !layerManager.hasPrompts)
    if (next >= 0) this.waiting.splice(next, 1)[0]?.open()
    if (!this.waiting.length) this.forget()
  }
  forget() {
    this.waiting = []
    this.ties.cut()
  }
}
