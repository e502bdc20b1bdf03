import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/**
 * Lets what runs by itself wait while the player has a window open, talks to somebody, or has sent the own role somewhere.
 * Only the latest is done.
 */
export class FreeMoment {
  private readonly ties = new Ties(this)
  private act = () => {}

  private get isFree() {
    const { isSentByPlayer } = gameData.selfPlayerInfo
    return !isSentByPlayer && !app.layerManager.isPlayerBusy && !app.sceneModule?.panelController?.awaitsAnswer
  }

  /** Moves the role, unless the player has sent it elsewhere by then. At once, if there is nothing to wait for. */
  await(act: () => void) {
    this.forget()
    const { roleOrders, eventTypes } = gameData
    this.act = roleOrders.unlessSentElsewhere(() => roleOrders.byItself(act))
    if (this.isFree) return this.act()
    this.ties.everyFrame(this.look)
    this.ties.listen(app.eventBus, eventTypes.common_resetGame, this.forget)
  }
  private look() {
    if (!this.isFree) return
    this.forget()
    this.act()
  }

  forget() {
    this.ties.cut()
  }
}
