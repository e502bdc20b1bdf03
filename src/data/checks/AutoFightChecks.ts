import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'

/** Seconds between two cleanings of the bag. */
const CLEANING_INTERVAL = 10
/** Seconds after the player has taken over until auto-fight resumes. */
const RESUME_DELAY = 5

/** Checks that repeat while the own role fights automatically. */
export class AutoFightChecks {
  private isAutoFighting = false

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_autoFightUpdate, this.onAutoFight, this)
  }
  private onAutoFight({ data }: EventOf<'playerInfo_autoFightUpdate'>) {
    this.isAutoFighting = data
  }
  /** Call this before another role enters the game. */
  reset() {
    this.isAutoFighting = false
  }

  /** Call this every second. Frees space in the bag at intervals while auto-fight is on. */
  checkAutoSell(seconds: number) {
    if (this.isAutoFighting && seconds % CLEANING_INTERVAL === 0) gameData.bagInfo.afkSellRongLianItem()
  }

  /** Resumes auto-fight some time after the player has taken over. */
  checkHandUpAfk() {
    const { selfPlayerInfo, eventTypes } = gameData
    const { cancelAFKTimeStamp } = selfPlayerInfo
    if (cancelAFKTimeStamp === undefined) return
    if (Math.ceil((platform.clock.elapsed() - cancelAFKTimeStamp) / MS.second) < RESUME_DELAY) return
    selfPlayerInfo.setCancelAFKByHand(false)
    app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true)
  }
}
