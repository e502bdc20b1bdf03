import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'

// Seconds
const BETWEEN_CLEANINGS = 10
/** Auto-fight goes on once the player has not touched the controls for so many seconds. */
const IDLE = 5

/** Looks after the own role while it fights by itself. */
export class AutoFightChecks {
  private isAutoFighting = false

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_autoFightUpdate, this.onAutoFight, this)
  }
  private onAutoFight({ data }: EventOf<'playerInfo_autoFightUpdate'>) {
    this.isAutoFighting = data
  }
  /** Another role is about to enter. */
  reset() {
    this.isAutoFighting = false
  }

  /** Makes room in the bag from time to time. Called every second. */
  checkAutoSell(seconds: number) {
    if (this.isAutoFighting && seconds % BETWEEN_CLEANINGS === 0) gameData.bagInfo.afkSellRongLianItem()
  }

  /** Goes on after the player has taken over for a while. */
  checkHandUpAfk() {
    const { selfPlayerInfo, eventTypes } = gameData
    const { cancelAFKTimeStamp } = selfPlayerInfo
    if (cancelAFKTimeStamp === undefined) return
    if (Math.ceil((platform.clock.elapsed() - cancelAFKTimeStamp) / MS.second) < IDLE) return
    selfPlayerInfo.setCancelAFKByHand(false)
    app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true)
  }
}
