import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import { AutoFightMark } from './AutoFightMark'
import { LoadingPanel } from './LoadingPanel'
import { LoginWaitingPanel, type WaitingReason } from './LoginWaitingPanel'
import { StatusMark } from './StatusMark'

/** Shows that the client or the own role is busy. Panels are created when they are first needed, and kept. */
export class StatusOverlayManager {
  private loadingPanel: LoadingPanel | undefined
  private loadingSince = 0
  /** Milliseconds for which loading maps have covered the screen in total. */
  private coveredTime = 0
  private loginWaitingPanel: LoginWaitingPanel | undefined
  private autoFightMark: StatusMark | undefined
  private autoWalkMark: StatusMark | undefined

  showLoadingPanel() {
    if (!this.isLoading) this.loadingSince = platform.clock.elapsed()
    this.loadingPanel ??= new LoadingPanel()
    this.loadingPanel.show()
  }
  hideLoadingPanel() {
    if (this.isLoading) this.coveredTime += platform.clock.elapsed() - this.loadingSince
    this.loadingPanel?.hide()
  }
  /** Whether a map is loading and covers everything. */
  get isLoading() {
    return this.loadingPanel?.getParent() !== undefined
  }
  /** Whether the player can do nothing until a map is loaded or the server has answered. */
  get isPlayerWaiting() {
    return this.isLoading || this.loginWaitingPanel?.getParent() !== undefined
  }
  /** A clock in milliseconds that stops while a map loads. Use it for messages that disappear after a while. */
  get seenTime() {
    return (this.isLoading ? this.loadingSince : platform.clock.elapsed()) - this.coveredTime
  }
  setLoadingValue(percent: number) {
    this.loadingPanel?.setValue(percent)
  }
  setLoadingTip(text: string) {
    this.loadingPanel?.setTip(text)
  }

  /** Does nothing if the reason is pending already, so its time-out continues. */
  showLoginWaiting(reason: WaitingReason) {
    this.loginWaitingPanel ??= new LoginWaitingPanel()
    // Create the panel now, so that its picture is loaded when the first map needs it.
    if (reason === 'loginServer') this.loadingPanel ??= new LoadingPanel()
    if (!this.loginWaitingPanel.isWaiting(reason)) this.loginWaitingPanel.setType(reason)
  }
  endLoginWaiting(reason?: WaitingReason) {
    this.loginWaitingPanel?.endWaiting(reason)
  }

  /** Shows or hides the mark for auto-fight. */
  showAutoFight(isOn: boolean) {
    if (isOn) {
      this.showAutoWalk(false)
      this.autoFightMark ??= new AutoFightMark()
    } else {
      this.autoFightMark?.dispose()
      this.autoFightMark = undefined
    }
  }
  /** Shows or hides the mark for automatic walking. It is not shown during auto-fight, which includes walking. */
  showAutoWalk(isOn: boolean) {
    if (!isOn) {
      this.autoWalkMark?.dispose()
      this.autoWalkMark = undefined
    } else if (!this.autoFightMark) this.autoWalkMark ??= new StatusMark(FIGURETYPE.AUTO_WALK)
  }

  /** Hides everything that belongs to the old session. */
  reset() {
    this.hideLoadingPanel()
    this.endLoginWaiting()
    this.showAutoFight(false)
    this.showAutoWalk(false)
  }

  dispose() {
    this.showAutoFight(false)
    this.showAutoWalk(false)
    this.hideLoadingPanel()
    this.loadingPanel?.dispose()
    this.loginWaitingPanel?.dispose()
    this.loadingPanel = undefined
    this.loginWaitingPanel = undefined
  }

  // Part of the agreed interface, not called yet

  getLoadingPercent() {
    return this.loadingPanel?.getPercent() ?? 0
  }
}
