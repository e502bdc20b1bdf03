import { LoadingPanel } from './LoadingPanel'
import { LoginWaitingPanel, type WaitingReason } from './LoginWaitingPanel'

/** Tells the player that the client is busy. Each overlay is made when it is first needed, and kept. */
export class StatusOverlayManager {
  private loadingPanel: LoadingPanel | undefined
  private loginWaitingPanel: LoginWaitingPanel | undefined

  showLoadingPanel() {
    this.loadingPanel ??= new LoadingPanel()
    this.loadingPanel.show()
  }
  hideLoadingPanel() {
    this.loadingPanel?.hide()
  }
  setLoadingValue(percent: number) {
    this.loadingPanel?.setValue(percent)
  }
  getLoadingPercent() {
    return this.loadingPanel?.getPercent() ?? 0
  }

  /** A reason that is pending already changes nothing, not even the time-out. */
  showLoginWaiting(reason: WaitingReason) {
    this.loginWaitingPanel ??= new LoginWaitingPanel()
    if (!this.loginWaitingPanel.isWaiting(reason)) this.loginWaitingPanel.setType(reason)
  }
  endLoginWaiting(reason?: WaitingReason) {
    this.loginWaitingPanel?.endWaiting(reason)
  }

  /** Nothing of an old session stays on the screen. */
  reset() {
    this.hideLoadingPanel()
    this.endLoginWaiting()
  }

  dispose() {
    this.loadingPanel?.dispose()
    this.loginWaitingPanel?.dispose()
    this.loadingPanel = undefined
    this.loginWaitingPanel = undefined
  }
}
