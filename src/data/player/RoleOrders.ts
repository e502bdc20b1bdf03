import { app, gameData } from '../../core/app'
import type { BasePanel } from '../../ui/panels/BasePanel'

/**
 * Tracks whether the player sends the own role somewhere or the game does so `byItself`, for example for the next step
 * of a task. This decides which actions wait, are dropped, or resume later.
 */
export class RoleOrders {
  /** How many times the player has sent the role somewhere. */
  private count = 0
  /** Whether the game started the current action without the player's request. */
  isByItself = false
  /** The windows from which the player sent the role. They may stay open on the way, but would cover a fight. */
  private windows: readonly BasePanel[] = []

  resetData() {
    this.count = 0
    this.windows = []
  }

  /**
   * Call this when the role sets out, wherever it was going before. Taps on the ground and the joystick only interrupt
   * auto-fight, which resumes when the player rests. Any other destination ends it.
   */
  begin({ byHand = false } = {}) {
    if (!this.isByItself) {
      this.count++
      this.windows = byHand ? [] : app.layerManager.coveringPanels
    }
    const { selfPlayerInfo } = gameData
    if (!byHand && selfPlayerInfo.getCancelAFKByHand()) selfPlayerInfo.setCancelAFKByHand(false)
  }

  /**
   * Closes the windows from which the role was sent, because the player has to see the fight. Windows that were opened
   * later stay.
   */
  showFight() {
    const { windows } = this
    this.windows = []
    for (const window of windows) window.dispose()
  }

  byItself(act: () => void) {
    this.runAs(true, act)
  }
  /** Wraps a callback for the arrival, so that it counts as started by the same side. */
  bySameSide<A extends (() => void) | undefined>(act: A) {
    const { isByItself } = this
    return act && (() => this.runAs(isByItself, act))
  }
  /** Returns a function that returns whether the player has sent the role elsewhere since this call. */
  watch() {
    const { count } = this
    return () => this.count !== count
  }
  private runAs(isByItself: boolean, act: () => void) {
    const before = this.isByItself
    this.isByItself = isByItself
    try {
      act()
    } finally {
      this.isByItself = before
    }
  }
}
