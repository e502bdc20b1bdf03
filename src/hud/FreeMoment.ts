import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/**
 * Delays automatic actions while the player has a window open, talks to somebody, is shown something new, or has sent
 * the own role somewhere, and while the role gathers, or it or its dog picks up loot. Only the latest action is kept.
 */
export class FreeMoment {
  private readonly ties = new Ties(this)
  private act = () => {}
  private isSentElsewhere = () => false

  private get isFree() {
    const { layerManager, sceneModule } = app
    const role = sceneModule?.sceneInfo.roleList.selfRole
    const isRoleBusy =
      gameData.selfPlayerInfo.isSentByPlayer || role?.isGathering || role?.findLoot({ includeDropping: true })
    const { awaitsAnswer, isPresenting } = sceneModule?.panelController ?? {}
    return !isRoleBusy && !layerManager.isPlayerBusy && !awaitsAnswer && !isPresenting
  }

  /** Runs `act` as soon as the player is free. Drops it if the player sends the own role elsewhere first. */
  whenFree(act: () => void) {
    this.forget()
    this.act = act
    this.isSentElsewhere = gameData.roleOrders.watch()
    this.ties.everyFrame(this.check)
    this.ties.listen(app.eventBus, gameData.eventTypes.common_resetGame, this.forget)
    this.check()
  }
  private check() {
    if (this.isSentElsewhere()) return this.forget()
    if (!this.isFree) return
    if (awaitsDog()) return stopFighting()
    this.forget()
    gameData.roleOrders.byItself(this.act)
  }

  forget() {
    this.ties.cut()
  }
}

/** Whether the own dog still has to fetch loot, which would stay behind. Dungeons are left only after the fight. */
const awaitsDog = () => gameData.copyInfo.copyId <= 0 && app.sceneModule?.sceneInfo.sceneDogList.selfDog?.hasLoot()

/** Ends auto-fight, because more loot would keep the role here. */
function stopFighting() {
  const { sceneInfo, attackController } = app.sceneModule ?? {}
  if (sceneInfo?.roleList.selfRole?.actionState.isAutoFighting()) attackController?.stopAutoFight()
}
