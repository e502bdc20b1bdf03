import { FIGURETYPE } from '../../data/types/FigureType'
import { platform } from '../../platform/Platform'
import { AutoFightMark } from './AutoFightMark'
import { LoadingPanel } from './LoadingPanel'
import { LoginWaitingPanel, type WaitingReason } from './LoginWaitingPanel'
import { StatusMark } from './StatusMark'

/** Tells the player that the client is busy, or the own role. Panels are made when they are first needed, and kept. */
export class StatusOverlayManager {
  private loadingPanel: LoadingPanel | undefined
  private loadingSince = 0
  /** For how long maps have covered the screen. */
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
  /** A map is coming, and covers everything until then. */
  get isLoading() {
    return this.loadingPanel?.getParent() !== undefined
  }
  /** Milliseconds, which stand still while a map loads: for what shows a while over everything else. */
  get seenTime() {
    return (this.isLoading ? this.loadingSince : platform.clock.elapsed()) - this.coveredTime
  }
  setLoadingValue(percent: number) {
    this.loadingPanel?.setValue(percent)
  }

  /** A reason that is pending already changes nothing, not even the time-out. */
  showLoginWaiting(reason: WaitingReason) {
    this.loginWaitingPanel ??= new LoginWaitingPanel()
    // The first map comes soon, and what covers it has its picture by then.
    if (reason === 'loginServer') this.loadingPanel ??= new LoadingPanel()
    if (!this.loginWaitingPanel.isWaiting(reason)) this.loginWaitingPanel.setType(reason)
  }
  endLoginWaiting(reason?: WaitingReason) {
    this.loginWaitingPanel?.endWaiting(reason)
  }

  /** With the experience that it brings. */
  showAutoFight(isOn: boolean) {
    if (isOn) {
      this.showAutoWalk(false)
      this.autoFightMark ??= new AutoFightMark()
    } else {
      this.autoFightMark?.dispose()
      this.autoFightMark = undefined
    }
  }
  /** Who fights by itself also walks by itself, so that goes without saying. */
  showAutoWalk(isOn: boolean) {
    if (!isOn) {
      this.autoWalkMark?.dispose()
      this.autoWalkMark = undefined
    } else if (!this.autoFightMark) this.autoWalkMark ??= new StatusMark(FIGURETYPE.AUTO_WALK)
  }

  /** Nothing of an old session stays on the screen. */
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

  // Agreed on, not used yet

  getLoadingPercent() {
    return this.loadingPanel?.getPercent() ?? 0
  }
}
