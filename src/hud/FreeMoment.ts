import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/** Lets what runs by itself wait while the player has a window open or talks to somebody. Only the latest is done. */
export class FreeMoment {
  private readonly ties = new Ties(this)
  private act = () => {}

  private get isFree() {
    return !app.layerManager.isPlayerBusy && !app.sceneModule?.panelController?.awaitsAnswer
  }

  /** At once, if there is nothing to wait for. */
  await(act: () => void) {
    this.forget()
    if (this.isFree) return act()
    this.act = act
    this.ties.everyFrame(this.look)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.forget)
  }
  /** The same for what moves the role, unless the player has sent it elsewhere by then. */
  awaitRole(act: () => void) {
    const { roleOrders } = gameData
    this.await(roleOrders.unlessSentElsewhere(() => roleOrders.byItself(act)))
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
