import { gameData } from '../../core/app'

/**
 * Who sends the own role somewhere. The player, unless what does so runs `byItself`, as the next step of a task does. What
 * has to wait, is dropped, or goes on later follows from that.
 */
export class RoleOrders {
  /** How often the player has sent it somewhere. */
  count = 0
  /** Nobody has asked for what runs just now. */
  isByItself = false

  resetData() {
    this.count = 0
  }

  /**
   * It is on its way. A tap on the ground and the joystick only interrupt an auto-fight, which comes back when the player
   * rests; whatever else it is sent for takes the place of the fight.
   */
  begin({ byHand = false } = {}) {
    if (!this.isByItself) this.count++
    const { selfPlayerInfo } = gameData
    if (!byHand && selfPlayerInfo.getCancelAFKByHand()) selfPlayerInfo.setCancelAFKByHand(false)
  }

  byItself(act: () => void) {
    this.as(true, act)
  }
  /** What follows on arrival belongs to whoever has sent it. */
  later<A extends (() => void) | undefined>(act: A) {
    const { isByItself } = this
    return act && (() => this.as(isByItself, act))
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
