import { app, gameData } from '../../core/app'
import type { BasePanel } from '../../ui/panels/BasePanel'

/**
 * Knows whether the player sends the own role somewhere, or the game does so `byItself`, as with the next step of a task.
 * What has to wait, is dropped, or goes on later follows from that.
 */
export class RoleOrders {
  /** How often the player has sent it somewhere. */
  private count = 0
  /** Nobody has asked for what runs just now. */
  isByItself = false
  /** From where the player has sent it. They show its way, but would cover a fight. */
  private windows: readonly BasePanel[] = []

  resetData() {
    this.count = 0
    this.windows = []
  }

  /**
   * It is on its way, wherever it was going before. A tap on the ground and the joystick only interrupt an auto-fight,
   * which comes back when the player rests; whatever else it is sent for takes the place of the fight.
   */
  begin({ byHand = false } = {}) {
    if (!this.isByItself) {
      this.count++
      this.windows = byHand ? [] : app.layerManager.coveringPanels
    }
    const { selfPlayerInfo } = gameData
    if (!byHand && selfPlayerInfo.getCancelAFKByHand()) selfPlayerInfo.setCancelAFKByHand(false)
  }

  /** It fights, or is struck on its way: the player has to see that. Windows that were opened since then stay. */
  showFight() {
    const { windows } = this
    this.windows = []
    for (const window of windows) window.dispose()
  }

  byItself(act: () => void) {
    this.as(true, act)
  }
  /** What follows on arrival counts as sent by the same side. */
  later<A extends (() => void) | undefined>(act: A) {
    const { isByItself } = this
    return act && (() => this.as(isByItself, act))
  }
  /** What has waited is off if the player has sent it elsewhere by then. */
  unlessSentElsewhere(act: () => void) {
    const { count } = this
    return () => {
      if (this.count === count) act()
    }
  }
  private as(isByItself: boolean, act: () => void) {
    const before = this.isByItself
    this.isByItself = isByItself
    try {
      act()
    } finally {
      this.isByItself = before
    }
  }
}
