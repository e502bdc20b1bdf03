import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'

/**
 * Delays automatic actions while the player has a window open, talks to somebody, is shown something new, or has sent
 * the own role somewhere, and while the role gathers, or it or its dog picks up loot. Only the latest action is kept.
 */
export class FreeMoment {
  private readonly ties = new Ties(this)
  private act = () => {}

  private get isFree() {
    const { layerManager, sceneModule } = app
    const role = sceneModule?.sceneInfo.roleList.selfRole
    const isRoleBusy =
      gameData.selfPlayerInfo.isSentByPlayer || role?.isGathering || role?.findLoot({ includeDropping: true })
    const { awaitsAnswer, isPresenting } = sceneModule?.panelController ?? {}
    return !isRoleBusy && !layerManager.isPlayerBusy && !awaitsAnswer && !isPresenting
  }

  /** Runs `act` as soon as the player is free, unless the player has sent the own role elsewhere by then. */
  whenFree(act: () => void) {
    this.forget()
    const { roleOrders, eventTypes } = gameData
    this.act = roleOrders.unlessSentElsewhere(() => roleOrders.byItself(act))
    if (this.isFree && !awaitsDog()) return this.act()
    this.ties.everyFrame(this.check)
    this.ties.listen(app.eventBus, eventTypes.common_resetGame, this.forget)
  }
  private check() {
    if (!this.isFree || awaitsDog()) return
    this.forget()
    this.act()
  }

  forget() {
    this.ties.cut()
  }
}

/**
 * Whether the own dog still has to fetch loot, which would stay behind. The role stops fighting meanwhile, because more
 * loot would keep it here. Dungeons are left only after the fight.
 */
function awaitsDog() {
  const { sceneInfo, attackController } = app.sceneModule ?? {}
  if (gameData.copyInfo.copyId > 0 || !sceneInfo?.sceneDogList.selfDog?.hasLoot()) return false
  if (sceneInfo.roleList.selfRole?.actionState.isAutoFighting()) attackController?.stopAutoFight()
  return true
}
