import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/**
 * The condition that a popup waits for. 'window' = no window or talk covers it. 'fight' = also, the own role neither
 * fights nor walks to where the player has sent it. 'notice' = also, no achievement is shown.
 */
export type PopupWait = 'window' | 'fight' | 'notice'

interface WaitingPopup {
  open(): void
  waits: PopupWait
  /** A second popup with the same name does not wait. Left out for popups that show data of their own. */
  name?: string | undefined
  /** Whether the popup takes the place of other prompts. If true, it waits for them as well. */
  isPrompt: boolean
}

/** Popups that the player has not asked for. They open one after the other, each as soon as the player can see it. */
export class PopupQueue {
  private waiting: WaitingPopup[] = []
  private readonly ties = new Ties(this)

  add(popup: WaitingPopup) {
    if (popup.name && this.waiting.some(({ name }) => name === popup.name)) return
    this.waiting.push(popup)
    this.ties.everyFrame(this.openNext)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.forget)
    this.openNext()
  }
  private openNext() {
    const { layerManager, panelManager, sceneModule } = app
    if (layerManager.isPlayerBusy || !layerManager.showsPanels || sceneModule?.panelController?.isPresenting) return
    const { selfRole } = sceneModule?.sceneInfo.roleList ?? {}
    const isRoleBusy = selfRole?.actionState.isFighting() || gameData.selfPlayerInfo.isSentByPlayer
    const isNoticeShown = panelManager.getPanelByType('ChengJiuSuccessPanel') !== undefined
    const next = this.waiting.findIndex(
      ({ waits, isPrompt }) =>
        !(isRoleBusy && waits !== 'window') &&
        !(isNoticeShown && waits === 'notice') &&
        !(isPrompt && layerManager.hasPrompts),
    )
    if (next >= 0) this.waiting.splice(next, 1)[0]?.open()
    if (!this.waiting.length) this.forget()
  }
  forget() {
    this.waiting = []
    this.ties.cut()
  }
}
